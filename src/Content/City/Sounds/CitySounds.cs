/*
 * Puts together the sound objects of the open world. Build yields them one by one, beginning with
 * Effects, whose PointSoundManager gets the list made by Happenings; then come the ambient places,
 * the air, the tunnel's echo and the law. The templates at the top, all made by Source, are the
 * sound sources that these use.
 */
namespace RooftopRedline.Content;

/// <summary>What the open world sounds like: what happens in it, and its places.</summary>
static class CitySounds
{
    /// <summary>
    /// A range of 0 stands for no place at all: Source compares with it and makes such a source
    /// flat.
    /// </summary>
    const float Flat = 0;

    static readonly Template point = Source("PointSound", range: 70), point3D = Source("PointSound3D", range: 45),
        everywhere = Source("FlatSound", Flat), far = Source("FarSound", range: 250);
    static readonly Template ambient = Source("AmbientSound", range: 100, isWide: true);

    /// <summary>Each room says what is heard of it.</summary>
    static Happening[] AllHappenings
        => [.. HeroServices.Sounds, .. WeaponServices.Sounds, .. VehicleServices.Sounds, .. Finds.Sounds, .. Goals.Sounds];

    /// <summary>
    /// Names may repeat: a long shore is several points in a row, each with its own range in
    /// metres. Bed is the name by which SoundKit finds the sound.
    /// </summary>
    static readonly (string Name, string Bed, float X, float Y, float Z, float Range)[] places =
    [
        ("Surf", "beach", -352, 0, 10, 95), ("Surf", "beach", -335, 0, -90, 95),
        ("Surf", "beach", -300, 0, -200, 95), ("Surf", "beach", -225, 0, -283, 95),
        ("Surf", "beach", -120, 0, -327, 95), ("Marina", "harbour", -43, 2, -330, 80), ("Harbour", "harbour", 100, 2, -330, 110),
        ("Cargo Port", "harbour", 239, 2, -260, 110), ("Lighthouse", "harbour", 76, 2, -446, 90), ("Heron Park", "park", -60, 10, 250, 90),
        ("Heron Park", "park", 40, 12, 340, 90), ("Heron Park", "park", -110, 12, 340, 90), ("Spire Gardens", "park", 200, 3, -40, 45),
        ("Theatre Garden", "park", 198, 12, 198, 40),
    ];

    /// <summary>Blows, horns and bangs, also without a hero who listens to places.</summary>
    public static SceneObject Effects()
        => new("Sounds") { new PointSoundManager { pointSound = point, SamplePointSound3D = point3D, AudioClips = Happenings() } };

    /// <summary>
    /// An iterator, so nothing is made until someone walks through the result, and walking through
    /// it twice makes everything twice.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        yield return Effects();
        var ambience = new SceneObject("Ambience") { new SceneObject("AudioSorses") };
        // All places share the one ambient template; what differs is the bed and the distance at
        // which it switches.
        foreach (var (name, bed, x, y, z, range) in places)
            ambience.Add(new SceneObject(name, new(x, y, z))
            {
                new AmbientSoundPoint
                {
                    SwitchingDistance = range, AmbientObject = ambient,
                    AmbientPoints = [new() { Name = bed, AmbientSound = SoundKit.Any(bed), MaxVolume = 0.8f }],
                },
            });
        yield return ambience;
        yield return new SceneObject("Air") { new CityAir(), new Surf(), new StepsAround() };
        yield return new SceneObject("Tunnel", new(-10, 27, 440)) { new ReverbZone { Size = new(200, 20, 10), Range = 12, Amount = 0.4f } };
        yield return new SceneObject("Law") { new LawSounds() };
    }

    static List<AudioClipConfig> Happenings()
    {
        var configs = new List<AudioClipConfig>();
        // One config for each sound, not for each type: a happening with three sounds gives three
        // configs of the same name and type. Only GetAchievment is given a source of its own, the
        // flat one; the others pass null.
        foreach (var (type, sounds) in AllHappenings)
            foreach (string sound in sounds)
                // in the shop, too
                configs.Add(new(type.ToString(), type, SoundKit.Any(sound), specificPointSound: type == TypeOfSound.GetAchievment ? everywhere : null));
        // These two have no type of their own, so the name is what tells them apart.
        configs.Add(new("Rumble", TypeOfSound.None, SoundKit.Any("explosion_far"), specificPointSound: far));
        configs.Add(new("QwestFailed", TypeOfSound.None, SoundKit.Any("quest_failed"), specificPointSound: everywhere));
        return configs;
    }

    static Template Source(string name, float range, bool isWide = false)
        => new(name, () => new SceneObject(name) { new SoundSource { Range = range, IsFlat = range == Flat, IsWide = isWide, Group = SoundGroup.Direct } });
}
