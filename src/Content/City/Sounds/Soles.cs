namespace RooftopRedline.Content;

/// <summary>What a foot sounds like, by the ground below it.</summary>
sealed class Soles
{
    readonly Dictionary<Surface, Sound> sounds = [];
    readonly Sound stone = SoundKit.Any("step_concrete"), metal = SoundKit.Any("step_metal");

    public Soles()
    {
        foreach (var (sound, grounds) in ((string, Surface[])[])[("step_grass", [Surface.Grass]), ("step_sand", [Surface.Path, Surface.Sand]),
            ("step_wood", [Surface.Planks]), ("step_water", [Surface.Water, Surface.Lake])])
            foreach (var ground in grounds) sounds[ground] = SoundKit.Any(sound);
    }

    /// <summary>None where there is nothing to stand on.</summary>
    public Sound? At(Vector3 place)
    {
        if (!World.Current.Physics.Queries.Ray(place + Vector3.UnitY, -Vector3.UnitY, 1.4f, out var ground, Layers.Ground, withTriggers: false))
            return null;
        if (ground.Object.Find<Footing>() is { } footing) return sounds.GetValueOrDefault(footing.Surface, stone);
        return ground.Body != null || ground.Object.Find<Cargo>()?.FamilyOf(ground.Collider) is { IsRooted: true } ? metal : stone;         // a car, a container
    }
}
