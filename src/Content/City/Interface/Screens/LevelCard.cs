/*
 * Tells the player that he has reached a new level and leads him to his skill points or back to
 * the game. The constructor builds the fixed parts once and takes what the two buttons do from its
 * caller. Enabled fills in number, words and goods whenever the card is switched on, so they fit
 * the level and points of that moment.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A new level: what it brings, and the way to the point that waits.</summary>
sealed class LevelCard : PeggedNote
{
    const int MostGoods = 4;

    static readonly TextStyle figure = new(124, Weight.Bold, 1, -0.04f);

    readonly Text number = new("", figure, Palette.Teal), words = new("", ink: Palette.AsphaltLight) { IsParagraph = true };
    readonly Column goods = new(4);

    public LevelCard(Action usePoint, Action later) : base("New level")
    {
        var no = new Button("Later", later).With(new KeyCap(Key.Escape));
        no.Add(new BackButton());
        var use = new Button("Learn something", usePoint) { Key = Key.Enter }.With(new KeyCap(Key.Enter));
        Body.Add(new Row(32) { number, new Column(6) { new Text("You've got better at this", TextStyle.Heading), words, goods }.Growing() }, new Space(12),
            new Row(18) { no, use }.Aligned(1, 0.5f));
        Add(new PanelAnimator(Motion.Alpha, away: 0));
        StartsAt = use;
    }

    protected override void Enabled()
    {
        base.Enabled();
        int level = PlayerInfoManager.Level, points = PlayerInfoManager.UpgradePoints;
        number.Value = $"{level}";
        words.Value = $"Level {level}. " + (points == 1 ? "A skill point waits for you" : $"{points} skill points wait for you")
            + ", and the shop takes you more seriously.";
        // The card is used again for later levels, so the goods of the last one have to go first.
        goods.Object.Empty();
        // Goods count as news when their level is exactly this one and the shop shows them. At
        // level 1 the list stays empty.
        List<ShopVariables> news = [.. from item in ItemsManager.Instance.Items.Values
                                       where item.ShopVariables is { isDivision: false, HideInShop: false }
                                           && item.ShopVariables.playerLvl == level && level > 1
                                       select item.ShopVariables];
        foreach (var item in news.Take(MostGoods))
            goods.Add(new Row(12) { new Icon(item.ItemIcon, 36), new Text(item.Name, TextStyle.Strong) }.Aligned(0, 0.5f));
        // With 6 new goods, four get a row and this line says "and 2 more in the shop".
        if (news.Count > MostGoods) goods.Add(new Text($"and {news.Count - MostGoods} more in the shop", TextStyle.Small, Palette.AsphaltLight));
        number.Play(Motion.Scale, 0, 1, 0.4f, Ease.OutBack, after: 0.2f);
        World.Audio.Play(SoundKit.Any("reward_open"));
    }
}
