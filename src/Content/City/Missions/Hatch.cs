/*
 * Shows by a lid, a lamp and an alarm whether the machine of one mission is still awake. Created
 * puts the parts together, and Started finds the mission whose start trigger sits on this same
 * object. From then on Frame turns the lamp and sounds the alarm, while a slower timer puts up or
 * removes the sign. When the mission is asleep, Calm changes the look once and Frame does no more.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// A steel lid in the street, striped and with a lamp that turns: below it somebody is awake who should be asleep. Once he is, the lamp stands still
/// and green, and nothing rings.
/// </summary>
sealed class Hatch : Component
{
    const float Wide = 2.4f, Thick = 0.14f, Post = 1.5f;        // metres
    const float Round = 1.6f;                           // seconds for a turn of the lamp
    const float Hearing = 24;                           // metres
    const float Again = 20;                             // seconds between two alarms
    const float Near = 70, Period = 0.5f;               // metres from which it has a sign, and seconds between two looks
    const int Stripes = 8;

    /// <summary>
    /// The lamp's colour is built into the mesh, so there are two meshes. All hatches of a world
    /// share them.
    /// </summary>
    static readonly PerWorld<Mesh> awake = new(static () => Build(World.Current.Graphics.Materials, Palette.Amber)),
        asleep = new(static () => Build(World.Current.Graphics.Materials, Palette.Teal));

    readonly Beam beam = new() { Colour = Palette.Amber, Width = 7, Length = 9 };
    readonly Glow glow = new() { Colour = Palette.Amber, Strength = 1.4f, Reach = 5, Halo = 1.1f };
    readonly SceneObject lamp = new("Lamp", position: new(Wide / 2, Post, Wide / 2));
    readonly FreedWeather weather = new();
    MovingModel lid = null!;
    double quietUntil;
    MarkContainer? sign;                                // over it, for whoever looks for it in the park

    public MissionConfigBase? Mission { get; private set; }

    static Mesh Build(Materials materials, Colour lamp)
    {
        var mesh = new MeshBuilder("Hatch", materials) { Colour = Palette.Charcoal };
        mesh.Box(new(Wide + 0.3f, Thick, Wide + 0.3f), new(0, Thick / 2, 0), edge: 0.04f);
        // Eight stripes of 0.3 metres, centred on the lid: the first has its middle at -1.05, the
        // last at 1.05.
        for (int i = 0; i < Stripes; i++)
        {
            mesh.Colour = i % 2 == 0 ? Palette.Mustard : Palette.Black;
            mesh.Box(new(Wide / Stripes, 0.06f, Wide), new((i + 0.5f - Stripes / 2f) * Wide / Stripes, Thick + 0.02f, 0), edge: 0.01f);
        }
        mesh.Colour = Palette.Steel;
        mesh.Box(new(0.5f, 0.1f, 0.12f), new(0, Thick + 0.14f, -0.7f), edge: 0.03f);
        mesh.Box(new(0.1f, Post, 0.1f), new(Wide / 2, Post / 2, Wide / 2), edge: 0.02f);
        mesh.Colour = lamp;
        mesh.Box(new(0.24f, 0.3f, 0.24f), new(Wide / 2, Post + 0.12f, Wide / 2), edge: 0.08f);
        return mesh.Finish();
    }

    protected override void Created()
    {
        Object.Add(lid = new MovingModel(awake.Value) { KeepsDetail = true });
        lamp.Add(beam);
        lamp.Add(glow);
        Object.Add(lamp);
        Object.Add(weather);
    }

    /// <summary>
    /// Mission stays null if no trigger is on this object. Such a hatch never gets a sign, but its
    /// lamp turns and its alarm rings.
    /// </summary>
    protected override void Started()
    {
        foreach (var known in MissionServices.Manager.m_Variables.m_Missions)
            if (known.startPointTrigger.Object == Object) Mission = known.mission;
        Every(Period, ShowSign);
    }

    /// <summary>
    /// Acts only when the wish and the sign differ, so a mark is added once and not at every look.
    /// A mission that begins or falls asleep takes the sign away at the next look, up to half a
    /// second later.
    /// </summary>
    void ShowSign()
    {
        bool isNear = Mission is { IsAsleep: false } && MissionServices.Manager.MissionInactive()
            && Vector3.Distance(PlayerInteractionsManager.Instance.GetPlayerPosition(), Transform.Position) < Near;
        if (isNear == (sign != null)) return;
        if (isNear) sign = UIMarkManager.Instance.AddDinamicMark(Transform, "Machine");
        else TakeSignAway();
    }

    void TakeSignAway()
    {
        // The mark manager may be gone before the hatch when a world is taken down, and then there
        // is nothing left to remove from.
        if (sign != null && UIMarkManager.InstanceExist) UIMarkManager.Instance.RemoveDinamicMarks(sign);
        sign = null;
    }

    protected override void Disabled() => TakeSignAway();

    public void LetRainOut(float seconds) => weather.Begin(seconds);

    protected override void Frame()
    {
        if (Mission is { IsAsleep: true })
        {
            // The beam doubles as the note that Calm hasn't run yet. Without this check another
            // green lid would be added each frame.
            if (beam.IsOn) Calm();
            return;
        }
        // The angle comes from the clock and not from a sum: 0.4 seconds into a turn of 1.6 it is
        // 90 degrees. All hatches thus turn in step.
        lamp.Transform.LocalAngles = new(12, (float)(Clock.GameTime / Round % 1) * 360, 0);
        // The pause only starts with an alarm that has rung, so whoever comes near after a long
        // silence hears it at once.
        if (Clock.GameTime < quietUntil || Vector3.Distance(PlayerInteractionsManager.Instance.GetPlayerPosition(), Transform.Position) > Hearing)
            return;
        quietUntil = Clock.GameTime + Again;
        PointSoundManager.Instance?.PlaySoundAtPoint(lamp.Transform.Position, SoundKit.Any("mission_alarm"));
    }

    /// <summary>
    /// Switches the amber lid off and adds the green one beside it. Nothing here turns it back, so
    /// a hatch stays calm once its mission has been asleep.
    /// </summary>
    void Calm()
    {
        (beam.IsOn, lid.IsOn, glow.Colour) = (false, false, Palette.Teal);
        Object.Add(new MovingModel(asleep.Value) { KeepsDetail = true });
    }
}
