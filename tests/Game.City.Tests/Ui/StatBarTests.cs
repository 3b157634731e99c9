using Game.Character.Stats;

namespace Game.Tests;

public sealed class StatBarTests
{
    [Theory]
    [InlineData(100, false, "")]
    [InlineData(0, false, "")]
    [InlineData(45.6f, true, "46/100")]
    public void ABarHangsOverThoseWhoAreHurtAndLive(float health, bool isShown, string words)
    {
        SceneObject fill = new("Fill"), number = new("Number");
        var text = new WorldText();
        number.Add(text);
        var bar = new WorldStatBar { Children = [fill, number], SpriteFrontTrf = fill.Transform, TextMesh = text };
        using var play = PlaySession.Open(new SceneObject("Bar") { bar, fill, number });
        bar.Setup(100, health);
        Assert.Equal((isShown, words), (fill.IsActive, text.Text));
        if (isShown) Assert.Equal(health / 100, fill.Transform.LocalScale.X, tolerance: 0.0001f);
    }
}
