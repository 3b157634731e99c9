/*
 * Checks the bar over a character's head: when it shows, what it says, and how its scale follows
 * the distance to the camera and a fresh hit. Both tests wire a WorldStatBar to bare scene objects
 * by hand, open a session and then set the health through Setup or SetCurrent.
 */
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
        // With 45.6 of 100 the words are rounded to "46/100", while the fill keeps the exact
        // share, 0.456. Full and zero health both leave the fill off and the text empty.
        bar.Setup(100, health);
        Assert.Equal((isShown, words), (fill.IsActive, text.Text));
        if (isShown) Assert.Equal(health / 100, fill.Transform.LocalScale.X, tolerance: 0.0001f);
    }

    /// <summary>Eleven shots hit somebody twenty metres off, and nothing told of it.</summary>
    [Fact]
    public void FromAfarItKeepsItsSizeInThePictureAndAHitIsSeenOnIt()
    {
        SceneObject fill = new("Fill");
        var bar = new WorldStatBar { Children = [fill], SpriteFrontTrf = fill.Transform };
        using var play = PlaySession.Open(new SceneObject("Eye") { new Camera { IsMain = true } }, new SceneObject("Bar", new Vector3(0, 0, 10)) { bar, fill });
        bar.Setup(100, 80);
        play.Advance(1);
        float near = bar.Transform.LocalScale.X;
        bar.Transform.Position = new(0, 0, 30);
        play.Advance(0.1f);
        // From 10 m to 30 m is three times as far, so three times the scale looks equally large.
        Assert.Equal(3 * near, bar.Transform.LocalScale.X, tolerance: 0.01f);
        // The loss of 10 makes the bar swell at once: above 3.3 times the near scale, where
        // distance alone gives 3.
        bar.SetCurrent(70);
        play.Advance(0.05f);
        Assert.True(bar.Transform.LocalScale.X > 3.3f * near);
    }
}
