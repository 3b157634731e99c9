/*
 * Tests a walking machine with the hero at its controls. The constructor runs before each test: it
 * takes the mech from the pool, gives it a second to settle and seats the hero, so that every test
 * begins inside. The tests then hold keys, let time pass and read the mech's place, angle and
 * guns.
 */
namespace Game.Tests;

/// <summary>The hero in a machine on two legs, on an empty plain.</summary>
public sealed class MechTests : IDisposable
{
    readonly HeroStage stage = new();
    readonly DrivableMech mech;

    public MechTests()
    {
        mech = PoolManager.Instance.GetFromPool<DrivableMech>(Fleet.TemplateOf(Fleet.SiteManager), new(5, 0.05f, 0), Quaternion.Identity);
        Play.Advance(seconds: 1);
        GetIn();
    }

    PlaySession Play => stage.Play;
    static PlayerInteractionsManager Riding => PlayerInteractionsManager.Instance;

    public void Dispose() => stage.Dispose();

    void GetIn()
    {
        Riding.InstantEnterVehicle(mech, false);
        // Gives the entering time to finish before a test presses its first key.
        Play.Advance(seconds: 4);
    }

    [Fact]
    public void StampsAheadTurnsOnceForEachPressAndLetsHimOut()
    {
        Play.Hold(Key.W);
        Play.Advance(seconds: 4);
        Play.Release(Key.W);
        Play.Advance(seconds: 1);
        // Ahead is towards negative Z, so four seconds of walking from 0 end between -9 and -18.
        Assert.InRange(mech.Transform.Position.Z, -18, -9);
        Assert.InRange(mech.Transform.Position.Y, -0.05f, 0.05f);

        Play.Hold(Key.R);
        // Held for five seconds, the key still gives a single quarter turn. Only letting go and
        // pressing anew leads from 90 to 180 degrees.
        Play.Advance(seconds: 5);
        Assert.InRange(mech.Transform.Angles.Y, 88, 92);
        Play.Release(Key.R);
        Play.Advance(seconds: 0.1f);
        Play.Hold(Key.R);
        Play.Advance(seconds: 3);
        Play.Release(Key.R);
        Assert.InRange(mech.Transform.Angles.Y, 178, 182);

        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 1);
        Assert.True(stage.Player.IsActive && !Riding.inVehicle && mech.controller == null && mech.GunController == null);
        Assert.InRange(Vector3.Distance(stage.Hero.Transform.Position, mech.Transform.Position), 1.5f, 4);
    }

    [Fact]
    public void WhoeverReturnsWhileItSitsDownCanWalkOn()
    {
        Riding.GetOutFromVehicle(false);
        Play.Advance(seconds: 1);
        // Back in after just one second, while the machine is still busy with his leaving.
        GetIn();
        var place = mech.Transform.Position;
        Play.Hold(Key.W);
        Play.Advance(seconds: 2);
        Assert.InRange(place.Z - mech.Transform.Position.Z, 3, 9);
    }

    [Fact]
    public void FiresAheadOnlyAndForTheHero()
    {
        var guns = new List<RangedWeapon>();
        mech.Object.FindAllBelow(guns);
        Assert.Equal(3, guns.Count);
        Assert.All(guns, gun => Assert.Same(stage.Player, gun.WeaponOwner));

        // The angles count from positive Z, so 180 is straight ahead. 158 is 22 degrees off and
        // permitted, 152 is 28 off and isn't; the limit lies between them, alike on both sides.
        foreach (var (degrees, isPermitted) in (ReadOnlySpan<(float, bool)>)[(180, true), (158, true), (-158, true), (152, false), (-152, false), (90, false), (0, false)])
            Assert.Equal(isPermitted, mech.GunController!.DirectionPermittedForShooting(Vector3.Transform(Vector3.UnitZ, Rotations.About(Vector3.UnitY, degrees))));

        int missiles = 0;
        // Must be attached before the button goes down, or the first missile would be missed.
        mech.LauncherPoint1.Parent!.FindBelow<RangeWeaponProjectile>()!.PerformAttackEvent += _ => missiles++;
        Play.Hold(Key.MouseRight);
        Play.Advance(seconds: 6);
        Assert.Equal(2, missiles);                      // one for each reload
        // Full health shows that his own missiles haven't hurt the machine.
        Assert.Equal(Fleet.SiteManager.Health, mech.GetVehicleStatus().Health.Current);
    }
}
