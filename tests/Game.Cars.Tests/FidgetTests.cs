namespace Game.Cars.Tests;

public sealed class FidgetTests
{
    /// <summary>Also in films, countdowns and prizes, under water and without a coin.</summary>
    [Theory, MemberData(nameof(Seeds.Of), 3, MemberType = typeof(Seeds))]
    public void WhateverHePressesHeDrivesOn(int seed)
    {
        using var boy = new Fidget(seed);
        for (int drive = 0; drive < 4; drive++) boy.Go();
    }
}
