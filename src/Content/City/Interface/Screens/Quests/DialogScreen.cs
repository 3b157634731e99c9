/*
 * Draws the dialog that the DialogManager in Dialogs runs. The manager holds the index of the line
 * and, in a Text that is not part of this screen, the letters typed so far; Frame compares both
 * with what was shown last. A new dialog or line goes through Turn, which sets the face, the voice
 * and the count, and after that Frame writes the letters. Keys and clicks only tell Dialogs to go
 * on, and the sheet follows in a later Frame.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Somebody speaks: a face that leans over the edge of its sheet, and what it says, letter by letter and to be heard.</summary>
sealed class DialogScreen : Bars
{
    const float Wide = 1320, Face = 310, Margin = 48;
    const double Startled = 0.8;                    // seconds
    const string Clear = "<color=#00000000>";       // so that no word jumps to another line while it appears

    static readonly TextStyle name = new(24, Weight.Bold), line = new(34, Weight.SemiBold, 1.28f, -0.01f);

    readonly Text words = new("", line) { IsParagraph = true }, count = new("", TextStyle.Small, Palette.AsphaltLight);
    readonly Picture face = new Picture().Fill();
    readonly Element frame, sheet;
    readonly Row next;
    readonly Murmur murmur = new();
    /// <summary>
    /// -1 equals no index and no count of letters, so the first comparison finds a change.
    /// </summary>
    int shownLine = -1, shownLetters = -1;
    Dialog? shown;
    double opened;

    public DialogScreen(MenuPanelManager panels) : base("Dialog")
    {
        var speaker = new Text("", name, Palette.Red);
        Dialogs = new() { ActorText = speaker, DialogText = new(""), DialogPanel = Object.Get<PanelAnimator>(), MenuManager = panels };
        Add(new Element("Click").Fill().Clickable(TurnPage), new Element("Next").Sized(0).Clickable(ReadOn, Key.Enter),
            new Element("AlsoNext").Sized(0).Clickable(TurnPage, Key.Space));
        Add(new Element("Skip") { new BackButton() }.Sized(0).Clickable(Dialogs.ExitFromDialog));
        face.Radius = Skin.Strip;
        frame = new Element("Face") { face }.On(new Skin(34, Palette.White) { Ring = (Palette.White, 8), Shadow = new(14, 18, 0.35f) })
            .Sized(Face).BottomLeft(40, 36);
        next = new Row(12) { count, new KeyCap(Key.Enter), new Icon("right", 30, Palette.Red) }.BottomRight(32, 24);
        // The left padding of 396 keeps the words clear of the face, which starts at 40, is 310
        // wide and so ends at 350.
        sheet = new Element("Sheet")
        {
            new Column(8) { speaker, words }.Aligned(0, -1).Padded(new Sides(396, 38, 48, 78)).Top(0).FullWidth(), frame, next,
        }.On(Skin.Floating).Wide(Wide).Bottom(56);
        (frame.IsLoose, next.IsLoose, sheet.IsTouchable) = (true, true, false);
        Add(sheet, new Hints { { Key.Escape, "Skip" } }.In(Palette.Pavement).TopRight(Margin, 48));
        Add(murmur);
    }

    /// <summary>Hangs above the screen, which is off while nobody speaks.</summary>
    public DialogManager Dialogs { get; }

    protected override void Enabled()
    {
        base.Enabled();
        opened = Clock.RealTime;
        Rise();
    }

    void Rise() => sheet.Play(Motion.Up, -60, 0, 0.32f, Ease.OutQuint).Play(Motion.Alpha, 0, 1, 0.2f);

    /// <summary>On a gamepad that is the button by which he leaps.</summary>
    void ReadOn()
    {
        // A pad goes through TurnPage and its short delay, while Enter on a keyboard continues at
        // once.
        if (World.Screen.Hand == Hand.Pad) TurnPage();
        else Dialogs.Continue();
    }

    /// <summary>Whoever was striking or leaping a moment ago doesn't mean to turn the page.</summary>
    void TurnPage()
    {
        // Opened at 10.0, a press at 10.5 is dropped and one at 10.9 counts. Only the opening
        // starts this delay, not each new line.
        if (Clock.RealTime > opened + Startled) Dialogs.Continue();
    }

    protected override void Frame()
    {
        // While the dialog is hushed the sheet is hidden. It must be compared with the old IsShown
        // before that is set, so that it rises once on its return and not in each frame.
        bool isShown = !Dialogs.IsHushed;
        if (isShown && !sheet.IsShown) Rise();
        sheet.IsShown = isShown;
        // The index may stand past the last line, and both Turn and the read below use it on
        // Replics, so this check has to come first.
        if (!isShown || Dialogs.currentDialog is not { } dialog || Dialogs.indexLeprica >= dialog.Replics.Length) return;
        if (dialog != shown || Dialogs.indexLeprica != shownLine) Turn(dialog);
        var said = dialog.Replics[shownLine].Replica;
        int letters = Dialogs.DialogText.Value.Length;
        // Nothing is written until the count changes. Turn puts it back to -1, so a new line is
        // written even if it has as many letters as the last one showed.
        if (letters == shownLetters) return;
        shownLetters = letters;
        bool isWhole = letters >= said.Length;
        // "Hello" with 2 letters becomes "He", the clear colour, then "llo": the whole line is
        // laid out from the start. A count at or past the end takes the first branch, so the cut
        // stays within the text.
        words.Value = isWhole ? said : said[..letters] + Clear + said[letters..];
        next.Alpha = isWhole ? 1 : 0.35f;
        murmur.Say(letters, isWhole);
    }

    /// <summary>Another line, and perhaps another face.</summary>
    void Turn(Dialog dialog)
    {
        // Must stand before shown is overwritten: only a further line of the same dialog sounds
        // like a turned page, not the first.
        if (dialog == shown) World.Audio.Play(SoundKit.Any("dialog_next"));
        (shown, shownLine, shownLetters) = (dialog, Dialogs.indexLeprica, -1);
        var replica = dialog.Replics[shownLine];
        var speaker = Speakers.Find(replica.Actor);
        murmur.Begin(speaker);
        // An actor whom Speakers doesn't know speaks without a face.
        frame.IsShown = speaker != null;
        if (speaker != null) ShowFace(speaker, isMoved: replica.Replica.EndsWith('!'));
        count.Value = $"{shownLine + 1} / {dialog.Replics.Length}";
    }

    /// <summary>Most have a second mood, for what is called out.</summary>
    void ShowFace(Speakers.Speaker speaker, bool isMoved)
    {
        // The second picture needs both an exclamation mark as the very last character and more
        // than one mood; otherwise the plain name is used.
        string picture = speaker.Picture + (isMoved && speaker.Moods > 1 ? "_2" : "");
        // The hero's own portrait goes first; if there is none yet, his stored picture stands in.
        var texture = (speaker.Model == "hero" ? HeroPortrait.Take() : null) ?? World.Assets.Get<Texture>("Interface/Pictures/People/" + picture);
        // The same face on the next line stays still, and only a changed one pops up.
        if (texture == face.Texture) return;
        face.Texture = texture;
        frame.Play(Motion.Scale, 0.94f, 1, 0.22f, Ease.OutBack);
    }
}
