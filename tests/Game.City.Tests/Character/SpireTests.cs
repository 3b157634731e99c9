namespace Game.Tests;

public sealed class SpireTests
{
    /// <summary>Up the highest tower and against its railing, without letting go of the key.</summary>
    [Fact]
    public void WhoeverClimbsItStaysOnItsTerrace()
    {
        const float terrace = 95.3f;        // metres
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var hero = PlayerInteractionsManager.Instance.Player.Transform;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(200, 4, -53));
        play.Advance(3);
        Look(Vector3.UnitZ);
        play.Hold(Key.W);
        play.Advance(1);
        play.Tap(Key.Space);                // onto its foot
        play.AdvanceUntil(() => hero.Position.Y > terrace - 0.3f && PlayerManager.Instance.AnimationController.AnimOnGround, atMost: 60);
        play.Advance(3);
        Look(-Vector3.UnitZ);
        play.Advance(4);
        Assert.InRange(hero.Position.Y, terrace - 0.3f, terrace + 0.3f);

        static void Look(Vector3 way) => CameraManager.Instance.CorvaneCamera!.Transform.Forward = way;
    }

    /// <summary>Everybody who gets up there presses a key at it, some two steps away. A wide picture from nearby made the tower lean over.</summary>
    [Fact]
    public void ATelescopeShowsWhatLiesFarBelow()
    {
        using var play = PlaySession.Open("Game");
        play.Advance(1);
        var camera = CameraManager.Instance.CorvaneCamera!;
        var (eye, usual) = (camera.Transform, camera.FieldOfView);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(new Vector3(200, 95.7f, -46.6f));
        play.Advance(2);
        play.Tap(Key.E);
        play.Advance(1);
        float away = Vector3.Distance(eye.Position, CityObjects.Map.Landmark("Lighthouse").Foot);
        Assert.InRange(away * MathF.Tan(camera.FieldOfView / 2 * Angles.ToRadians), 20, 60);        // metres from the picture's middle to its edge
        Assert.InRange(camera.FieldOfView, 5, 30);
        float heading = Angles.Heading(eye.Forward);
        play.World.Input.ReportMouse(default, new(400, 0));
        play.Advance(0.1f);
        Assert.InRange(Angles.Between(heading, Angles.Heading(eye.Forward)), 5, 30);
        play.Tap(Key.Escape);
        play.Advance(1);
        Assert.InRange(Vector3.Distance(eye.Position, PlayerManager.Instance.Player.Transform.Position), 0, 8);
        Assert.Equal(usual, camera.FieldOfView, 1f);
    }

    /// <summary>Its glass gave way to the eye, and white posts stood alone on the lawn; the frames of its doors filled the picture.</summary>
    [Fact]
    public void TheWholeHallGivesWayToWhoeverHasItAtHisBack()
    {
        using var set = new FilmSet(CityObjects.Build);
        set.Run(1.2f);                                      // at first it stays behind him
        int tower = set.World.Graphics.HouseAt(new(200, 3, -40))!.Value.Number;
        Assert.Equal(tower, new CityHouses(CityObjects.Map).Of(CityObjects.Map.Places("spire_hall").Single()));
        foreach (var (east, north, heading) in (ReadOnlySpan<(float, float, float)>)[(201, -51.2f, 160), (198, -51.5f, 180), (211.5f, -40, 90)])
        {
            set.Hero.Transform.Position = new(east, 2.6f, north);
            set.Run(0.3f);
            set.Eye.Transform.Rotation = Rotations.About(Vector3.UnitY, heading);
            set.Run(1.5f);
            Assert.Contains(tower, set.Eye.Opened);
        }
    }

    /// <summary>From the ledge around its foot, before he has slid past it and off the other side.</summary>
    [Fact]
    public void WhoeverRunsAtItAtASlantClimbsIt()
    {
        using var play = PlaySession.Open("Game");
        var (place, heading) = (new Vector3(199.2f, 11, -49.3f), Rotations.About(Vector3.UnitY, -30));
        play.Advance(0.5f);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place, heading);
        play.Advance(1);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place, heading);
        CameraManager.Instance.CutTo(heading);
        play.Advance(0.8f);
        CameraManager.Instance.CutTo(heading);
        play.Hold(Key.W);
        play.AdvanceUntil(() => PlayerManager.Instance.Player.Transform.Position.Y > 14, atMost: 4);
    }

    /// <summary>He looked past it, and each bound took him aside: he wound himself round it, out of the picture and at last off it.</summary>
    [Theory, InlineData(-55), InlineData(40)]
    public void WhoeverBoundsUpItGoesStraightUp(float aside)
    {
        using var play = PlaySession.Open("Game");
        var (middle, heading) = (new Vector3(200, 11, -40), Rotations.About(Vector3.UnitY, 180));
        var place = middle - Vector3.Transform(Vector3.UnitZ, heading) * 8.3f;
        play.Advance(0.5f);
        for (int i = 0; i < 2; i++)
        {
            PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place, heading);
            play.Advance(1);
        }
        var hero = PlayerManager.Instance.Player.Transform;
        CameraManager.Instance.CutTo(heading);
        play.Hold(Key.W);
        play.AdvanceUntil(() => hero.Position.Y > 13, atMost: 6);
        CameraManager.Instance.CutTo(Rotations.About(Vector3.UnitY, 180 + aside));
        play.AdvanceUntil(() =>
        {
            play.Press(Key.Space, play.Clock.GameTime % 0.8 < 0.4);
            Assert.InRange(MathF.Abs(Angles.Between(180, Angles.Heading(middle - hero.Position))), 0, 30);
            return hero.Position.Y > 60;
        }, atMost: 20);
    }

    /// <summary>Its terrace stands out a little: beside it he used to hang in the air, his chest on the edge.</summary>
    [Theory]
    [InlineData(10.4f, 9, 180)]
    [InlineData(10.5f, 50, 180)]
    [InlineData(10.6f, 0, 0)]
    public void NobodyHangsOnTheEdgeOfItsTerrace(float away, float at, float turned)
    {
        const float below = 94.45f;         // metres, a step under the floor
        using var play = PlaySession.Open("Game");
        var (middle, heading) = (new Vector3(200, below, -40), Rotations.About(Vector3.UnitY, at + turned));
        play.Advance(0.5f);
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(middle + Vector3.Transform(Vector3.UnitZ * away, Rotations.About(Vector3.UnitY, at)), heading);
        play.Advance(0.1f);
        CameraManager.Instance.CutTo(heading);
        play.Hold(Key.W);
        play.AdvanceUntil(() => MathF.Abs(PlayerManager.Instance.Player.Transform.Position.Y - below) > 0.7f, atMost: 2);
    }
}
