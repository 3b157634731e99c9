namespace Game.Tests;

public sealed class FidgetTests
{
    /// <summary>Also in the midst of talks, of a change of shape, on the stairs of the metro and while he is being carried off.</summary>
    [Theory, MemberData(nameof(Seeds.Of), 3, MemberType = typeof(Seeds))]
    public void WhateverHePressesHePlaysOn(int seed)
    {
        using var boy = new Fidget(seed);
        for (int job = 0; job < 5; job++) boy.Go();
    }
}
