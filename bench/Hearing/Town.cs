/*
 * Measures one city session from start to end: police stars first, then the places with the music
 * off, then the map, and last the quest music and the radio with the music on again. The scenes
 * share the session, so the hero stays where the last place has put him. Stand, Press and Go are
 * the short steps that the scenes are made of.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Bench;

/// <summary>The city as it is: its places by day and by night, its music, its windows, and ten minutes on the way.</summary>
static class Town
{
    static readonly Vector3 pavement = new(68.4f, 4, 20);           // on the road itself all honk at him

    /// <summary>
    /// The default place means that he stays where he is; Go is skipped for it. Should is in LUFS.
    /// </summary>
    static readonly (string Name, Vector3 Place, float Hour, float Should)[] places =
    [
        ("first place of the game", default, 12, -26), ("market by day", new(-120, 3, -82), 12, -30), ("street by day", pavement, 12, -28),
        ("street by night", pavement, 23, -30), ("beach", new(-335, 3, -90), 12, -26), ("drift square", new(407, 11, -13), 12, -32),
    ];

    public static void Hear(Ear ear)
    {
        using var play = PlaySession.Open("Game", seed: 5);
        // Silent until the places are done, so that music does not count as noise of the street.
        SoundManager.instance.SetMusicValue(0);
        play.Advance(4);
        // Takes the weight of one star from his standing with the police; the next line gives the
        // same weight back, so the places start without it.
        ear.Hear("another star", -22, () => Stand(play, -PlayerRelations.OneStarWeight));
        ear.Hear("forgiven", -20, () => Stand(play, PlayerRelations.OneStarWeight));
        foreach (var (name, place, hour, should) in places)
        {
            play.World.Find<Daylight>()!.Hour = hour;
            if (place != default) Go(place);
            play.Advance(20);                               // until the streets are full
            ear.HearAll(name, should, () => play.Advance(20));
        }
        ear.Only = "ui_";
        // Has to come before Escape, which closes the map that this opens.
        ear.Hear("map opens", -30, () => Press(play, Key.M));
        ear.Hear("map closes", -30, () => Press(play, Key.Escape));
        ear.Only = "";
        SoundManager.instance.SetMusicValue(1);
        ear.HearAll("timed quest", -22, () =>
        {
            BackgroundMusic.Instance.PlayTimeQuestClip();
            play.Advance(12);
            BackgroundMusic.Instance.StopTimeQuestClip();
        });
        ear.HearAll("radio", -23, () =>
        {
            RadioManager.Instance!.EnableRadio();
            play.Advance(12);
            RadioManager.Instance!.DisableRadio();
        });
    }

    /// <summary>Otherwise with the police.</summary>
    static void Stand(PlaySession play, float change)
    {
        // Negative change makes the police like him less.
        FactionsManager.Instance.ChangePlayerRelations(Faction.Police, change);
        play.Advance(2);
    }

    static void Press(PlaySession play, Key key)
    {
        play.Tap(key);
        play.Advance(0.8f);
    }

    static void Go(Vector3 place) => PlayerInteractionsManager.Instance.TeleportPlayerToPosition(place);
}
