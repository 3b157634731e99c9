/*
 * Plays the city with a random hero who begins something, is struck by trouble shortly after, and
 * must then recover. Go repeats this round: Begin, a short wait, Strike, another wait, sometimes a
 * second Begin, and then GoOn, which helps him until IsHimself is true or the time is up. The
 * steps share one session and one source of random numbers, so an added or dropped draw changes
 * what follows. What he does is passed to tell, and a failed check or an error in the log ends the
 * run with an exception.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Demos.Tests;

/// <summary>
/// Somebody whom trouble meets at the worst moment: shot while he gets in, dead on the rope, hunted in a talk, on the metro's stairs, or while a
/// panel opens. Whatever it was, a moment later he is himself again. The same seed does the same again.
/// </summary>
sealed class Brawler(int seed, Action<string> tell) : IDisposable
{
    const float Settled = 45;                   // seconds in which everything that was begun has come to its end

    readonly Random chance = new(seed);
    readonly PlaySession play = PlaySession.Open("Game", seed);

    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;
    static Player Hero => PlayerManager.Instance.Player;

    public void Go(int times)
    {
        play.Advance(12);                       // until the streets are full
        PlayerInfoManager.Money = 500_000;
        for (int i = 0; i < times; i++)
        {
            Begin();
            // Up to 2.5 seconds, so the trouble can hit the start, the middle or the end of what
            // he began.
            play.Advance(chance.NextSingle() * 2.5f);
            Strike();
            play.Advance(chance.NextSingle() * 2);
            if (chance.Next(3) == 0) Begin();
            GoOn();
        }
    }

    /// <summary>Something that takes a while.</summary>
    void Begin()
    {
        // 0 to 2 all mean getting in, so a third of the draws go to vehicles.
        int what = chance.Next(9);
        tell($"begins {what}");
        if (what < 3) GetIn();
        else if (what == 3) play.Tap(Key.R);
        else if (what == 4) GoToTheLine();
        else if (what == 5) TakeTheMetro();
        else if (what == 6) play.Tap(((Key[])[Key.Tab, Key.M, Key.J, Key.Escape])[chance.Next(4)]);
        else if (what == 7) Leap();
        else play.Tap(Key.E);
    }

    /// <summary>
    /// Puts him at the first entrance of a random free vehicle and presses E, so he gets in the way
    /// a player does, and trouble can meet him on the way.
    /// </summary>
    void GetIn()
    {
        if (Riding.inVehicle || Hero.Dead || GameplayUtils.OnPause) return;
        var free = play.FindAll<DrivableVehicle>().FindAll(static vehicle => vehicle.IsAbleToEnter());
        if (free.Count == 0) return;
        var vehicle = free[chance.Next(free.Count)];
        tell($"takes {vehicle.Object}");
        Riding.TeleportPlayerToPosition(vehicle.VehiclePoints.EnterFromPositions[0].Position + Vector3.UnitY * 0.3f);
        // Gives him time to come down from 0.3 above the ground before the key is pressed.
        play.Advance(0.8f);
        play.Tap(Key.E);
    }

    void GoToTheLine()
    {
        if (!Riding.inVehicle && !Hero.Dead && GameEventManager.Instance.questnewStartpoint is { } line) Riding.TeleportPlayerToPosition(line.Transform.Position);
        play.Advance(0.6f);
    }

    void TakeTheMetro()
    {
        if (Riding.inVehicle || Hero.Dead || GameplayUtils.OnPause) return;
        var stairs = CityObjects.Map.Landmarks.Where(static place => place.Kind == "metro").ToArray();
        Riding.TeleportPlayerToPosition(stairs[chance.Next(stairs.Length)].Foot);
        play.Advance(0.8f);
        play.Tap(Key.E);
    }

    /// <summary>
    /// R is tapped right after W and Space are released, 0.6 seconds into the leap.
    /// </summary>
    void Leap()
    {
        play.Hold(Key.W);
        play.Hold(Key.Space);
        play.Advance(0.6f);
        play.Release(Key.Space);
        play.Release(Key.W);
        play.Tap(Key.R);
    }

    /// <summary>Nothing happens to him while the game stands still.</summary>
    void Strike()
    {
        // Drawn before the check below, so a game that stands still uses up the same number of
        // draws. A 3 that finds him riding, dead or inactive runs on to the last branch and costs
        // him 20 with the police.
        int what = chance.Next(7);
        if (play.Clock.Scale == 0 || play.Clock.IsHeld || GameplayUtils.OnPause) return;
        tell($"trouble {what}");
        var target = PlayerManager.Instance.PlayerAsTarget;
        if (what == 0) target.OnHit(DamageType.Bullet, null, 30, default, default, 0);
        else if (what == 1) target.Die();
        else if (what == 2) Riding.LastDrivableVehicle?.GetVehicleStatus().Die();
        else if (what == 3 && Hero is { IsActive: true, Dead: false } && !Riding.inVehicle) Hero.ReplaceOnRagdoll(canWakeUp: true);
        else if (what == 4) Gang(target);
        else if (what == 5) PoolManager.Instance.GetFromPool<Explosion>(Blasts.Cork, Riding.GetPlayerPosition(), Quaternion.Identity).Init(null, 60, 5);
        else FactionsManager.Instance.ChangePlayerRelations(Faction.Police, -20);
    }

    void Gang(HitEntity target)
    {
        for (int i = 0; i < 3; i++)
        {
            // Three attackers, 5 units away from him, at 0, 120 and 240 degrees.
            var place = Riding.GetPlayerPosition() + Vector3.Transform(Vector3.UnitZ * 5, Rotations.About(Vector3.UnitY, i * 120));
            PoolManager.Instance.GetFromPool<BaseNPC>(CityPeople.TemplateOf("VelvetRunner"), place, Quaternion.Identity).FightAgainst(target);
        }
    }

    /// <summary>He lives, stands where one can stand, sees himself, and his keys work.</summary>
    void GoOn()
    {
        FactionsManager.Instance.ResetPoliceRelations();
        // The limit counts RealTime, because GameTime can stand still while the game is held. The
        // condition itself plays on: IsHimself may walk him for 0.8 seconds.
        for (double end = play.Clock.RealTime + Settled; !IsHimself();)
        {
            // The message is built on each pass, not just on failure, so State must cope with a
            // missing model, vehicle, camera mode or panel.
            Assert.True(play.Clock.RealTime < end, $"He isn't himself: {State()}");
            // Enter or Escape by chance, two times out of three Escape, so that a panel which
            // answers to one of them doesn't hold him for good.
            if (GameplayUtils.OnPause || play.Clock.Scale == 0 || play.Clock.IsHeld) play.Tap(chance.Next(3) == 0 ? Key.Enter : Key.Escape);
            else if (Riding.inVehicle) play.Tap(Key.E);
            play.Advance(0.5f);
        }
        Assert.DoesNotContain(play.Log, static line => line.Level == LogLevel.Error);
        Hero.Health.Setup();
    }

    /// <summary>
    /// Not a mere question: when the quick checks pass, it draws a direction, holds the key and
    /// lets time pass.
    /// </summary>
    bool IsHimself()
    {
        if (Hero is not { IsActive: true, Dead: false, CurrentRagdoll: null } || Riding.inVehicle || GameplayUtils.OnPause || play.Clock.Scale == 0) return false;
        // He must not hang on another object, and may lean by no more than about 25 degrees, where
        // Up.Y falls to 0.9.
        if (Hero.Object.Parent != null || Hero.rootModel is not { IsActive: true } || Hero.Transform.Up.Y < 0.9f) return false;
        if (CameraManager.Instance.GetCurrentCameraMode()?.Type == Modes2.Type.Dead) return false;
        var before = Hero.Transform.Position;
        // A random direction, so a wall on one side costs another try and not the whole test.
        var way = ((Key[])[Key.W, Key.A, Key.S, Key.D])[chance.Next(4)];
        play.Hold(way);
        play.Advance(0.8f);
        play.Release(way);
        return Vector3.Distance(before, Hero.Transform.Position) > 0.4f;
    }

    string State()
    {
        var moves = PlayerManager.Instance.AnimationController;
        return $"{Hero.Object} at {Hero.Transform.Position:0.0}, active {Hero.IsActive}, dead {Hero.Dead}, lies {Hero.CurrentRagdoll != null}, below {Hero.Object.Parent}, "
            + $"model {Hero.rootModel?.IsActive}, up {Hero.Transform.Up.Y:0.0}, on the ground {moves.AnimOnGround}, climbs {moves.IsWallClimbing}, rides {Riding.inVehicle} "
            + $"{Riding.LastDrivableVehicle?.Object}, camera {CameraManager.Instance.GetCurrentCameraMode()?.Type}, scale {play.Clock.Scale}, held {play.Clock.IsHeld}, "
            + $"panel {UIGame.Instance.PanelManager.GetCurrentPanel()?.Object}";
    }

    public void Dispose() => play.Dispose();
}
