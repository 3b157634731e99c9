/*
 * Plays ten rounds per seed with one rider, so that each round inherits what the last left behind.
 */
namespace Game.Tests;

public sealed class RestlessRiderTests
{
    const int Goes = 10;

    [Theory, MemberData(nameof(Seeds.Of), 6, MemberType = typeof(Seeds))]
    public void WhateverHappensToHimHeGetsInAndOut(int seed)
    {
        using var rider = new RestlessRider(seed);
        for (int go = 0; go < Goes; go++) rider.Go();
    }
}
