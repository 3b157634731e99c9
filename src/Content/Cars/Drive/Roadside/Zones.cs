namespace RooftopRedline.Content;

/// <summary>Places that change what goes on around the car, by the names of what the drive does there.</summary>
static class Zones
{
    /// <summary>An echo follows the car as long as it is on.</summary>
    public static SceneObject Echo => new("Echo", isOn: false) { new ReverbZone { Range = 2000, Amount = 0.4f } };

    public static SceneObject Tunnel(Box inside)
        => Build("Tunnel", inside, nameof(MenuController.AudioReverbZoneEnter), nameof(MenuController.AudioReverbZoneExit));

    /// <summary>Here every metre sideways pays from the first one on.</summary>
    public static SceneObject Bonus(Vector3 middle, float side)
    {
        var half = new Vector3(side / 2, 0, side / 2);
        return Build("Bonus", new(middle - half, middle + half + Vector3.UnitY * 12),
            nameof(MenuController.CashBonusAreaEnter), nameof(MenuController.CashBonusAreaExit));
    }

    static SceneObject Build(string name, Box box, string enter, string exit)
        => new(name, box.Centre, layer: Layers.Places, tag: "interactiveTrigger")
    {
        new BoxCollider(box.Size.X, box.Size.Y, box.Size.Z) { IsTrigger = true },
        new InteractiveTrigger { voidEnterName = enter, voidExitName = exit },
    };
}
