using Game.Mission.Boss;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// Clings to the edge of the screen on the side on which the goal lies, as long as that isn't in sight. In a fight that is the machine. Another one
/// does so for the player's own mark.
/// </summary>
[Order(50)]         // when the camera has its place
sealed class EdgeSign : Element
{
    const float Size = 62, Aside = 0.06f;           // units, and a share of the width
    const float Low = 0.3f, High = 0.72f;           // shares of the height, between the buttons and the displays
    const float Nods = 9;                           // units towards the goal, or it would seem to hang on a far house

    readonly Element tip = new Picture("heading") { Tint = new(1, 0.45f, 1) }.Sized(44).Around(0.5f, 1.08f);
    readonly Element towards;
    readonly Icon sign = new Icon("quest", 38, Palette.Pure).Centre();

    readonly SignRoom room;
    readonly bool isOwn;

    public EdgeSign(SignRoom room, bool isOwn = false) : base(isOwn ? "Own edge" : "Edge")
    {
        (this.room, this.isOwn) = (room, isOwn);
        if (!isOwn) room.Edge = this;
        this.Sized(Size).Centre();
        IsTouchable = false;
        towards = new Element("Towards") { tip }.Fill();
        Add(towards, new Element("Disc") { sign }.On(new Skin(99, isOwn ? CityMarks.Own : Palette.Red) { Ring = (Palette.Pure, 4) }).Fill());
    }

    static BossManager? Machine => MissionServices.Manager.m_Variables.m_CurrentBoss;
    Transform? Goal => isOwn ? OwnMark : !Machine.IsAlive ? QuestGoal.Place : Machine.m_HitEntity.IsDead ? null : Machine.Transform;

    /// <summary>None where the goal has its own sign already.</summary>
    static Transform? OwnMark => !Machine.IsAlive && MiniMap.Instance is { UserMark: { IsOn: true, Transform: var mark } }
        && !(QuestGoal.Place is { } goal && Vector3.Distance(goal.Position.Level, mark.Position.Level) < UIMarkManager.SamePlace) ? mark : null;

    /// <summary>Above his head, or below what he flies: there is no side on which it lies.</summary>
    static bool IsSteep(Vector3 way) => MathF.Abs(way.Y) > 2 * way.Level.Length();

    protected override void Late()
    {
        Alpha = 0;
        if (Goal is not { } goal || World.Graphics.MainCamera is not { } camera || !UIMarkManager.Instance.IsCanViewMark) return;
        var seen = camera.ToPicture(goal.Position + Vector3.UnitY * ScreenMarks.Head);         // where the goal's own sign is: one of the two is always there
        bool isBehind = seen.Z < 0;
        if (!isBehind && seen.X is > 0 and < 1 && seen.Y is > 0 and < 1) return;
        var there = goal.Position - camera.Transform.Position;
        var way = IsSteep(there) ? new(0.5f, there.Y > 0 ? 2 : -1)
            : isBehind ? new Vector2(seen.X > 0.5f ? -1 : 1, 0.5f) : new Vector2(seen.X, seen.Y);
        var place = new Vector2(Math.Clamp(way.X, Aside, 1 - Aside), Math.Clamp(way.Y, Low, High));
        var direction = (way - place) * Screen.Size;
        towards.Angle = MathF.Atan2(direction.X, direction.Y) * Angles.ToDegrees;
        sign.Sign = isOwn ? "waypoint" : Machine.IsAlive ? "mission" : QuestGoal.Sign;
        float nod = Nods * MathF.Abs(MathF.Sin((float)(Clock.RealTime * 3 % MathF.Tau)));
        Shift += (isOwn ? room.ClearBesideEdge(place * Screen.Size) : room.Clear(place * Screen.Size)) + Vector2.Normalize(direction) * nod - Position;
        Alpha = 1;
    }
}
