using Game.Mission.Boss;
using Game.Mission.Boss.AI;
using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

/// <summary>Fights like somebody who has understood the old machines: he sees a blow coming, steps out of its ring, and goes in afterwards.</summary>
sealed class MissionPlayer(PlaySession play)
{
    const float Reaction = 0.25f;                       // seconds until he believes what he sees
    const float Slides = 0.35f;                         // seconds that it still moves when it has begun to strike
    const float Margin = 0.9f;                          // metres that he keeps from a ring
    const float Arm = 1.3f, Tempting = 3.9f, Afar = 12, TooNear = 7.5f;          // metres
    const float Warning = 1;                            // seconds before it stirs again

    static readonly (Key Key, float Side)[] keys = [(Key.W, 0), (Key.D, 90), (Key.S, 180), (Key.A, 270)];

    /// <summary>Or he only runs round it.</summary>
    public bool SeesBlows = true;

    /// <summary>Or he stands there and fires.</summary>
    public bool Moves = true;

    readonly HashSet<Key> held = [];
    double sawBlowAt = double.NegativeInfinity;

    static MissionManager Missions => MissionServices.Manager;
    static Player Hero => PlayerManager.Instance.Player;
    static Vector3 Here => Hero.Transform.Position;
    static WeaponController Arms => PlayerManager.Instance.WeaponController;
    static BossManager Boss => Missions.m_Variables.m_CurrentBoss!;

