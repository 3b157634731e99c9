/*
 * Opens one session in the city and sets off interface sounds, money, a new level and a talk, each
 * with a target loudness. The short ones go through After, which narrows the ear to one name, sets
 * off the event and lets it ring out. The talk sets Only by itself, because it runs longer.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Bench;

/// <summary>What the interface says, and those who speak in it.</summary>
static class Screens
{
    public static void Hear(Ear ear)
    {
        using (var play = PlaySession.Open("Game", seed: 5))
        {
            play.Advance(3);
            foreach (var (what, sound, should) in ((string, string, float)[])[("button", "press", -28), ("under the pointer", "hover", -36), ("not possible", "denied", -26)])
                ear.Hear(what, should, () => After(play, ear, "ui_", () => play.World.Screen.Play(sound)));
            ear.Hear("money", -25, () => After(play, ear, "money", () => PickUpManager.Instance!.GenerateMoneyOnPoint(PlayerManager.Instance.Player.Transform.Position)));
            ear.Hear("level", -18, () => After(play, ear, "level_up", () => LevelManager.Instance!.AddExperience(LevelManager.Instance.ExpForNextLevel, false)));
            ear.Only = "murmur";
            ear.HearAll("talk", -21, () =>
            {
                // Four times 53 characters, so 212 in all, to have words for the eight seconds
                // below.
                var words = string.Concat(Enumerable.Repeat("Up here nobody asks you where you have been all day. ", 4));
                DialogManager.Instance.StartDialog(new Dialog { DialogName = "Talk", Replics = [new() { Actor = "Amparo", Replica = words }] });
                play.Advance(8);
            });
            ear.Only = "";
        }
    }

    /// <summary>Only what is meant.</summary>
    static void After(PlaySession play, Ear ear, string name, Action happens)
    {
        // Emptied again below, or the next scene would still listen for this name.
        ear.Only = name;
        happens();
        play.Advance(2.5f);
        ear.Only = "";
    }
}
