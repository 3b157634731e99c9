/*
 * Puts the hero into an armed machine and sets foes within a few metres of it, to check aiming,
 * walking backwards and trampling. Each test calls Take first, which parks and enters the machine,
 * and then Foe, which places an opponent relative to that machine and the camera. After that it
 * holds keys and watches health, position or view. The tests that end in AdvanceUntil have no
 * Assert after it, so their verdict hangs on that call and its time limit.
 */
using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

/// <summary>The hero in a machine with guns, and those who fight him from so near that he looks over their heads.</summary>
public sealed class AtFeetTests : IDisposable
{
    readonly HeroStage stage = new(things: static () => [HeroStage.NoStreets(), new("Ways") { new NavigationSurface(AgentKind.People, 120) }]);
    /// <summary>
    /// Null until Take has run; Foe reads it, so Take has to come first.
    /// </summary>
    DrivableVehicle machine = null!;

    PlaySession Play => stage.Play;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Boards the machine at x = 5 and waits until things have settled. A helicopter is then flown
    /// above 5 m with Space and given 2 s after the key is released, so its tests begin in the air.
    /// </summary>
    void Take(VehiclePlan plan)
    {
        machine = HeroStage.Park<DrivableVehicle>(plan, x: 5);
        Play.Advance(1);
        PlayerInteractionsManager.Instance.InstantEnterVehicle(machine, false);
        Play.Advance(4);
        if (machine is not DrivableHelicopter) return;
        Play.Advance(3);
        Play.Hold(Key.Space);
        Play.AdvanceUntil(() => machine.Transform.Position.Y > 5, atMost: 9);
        Play.Release(Key.Space);
        Play.Advance(2);
    }

    /// <param name="ahead">Metres, as he looks.</param>
    HumanoidStatusNPC Foe(float right, float ahead, Template? who = null)
    {
        // Height is set to 0, so below a helicopter the foe stands on the ground. The forward
        // direction is levelled before use, or a camera looking down would shorten the distance
        // ahead.
        var (eye, place) = (CameraManager.Instance.CorvaneCamera!.Transform, machine.Transform.Position with { Y = 0 });
        var foe = PoolManager.Instance.GetFromPool<BaseNPC>(who ?? CityPeople.TemplateOf("Officer"), place + eye.Right * right + eye.Forward.Level.Normalized * ahead, Quaternion.Identity);
        foe.FightAgainst(PlayerManager.Instance.PlayerAsTarget);
        return (HumanoidStatusNPC)foe.StatusNpc;
    }

    /// <summary>All shots flew over him, and into a van behind him. By gamepad, too, nobody looks down in time.</summary>
    [Theory]
    [InlineData("SiteManager", Key.MouseLeft, 0, 2.2f), InlineData("SiteManager", Key.MouseRight, 0, 2.2f), InlineData("SiteManager", Key.MouseLeft, 2.2f, 0.5f)]
    [InlineData("SiteManager", Key.None, 1, 2.2f), InlineData("WindowSpider", Key.MouseLeft, 2.5f, 1), InlineData("WindowSpider", Key.MouseRight, 0, 3.2f)]
    [InlineData("GrandPiano", Key.MouseLeft, 2.8f, 1), InlineData("GrandPiano", Key.MouseLeft, -2.8f, -2)]
    [InlineData("CeilingFan", Key.MouseLeft, 1, -0.5f), InlineData("CeilingFan", Key.MouseRight, 0, 0)]
    public void ItsGunsTurnDownToHim(string plan, Key fires, float right, float ahead)
    {
        // Any name other than the three compared here gives SiteManager.
        Take(plan == "CeilingFan" ? Fleet.CeilingFan : plan == "GrandPiano" ? Fleet.GrandPiano : plan == "WindowSpider" ? Fleet.WindowSpider : Fleet.SiteManager);
        var look = CameraManager.Instance.Ahead.Level.Normalized;
        // Stands in line behind the foe as the hero looks, some 17 m off, and catches whatever
        // flies over the foe's head. Its health must stay full to the end.
        var van = HeroStage.Park<DrivableCar>(CityCars.Breadline, x: 5, z: look.Z * 17).GetVehicleStatus();
        var (foe, health) = (Foe(right, ahead), machine.GetVehicleStatus().Health.Current);
        Play.Advance(0.3f);
        var pad = new PadPlayer(Play);
        // Key.None stands for the gamepad rows: no key is held, and the loop below uses the pad
        // instead.
        if (fires != Key.None) Play.Hold(fires);
        // Stops as soon as the foe is down to half its health, or after about forty steps of 0.1
        // s.
        for (float time = 0; time < 4 && foe.Health.Current > foe.Health.Max / 2; time += 0.1f)
        {
            if (fires == Key.None) pad.Hold(gas: 1);
            else Play.Advance(0.1f);
        }
        Assert.True(foe.Health.Current <= foe.Health.Max / 2, $"{foe.Health.Current}");
        Assert.Equal(van.Health.Max, van.Health.Current);
        Assert.True(machine.GetVehicleStatus().Health.Current > health - 30, $"{machine.GetVehicleStatus().Health.Current}");       // its own blasts spare it
    }

