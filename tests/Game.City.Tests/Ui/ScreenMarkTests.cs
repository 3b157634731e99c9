using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class ScreenMarkTests
{
    /// <summary>A thing exactly behind the eye projects to the middle of the screen, too; there must be no sign for it.</summary>
    [Theory]
    [InlineData(0, 10, true)]
    [InlineData(3, 12, true)]
    [InlineData(0, 2, false)]           // he stands there
    [InlineData(0, -40, false)]
    public void ASignStandsWhereItsTargetIsSeen(float x, float z, bool isSeen)
    {
        var goal = new SceneObject("Goal");
        var target = new SceneObject("Target", position: new(x, 0, z)) { goal };
        using var stage = new HeroStage(things: () => [target]);
        var (marks, screen) = (UIMarkManager.Instance, stage.Play.World.Screen);
        var mark = marks.AddDinamicMark(target.Transform, "Kill");
        marks.TargetStaticMark = goal.Transform;
        marks.ActivateStaticMark(true);
        stage.Play.Advance(0.5f);
        var sign = mark.mark.Rect;
        var seen = stage.Play.World.Graphics.MainCamera!.ToScreen(target.Transform.Position + mark.offset);
        if (isSeen) Assert.True(Vector2.Distance(new(seen.X, seen.Y + mark.mark.Above * mark.mark.Scale + mark.mark.Lift), sign.Position) < 2 && sign.Alpha == 1);
        else Assert.True(sign.Alpha == 0 || sign.Position.Y < -100 || sign.Position.Y > screen.Size.Y + 100);
        if (isSeen) Assert.Equal($"{(int)Vector3.Distance(stage.Player.Transform.Position, target.Transform.Position)} M",
            ((UIMarkView)marks.m_StaticMark.mark).m_DistanceLabel.Value);

        marks.TargetStaticMark = target.Transform;
        stage.Play.Advance(0.1f);
        Assert.Equal(0, marks.m_StaticMark.mark.Rect.Alpha);        // one sign hides no other
        marks.TargetStaticMark = goal.Transform;

        target.IsOn = false;                // a goal lies there, though its part of the city is off
        stage.Play.Advance(0.1f);
        Assert.Equal((0, z < 3 && z > 0 ? 0 : 1), (sign.Alpha, marks.m_StaticMark.mark.Rect.Alpha));
        marks.RemoveDinamicMarks(mark);
        marks.RemoveDinamicMarks(mark);
        stage.Play.Advance(0.1f);
        Assert.False(sign.Object.IsAlive);
    }

    /// <summary>One distance for one goal, wherever he reads it.</summary>
    [Theory]
    [InlineData(13.4f, -8, "15 m, 8 down")]
    [InlineData(3, 12.7f, "13 m up")]
    [InlineData(61.8f, 1, "61 m")]
    public void TheWordsInTheCornerAgreeWithTheSign(float z, float y, string corner)
    {
        var goal = new SceneObject("Goal", position: new(0, y, z));
        using var stage = new HeroStage(things: () => [goal]);
        var (marks, words) = (UIMarkManager.Instance, new DistanceText(TextStyle.Strong, () => goal.Transform));
        stage.Play.Advance(0.1f);
        stage.Play.Find<GameDisplay>().Add(words);
        marks.TargetStaticMark = goal.Transform;
        marks.ActivateStaticMark(true);
        stage.Play.Advance(0.5f);
        Assert.Equal((corner, corner.Split(' ')[0] + " M"), (words.Value, ((UIMarkView)marks.m_StaticMark.mark).m_DistanceLabel.Value));
    }

    /// <summary>News comes up at the edge, below the goal's sign there, where his own mark's sign was.</summary>
    [Fact]
    public void TheSignOfHisMarkLiesNeitherUnderNewsNorUnderTheGoalsSign()
    {
        using var stage = new HeroStage();
        stage.Play.Advance(0.1f);
        Element news = new Element("News").Sized(700, 52).BottomRight(0, 440), goal = new Element("Goal").Sized(62).BottomRight(20, 580);
        stage.Play.Find<GameDisplay>().Add(news, goal);
        stage.Play.Advance(0.1f);
        var place = new SignRoom { Covers = [news], Edge = goal }.ClearBesideEdge(news.ScreenRect.Centre with { X = goal.ScreenRect.Centre.X });
        Assert.False(news.ScreenRect.Grown(40).Contains(place) || goal.ScreenRect.Grown(40).Contains(place), $"{place}");
    }

    /// <summary>"You have collected ..." lay over "Go, or he strikes", which a guard on that roof said at the same time.</summary>
    [Fact]
    public void AWarningIsReadBesideWhatHeHasJustFound()
    {
        var target = new SceneObject("Guard", position: new(7, 3.4f, 10));
        using var stage = new HeroStage(things: () => [target]);
        var sign = UIMarkManager.Instance.AddDinamicMark(target.Transform, "Warning").mark;
        sign.Half = 100;
        InGameLogManager.Instance.RegisterNewMessage(MessageType.Collect, "You have collected 1 / 12 of the golden weathercocks");
        stage.Play.Advance(0.5f);
        var news = stage.Play.Find<Messages>().ScreenRect;
        Assert.False(news.Grown(sign.Half - 2 * sign.Bob).Contains(sign.Rect.Position), $"{sign.Rect.Position} {news}");
    }

    /// <summary>"Show me the way" marks the Line, where the letter's sign may hang.</summary>
    [Theory, InlineData(1, 0), InlineData(8, 1)]
    public void OnesOwnMarkLeavesThePlaceToTheSignThatHangsThere(float beside, float shown)
    {
        var (target, own) = (new SceneObject("Target", position: new(0, 0, 20)), new SceneObject("Own", position: new(beside, 0, 20)) { new OwnMark() });
        using var stage = new HeroStage(things: () => [target, own]);
        UIMarkManager.Instance.AddDinamicMark(target.Transform, "Letter");
        stage.Play.Advance(0.1f);
        var signs = stage.Play.FindAll<UIMarkViewBase>().Where(static sign => sign.m_Image.Sign == "waypoint");
        Assert.Equal(shown, Assert.Single(signs).Rect.Alpha);
    }

    /// <summary>However the eye turns past them: one behind the other, both can be read.</summary>
    [Fact]
    public void OfTwoThingsInOneDirectionBothSignsCanBeRead()
    {
        SceneObject near = new("Near", position: new(0, 0, 20)), far = new("Far", position: new(1, 0, 60));
        using var stage = new HeroStage(things: () => [near, far]);
        var marks = UIMarkManager.Instance;
        var (first, second) = (marks.AddDinamicMark(near.Transform, "Kill").mark.Rect, marks.AddDinamicMark(far.Transform, "Kill").mark.Rect);
        for (int step = 0; step < 20; step++)
        {
            stage.Hero.Transform.Position += Vector3.UnitX * 0.2f;
            stage.Play.Advance(0.1f);
            Assert.True(first.Alpha == 1 && second.Alpha == 1 && Vector2.Distance(first.Position, second.Position) > 50);
        }
    }
}
