/*
 * Checks the arenas themselves: that walls hold and can be climbed, that the eye stays inside, and
 * that aim and view keep to the machine. Each test opens its own session with the same seed and
 * goes in through EnterWithoutItsMind, which leaves the machine standing still and the hero
 * unhurt, so that only the room and the controls decide the outcome. After that he is teleported
 * to a measured place near Arenas.Middle and driven with keys, mouse or pad.
 */
using Game.Mission.Boss;

namespace Game.Tests;

/// <summary>The closed rooms of the old machines.</summary>
public sealed class ArenaTests
{
    const int Spare = 5;                                // a layer that nobody meets

    static Player Hero => PlayerManager.Instance.Player;

    /// <summary>He would hang there with both hands, his weapon put away, before a machine that hunts him.</summary>
    [Fact]
    public void WhoeverRunsAskewAgainstItsWallRunsOnAndWhoeverMeansToClimbs()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        EnterWithoutItsMind(play, mission: 0);
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        var floor = Hero.Transform.Position;
        // Each case gives the angle to the wall, whether he leaps, and whether he should climb. At
        // 30 degrees running alone isn't enough but a leap is; straight on, running is enough.
        // Every round starts from the same place again.
        foreach (var (askew, leaps, climbs) in (ReadOnlySpan<(float, bool, bool)>)[(30, false, false), (45, false, false), (0, false, true), (30, true, true)])
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(floor + new Vector3(6, 0.1f, 32.2f));
            // Two seconds for the mouse to turn the eye to the wanted heading, before a key is
            // pressed: W runs where the eye looks.
            for (int frame = 0; frame < 120; frame++)
            {
                play.World.Input.ReportMouse(default, new(Math.Clamp(Angles.Between(Angles.Heading(eye.Forward), askew) * 3, -60, 60), 0));
                play.Advance(1 / 60f);
            }
            Key[] keys = leaps ? [Key.W, Key.LeftShift, Key.Space] : [Key.W, Key.LeftShift];
            foreach (var key in keys) play.Hold(key);
            play.Advance(0.3f);
            play.Release(Key.Space);
            bool hasClimbed = false;
            // Looks about every tenth of a second for two seconds. One sighting is enough, as he
            // may have let go again by the end.
            for (float end = 0; end < 2; end += 0.1f, play.Advance(0.1f)) hasClimbed |= PlayerManager.Instance.AnimationController.IsWallClimbing;
            foreach (var key in keys) play.Release(key);
            Assert.True(hasClimbed == climbs, $"{askew} degrees askew, leaps {leaps}: climbs {hasClimbed}");
        }
    }

    /// <summary>Somebody climbs, leaps and throws his line everywhere. Behind rock and roofs he used to look out over the open sea.</summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 1)]
    public void NobodyGetsBehindItsWalls(int mission, int seed)
    {
        const int seconds = 100, rate = 60;
        using var play = PlaySession.Open("Game", seed: 5);
        EnterWithoutItsMind(play, mission);
        var rocks = play.FindAll<ThickCollider>();
        Assert.Equal(mission > 0, rocks.Count > 0);     // the dock is a plain box
        // Each rock gets a copy with its triangles wound the other way, so that a line coming from
        // behind the wall meets a front face. The copies lie in the spare layer, where they are in
        // nobody's way and only IsOutside asks for them. The dock gets none, so there the log at
        // the end has to tell.
        foreach (var rock in rocks)
            play.World.Add(new SceneObject("Outside", rock.Transform.Position, layer: Spare) { new MeshCollider(rock.Corners, [.. rock.Triangles.Reverse()]) });

        // Repeated keys are drawn more often: W and Space three times in thirteen, R twice.
        Key[] keys = [Key.W, Key.W, Key.W, Key.A, Key.S, Key.D, Key.Space, Key.Space, Key.Space, Key.LeftShift, Key.C, Key.R, Key.R];
        var random = new RandomSource(seed);
        var held = new HashSet<Key>();
        float tilt = 0;
        int outside = 0;
        for (int frame = 0; frame < rate * seconds; frame++)
        {
            // At 60 frames a second this changes a key nearly five times a second, so several are
            // often down together.
            if (random.Chance(0.08f))
            {
                var key = random.Pick(keys);
                // Turns the key over. If it was up, Add succeeds and it is pressed; if it was
                // down, Add fails, Remove succeeds, and the negation releases it. The set thus
                // always matches what is pressed.
                play.Press(key, held.Add(key) || !held.Remove(key));
            }
            // The drift up or down lasts a second and a half, so he really gets to look at the sky
            // or the floor instead of trembling about the horizon.
            if (frame % 90 == 0) tilt = random.Between(-6, 7);
            play.World.Input.ReportMouse(default, new(random.Between(-20, 21), tilt + random.Between(-3, 4)));
            play.Advance(1f / rate);
            // Only frames in a row count. Fifteen of them, a quarter of a second, fail the test; a
            // single frame in which the line grazes a rock is forgiven.
            outside = IsOutside() ? outside + 1 : 0;
            Assert.True(outside < rate / 4, $"He is outside at {Hero.Transform.Position - Arenas.Middle:0.0}, after {frame / rate} s.");
        }
        Assert.DoesNotContain(play.Log, static line => line.Text.Contains("has left the arena", StringComparison.Ordinal));

        bool IsOutside()
        {
            // From a metre above his feet to two metres above the middle of the floor, so that the
            // line doesn't run along the ground.
            var (chest, within) = (Hero.Transform.Position + Vector3.UnitY, Arenas.Middle + 2 * Vector3.UnitY);
            return play.World.Physics.Queries.Line(chest, within, out _, Layers.Mask(Spare), withTriggers: false);
        }
    }

    /// <summary>It lay behind the parapet, and he climbed past it without seeing anything.</summary>
    [Fact]
    public void WhoeverClimbsAColumnGetsWhatGlittersBesideIt()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        EnterWithoutItsMind(play, mission: 1);
        // At half his health the food has something to heal, and passing 60 percent shows that he
        // got it.
        Hero.Health.Set(Hero.Health.Max / 2);
        // The lowest one within 30 metres of the middle.
        var food = play.FindAll<HealthPickup>().Select(static food => food.Transform.Position - Arenas.Middle).Where(static place => place.Length() < 30).MinBy(static place => place.Y);
        // Two places are tried, 24 metres from the middle and 1.75 degrees to either side of the
        // food, which is about 0.7 metres. The column is where a ray outwards at chest height
        // meets something solid within two metres. If neither side has one, First throws.
        var columns = play.World.Physics.Queries;
        // The nearest one stands to its right or left.
        var foot = ((float[])[-1, 1]).Select(side => Vector3.Transform(food.Level.Normalized * 24, Rotations.About(Vector3.UnitY, side * 1.75f)))
            .First(place => columns.Ray(Arenas.Middle + place + Vector3.UnitY, place.Level, 2, out _, Layers.Mask(Layers.ComplexStaticObject), withTriggers: false));
        // The way from the middle to the column is also the way he has to look to climb it.
        var facing = Rotations.Looking(foot)!.Value;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(Arenas.Middle + foot + Vector3.UnitY * 0.1f, facing);
        play.Advance(1);
        CameraManager.Instance.CutTo(facing);
        play.Hold(Key.W);
        play.Tap(Key.Space);
        // No assertion follows: the test rests on this wait.
        play.AdvanceUntil(static () => Hero.Health.Current > Hero.Health.Max * 0.6f, atMost: 8);
    }

    /// <summary>His legs used to vanish in its frame.</summary>
    [Fact]
    public void TheStageDoorIsClosed()
    {
        const float front = 28.95f;                     // metres from the middle
        using var play = PlaySession.Open("Game", seed: 5);
        EnterWithoutItsMind(play, mission: 1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(Arenas.Middle + new Vector3(0.6f, 0.1f, -27), Rotations.About(Vector3.UnitY, 180));
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 180));
        play.Advance(0.3f);
        play.Hold(Key.W);
        play.Advance(1);
        // He started 27 metres out. At least 28 shows that he did walk, and at most 28.75 that he
        // stopped 0.2 metres before the front.
        Assert.InRange(Arenas.Middle.Z - Hero.Transform.Position.Z, 28, front - 0.2f);
    }

    /// <summary>A third of the picture was black: the eye stood in the wall, and beside him one saw what lies behind the hall.</summary>
    [Fact]
    public void WhoeverHangsOnAWallAndLooksAlongThatSeesTheHall()
    {
        const float heading = 40;
        using var play = PlaySession.Open("Game", seed: 5);
        EnterWithoutItsMind(play, mission: 1);
        var (facing, hero) = (Rotations.About(Vector3.UnitY, heading), PlayerManager.Instance.AnimationController);
        var ahead = Vector3.Transform(Vector3.UnitZ, facing);
        var hits = new Hit[24];
        int count = play.World.Physics.Queries.RayAll(Arenas.Middle + Vector3.UnitY * 1.5f, ahead, 60, hits, Layers.Mask(Layers.ComplexStaticObject));
        // The farthest hit is the wall of the hall; whatever stands before it on the same line is
        // nearer.
        float wall = hits[..count].Max(static hit => hit.Distance);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(Arenas.Middle + ahead * (wall - 0.6f) + Vector3.UnitY * 0.1f, facing);
        play.Advance(1);
        CameraManager.Instance.CutTo(facing);
        play.Hold(Key.W);
        play.Hold(Key.Space);
        play.Advance(0.4f);
        play.Release(Key.Space);
        // W may only go once he hangs there. The loop below checks that he keeps hanging without
        // it.
        play.AdvanceUntil(() => hero.IsWallClimbing, atMost: 2);
        play.Release(Key.W);
        var eye = CameraManager.Instance.CorvaneCamera!;
        // Angles away from the wall he faces: at 90 he would look right along it, so these look
        // along it and a little back into the hall.
        foreach (float aside in (float[])[-130, -120, -110, 110, 120, 130])
        {
            CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, heading + aside));
            play.Advance(1);
            Assert.True(hero.IsWallClimbing);
            Assert.InRange(Vector3.Distance(eye.Transform.Position, Hero.Transform.Position + Vector3.UnitY * 1.6f), 1, 4);
            // The left and right edges of the picture, at half its height. A ray from an eye
            // inside or behind the wall could go out into the open and find nothing.
            foreach (float side in (float[])[0.05f, 0.95f])
            {
                var (from, way) = eye.Ray(play.World.Screen.Size * new Vector2(side, 0.5f));
                Assert.True(play.World.Physics.Queries.Ray(from, way, 100, out _, Layers.Mask(Layers.ComplexStaticObject), withTriggers: false), $"{aside} degrees aside");
            }
        }
    }

    /// <summary>With a wall at his back the eye went aside, and nobody saw the machine fall.</summary>
    [Fact]
    public void TheMachineStaysInThePictureUntilItLies()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        EnterWithoutItsMind(play, mission: 0);
        var (boss, eye, corner) = (BossHitEntity.Present!, CameraManager.Instance.CorvaneCamera!, Arenas.Middle + new Vector3(-27.4f, 0.1f, 21));
        var way = Rotations.Looking((boss.Transform.Position - corner).Level)!.Value;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(corner, way);
        CameraManager.Instance.CutTo(way);
        play.Advance(1);
        // Two seconds while it stands, and two more from its death on, while it falls.
        LookOn();
        boss.Die(Hero);
        LookOn();

        void LookOn()
        {
            for (int picture = 0; picture < 60; picture++)
            {
                play.Advance(1 / 30f);
                // X and Y between 0 and 1 lie within the picture, and a positive Z lies before the
                // eye and not behind it.
                Assert.True(eye.ToPicture(boss.Transform.Position + Vector3.UnitY) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 });
                Assert.Same(boss.Transform, eye.Opponent);              // what stands before it is a veil
            }
        }
    }

    /// <summary>It walks about, and whoever has a stick would shoot at a column beside it until his gun is empty. Also over the parapet of a gallery.</summary>
    [Theory, InlineData(0, 25, false), InlineData(0, -50, false), InlineData(3, 25, true)]
    public void WhoeverTakesAimWithAPadMeansTheMachineThatFightsHim(int mission, float aside, bool isAbove)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        EnterWithoutItsMind(play, mission);
        // Up on the gallery, 9.2 metres above the floor and 28.3 from the middle.
        if (isAbove) PlayerInteractionsManager.Instance.TeleportPlayerToPosition(Arenas.Middle + Vector3.Transform(new(0, 9.2f, 28.3f), Rotations.About(Vector3.UnitY, 130)));
        var boss = BossHitEntity.Present!;
        var pad = new PadPlayer(play);
        Hero.WeaponController.ChooseSlot(Hero.WeaponController.WeaponSet.FirstSlotOfType(WeaponSlotTypes.Additional));
        pad.Rest(1);
        var way = (boss.Transform.Position - Hero.Transform.Position).Level.Normalized;
        // He looks past the machine by the given angle, so that the aim has something to correct.
        CameraManager.Instance.CutTo(Rotations.Looking(Vector3.Transform(way, Rotations.About(Vector3.UnitY, aside)))!.Value);
        pad.Rest(0.2f);
        pad.Hold(brake: 1, seconds: 0.7f);
        var (from, ahead) = CameraManager.Instance.Aim(play.Find<TargetManager>().CurrCrosshairPosition);
        var there = (boss.Transform.Position + boss.NPCShootVectorOffset - from).Normalized;
        // The dot product of two unit vectors is the cosine of the angle between them: at least
        // 0.9986 means within three degrees. The upper bound leaves room for rounding above 1.
        Assert.InRange(Vector3.Dot(there, ahead), MathF.Cos(3 * Angles.ToRadians), 1.01f);
    }

    /// <summary>
    /// Goes the player's own way, over the hatch and through the window, and waits for Playing
    /// before it touches the machine. Then both its decisions and its walking are switched off, and
    /// the hero can't die. Tests that need his health to change set it themselves afterwards.
    /// </summary>
    static void EnterWithoutItsMind(PlaySession play, int mission)
    {
        play.Advance(1);
        BeginnerKit.Give();
        new MissionPlayer(play).GoTo(mission);
        play.Tap(Key.Enter);
        play.AdvanceUntil(static () => MissionServices.Manager.State() == MissionState.Playing, atMost: 8);
        var mind = MissionServices.Manager.m_Variables.m_CurrentBoss!.m_StateController;
        mind.aiActive = false;
        mind.m_Movment.SetActiveAgent(false);
        Hero.Immortal = true;
    }
}
