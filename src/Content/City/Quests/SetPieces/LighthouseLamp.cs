using Game.GlobalComponent.Qwest;

namespace RooftopRedline.Content;

/// <summary>
/// The lighthouse has been dark for years, and the whole story leads to its lamp. Once that burns, its light goes round over bay and roofs every night.
/// </summary>
sealed class LighthouseLamp : Component
{
    const string Quest = "TheRedline", Farewell = "run_end";        // at its end Bruno switches it on
    const float Short = 0.32f;              // seconds
    const string Tower = "lighthouse";
    const string Shared = "lamp", Own = "lighthouse_lamp";          // materials
    const float Height = 28.2f;             // metres above its foot
    const float Turn = 24;                  // degrees a second
    const float Brightest = 2.6f, Haze = 0.34f;
    const float Dazzle = 9;                 // times as large while it looks into one's eyes

    static readonly Colour warm = Colour.FromHex(0xFFE2A8);

    readonly Glow glow = new() { Colour = warm, Reach = 30, Halo = 0 };
    readonly LightCone[] beams = [new() { Length = 420, Width = 2 }, new() { Length = 420, Width = 2 }];
    readonly SceneObject lamp;
    Material glass = null!;
    bool greets;

    public LighthouseLamp()
    {
        lamp = new("Lamp", CityObjects.Map.Places(Tower).First().At + Vector3.UnitY * Height, isOn: false) { glow };
        foreach (var (i, beam) in beams.Index()) lamp.Add(new SceneObject("Beam", angles: new(-1, i * 180, 0)) { beam });
    }

    /// <summary>While the pieces look for their lamps, this one isn't any.</summary>
    public static Material DarkGlass()
    {
        var glass = World.Current.Graphics.Materials[Own];
        glass.GlowByNight = 0;
        return glass;
    }

    /// <summary>Its glass gets a material of its own, or every street lamp would go out with it.</summary>
    public static void Separate(Mesh[] pieces, Material glass)
    {
        for (int i = 0; i < pieces.Length; i++)
            if (pieces[i].Name.StartsWith(Tower, StringComparison.Ordinal)) pieces[i] = pieces[i].Wearing(Shared, glass);
    }

    protected override void Created()
    {
        glass = World.Graphics.Materials[Own];
        Object.Add(lamp);
    }

    protected override void Started()
    {
        if (QwestProfile.QwestStatus.ContainsKey(Quest)) Light();
        GameEventManager.Instance.Resolved += quest =>
        {
            if (quest.Name == Quest) StartRoutine(SayGoodNight());
        };
    }

    /// <summary>In three short flashes.</summary>
    IEnumerator<Wait> SayGoodNight()
    {
        while (DialogManager.IsBusy && !IsLookedAt) yield return Wait.NextFrame;
        greets = DialogManager.IsBusy;                                      // whoever skips it sees only that it burns
        for (int flash = 0; greets && flash < 3; flash++)
        {
            Light();
            yield return Wait.ForRealSeconds(Short);
            Light(isOn: false);
            yield return Wait.ForRealSeconds(Short);
        }
        greets = false;
        Light();
    }

    /// <summary>The talk says itself with which line one looks up to the tower.</summary>
    static bool IsLookedAt
        => DialogManager.Instance is { currentDialog: { DialogName: Farewell } talk, indexLeprica: var line } && line >= talk.SeesAt;

    void Light(bool isOn = true)
    {
        lamp.IsOn = isOn;
        (glass.GlowByDay, glass.GlowByNight) = isOn ? (0.25f, Brightest) : (0, 0);
    }

    protected override void Frame()
    {
        if (!lamp.IsOn) return;
        var eye = World.Graphics.MainCamera?.Transform.Position;
        if (greets && eye is { } window) lamp.Transform.LookAt(window);
        else lamp.Transform.Angles = new(0, (float)(Clock.RealTime * Turn % 360), 0);       // time stands still while one talks
        float night = World.Graphics.Sky.Night, seen = 0;
        foreach (var beam in beams)
        {
            beam.Colour = warm.Fade(Haze * night);
            if (eye is { } place) seen = MathF.Max(seen, Vector3.Dot(beam.Transform.Forward, (place - lamp.Transform.Position).Normalized));
        }
        glow.Halo = 3 + 3 * Dazzle * MathF.Pow(seen, 160);
    }
}
