using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Reminds the player, while he plays, of a point that he hasn't spent.</summary>
sealed class SkillPoint : Element
{
    public SkillPoint(Action open) : base("Skill point")
    {
        var sign = new HintLine("New level", new KeyCap(Key.L), new Text("New level", TextStyle.Strong), new Icon("star", 28, Palette.Amber))
            .Clickable(open, Key.L).Hidden();
        this.Fill();
        Add(sign);
        Add(new Fleeting(static () => PlayerInfoManager.UpgradePoints) { Lasts = 12 });
        Add(new LevelUpedButton { Sign = sign });
    }
}
