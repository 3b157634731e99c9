using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// On the way down: the red line runs over the roofs until arena and hero are there. Then the sheet is gone, and the player may look round while the
/// machine still sleeps.
/// </summary>
sealed class MissionWait : Element
{
    const float Least = 1.3f, Leaves = 0.35f;           // seconds; nobody can read faster
    const float Sheet = 820;
    const float There = 6;                              // metres from where he arrives

    readonly Picture room = new Picture(fit: Fit.Cover).Fill(left: Sheet);
    readonly Text place = new("", new(24, Weight.Bold), Palette.AsphaltLight),
        machine = new("", TextStyle.Title), tip = new("", ink: Palette.AsphaltLight) { IsParagraph = true };
    readonly RoofLine line = new();
    readonly Action arrived;
    Vector3 arena;
    double came;
    bool isLeaving;

    /// <param name="arrived">Called before he sees the arena.</param>
    public MissionWait(Action arrived) : base("Mission wait")
    {
        this.arrived = arrived;
        this.Fill().Hidden();
        Add(room, new Element("Shade") { Skin = new(0, Palette.Navy.Fade(0.35f)) }.Fill(left: Sheet));
        var roofs = new Element("Roofs") { new Picture("logo_roofs") { Tint = Palette.Red }.Fill(), line.Fill() };
        roofs.Ratio = 179f / 98;
        Add(new Column(10) { roofs.Wide(520), new Space(30), place, machine, new Space(24), tip }.Aligned(0.5f, 0)
            .On(Skin.Sheet).Padded(96, 64).Wide(Sheet).Left(0).FullHeight());
    }

    protected override void Enabled()
    {
        var mission = MissionServices.Manager.m_Variables.m_CurrentMission!;
        var words = MissionServices.WordsOf(mission);
        (place.Value, machine.Value, tip.Value) = (words.Place, mission.Title, words.Tip);
        room.Texture = World.Assets.Get<Texture>("Interface/Pictures/" + mission.Icon);
        arena = mission.TeleportPosition.position;
        (came, isLeaving, Alpha, line.Share) = (Clock.RealTime, false, 1, 0);
    }

    protected override void Frame()
    {
        var hero = PlayerInteractionsManager.Instance.GetPlayerPosition();
        bool isThere = Vector3.Distance(hero, arena) < There;
        float share = (float)(Clock.RealTime - came) / Least;
        line.Share = MathF.Min(share, isThere ? 1 : 0.8f);
        if (isLeaving || !isThere || share < 1) return;
        isLeaving = true;
        arrived();
        this.Play(Motion.Alpha, 1, 0, Leaves);
    }
}
