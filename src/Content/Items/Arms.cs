namespace RooftopRedline.Content;

/// <summary>Every weapon that the hero can own, under the number by which saved games know it: never give one to another weapon.</summary>
public static class Arms
{
    static readonly (Template Weapon, int Number)[] all =
    [
        (Blades.Baton, 101), (Blades.OysterKnife, 102), (Blades.Bat, 103), (Blades.Crowbar, 104), (Blades.GolfClub, 105), (Blades.FireAxe, 106), (Blades.NeonTubes, 107),
        (Guns.Gull9, 111), (Guns.Magistrate, 112), (Guns.Paperweight, 113), (Guns.SewingMachine, 114), (Guns.Doorbell, 115),
        (Guns.TownCrier, 116), (Guns.NightPorter, 117), (Guns.Ferryman, 118), (Guns.Surveyor, 119),
        (HeavyGuns.Carousel, 120), (HeavyGuns.CorkGun, 121), (HeavyGuns.Birthday, 122),
        (Guns.Sunlamp, 123), (Guns.Ruler, 124), (Guns.FullStop, 125),
    ];

    /// <summary>What he carries in a new game, from the second slot on.</summary>
    public static Dictionary<string, int> First()
    {
        Template[] carried = [Blades.Bat, Guns.Gull9, Guns.Ferryman, HeavyGuns.CorkGun];
        return carried.Index().ToDictionary(static at => Loadout.KeyFromWeaponSlot(at.Index + 1), static at => NumberOf(at.Item));
    }

    public static int NumberOf(Template weapon) => all.First(item => item.Weapon == weapon).Number;

    public static SceneObject Build()
    {
        var items = new SceneObject("Arms");
        foreach (var (weapon, number) in all)
            items.Add(new SceneObject(weapon.Name) { new GameItemWeapon { ID = number, Type = ItemsTypes.Weapon, Weapon = weapon } });
        return items;
    }
}