    [Fact]
    public void WhoeverHasAnotherFoeUnderTheCrosshairHitsThatOne()
    {
        Take(Fleet.SiteManager);
        var (near, far) = (Foe(0, 2.2f), Foe(0, 15, Robots.Robot));
        var (from, way) = CameraManager.Instance.Aim(Play.World.Screen.Size / 2);
        // Follows the line of aim down to a height of 2 m and puts the foe's feet 2 m below that
        // point. With the eye at 8 m and way.Y at -0.5 that is (8 - 2) / 0.5 = 12 m along the
        // line. It needs an aim that slopes downwards.
        far.Transform.Position = from + way * ((from.Y - 2) / -way.Y) - Vector3.UnitY * 2;
        Play.Advance(0.3f);
        Play.Hold(Key.MouseLeft);
        Play.Advance(0.05f);                            // then he has run past the crosshair
        // The nearer foe must be untouched: turning the guns down to those at its feet gives way
        // to a target under the crosshair.
        Assert.True(far.Health.Current < far.Health.Max - 20 && near.Health.Current == near.Health.Max, $"{far.Health.Current} {near.Health.Current}");
    }

    /// <summary>It turned round, and the view with it, though he only wanted to get away from them.</summary>
    [Theory, InlineData(true, false), InlineData(false, true), InlineData(true, true)]
    public void WhoeverFightsStepsBackAndGoesOnLookingThere(bool fires, bool hasFoes)
    {
        Take(Fleet.SiteManager);
        if (hasFoes) foreach (float side in (float[])[-1, 1]) Foe(side, 2.5f, Robots.Robot);
        Play.Advance(0.3f);
        var (place, look) = (machine.Transform.Position, CameraManager.Instance.Ahead.Level);
        if (fires) Play.Hold(Key.MouseLeft);
        Play.Hold(Key.S);
        // The direction of view is compared with the one at the start before every step, so a
        // brief swing is caught as well as a lasting one.
        for (float time = 0; time < 4; time += 0.1f, Play.Advance(0.1f)) Assert.InRange(Angles.Between(look, CameraManager.Instance.Ahead.Level), 0, 3);
        // Start minus present place, measured along the view, is positive when it went backwards:
        // looking along +Z, from z = 0 to z = -6 gives 6.
        Assert.True(Vector3.Dot(place - machine.Transform.Position, look.Normalized) > 5, $"{machine.Transform.Position}");
    }

    /// <summary>It turned to and fro between two at its heels, and hit neither.</summary>
    [Fact]
    public void BetweenTwoItFinishesOne()
    {
        Take(Fleet.SiteManager);
        // Both stand 2.5 m behind, one metre to either side, so neither is the obvious choice. One
        // death is enough.
        var foes = new[] { Foe(-1, -2.5f, Robots.Robot), Foe(1, -2.5f, Robots.Robot) };
        Play.Hold(Key.MouseLeft);
        Play.AdvanceUntil(() => foes.Any(static foe => foe.Dead), atMost: 9);
    }

    /// <summary>It shoved them along before it through half the city.</summary>
    [Theory, InlineData(Key.W, 1), InlineData(Key.S, -1)]
    public void WhatItWalksOverGoesDown(Key key, int ahead)
    {
        Take(Fleet.SiteManager);
        // The blocks are 8 wide and centred at x = -1.6 and 11.6, which leaves a lane from 2.4 to
        // 7.6 round the machine at x = 5. The foes can't slip out sideways.
        foreach (float side in (float[])[-2.2f, 2.2f]) Play.World.Add(HeroStage.Block(new(5 + side * 3, 0, 0), new(8, 12, 90)));
        // The sign of ahead goes with the key, so they stand in its path both for W and for S.
        var foes = new[] { Foe(-0.9f, ahead * 2.2f, Robots.Robot), Foe(0.9f, ahead * 2.2f, Robots.Robot) };
        Play.Hold(key);
        Play.AdvanceUntil(() => Array.TrueForAll(foes, static foe => foe.Dead), atMost: 8);
    }
}
