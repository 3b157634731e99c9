namespace Game.Tests;

public sealed class RestlessRiderTests
{
    const int Goes = 10;

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6)]
    public void WhateverHappensToHimHeGetsInAndOut(int seed)
    {
        using var rider = new RestlessRider(seed);
        for (int go = 0; go < Goes; go++) rider.Go();
    }
}
