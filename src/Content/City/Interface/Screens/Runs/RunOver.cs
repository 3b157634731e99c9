using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The end of a run, won or lost. Whoever stays finds himself in the open city.</summary>
abstract class RunOver : Poster
{
    static readonly TextStyle heading = new(56, Weight.Bold, 1.1f, -0.035f);

    protected readonly Text Title = new("", heading) { Side = 0.5f }, Said = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true };

    readonly Button city, list;

    protected RunOver(string name, Colour colour, Element picture, string sound, Action stay) : base(name, colour, picture, width: 960)
    {
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        Add(new SoundSource { Sound = SoundKit.Any(sound), IsFlat = true, Group = SoundGroup.Interface });
        Body.Add(Title, Said, new Space(24));
        city = new Button("The city", stay).With(new KeyCap(Key.Escape)).Named("Stay");
        city.Add(new BackButton());
        list = Hot("All runs", Key.L, static () => Leave(Constants.Scenes.MainGarage, Constants.MenuState.Levels));
    }

    /// <summary>What one can do instead. A gamepad's buttons lie as these do.</summary>
    protected Row Others(params ReadOnlySpan<Element> first)
    {
        var row = new Row(18);
        row.Add(first);
        row.Add(list.Growing(), city.Growing());
        return row;
    }

    protected static Button Hot(string words, Key key, Action clicked) => new Button(words, clicked) { Key = key }.With(new KeyCap(key));

    /// <summary>The run that is over. Whoever presses twice has chosen the next one already.</summary>
    protected int Level { get; private set; }

    protected override void Enabled()
    {
        base.Enabled();
        Level = MApplication.CurrentLevel;
    }

    /// <param name="further">Runs from this one.</param>
    protected Button Main(string words, int further)
    {
        var button = Hot(words, Key.Enter, () => Begin(Level + further));
        button.Look = Button.Act;
        return button;
    }

    protected static void Begin(int level)
    {
        LevelSelectManager.Wanted = level;
        Leave(Constants.Scenes.Game, Constants.MenuState.None);
    }

    static void Leave(Constants.Scenes scene, Constants.MenuState menu)
    {
        UIGame.Instance.OnExitInMenu.Raise();
        MApplication.MenuState = menu;
        World.Current.Scenes.Load(scene.ToString());
    }
}
