using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>An event is won: how fast, and the money counts up.</summary>
sealed class WonCard : Poster
{
    static readonly TextStyle gain = new(40, Weight.Bold, 1.1f, -0.02f);

    readonly MenuController menu;
    readonly Text heading = new("", new TextStyle(56, Weight.Bold, 1.1f, -0.035f)) { Side = 0.5f };
    readonly Text about = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true };

    public WonCard(MenuController menu) : base("Won", Palette.Amber, new OwnCar().Fill(), width: 760)
    {
        this.menu = menu;
        menu.finishPanel = this;
        menu.finishedCashLabel = new Text("0", gain) { Side = 0.5f };
        menu.finalpanelcasttext = new Text("", TextStyle.SmallStrong);
        menu.finalpaneldimondtext = new Text("", TextStyle.SmallStrong);
        menu.cashBackground = new Element("Glow").On(new Skin(26, Palette.Lemon)).Fill();
        menu.cashBackground.Add(new ElementTween(Motion.CrossAlpha, 1, 0, 0.6f));
        menu.finishedCashPivot = new Element("Cash")
        {
            menu.cashBackground,
            new Column(6) { new Icon("money", 48, Palette.Ochre), menu.finishedCashLabel }.Aligned(0, 0.5f).Padded(40, 10),
            new ElementTween(Motion.Scale, 1.25f, 1, 0.3f) { Ease = Ease.OutBack },
            new ElementTween(Motion.Up, -30, 0, 0.3f),
        };
        menu.finishedTotalParent = new Element("Total").Hidden();
        var before = new Row(26)
        {
            new Text("You had", TextStyle.Small, Palette.AsphaltLight), new Price(menu.finalpanelcasttext),
            new Price(menu.finalpaneldimondtext, isGems: true),
        };
        menu.eventFinishedContinueButton = new Button("GO ON", menu.FinishedContinue)
        {
            Look = Button.Act, Key = Key.Enter,
        }.With(new KeyCap(Key.Enter)).FullWidth();
        menu.continueButtonWidgetObject = new Element("Continue")
        {
            menu.eventFinishedContinueButton, new ElementTween(Motion.Alpha, 0, 1, 0.25f),
        }.High(76);
        Body.Add(heading, about, new Space(8), new Row { menu.finishedCashPivot }.Aligned(0.5f, 0.5f));
        Body.Add(new Row { before }.Aligned(0.5f, 0.5f), new Space(8));
        Body.Add(new Element("Way on") { menu.continueButtonWidgetObject.FullWidth() }.High(76));
    }

    protected override void Enabled()
    {
        base.Enabled();
        World.Audio.Play(SoundKit.Any("race_won"));
        World.Audio.Play(SoundKit.Any("crowd_cheer"));
        (heading.Value, about.Value) = menu.Victory;
    }
}
