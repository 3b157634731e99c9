using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Reminds the player, while he plays, of a point that he hasn't spent.</summary>
sealed class SkillPoint : Element
{
    public SkillPoint(Action open) : base("Skill point")
    {
        var sign = new Row(12) { new Icon("star", 28, Palette.Amber), new Text("New level", TextStyle.Strong), new KeyCap(Key.L) }
            .On(Skin.Glass).Padded(20, 0).High(56).Clickable(open, Key.L).Hidden();
        Add(sign);
        Add(new LevelUpedButton { Sign = sign });
    }
}
