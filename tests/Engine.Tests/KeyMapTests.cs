namespace RooftopRedline.Engine.Tests;

public sealed class KeyMapTests
{
    [Fact]
    public void TwoKeysChangePlacesAndNoneIsLost()
    {
        var keys = new KeyMap();
        keys.Move(Key.Space, Key.J);
        Assert.Equal((Key.Space, Key.J), (keys.MeaningOf(Key.J), keys.MeaningOf(Key.Space)));
        keys.Move(Key.Space, Key.K);
        Assert.Equal((Key.K, Key.Space, Key.J), (keys.PlaceOf(Key.Space), keys.MeaningOf(Key.K), keys.MeaningOf(Key.Space)));
        Assert.Equal(3, new[] { Key.Space, Key.J, Key.K }.Select(keys.MeaningOf).Distinct().Count());
        keys.Move(Key.Space, Key.Space);
        keys.Move(Key.J, Key.J);
        Assert.Equal("", keys.Moves);
    }

    [Theory]
    [InlineData("J:Space")]                     // J would have no key
    [InlineData("J:Space K:Space Space:J")]
    [InlineData("rubbish :: 7:")]
    public void ADamagedListMovesNothing(string saved)
    {
        var keys = new KeyMap { Moves = saved };
        Assert.Equal("", keys.Moves);
    }

    [Fact]
    public void WhatWasSavedIsReadAgain()
    {
        var keys = new KeyMap();
        keys.Move(Key.R, Key.T);
        Assert.Equal(Key.R, new KeyMap { Moves = keys.Moves }.MeaningOf(Key.T));
    }
}
