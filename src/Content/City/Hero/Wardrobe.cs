using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>
/// Shows on a body what it wears. The clothes of one cut share one shape: each corner of the hero's mesh knows by its colour where it belongs.
/// </summary>
static class Wardrobe
{
    /// <summary>The colours that the hero was made with.</summary>
    static readonly Colour cloth = Colour.FromHex(0x1E6268), yoke = Colour.FromHex(0x2F8C8A),
        trim = Colour.FromHex(0xFFB02E), dark = Colour.FromHex(0x2E3138),
        upper = Colour.FromHex(0xF4F1EA), tongue = Colour.FromHex(0xEADFC8);

    const float Hem = 0.98f;                                // metres above the ground; below it, what hangs on the hips are trousers

    static readonly (SkinSlot Slot, string Bone)[] places =
    [
        (SkinSlot.Hat, "head"), (SkinSlot.Glass, "head"), (SkinSlot.Mask, "head"),
        (SkinSlot.LeftBracelet, "forearm.L"), (SkinSlot.RightBracelet, "forearm.R"),
        (SkinSlot.LeftHuckle, "shin.L"), (SkinSlot.RightHuckle, "shin.R"), (SkinSlot.LeftPalm, "hand.L"),
        (SkinSlot.RightPalm, "hand.R"), (SkinSlot.LeftToe, "foot.L"), (SkinSlot.RightToe, "foot.R"),
    ];

    static readonly PerWorld<Dictionary<string, Mesh>> made = new(static () => []);

    public static StuffHelper For(MovingModel model, SceneObject bones) => For<StuffHelper>(model, bones);

    public static T For<T>(MovingModel model, SceneObject bones) where T : StuffHelper, new() => new()
    {
        DefaultClotheses = Clothes.First,
        Placeholders = places.ToDictionary(static place => place.Slot, place => Hang(bones, place.Slot, place.Bone)),
        Dressing = clothes => model.Mesh = Dressed(clothes),
    };

    /// <summary>Accessories are made in their place on a body that stands at rest.</summary>
    static SceneObject Hang(SceneObject bones, SkinSlot slot, string bone)
    {
        var rest = new Pose(Figure.Skeleton);
        var (place, turn) = rest.Seen(Figure.Skeleton.Find(bone));
        var back = Quaternion.Conjugate(turn);
        var hook = new SceneObject(slot.ToString());
        hook.Transform.PlaceLocally(Vector3.Transform(-place, back), back);
        bones.Bone(bone).Add(hook);
        return hook;
    }

    // ---- colours ---------------------------------------------------------------------------------------------------------

    /// <summary>What was worn once is worn again, so its mesh is kept.</summary>
    static Mesh Dressed(IReadOnlyList<GameItemClothes> clothes)
    {
        string key = string.Join(',', clothes.Select(static piece => piece.ID).Order());
        if (made.Value.TryGetValue(key, out var known)) return known;
        var naked = World.Current.Assets.Get<Mesh>("People/hero");
        return made.Value[key] = naked.Painted("Dressed in " + key, (part, place, colour) => Paint(clothes, part, place.Y, colour));
    }

    static Colour Paint(IReadOnlyList<GameItemClothes> clothes, string part, float height, Colour colour)
    {
        string limb = part.Split('.')[0];
        if (limb is "head" or "neck" && colour != cloth && colour != yoke && colour != trim) return colour;
        var (cut, shade) = limb switch
        {
            "foot" or "toe" => (Clothes.Cut.Shoes, colour == trim ? 1 : colour == upper || colour == tongue ? 0 : -1),
            "thigh" or "shin" => (Clothes.Cut.Trousers, colour == trim ? 1 : colour == dark ? 0 : -1),
            "hips" when height < Hem => (Clothes.Cut.Trousers, colour == trim ? 1 : colour == dark ? 0 : -1),
            "hand" when colour == dark => (Clothes.Cut.Gloves, 0),
            _ => (Clothes.Cut.Jacket, colour == cloth ? 0 : colour == yoke ? 1 : colour == trim ? 2 : -1),
        };
        if (shade < 0) return colour;
        if (cut == Clothes.Cut.Jacket && limb is "chest" or "spine" or "hips" && Find(Clothes.Cut.Vest) is { } vest)
            return Shade(vest, colour == trim ? 1 : 0);
        return Find(cut) is { } piece ? Shade(piece, shade) : colour;

        GameItemClothes? Find(Clothes.Cut wanted)
        {
            foreach (var piece in clothes)
                if (piece.SkinMesh == wanted.ToString()) return piece;
            return null;
        }

        static Colour Shade(GameItemClothes piece, int number) => piece.SkinMaterials[Math.Min(number, piece.SkinMaterials.Length - 1)];
    }
}
