/*
 * Gives the cards about a machine their common frame: a dark ground, a picture of the room and a
 * Body below it. A derived card fills Body in its constructor and sets its texts in Enabled, after
 * calling the base for the entrance. Mission and Words look up the current mission at each call,
 * so nothing here has to be told when it changes.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A wide card about one old machine: the room where it waits, then what there is to say.</summary>
abstract class MachineCard : Panel
{
    const float Broad = 1040, RoomHeight = 380, Round = 10;

    protected static readonly TextStyle Heading = new(60, Weight.Bold, 1.1f, -0.035f), Before = new(24, Weight.Bold);

    protected readonly Picture Room = new Picture(fit: Fit.Cover) { Centre = new(0.5f, 0.4f) }.Fill();
    protected readonly Text Machine = new("", Heading);
    protected readonly Column Body = new(14) { Padding = new(56, 40, 56, 44) };

    /// <summary>
    /// Clips cuts the picture of the room to the round corners of the card.
    /// </summary>
    readonly Element card = new("Card") { Skin = Skin.Floating with { Radius = Round, Shadow = new(40, 55, 0.55f) }, Clips = true };

    protected MachineCard(string name) : base(name)
    {
        this.On(new Skin(0, Palette.Black.Fade(0.5f))).Hidden();
        Add(new FreeCursor());
        card.Add(new Column { new Element("Room") { Room }.High(RoomHeight), Body }.FullWidth());
        Add(card.Centre().Wide(Broad));
    }

    protected override void Enabled() => card.Play(Motion.Scale, 0.92f, 1, 0.28f, Ease.OutBack).Play(Motion.Alpha, 0, 1, 0.28f);

    /// <summary>
    /// This and Words may only be read while a mission is selected, as in Enabled of a card; a
    /// constructor runs too early for that.
    /// </summary>
    protected static MissionConfigBase Mission => MissionServices.Manager.m_Variables.m_CurrentMission!;
    protected static MissionWords Words => MissionServices.WordsOf(Mission);

    /// <summary>
    /// Fractions are cut off and seconds get two digits: 65.9 gives "1:05".
    /// </summary>
    protected static string Minutes(float seconds) => $"{(int)seconds / 60}:{(int)seconds % 60:00}";

    /// <summary>A sign with a few words beside it.</summary>
    protected static Row Hint(string sign, Colour colour, Text words)
        => new Row(16) { new Element("Sign") { new Icon(sign, 26, Palette.Pure).Centre() }.On(new Skin(99, colour)).Sized(44), words.Growing() };

    protected static void Play(string sound) => World.Current.Audio.Play(SoundKit.Any(sound));
}
