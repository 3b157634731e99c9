/*
 * Goes from the harbour drive into a race on the circuit and checks that settings, early key
 * presses and the drive itself leave the race in the right state. The session opens in the
 * harbour, and Open then loads the circuit, so whatever has to be saved or measured beforehand
 * comes before that call. After it the tests wait for Race.running where the opening film and the
 * lights must be over.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars.Tests;

/// <summary>A race after a drive, with all that the player has set, and with all that he presses too early.</summary>
public sealed class RaceSettingsTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so no two tests share a session, and Dispose
    /// closes it.
    /// </summary>
    readonly PlaySession play = PlaySession.Open("HarbourNight");

    /// <summary>
    /// Looked up at each use, because the circuit is loaded only after the session has opened.
    /// </summary>
    UiManager Race => play.Find<UiManager>();

    void Open()
    {
        play.World.Scenes.Load("Circuit");
        play.AdvanceUntil(() => play.World.Scenes.Active.Name == "Circuit", atMost: 3);
        play.Advance(0.5f);
    }

    public void Dispose() => play.Dispose();

    [Fact]
    public void ARaceKnowsWhatThePlayerHasSet()
    {
        Saved.Set(SavedKeys.AudioVolume, 0f);
        Saved.Set(SavedKeys.DistanceUnit, DriveOptions.Miles);
        Saved.Set(SavedKeys.CurrentControllerType, 2);
        Saved.Set(SavedKeys.ArrowSensitivity, -0.5f);
        // The settings are saved first and the game started again, so that they arrive as they
        // would for a returning player.
        play.Restart();
        Open();
        Assert.Equal((0, 0.5f), (play.Find<RaceMusic>().Volume, ArrowsControlButton.sensitivity));
        play.Hold(Key.W);
        play.AdvanceUntil(() => Race.running && Race.car[0].GetCurrentMPS() > 10, atMost: 20);
        // The shown speed is cut off and not rounded: 22.9 reads as 22.
        Assert.Equal(("mph", (int)Race.car[0].GetCurrentMPH()), (Race.txtKm.Value, Race.ShownSpeed));
        var screen = play.World.Screen;
        // At 0.7 of the width the mouse is right of the middle, which must steer to the right with
        // controller type 2.
        play.World.Input.ReportMouse(screen.ToWindow(screen.Size * new Vector2(0.7f, 0.5f)), Vector2.Zero);
        play.Advance(0.1f);
        Assert.True(TheManager.kerv_controller.steerInput > 0.2f);
    }

    /// <summary>The drive has softer grass, and cutting would be cheaper after it.</summary>
    [Fact]
    public void TheCircuitsGrassIsTheSameAfterADrive()
    {
        float Softness()
        {
            var meadow = new BoxCollider(1, 1, 1);
            play.World.Add(new SceneObject("Meadow") { meadow, new Footing(RooftopRedline.Content.Surface.Grass) });
            return RoadCar.LoosenessOf(meadow);
        }
        // Has to be measured before Open. The same kind of meadow counts 0.45 here and 0.6 on the
        // circuit, so a value carried over would show.
        float ofTheDrive = Softness();
        Open();
        Assert.Equal((0.45f, 0.6f), (ofTheDrive, Softness()));
    }

    /// <summary>Each camera that is on is drawn in full.</summary>
    [Fact]
    public void OnlyOneCameraLooksWhateverIsPressedDuringTheFilm()
    {
        Open();
        play.Tap(Key.C);
        play.AdvanceUntil(() => Race.running, atMost: 20);
        Assert.Equal(1, Race.cameras.Count(static camera => camera.IsOn));
        play.Tap(Key.C);
        // Pressed once the race runs, C leads to the second camera, and the others are off.
        Assert.Equal([false, true, false], Race.cameras.Select(static camera => camera.IsOn));
    }

    [Fact]
    public void ARaceWaitsForWhoeverLooksAtAnotherWindow()
    {
        Open();
        play.AdvanceUntil(() => Race.running, atMost: 20);
        play.World.Focus(false);
        play.Advance(0.2f);
        Assert.Equal((0, true), (play.Clock.Scale, play.Find<RacePause>().IsShown));
    }

    [Fact]
    public void WhoeverFinishesInHisSeatHearsTheCrowd()
    {
        Open();
        play.AdvanceUntil(() => Race.running, atMost: 20);
        while (Race.car[0].interiorActive == 0) play.Tap(Key.C);
        play.Advance(0.1f);
        // Shows that the seat does muffle the sound, or the zero after the finish would mean
        // nothing.
        Assert.True(play.World.Audio.Muffled > 0);
        // Sets him 5 beyond the last lap instead of driving there, and the race notices the finish
        // in the next moments.
        Race.carControl[0]._progressDistance = TrackManager.LapLength * Race.totalLaps + 5;
        play.Advance(0.2f);
        Assert.Equal((true, 0), (Race.HasFinished, play.World.Audio.Muffled));
    }
}
