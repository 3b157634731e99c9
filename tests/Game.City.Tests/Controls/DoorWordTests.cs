/*
 * Checks the word shown beside a vehicle that the hero could board: what it says, when it fades,
 * and which of two vehicles it means. Each test opens a HeroStage, parks vehicles around the hero,
 * lets game time run and then reads the "Word" child of the DoorWord's object. The Alpha of its
 * element tells whether it can be seen at all, while Children[1] holds the text and can be off by
 * itself. Counts such as "KnownGetIn" are stored before time advances, so that the hero counts as
 * somebody who has read the word often.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class DoorWordTests
{
    /// <summary>Whoever knows cars still reads it at his first motorbike, but not while he lies there or on a wall, where he can't get on.</summary>
    [Fact]
    public void ASaddleHasItsOwnWordAndNoneForAClimber()
    {
        // The wall is 2 thick around z = 3, so its face stands at z = 2 with its foot on the
        // ground, and holding W later leads him up it.
        using var stage = new HeroStage(things: () =>
            [new("Wall", position: new(0, 10, 3), layer: Layers.ComplexStaticObject) { new BoxCollider(60, 20, 2) }]);
        // For a car alone, 99 leaves the text off; here it has to be on all the same, since the
        // saddle's word doesn't go by this count.
        BaseProfile.StoreValue(99, "KnownGetIn");
        HeroStage.Park<DrivableMotorcycle>(Motorbikes.OldFlame, x: 1.6f).ConstraintsSetup(true);
        stage.Play.Advance(1.5f);
        var word = stage.Play.Find<DoorWord>().Object.Child("Word")!;
        Assert.Equal((1f, "Get on", true), (word.Get<Element>().Alpha, word.Children[1].Get<Text>().Value, word.Children[1].IsOn));

        stage.Player.ReplaceOnRagdoll(canWakeUp: true);
        stage.Play.Advance(0.3f);
        Assert.Equal(0, word.Get<Element>().Alpha);
        // Waiting for the word to return shows that it was only hidden while he lay there, and
        // that the motorcycle is still in reach.
        stage.Play.AdvanceUntil(() => word.Get<Element>().Alpha > 0, atMost: 12);

        stage.Play.Hold(Key.W);
        stage.Play.AdvanceUntil(() => stage.Hero.Get<AnimationController>().IsWallClimbing, atMost: 4);
        stage.Play.Advance(0.1f);
        // The button for getting in is still active, so the word is hidden because he climbs and
        // not because the motorcycle is too far away.
        Assert.True(PlayerInteractionsManager.Instance.GetInVehicleButton!.IsActive);
        Assert.Equal(0, word.Get<Element>().Alpha);
    }

    /// <summary>However he stands, and though the other one is nearer.</summary>
    [Theory]
    [InlineData(0, "Get into the tank")]
    [InlineData(-90, "Get onto the motorbike")]
    public void OfTwoItNamesTheOneThatHeLooksAtAndTheKeyTakesIt(float look, string says)
    {
        using var stage = new HeroStage();
        BaseProfile.StoreValue(99, "KnownGetIn");
        BaseProfile.StoreValue(99, "KnownGetOn");
        HeroStage.Park<DrivableMotorcycle>(Motorbikes.Scooter, x: -1.3f).ConstraintsSetup(true);
        HeroStage.Park<DrivableTank>(Fleet.GrandPiano, x: 0, z: 5);
        stage.Play.Advance(1.5f);                   // the eye has its place behind him
        // His body is turned to -90 in both cases and only the camera follows look: 0 faces the
        // tank at z = 5, -90 the scooter at x = -1.3.
        stage.Hero.Transform.Rotation = Rotations.About(Vector3.UnitY, -90);
        CameraManager.Instance.CorvaneCamera!.Transform.Angles = new(9, look, 0);
        stage.Play.Advance(1);
        var word = stage.Play.Find<DoorWord>().Object.Child("Word")!;
        Assert.Equal((1f, says, true), (word.Get<Element>().Alpha, word.Children[1].Get<Text>().Value, word.Children[1].IsOn));
        var riding = PlayerInteractionsManager.Instance;
        stage.Play.Tap(Key.E);
        // Either he sits already or he is on his way to the door; by then LastDrivableVehicle
        // tells which one the key took.
        stage.Play.AdvanceUntil(() => riding.inVehicle || riding.Player.MoveToCar, atMost: 2);
        Assert.Equal(look == 0, riding.LastDrivableVehicle is DrivableTank);
    }

    /// <summary>He looks along it, and its seat is behind the eye.</summary>
    [Fact]
    public void AtAHelicoptersTailOneReadsItToo()
    {
        using var stage = new HeroStage();
        HeroStage.Park<DrivableHelicopter>(Fleet.CeilingFan, x: 2.2f, z: 4.5f);
        stage.Play.Advance(1.5f);
        stage.Hero.Transform.Rotation = Rotations.About(Vector3.UnitY, 180);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 180));
        stage.Play.Advance(1);
        Assert.Equal(1, stage.Play.Find<DoorWord>().Object.Child("Word")!.Get<Element>().Alpha);
    }

    /// <summary>He sees no car before him, and wouldn't know what the key is for.</summary>
    [Theory, InlineData(0, false), InlineData(1.6f, true)]
    public void WhoeverKnowsItReadsItOnlyOnTheRoof(float height, bool hasWords)
    {
        using var stage = new HeroStage();
        BaseProfile.StoreValue(99, "KnownGetIn");
        // On the roof the car stands at the origin, beneath him; otherwise it stands at (1.8, 2),
        // beside and before him. Alpha is 1 in both cases, and only the text differs.
        HeroStage.Park<DrivableCar>(CityCars.Notary, x: height > 0 ? 0 : 1.8f, z: height > 0 ? 0 : 2).ConstraintsSetup(true);
        stage.Hero.Transform.Position = new(0, height, 0);
        stage.Play.Advance(1.5f);
        var word = stage.Play.Find<DoorWord>().Object.Child("Word")!;
        Assert.Equal((1f, hasWords), (word.Get<Element>().Alpha, word.Children[1].IsOn));
    }

    /// <summary>
    /// The word follows the motorcycle across the screen while the view turns, so its place is
    /// compared with the bars after each of the 25 steps: it must begin at or beyond their right
    /// edge, or its Top must not pass their Y.
    /// </summary>
    [Fact]
    public void ItNeverLiesUnderTheHerosBars()
    {
        using var stage = new HeroStage();
        HeroStage.Park<DrivableMotorcycle>(Motorbikes.OldFlame, x: -1.6f).ConstraintsSetup(true);
        stage.Play.Advance(1.5f);
        var word = stage.Play.Find<DoorWord>().Object.Child("Word")!.Get<Element>();
        var bars = stage.Play.Find<HeroDisplay>().Body;
        for (int turn = 0; turn < 25; turn++)           // past the left edge of the screen, and back
        {
            stage.Play.World.Input.ReportMouse(new(600, 400), new(12, -3));
            stage.Play.Advance(0.05f);
            Assert.True(word.Alpha > 0 && (word.ScreenRect.X >= bars.ScreenRect.Right || word.ScreenRect.Top <= bars.ScreenRect.Y));
        }
    }
}
