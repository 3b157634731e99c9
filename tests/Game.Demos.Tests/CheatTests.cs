/*
 * Tries the developer's tools in running scenes: the cheat panel's help for the hero, the flying
 * camera, the steered cone in the Horde scene, and a quest finished by completing its tasks. The
 * tests call the cheat methods directly or press keys, let some time pass, and compare positions,
 * money or quests with what was noted before.
 */
using Game.Character.Cheats;

namespace Game.Demos.Tests;

/// <summary>The developer's panel, in the real city.</summary>
public sealed class CheatTests
{
    [Fact]
    public void ItsButtonsHelpTheHero()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var (cheats, hero) = (play.Find<CheatManager>(), PlayerManager.Instance.Player);
        Assert.True(cheats.cheatPanel.IsActive);

        int money = PlayerInfoManager.Money;
        cheats.GetWeapon();
        Assert.Equal(money + cheats.moneyForAdd, PlayerInfoManager.Money);
        cheats.AddHealth();
        Assert.Equal((cheats.healthForAdd, cheats.healthForAdd), (hero.Health.Current, hero.Health.Max));

        var map = MiniMap.Instance!;
        map.UserMark.Transform.Position = Roof;
        cheats.Teleport();
        play.Advance(1);
        // The height tells the roof from the street: with Roof at 11.6, he has to stand between
        // 10.6 and 14.6.
        Assert.InRange(hero.Transform.Position.Y, Roof.Y - 1, Roof.Y + 3);
        Assert.InRange(Vector3.Distance(hero.Transform.Position.Level, Roof.Level), 0, 1);
    }

    /// <summary>The keys that fly the camera are his, too.</summary>
    [Fact]
    public void TheHeroStandsWhileTheCameraFlies()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var (hero, screen) = (PlayerManager.Instance.Player, play.World.Screen);
        play.Tap(Key.F10);
        play.Advance(0.1f);
        // The button is given in units from the top, while the height is subtracted from the
        // screen's size, so y counts from the bottom here. The short wait afterwards lets the
        // panel see the pointer before the click.
        play.World.Input.ReportMouse(screen.ToWindow(new(190, screen.Size.Y - LastButton)), Vector2.Zero);
        play.Advance(0.1f);
        play.Tap(Key.MouseLeft);
        play.Advance(0.1f);
        // The second F10 closes the panel again before W is held.
        play.Tap(Key.F10);
        var (eye, feet) = (play.Find<Camera_Flyby>().Transform.Position, hero.Transform.Position);
        play.Hold(Key.W);
        play.Advance(1);
        // The same key must move the camera by more than 5 units in a second and leave the hero
        // within 0.1 of his place.
        Assert.True(Vector3.Distance(eye, play.Find<Camera_Flyby>().Transform.Position) > 5);
        Assert.InRange(Vector3.Distance(feet, hero.Transform.Position), 0, 0.1f);
    }

    const float LastButton = 825;           // units from above

    [Fact]
    public void TheConeGoesWhereTheKeysLeadIt()
    {
        using var play = PlaySession.Open("Horde");
        play.Advance(1);
        var (eyes, cone) = (play.Find<OtherEyes>(), play.World.Find("Steered")!.Transform);
        var mode = CameraManager.Instance.GetCurrentCameraMode();
        eyes.SteerTheCone();
        play.Advance(0.5f);
        var before = cone.Position;
        play.Hold(Key.W);
        play.Advance(1);
        Assert.True(Vector3.Distance(before, cone.Position) > 2);
        // The second call ends the steering, and the camera must return to the mode noted before
        // the first.
        eyes.SteerTheCone();
        Assert.Equal(mode, CameraManager.Instance.GetCurrentCameraMode());
    }

    /// <summary>Of a house in Saffron Square.</summary>
    static readonly Vector3 Roof = new(-108, 11.6f, -125);

    [Fact]
    public void TheLastTaskEndsTheQuestAndPays()
    {
        using var play = PlaySession.Open("Game", seed: 5);
        play.Advance(1);
        var runner = GameEventManager.Instance;
        PlayerInteractionsManager.Instance.TeleportPlayerToPosition(runner.questnewStartpoint!.Transform.Position);
        play.AdvanceUntil(() => runner.MarkedQwest != null, atMost: 5);
        // Kept in a variable, because MarkedQwest may be another quest or null once this one is
        // over.
        var quest = runner.MarkedQwest!;
        int money = PlayerInfoManager.Money;
        // Ends when the quest is no longer active. The limit of 20 stops a quest that doesn't end,
        // and the check after the loop then fails.
        for (int tasks = 0; tasks < 20 && runner.ActiveQwests.Contains(quest); tasks++)
        {
            play.Find<CheatManager>().CompleteTask();
            play.Advance(0.2f);
            // A finished task can open a talk or a pause. It is read to its end first, with up to
            // 40 taps, so that the next task is completed in a running game.
            for (int lines = 0; lines < 40 && (GameplayUtils.OnPause || DialogManager.IsBusy); lines++)
            {
                play.Tap(Key.Enter);
                play.Advance(0.2f);
            }
        }
        Assert.DoesNotContain(quest, runner.ActiveQwests);
        Assert.True(PlayerInfoManager.Money > money);
    }
}
