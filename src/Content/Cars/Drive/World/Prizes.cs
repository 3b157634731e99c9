namespace RooftopRedline.Content;

/// <summary>Money, diamonds and pieces of old maps, to be driven through.</summary>
static class Prizes
{
    const float Reach = 1.9f;               // metres

    /// <summary>The money of each map, by the name of its folder. Each bundle knows its place, or it would lie there again in the next drive.</summary>
    public static IEnumerable<Template> Sets => ((DriveMap[])[DriveMap.Bay, DriveMap.Port, DriveMap.Countryside]).Select(static map
        => new Template("CashParents/" + map.Folder, () =>
        {
            var all = new SceneObject("Cash");
            foreach (var at in DrivePlace.Read(map.Folder).Cash)
            {
                var built = Build("cash", at, "cash");
                built.Add(new ItemProperties { itemType = "Money", itemID = $"{map.Folder}{at.X:0},{at.Z:0}" });
                all.Add(built);
            }
            return all;
        }));

    /// <summary>What can be taken only once.</summary>
    public static SceneObject Rare(DrivePlace place)
    {
        var (all, map) = (new SceneObject("Rare things"), new OldMap(place));
        foreach (var (number, diamond) in place.Diamonds.Index())
        {
            var built = Build("diamond", diamond.At, "diamond");
            built.Add(new DiamondProperties { diamondID = diamond.diamondID });
            if (map.Pieces > 0) built.Add(map.Cross(number));
            all.Add(built);
        }
        foreach (var secret in place.Secrets)
        {
            var built = Build("secret", secret.At, "pickup_item", tag: "item");
            built.Add(new ItemProperties { itemType = secret.itemType, itemID = secret.itemID });
            all.Add(built);
        }
        return all;
    }

    static SceneObject Build(string model, Vector3 at, string sound, string? tag = null) => new(model, at, layer: Layers.Places, tag: tag ?? model)
    {
        new SphereCollider(Reach) { IsTrigger = true },
        new HeardWhenTaken(sound),
        new SceneObject("Look") { new MovingModel("Courses/" + model) { CastsShadow = false }, new Floating() },
    };
}
