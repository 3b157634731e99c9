/*
 * Plays the hero through falls, blows, deaths, flight and settings in a simulated session and
 * checks what becomes of him. Nearly every test builds its own HeroStage, puts the hero into a
 * situation, then moves game time on with Advance or AdvanceUntil, since nothing happens between
 * those calls. A fall swaps the standing hero for a ragdoll: CurrentRagdoll is set and the hero
 * object is inactive until he has got up, so tests wait on these two. FallFrom prepares the tests
 * that begin in mid-air, and DeathNews records which kind of death the game reports.
 */
namespace Game.Tests;

public sealed class HeroTests
{
    [Fact]
    public void PressedThroughTheStreetHeGetsUpOnIt()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(seconds: 1);
        var hero = PlayerManager.Instance.Player;
        // The start is 13 below zero and the expected height is 2 to 4, so getting up has to lift
        // him by at least 15.
        hero.Transform.Position = new(174, -13, -165.5f);
        hero.ReplaceOnRagdoll(canWakeUp: true);
        play.AdvanceUntil(() => hero.IsActive, atMost: 20);
        Assert.InRange(hero.Transform.Position.Y, 2, 4);
    }

    [Fact]
    public void FallsLikeABodyAndGetsUpWhereHeLies()
    {
        using var stage = new HeroStage();
        var (play, hero, player) = (stage.Play, stage.Hero, stage.Player);
        play.Advance(0.5f);
        // The push points mostly along Z, which is why the hips are looked for between Z 2 and 12
        // afterwards. A blow of 30 leaves him alive to get up.
        player.OnHit(DamageType.Explosion, null, 30, default, new Vector3(0.3f, 0.3f, 1), 0);
        player.ReplaceOnRagdoll(canWakeUp: true);
        Assert.False(hero.IsActive);
        play.Advance(1.5f);
        // The position is a copied value, so it can still be compared once the ragdoll is gone.
        var place = player.GetRagdollHips()!.Position;
        Assert.InRange(place.Z, 2, 12);

        play.AdvanceUntil(() => hero.IsActive, atMost: 10);
        Assert.InRange(Vector3.Distance(place.Level, hero.Transform.Position.Level), 0, 0.6f);
        Assert.Null(player.CurrentRagdoll);
        // Being upright is not enough: a second of walking has to carry him at least one metre
        // from where he lay.
        play.Hold(Key.W);
        play.Advance(1);
        Assert.InRange(Vector3.Distance(place.Level, hero.Transform.Position.Level), 1, 8);
        play.Release(Key.W);

        player.ReplaceOnRagdoll(canWakeUp: true);       // and again
        play.Advance(1.5f);
        Assert.InRange(player.GetRagdollHips()!.Position.Y, 0, 0.5f);
    }

    /// <summary>However he has come to lie, and without a snap: whoever plays him wants to run on where he looks.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(0, -1)]
    [InlineData(180, 1)]
    [InlineData(100, 0.2f)]
    public void GetsUpWithHisBackToTheEye(float heading, float push)
    {
        using var stage = new HeroStage();
        var (play, hero, eye) = (stage.Play, stage.Hero.Transform, CameraManager.Instance.CorvaneCamera!.Transform);
        play.Advance(0.5f);
        // Only the hero is turned here, not the camera, so each case drops him at another angle to
        // the view.
        hero.Rotation = Rotations.About(Vector3.UnitY, heading);
        stage.Player.OnHit(DamageType.Explosion, null, 30, default, new Vector3(0.1f, 0.3f, push), 0);
        stage.Player.ReplaceOnRagdoll(canWakeUp: true);
        var fallen = stage.Player.CurrentRagdoll!;
        // Turning is measured from the moment the ragdoll is held. The tumbling before that is
        // fast by nature and would spoil the maximum.
        play.AdvanceUntil(() => fallen.Get<Ragdoll>().IsHeld, atMost: 8);
        float last = fallen.Transform.Angles.Y, fastest = 0;
        play.AdvanceUntil(() =>
        {
            // Reads the ragdoll while he lies and the hero once he is active, so a jump in heading
            // at the handover between the two counts as well.
            float now = (hero.Object.IsActive ? hero : fallen.Transform).Angles.Y;
            (fastest, last) = (MathF.Max(fastest, MathF.Abs(Angles.Between(last, now))), now);
            return hero.Object.IsActive;
        }, atMost: 8);
        Assert.InRange(Angles.Between(hero.Angles.Y, Angles.Heading(eye.Forward)), -10, 10);
        // The largest turn from one check to the next, in degrees. A snap from 180 to 0 would show
        // here as a single large step.
        Assert.InRange(fastest, 0, 9);
    }

    /// <summary>His hips in the gutter, his head and arms in the pavement: so he used to lie until he got up.</summary>
    [Theory, InlineData(0), InlineData(90), InlineData(180)]
    public void AcrossAKerbHeLiesOnTopOfIt(float heading)
    {
        const float kerb = 0.3f, skin = 0.08f;          // metres
        // The block's middle is at Z 5.5 and it is 10 long, so its near edge lies at 0.5 and he
        // falls across it from Z 0.
        using var stage = new HeroStage(things: () => [HeroStage.Block(new(0, 0, 5.5f), new(20, kerb, 10), Layers.Terrain)]);
        var play = stage.Play;
        play.Advance(0.5f);
        stage.Hero.Transform.Rotation = Rotations.About(Vector3.UnitY, heading);
        stage.Player.ReplaceOnRagdoll(canWakeUp: true, new(0, 0, 60), isDrowning: false);
        var fallen = stage.Player.CurrentRagdoll!;
        var waker = fallen.FindBelow<RagdollWakeUper>()!;
        // Measuring starts when the waker leaves the Ragdolled state, so whatever the limbs do
        // during the fall itself is not counted.
        play.AdvanceUntil(() => waker.CurrentState != RagdollState.Ragdolled, atMost: 8);
        float deepest = 0;
        while (stage.Player.CurrentRagdoll != null)
        {
            foreach (var bone in fallen.Get<Ragdoll>().Bones)
                if (bone.Object.Name is "head" or "hand.L" or "hand.R" && bone.Transform.Position is { Z: > 0.6f } place) deepest = MathF.Max(deepest, kerb - place.Y);
            play.Advance(0.05f);
        }
        Assert.InRange(deepest, 0, skin);
    }

    /// <summary>He has stepped forward in getting up. From there he slid half a metre back to where he had lain, and his shade had never left it.</summary>
    [Theory, InlineData(15), InlineData(20)]
    public void WhoHasGotUpStaysWhereHeStands(float height)
    {
        const float sways = 0.08f;          // metres
        using var stage = FallFrom(height);
        var (play, stands) = (stage.Play, default(Vector3));
        play.AdvanceUntil(() => stage.Player.CurrentRagdoll != null, atMost: 4);
        play.AdvanceUntil(() =>
        {
            // Overwritten for as long as there is a ragdoll, so it ends up holding the last hips
            // position before the standing hero takes over.
            if (stage.Player.GetRagdollHips() is { } hips) stands = hips.Position;
            return stage.Hero.IsActive;
        }, atMost: 8);
        // Sixty steps of a sixtieth cover one second, and each is checked because a slow slide
        // would pass a single look at the start.
        for (int picture = 0; picture < 60; picture++)
        {
            Assert.InRange(Vector3.Distance(stands.Level, stage.Player.GetHips().Position.Level), 0, sways);
            play.Advance(1 / 60f);
        }
    }

    /// <summary>He has turned the view up to a wall and pressed the key while he lay there.</summary>
    [Theory]
    [InlineData(0.1f, Key.R)]
    [InlineData(1.2f, Key.R)]
    [InlineData(0.7f, Key.Space)]
    public void WhatHeIsToldWhileHeLiesHeDoesAsSoonAsHeStands(float after, Key key)
    {
        // The wall stands ahead at Z 20 and gives the rope something to catch on when the view is
        // turned up.
        using var stage = FallFrom(15, HeroStage.Block(new(0, 0, 20), new(40, 30, 4)));
        var (play, moves) = (stage.Play, stage.Hero.Get<AnimationController>());
        play.AdvanceUntil(() => stage.Player.CurrentRagdoll != null, atMost: 4);
        play.World.Input.ReportMouse(default, new(0, -130));
        play.Advance(after);
        // Remembered before the key is pressed; the last line compares it with the view after he
        // stands, so getting up must not tilt the camera.
        float looked = CameraManager.Instance.Ahead.Y;
        play.Tap(key);
        play.AdvanceUntil(() => stage.Hero.IsActive, atMost: 4);
        // The key was tapped once, while he lay. The action has only 0.2 seconds to begin after he
        // stands, so it has to come from that earlier tap.
        play.AdvanceUntil(() => key == Key.R ? moves.IsRopeFlying : moves.CurAnimState == AnimState.Jump, atMost: 0.2f);
        Assert.Equal(looked, CameraManager.Instance.Ahead.Y, tolerance: 0.02f);
    }

    [Fact]
    public void GetsUpSoonerWhenAKeyIsPressed()
    {
        using var stage = new HeroStage();
        // Drops him once and returns the seconds until he is active again. The clock starts before
        // the wait of at seconds, so that wait is part of the result. Calls share one stage, and
        // the second at the start lets him stand between falls.
        double Lies(Key? key, float at = 0.6f)
        {
            stage.Play.Advance(1);
            double start = stage.Play.Clock.GameTime;
            stage.Player.ReplaceOnRagdoll(canWakeUp: true);
            stage.Play.Advance(at);
            if (key is { } pressed) stage.Play.Tap(pressed);
            stage.Play.AdvanceUntil(() => stage.Hero.IsActive, atMost: 10);
            return stage.Play.Clock.GameTime - start;
        }

        double patient = Lies(null);
        // With the key at 0.6 seconds the lower bound holds by itself; the upper one is the claim.
        // If he lies 4 seconds when left alone, a key must have him up within 2.6.
        Assert.InRange(Lies(Key.Space), 0.6, patient * 0.65);
        // Here the key comes at 0.1, so the lower bound matters: even an early press leaves him
        // down for at least 0.6 seconds.
        Assert.InRange(Lies(Key.MouseLeft, at: 0.1f), 0.6, patient * 0.65);
        // Another fall without a key takes about as long as the first, so earlier presses leave
        // nothing behind.
        Assert.Equal(patient, Lies(null), tolerance: 1);
    }

    /// <summary>
    /// Each case gives the downward speed, the health lost out of 100 and whether he is thrown. At
    /// 15 he keeps 86.25 and falls over; at 12 he keeps 97.8 and stays on his feet.
    /// </summary>
    [Theory]
    [InlineData(10, 0, false)]
    [InlineData(12, 2.2f, false)]
    [InlineData(15, 13.75f, true)]
    public void HardLandingsHurtAndHarderOnesThrowHimOver(float speed, float damage, bool falls)
    {
        using var stage = new HeroStage();
        stage.Player.OnFallImpact(new(0, -speed, 0));
        Assert.Equal(100 - damage, stage.Player.Health.Current, tolerance: 0.01f);
        Assert.Equal(falls, stage.Player.CurrentRagdoll != null);
    }

    /// <summary>He kept the pose of his leap until the picture was dark.</summary>
    [Fact]
    public void WhoeverIsShotInALeapTumbles()
    {
        using var stage = new HeroStage(height: 30);
        stage.Play.Advance(0.5f);
        // At 8 forward, 0.4 seconds carry him about 3.2 metres, the middle of the range checked at
        // the end. A body that lost its speed on dying would fall short.
        stage.Player.MainRigidbody.Velocity = new(0, 3, 8);
        stage.Player.Die();
        var hips = stage.Player.GetRagdollHips()!;
        var (turn, from) = (hips.Rotation, hips.Position);
        stage.Play.Advance(0.4f);
        // The absolute value is needed because a quaternion and its negative are the same
        // rotation. Below 0.8 means the hips have turned by more than about 74 degrees.
        Assert.True(MathF.Abs(Quaternion.Dot(turn, hips.Rotation)) < 0.8f);
        Assert.InRange(hips.Position.Z - from.Z, 2, 4);
    }

    [Fact]
    public void AfterALightFallHeSpringsUpUnasked()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.5f);
        // Fast enough to throw him, yet under the 15 of the harder case above.
        stage.Player.OnFallImpact(new(0, -14.5f, 0));
        Assert.False(stage.Hero.IsActive);
        // No key is pressed, so the limit of 1.7 seconds is itself the claim.
        stage.Play.AdvanceUntil(() => stage.Hero.IsActive, atMost: 1.7f);
    }

    [Fact]
    public void LandsOnAPitchedRoofOnHisFeet()
    {
        var roof = new SceneObject("Roof", new(0, 0, 3), new(-25, 0, 0), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 1, 20) };
        using var stage = new HeroStage(5, things: () => [roof]);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Hold(Key.W);
        // Two seconds in steps of 0.02, checked at each one, because a warning or a ragdoll could
        // come and go between the ends.
        for (int step = 0; step < 100; step++)
        {
            stage.Play.Advance(0.02f);
            Assert.False(stage.Player.WillBeHurt);
            Assert.Null(stage.Player.CurrentRagdoll);
        }
        Assert.Equal(100, stage.Player.Health.Current);
    }

    /// <summary>Half a second ago, with ordinary knees.</summary>
    static HeroStage FallFrom(float height, params SceneObject[] things)
    {
        // The stage is handed over undisposed; the caller owns it and holds it with using.
        var stage = new HeroStage(things: () => things);
        stage.Hero.Get<AnimationController>().useSuperheroLandings = false;
        stage.Player.UpdateOnFallImpact();
        stage.Play.Advance(0.5f);
        // He is lifted only after half a second on the ground. The half second that follows is
        // already part of the fall, so callers start with him in the air and dropping.
        stage.Hero.Transform.Position = new(0, height, 0);
        stage.Play.Advance(0.5f);
        return stage;
    }

    /// <summary>The warning comes as he begins to fall, and only for a fall that hurts.</summary>
    [Theory]
    [InlineData(6, false)]
    [InlineData(16, true)]
    public void ADeepFallAnnouncesItself(float height, bool isDeep)
    {
        using var stage = FallFrom(height);
        // Half a second into the fall the warning must already be there while his health is still
        // whole.
        Assert.Equal((isDeep, 100), (stage.Player.WillBeHurt, stage.Player.Health.Current));
        Assert.Equal(isDeep, DangerIndicator.Instance!.Sign.IsShown);
        // By now, 2.2 seconds after he was lifted, he has landed from either height. The sign must
        // be gone in both cases, and only the deep fall leaves a ragdoll.
        stage.Play.Advance(1.7f);
        Assert.Equal((isDeep, false), (stage.Player.CurrentRagdoll != null, DangerIndicator.Instance.Sign.IsShown));
    }

    [Theory]
    [InlineData(15, false)]
    [InlineData(25, false)]
    [InlineData(30, true)]
    public void ItSaysBeforehandWhatAFallCosts(float height, bool kills)
    {
        using var stage = FallFrom(height);
        // Both are read in the air and compared after the landing. The cost is a share of full
        // health, so 0.4 must leave 60 of 100; a deadly fall may cost more than 1 and is capped,
        // as he cannot lose more than he has.
        var (cost, isSaid) = (Math.Min(1, stage.Player.CostOfFall), stage.Player.WillDie);
        stage.Play.AdvanceUntil(() => stage.Player.CurrentRagdoll != null, atMost: 4);
        Assert.Equal((kills, kills), (isSaid, stage.Player.IsDead));
        Assert.Equal(cost, 1 - stage.Player.Health.Current / stage.Player.Health.Max, tolerance: 0.03f);
    }

    /// <summary>With his arms spread he just gets there. He read what the street below would cost.</summary>
    [Fact]
    public void WhoeverGlidesToALowRoofReadsWhatThatCosts()
    {
        // The house is 10 high with its middle at 5, so the roof is at 10, and its near wall is at
        // 7.4 - 5 = 2.4. The roof is 12 below his start and the street 22.
        using var stage = FallFrom(22, new SceneObject("House", position: new(0, 5, 7.4f), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 10, 10) });
        float most = 0;
        for (int step = 0; step < 20; step++)
        {
            stage.Play.Advance(0.05f);
            // Keeps the highest cost shown during the glide. A single reading for the street would
            // exceed what the landing on the roof really takes and fail the last check.
            most = MathF.Max(most, stage.Player.CostOfFall);
        }
        stage.Play.Advance(0.5f);
        Assert.InRange(stage.Hero.Transform.Position.Y, 9.5f, 10.5f);
        Assert.Equal(1 - stage.Player.Health.Current / stage.Player.Health.Max, most, tolerance: 0.04f);
    }

    /// <summary>He runs off a roof at the next house, and holds on to it.</summary>
    [Fact]
    public void NobodyIsWarnedOfALandingFromWhichAWallSparesHim()
    {
        // The house reaches up to 40 and its wall stands at 14 - 4 = 10, so a fall from 30 brings
        // him against the wall and not onto the roof.
        using var stage = FallFrom(30, new SceneObject("House", position: new(0, 20, 14), layer: Layers.SimpleStaticObject) { new BoxCollider(20, 40, 8) });
        stage.Play.Hold(Key.W);
        stage.Play.Advance(0.3f);
        bool isDeep = false;
        stage.Play.AdvanceUntil(() =>
        {
            // Once true it stays true. It shows that the fall was deep enough to be warned of;
            // without it the test would also pass for a harmless drop.
            isDeep |= stage.Player.FallsDeep;
            Assert.False(stage.Player.WillBeHurt);
            return stage.Hero.Get<AnimationController>().IsWallClimbing;
        }, atMost: 3);
        Assert.True(isDeep);
    }

    /// <summary>Before the picture is black.</summary>
    [Theory]
    [InlineData(60, Layers.Terrain)]
    [InlineData(30, Layers.Terrain)]
    [InlineData(60, Layers.BigDynamic)]           // a lorry's roof
    public void WhoFallsToHisDeathLiesWhereHeHit(float height, int ground)
    {
        // A plate 1 thick around -0.4 has its top at 0.1. The hips must end between that and half
        // a metre above it, neither sunk in nor bounced away.
        using var stage = FallFrom(height, new SceneObject("Plate", position: new(0, -0.4f, 0), layer: ground) { new BoxCollider(90, 1, 90) });
        stage.Play.AdvanceUntil(() => stage.Player.IsDead, atMost: 5);
        var hips = stage.Player.GetRagdollHips()!;
        stage.Play.Advance(0.8f);
        Assert.InRange(hips.Position.Y, 0.1f, 0.6f);
    }

    [Theory]
    [InlineData(DamageType.Bullet, true, "Police", 400, SuicideAchievment.DethType.Shooting)]
    [InlineData(DamageType.Collision, false, "Hospital", 150, SuicideAchievment.DethType.Falling)]
    [InlineData(DamageType.Water, false, "Marina", 150, SuicideAchievment.DethType.Drowing)]
    public void WakesUpSomewhereElseAndPays(DamageType cause, bool byPolice, string place, int fee, SuicideAchievment.DethType kind)
    {
        var officer = new Dummy { Faction = Faction.Police };
        using var stage = new HeroStage(things: () => [new SceneObject("Officer", position: new(9, 0, 0)) { officer }]);
        var (play, player) = (stage.Play, stage.Player);
        play.Advance(0.5f);
        var news = new DeathNews();
        GameEventManager.Instance.activeAchievements.Add(news);
        PlayerInfoManager.Money = 5000;
        // Made hostile beforehand so that the return to neutral after waking can be seen.
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, Relations.Hostile);
        // A blow of 500 against 100 health kills at once. Only the cause and the one who struck
        // differ between the cases.
        player.OnHit(cause, byPolice ? officer : null, 500, default, Vector3.UnitZ, 0);
        Assert.True(player.IsDead);

        play.AdvanceUntil(() => !player.IsDead, atMost: 5);
        Assert.Equal(play.World.Find($"UI/Places/{place}")!.Transform.Position, stage.Hero.Transform.Position, (a, b) => Vector3.Distance(a, b) < 1);
        Assert.Equal((100, Relations.Neutral), (player.Health.Current, FactionsManager.Instance.GetPlayerRelations(Faction.Police)));
        // The same blow is dealt twice: just after he revives it must not kill, and once the news
        // has come it must.
        player.OnHit(DamageType.Explosion, null, 500, default, default, 0);
        Assert.False(player.IsDead);        // not before he can see again

        // Kind stays null until the death is reported, and the fee is checked only then: 5000 -
        // 400 leaves 4600 after the police case.
        play.AdvanceUntil(() => news.Kind != null, atMost: 30);
        Assert.Equal((kind, 5000 - fee), (news.Kind, PlayerInfoManager.Money));
        player.OnHit(DamageType.Explosion, null, 500, default, default, 0);
        Assert.True(player.IsDead);
    }

    /// <summary>
    /// With 150 he can pay in full and the line ends with the bill's name. With 40 or 0 the line
    /// ends by saying what he paid. His money is 0 afterwards in all three.
    /// </summary>
    [Theory, InlineData(150, "The doctor's bill"), InlineData(40, "only 40"), InlineData(0, "nothing")]
    public void ABillSaysWhatHeCouldPayOfIt(int money, string end)
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.5f);
        PlayerInfoManager.Money = money;
        PlayerDieManager.Instance!.ChangeRessurectInfo();
        PlayerDieManager.Instance.PayRessurectCost(false);
        Assert.Equal(0, PlayerInfoManager.Money);
        Assert.Contains(QuestStage.Lines, line => line.EndsWith(end));
    }

    [Fact]
    public void StaminaEndsASprintAndComesBackLater()
    {
        using var stage = new HeroStage();
        var (play, stamina) = (stage.Play, stage.Player.stats.stamina);
        play.Advance(0.5f);
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.Advance(1);
        Assert.True(stage.Player.IsSprinting);
        // So little is left that half a second of sprinting uses it up, though both keys are still
        // held.
        stamina.Set(0.3f);
        play.Advance(0.5f);
        Assert.False(stage.Player.IsSprinting);
        play.Release(Key.W);                    // whoever still holds the other key stands, too
        float left = stamina.Current;
        play.Advance(1);
        // Exact equality, as nothing may come back during the first second of rest. Two seconds
        // later there must be more.
        Assert.Equal(left, stamina.Current);
        play.Advance(2);
        Assert.True(stamina.Current > left);
    }

    [Fact]
    public void WhoeverIsOutOfBreathIsHeardToPant()
    {
        using var stage = new HeroStage();
        var (play, mouth, stamina) = (stage.Play, stage.Player.StaminaAduioSource!, stage.Player.stats.stamina);
        play.Advance(0.5f);
        Assert.False(mouth.IsPlaying);
        // Without regeneration he stays at a tenth for the whole listening time and does not
        // recover halfway through the four breaths.
        stamina.RegenPerSecond = 0;
        stamina.Set(stamina.Max * 0.1f);
        var breaths = new List<string>();
        play.AdvanceUntil(() =>
        {
            // The source is looked at many times during one breath, so a name is added only when
            // it differs from the last. The empty list gives null, which lets the first one in.
            if (mouth.IsPlaying && breaths.LastOrDefault() != mouth.Sound!.Name) breaths.Add(mouth.Sound.Name);
            return breaths.Count == 4;
        }, atMost: 3);
        Assert.Equal(["breath_in_1", "breath_out_1", "breath_in_2", "breath_out_2"], breaths.Select(static name => name.Split('/')[^1]));
        stamina.Set(stamina.Max);
        play.Advance(0.1f);
        Assert.False(mouth.IsPlaying);
    }

    [Fact]
    public void FlightHasItsWindAndStepsAreAsLoudAsBefore()
    {
        using var stage = new HeroStage(height: 40);
        var (play, ears) = (stage.Play, stage.Hero.Get<SoundSource>());
        SoundManager.instance.SetSoundValue(0.5f);
        stage.Hero.Get<AnimationController>().UseSuperFly = true;
        play.Advance(0.5f);
        play.Tap(Key.V);
        play.AdvanceUntil(() => stage.Player.IsFlying, atMost: 3);
        play.Hold(Key.W);
        play.Advance(6);
        Assert.Equal((true, true), (ears.IsPlaying, ears.Sound!.Name.EndsWith("flight_wind_loop")));
        Assert.InRange(ears.Volume, 0.2f, 1);
        play.Tap(Key.V);
        play.AdvanceUntil(() => !stage.Player.IsFlying, atMost: 5);
        play.Advance(0.1f);
        // The wind plays on the hero's own sound source and changes its settings. Volume, pitch
        // and looping have to be back at their plain values after landing, or later sounds from it
        // would inherit them.
        Assert.Equal((1, 1, false), (ears.Volume, ears.Pitch, ears.Loops));
    }

    [Fact]
    public void AimAssistanceIsSwitchedInTheSettingsAndStaysSo()
    {
        using var stage = new HeroStage();
        var play = stage.Play;
        play.Advance(0.5f);
        play.Tap(Key.Escape);
        play.Advance(0.5f);
        play.Click("UI/Canvas/Pause/MenuSheet/Menu/Settings");
        play.Advance(0.5f);
        play.Tap(Key.E);
        play.Tap(Key.E);                        // sound, controls
        play.Advance(0.5f);
        play.Click("UI/Canvas/Settings/Controls/Row/Aim assistance/Toggle");
        Assert.False(TargetManager.Instance!.UseAutoAim);
        // Loading again must give the same answer, which shows that the switch was stored and not
        // only set on the running manager.
        TargetManager.Instance.LoadAutoAim();
        Assert.False(TargetManager.Instance.UseAutoAim);
    }

    [Fact]
    public void StandingAndRunningAllocateNothing()
    {
        using var stage = new HeroStage();
        // Standing and then running get time to settle first, so that what they allocate once at
        // the start falls before the count.
        stage.Play.Advance(3);
        stage.Play.Hold(Key.W);
        stage.Play.Advance(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        stage.Play.Advance(2);
        // Two seconds at 60 pictures are 120, so this is the average in bytes per picture. The
        // division is whole-numbered: up to 2519 bytes in all still pass.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 120, 0, 20);
    }

    /// <summary>
    /// Put among the active achievements to overhear the game's report of a death. Null means that
    /// none has come yet.
    /// </summary>
    sealed class DeathNews : Achievement
    {
        public SuicideAchievment.DethType? Kind;

        public override void PlayerDeadEvent(SuicideAchievment.DethType type) => Kind = type;
    }
}
