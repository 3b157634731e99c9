using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Reminds the player, while he plays, of a point that he hasn't spent.</summary>
sealed class SkillPoint : Element
{
    /// <param name="news">Of his new level, with the same key.</param>
    public SkillPoint(Action open, Element news) : base("Skill point")
    {
        var sign = new HintLine("New level", new KeyCap(Key.L), new Text("New level", TextStyle.Strong), new Icon("star", 28, Palette.Amber))
            .Clickable(open).Hidden();
        var key = new Element("Spend") { Alpha = 0 }.Sized(0).Clickable(open, Key.L).Hidden();         // heard also while the news has the word
        this.Fill();
        Add(sign, key);
        Add(new Fleeting(static () => PlayerInfoManager.UpgradePoints) { Lasts = 12 });
        Add(new LevelUpedButton { Sign = sign });
        Add(new LevelUpedButton { Sign = key });
        Add(new UIPanelHide { m_AnimationTarget = sign, m_ObservObjects = [news.Object] });
    }
}