    /// <summary>Walks onto the hatch and stops there, until the window asks him.</summary>
    public void GoTo(int mission)
    {
        var place = Missions.m_Variables.m_Missions[mission].startPointTrigger.Transform.Position;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place + new Vector3(0, 0.3f, -8));
        play.Advance(1);
        for (double end = play.Clock.GameTime + 12; !GameplayUtils.OnPause; play.Advance(1 / 60f))
        {
            if (play.Clock.GameTime > end) throw new TimeoutException($"He doesn't get to the hatch at {place:0}, but to {Here:0}.");
            LookAt(place);
            if (Vector3.Distance(place, Here) < 1.8f) LetGo();
            else Run(place - Here);
        }
        LetGo();
    }

    /// <summary>Until one of the two lies down.</summary>
    public float Fight(float atMost = 400, System.Action? seen = null)
    {
        play.AdvanceUntil(static () => Missions.State() == MissionState.Playing && Boss.m_StateController.currentState!.Name != "Asleep", atMost: 12);
        double began = play.Clock.GameTime;
        int slot = Array.FindIndex(Arms.WeaponSet.Slots, static slot => slot.WeaponInstance == Arms.CurrentWeapon);
        while (!Hero.Dead && !Boss.m_HitEntity.IsDead)
        {
            if (play.Clock.GameTime > began + atMost)
                throw new TimeoutException($"{Boss} still has {Boss.GetHpStatus():P0}, he {Hero.Health.Current:0}.");
            LookAt(Boss.Transform.Position);
            var danger = SeesBlows ? Danger() : null;
            if (!Moves) Hold(Key.MouseLeft);
            else if (PlayerManager.Instance.AnimationController.IsWallClimbing) LeapOff();
            else if (Arms.CurrentWeapon != Arms.WeaponSet.Slots[slot].WeaponInstance) Arms.ChooseSlot(slot);       // he has climbed
            else if (danger is var (middle, radius)) Sprint(WayOut(middle, radius));
            else GoIn();
            play.Advance(1 / 60f);
            seen?.Invoke();
        }
        LetGo();
        return (float)(play.Clock.GameTime - began);
    }

    // ---- what he sees --------------------------------------------------------------------------------------------------

    /// <summary>The ring in which he stands.</summary>
    (Vector3 Middle, float Radius)? Danger()
    {
        foreach (var shot in play.FindAll<RocketShot>())
            if (shot.active && Vector3.Distance(shot.endPosition, Here) < shot.m_ExplosionRadius + Margin)
                return (shot.endPosition, shot.m_ExplosionRadius);
        var shooting = Boss.m_Shooting;
        if (!shooting.m_AnimationController.m_Action)
        {
            sawBlowAt = double.NegativeInfinity;
            return null;
        }
        if (double.IsNegativeInfinity(sawBlowAt)) sawBlowAt = play.Clock.GameTime;
        if (play.Clock.GameTime < sawBlowAt + Reaction || shooting.m_AnimationController.ActionDelegate == null) return null;
        var weapon = (Smash)shooting.weapons[shooting.m_WeaponIndex];
        if (weapon.m_ShotPrefab.Prototype.Find<SmashShot>() is not { } blast) return null;
        var place = (weapon.m_ShotPosition.Position + Boss.Object.Get<Agent>().Velocity * Slides) with { Y = Here.Y };
        return Vector3.Distance(place, Here) < blast.m_ExplosionRadius + Margin ? (place, blast.m_ExplosionRadius) : null;
    }

    /// <summary>Away from the middle, but round whatever stands there, the machine included.</summary>
    Vector3 WayOut(Vector3 middle, float radius)
    {
        var away = (Here - middle).Level;
        if (away.Length() < 0.3f) away = Boss.Transform.Right;
        Vector3 best = away;
        float most = float.NegativeInfinity;
        for (int turn = 0; turn < 360; turn += 30)
        {
            var way = Vector3.Transform(away.Normalized, Rotations.About(Vector3.UnitY, turn));
            float free = play.World.Physics.Queries.Sweep(Here + Vector3.UnitY, 0.4f, way,
                radius + 2, out var wall, Layers.Solids, Hero.MainRigidbody, withTriggers: false)
                ? wall.Distance - 1 : radius + 2;                   // whoever runs against a wall climbs it
            if (free < 0.5f) continue;
            float value = Vector3.Distance(Here + way * free, middle) - Math.Abs(Angles.Between(0, turn)) / 180;
            if (value > most) (most, best) = (value, way);
        }
        return best;
    }

    // ---- what he does --------------------------------------------------------------------------------------------------

    void GoIn()
    {
        if (Arms.CurrentWeapon is RangedWeapon)
        {
            Shoot();
            return;
        }
        var way = (Boss.Transform.Position - Here).Level;
        if (IsLong)
        {
            if (IsQuiet()) SneakUp();
            else ShowHimself();
            return;
        }
        if (!IsQuiet())
        {
            Tempt(way);
            return;
        }
        if (!Strike(way)) Run(Round(way));
    }

    /// <summary>If it is within his reach.</summary>
    bool Strike(Vector3 way)
    {
        bool touches = play.World.Physics.Queries.Ray(Here + Vector3.UnitY, way,
            way.Length(), out var side, Layers.Mask(Layers.BigDynamic), withTriggers: false)
            && side.Distance < Arm;
        if (!touches) return false;
        LetGo(except: Key.MouseLeft);
        Hero.Transform.Forward = way;
        Hold(Key.MouseLeft);
        return true;
    }

    /// <summary>Its blows come from far before its middle.</summary>
    static bool IsLong => Vector3.Distance(((Smash)Boss.m_Shooting.weapons[0]).m_ShotPosition.Position.Level, Boss.Transform.Position.Level) > 3;

    /// <summary>It only stops for somebody whom it has seen. When it comes he steps aside.</summary>
    void ShowHimself()
    {
        bool comes = Boss.m_StateController.currentState!.actions.Any(static action => action is ChaseAction or AttackAction);
        var (ahead, aside) = (Boss.Transform.Forward, Boss.Transform.Right);
        float side = Vector3.Dot(Here - Boss.Transform.Position, aside) < 0 ? -1 : 1;
        if (comes) Sprint(Round(aside * side - ahead * 0.4f));
        else Run(Round((Boss.Transform.Position + ahead * 10 - Here).Level));
    }

    /// <summary>Round its side, and then always behind it.</summary>
    void SneakUp()
    {
        var seen = Boss.Transform.ToLocal(Here);
        float side = seen.X < 0 ? -1 : 1;
        var goal = Boss.Transform.ToWorld(seen.Z > -2.5f ? new(side * 4.2f, 0, seen.Z - 3) : new(0, 0, -5));
        if (seen.Z < -2 && Strike((Boss.Transform.ToWorld(new(0, 0, -2)) - Here).Level)) return;
        Run(Round((goal - Here).Level));
    }

    /// <summary>Does it rest for a while? He has learned how long.</summary>
    static bool IsQuiet()
    {
        var mind = Boss.m_StateController;
        static bool Strikes(State? state) => state?.actions.Any(static action => action is AttackAction) == true;
        if (mind.currentState!.actions.Any(static action => action is PatrolAction) && IsLong) return false;
        return !Strikes(mind.currentState) && !mind.currentState!.transitions.Any(way => Strikes(way.trueState) || Strikes(way.falseState)
            || way.decision is TimeOverStateDesition rest && rest.time - mind.stateTimeElapsed < Warning);
    }

    /// <summary>So near that it strikes, and so far that he gets away.</summary>
    void Tempt(Vector3 way)
    {
        if (way.Length() > Tempting) Run(Round(way));
        else if (way.Length() < Tempting - 0.8f) Run(WayOut(Boss.Transform.Position with { Y = Here.Y }, Tempting));
        else LetGo();
    }

    void Sprint(Vector3 way)
    {
        Run(way);
        Hold(Key.LeftShift);
    }

    /// <summary>From some way off, and never standing still.</summary>
    void Shoot()
    {
        var way = (Boss.Transform.Position - Here).Level;
        var round = Vector3.Cross(Vector3.UnitY, way.Normalized);
        if (way.Length() < TooNear)
        {
            Sprint(WayOut(Boss.Transform.Position with { Y = Here.Y }, Afar));
            return;
        }
        Run(Round(way.Length() > Afar + 3 ? way : way.Length() < Afar - 3 ? -way + round : round));
        Hold(Key.MouseLeft);
    }

    /// <summary>Containers and pillars stand about.</summary>
    Vector3 Round(Vector3 way)
    {
        for (int turn = 0; turn < 180; turn += 20)
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                var next = Vector3.Transform(way.Normalized, Rotations.About(Vector3.UnitY, turn * side));
                if (!play.World.Physics.Queries.Sweep(Here + Vector3.UnitY, 0.35f, next, 2.5f, out _, Layers.Ground, withTriggers: false))
                    return next;
            }
        return way;
    }

    /// <summary>He ran against a wall, and climbs it.</summary>
    void LeapOff()
    {
        LetGo();
        play.Tap(Key.Space);
        play.Advance(0.3f);
    }

    void LookAt(Vector3 goal)
    {
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        var (seen, way) = (eye.Forward, goal + Vector3.UnitY * 2.5f - eye.Position);
        float aside = Angles.Between(Angles.Heading(seen), Angles.Heading(way)),
            up = (MathF.Asin(way.Normalized.Y) - MathF.Asin(seen.Y)) * Angles.ToDegrees;
        play.World.Input.ReportMouse(default, new(Math.Clamp(aside * 3, -30, 30), Math.Clamp(-up * 2, -20, 20)));
    }

    /// <summary>By the one or two keys that come nearest to a direction.</summary>
    void Run(Vector3 way)
    {
        Release(Key.MouseLeft);
        Release(Key.LeftShift);
        float heading = Angles.Heading(way) - Angles.Heading(CameraManager.Instance.CorvaneCamera!.Transform.Forward);
        foreach (var (key, side) in keys)
            if (MathF.Abs(Angles.Between(side, heading)) < 67.5f) Hold(key);
            else Release(key);
    }

    void Hold(Key key)
    {
        if (held.Add(key)) play.Hold(key);
    }

    void Release(Key key)
    {
        if (held.Remove(key)) play.Release(key);
    }

    public void LetGo(Key except = Key.None)
    {
        foreach (var key in held.ToArray())
            if (key != except) Release(key);
    }
}
