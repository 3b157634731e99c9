using Game.Mission.Boss;

namespace Game.Character.CharacterController;

/// <summary>
/// Whom somebody means who takes aim and looks a little past him: sooner whoever fights him, and an old machine sooner still. A stick is less exact
/// than a mouse.
/// </summary>
public static class AimHelp
{
    const float Range = 45, Body = 0.6f;                // metres; beside somebody's middle

    /// <summary>Degrees that he may be off.</summary>
    readonly record struct Width(float Boss, float Fighter, float Other);

    static readonly Width mouse = new(8, 4, 0), stick = new(30, 11, 4), press = new(75, 26, 0);

    /// <param name="anew">He has just taken aim: with a stick he means whoever fights him, though he doesn't look there yet.</param>
    /// <param name="isTall">He sits in a machine and looks over the heads of whoever beats its legs. With a stick nobody looks down in time.</param>
    public static HitEntity? Find(Vector3 from, Vector3 way, bool anew, bool isTall)
    {
        bool isExact = World.Current.Screen.Hand != Hand.Pad;
        isTall &= !isExact;
        var eye = from;
        if (isTall) (from, way) = (PlayerManager.Instance.Player.Transform.Position, way.Level.Normalized);
        (HitEntity? best, float least) = (null, 1);
        var boss = BossHitEntity.Present is { IsDead: false } present ? present : null;
        Look(isExact ? mouse : stick);
        if (!anew || isExact || best == boss && boss != null || best is BaseStatusNPC npc && IsFighter(npc)) return best;
        var other = best;                   // who only runs past there
        (best, least) = (null, 1);
        Look(press);
        return best ?? other;

        void Look(Width width)
        {
            if (boss != null) Weigh(boss, width.Boss);
            foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(from, Range, onPlayerSignlineOnly: false))
                Weigh(npc, IsFighter(npc) ? width.Fighter : isTall ? 0 : width.Other);
        }

        void Weigh(HitEntity somebody, float degrees)
        {
            var there = somebody.Transform.Position + somebody.NPCShootVectorOffset - from;
            if (isTall) there = there.Level;
            float ahead = Vector3.Dot(there, way);
            if (degrees == 0 || ahead <= 0) return;
            float off = (there - way * ahead).Length() / (Body + ahead * MathF.Tan(degrees * Angles.ToRadians));
            if (off < least && (PlayerManager.Instance.OnPlayerSignline(somebody, Range) || IsSeen(somebody))) (best, least) = (somebody, off);
        }

        // Over a parapet, past which he shoots as well.
        bool IsSeen(HitEntity somebody)
            => !World.Current.Physics.Queries.Line(eye, somebody.Transform.Position + somebody.NPCShootVectorOffset, out _, PlayerManager.Instance.PlayerSignlineMask, withTriggers: false);
    }

    public static BaseStatusNPC? NearestFighter(Vector3 place, float within)
    {
        BaseStatusNPC? nearest = null;
        foreach (var npc in EntityManager.Instance.FindAllClosestNPCs(place, within, onPlayerSignlineOnly: false))
            if (IsFighter(npc) && Vector3.Distance(npc.Transform.Position, place) is var distance && distance < within) (nearest, within) = (npc, distance);
        return nearest;
    }

    /// <summary>Somebody who is after the hero.</summary>
    public static bool IsFighter(BaseStatusNPC npc) => npc.BaseNPC.CurrentController is SmartHumanoidController { IsAfterPlayer: true, IsFleeing: false };
}
