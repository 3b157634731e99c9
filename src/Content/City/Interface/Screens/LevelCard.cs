using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A new level: what it brings, and the way to the point that waits.</summary>
sealed class LevelCard : Poster
{
    const int MostGoods = 5;

    static readonly TextStyle figure = new(124, Weight.Bold, 1, -0.04f);

    readonly Text number, title = new("", new TextStyle(56, Weight.Bold, 1.1f, -0.035f)) { Side = 0.5f },
        words = new("", ink: Palette.AsphaltLight) { Side = 0.5f, IsParagraph = true };
    readonly Row goods = new Row(16).Aligned(0.5f, 0.5f);

    public LevelCard(Action usePoint, Action later) : this(usePoint, later, new Text("", figure, Palette.Black) { Side = 0.5f }) { }

    LevelCard(Action usePoint, Action later, Text number) : base("New level", Palette.Teal,
        new Element("Star") { new Icon("star", 300, Palette.Amber).Centre(), number.Centre(0, -8) }.Fill())
    {
        this.number = number;
        var no = new Button("LATER", later).With(new KeyCap(Key.Escape)).Named("Later");
        no.Add(new BackButton());
        var use = new Button("USE THE POINT", usePoint) { Look = Button.Act, Key = Key.Enter }.With(new KeyCap(Key.Enter)).Growing();
        Body.Add(title, words, new Space(16), goods, new Space(22), new Row(18) { no, use });
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        StartsAt = use;
    }

    protected override void Enabled()
    {
        base.Enabled();
        int level = PlayerInfoManager.Level, points = PlayerInfoManager.UpgradePoints;
        (number.Value, title.Value) = ($"{level}", $"Level {level}");
        words.Value = (points == 1 ? "A skill point waits for you" : $"{points} skill points wait for you")
            + ", and the shop takes you more seriously.";
        goods.Object.Empty();
        List<ShopVariables> news = [.. from item in ItemsManager.Instance.Items.Values
                                       where item.ShopVariables is { isDivision: false, HideInShop: false }
                                           && item.ShopVariables.playerLvl == level && level > 1
                                       select item.ShopVariables];
        foreach (var item in news.Take(MostGoods))
            goods.Add(new Element(item.Name) { new Icon(item.ItemIcon, 44, Palette.Pure).Centre() }.On(new Skin(22, Palette.Charcoal)).Sized(84));
        if (news.Count > MostGoods) goods.Add(new Text($"+{news.Count - MostGoods}", TextStyle.Heading));
        number.Play(Motion.Scale, 0, 1, 0.4f, Ease.OutBack, after: 0.2f);
        World.Audio.Play(SoundKit.Any("reward_open"));
    }
}
