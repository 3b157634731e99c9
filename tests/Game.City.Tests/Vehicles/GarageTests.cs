/*
 * Checks that the garage keeps the chosen vehicle ready on its mark, replaces it only when the old
 * one and the place are free, and brings it back after a loss. The constructor registers the
 * vehicles for sale with ItemsManager, because Choose looks them up there by ID before handing one
 * to GarageManager. Tests then move the vehicle or the hero, let time pass and read Parked, which
 * asks the garage's respawner. The last test uses the building alone, to check the camera inside
 * it.
 */
namespace Game.Tests;

/// <summary>The hero's garage on an empty plain, ten metres ahead of him.</summary>
public sealed class GarageTests : IDisposable
{
    static readonly Vector3 mark = new(0, 0, 10);

    readonly HeroStage stage = new(things: static () => [HeroGarage.Build(mark, heading: 0),
        new("Vehicles for sale") { Sold(71, Motorbikes.Scooter), Sold(72, CityCars.Notary), Sold(73, Fleet.Bicycle) }]);

    PlaySession Play => stage.Play;
    static GarageManager Garage => GarageManager.Instance!;
    /// <summary>
    /// Asked anew at each reading, so a test that needs the earlier vehicle has to keep it in a
    /// variable before choosing another.
    /// </summary>
    static SceneObject? Parked => Garage.MainRespawner.GetControlledObject();
    static string? ParkedKind => PoolManager.Instance.PrefabOf(Parked)?.Name;

    /// <summary>
    /// The stage is a field initialiser and therefore already open here, with the three items in
    /// its scene.
    /// </summary>
    public GarageTests() => Play.FindAll<GameItemVehicle>().ForEach(static item => ItemsManager.Instance.AddItem(item));

    public void Dispose() => stage.Dispose();

    static SceneObject Sold(int id, VehiclePlan plan) => new(plan.Name) { new GameItemVehicle { ID = id, VehiclePrefab = Fleet.TemplateOf(plan) } };

    /// <summary>
    /// The wait gives the garage time for the exchange; Parked read straight after SetVehicle could
    /// still be the old one.
    /// </summary>
    void Choose(int id)
    {
        Garage.SetVehicle((GameItemVehicle)ItemsManager.Instance.GetItem(id)!);
        Play.Advance(seconds: 1.5f);
    }

    [Fact]
    public void TheChosenVehicleStandsThereAgainTomorrowAndANewGameForgetsIt()
    {
        Play.Advance(seconds: 1.5f);
        Assert.Equal("Bicycle", ParkedKind);            // whoever begins has one
        Choose(72);
        Assert.Equal("Notary", ParkedKind);
        Choose(71);
        Assert.Equal("Scooter", ParkedKind);
        // The earlier vehicles must be gone, not merely moved off the mark.
        Assert.Single(Play.FindAll<DrivableVehicle>());
        // Up.Y of 0.99 allows a lean of about 8 degrees, so a scooter that has toppled over fails.
        Assert.InRange(Parked!.Transform.Up.Y, 0.99f, 1);
        // Several rounds, as a reset must neither lose the vehicle nor give it another colour.
        for (int i = 0; i < 3; i++)
        {
            Garage.ResetVehicle();
            Play.Advance(seconds: 0.1f);
            Assert.True(Parked is { IsActive: true });
            Assert.Equal(Motorbikes.Scooter.Colours[0], Parked.Get<DrivableVehicle>().GetVehicleColor());     // as bought
        }
        Choose(73);
        Assert.Equal("Bicycle", ParkedKind);
        BaseProfile.ClearBaseProfileWithoutSystemSettings();
        Assert.Equal(0, BaseProfile.ResolveValue(GarageManager.VehicleKey, 0));
    }

    [Fact]
    public void ANewOneWaitsForTheOldOneAndForWhoeverStandsThere()
    {
        Choose(72);
        var old = Parked!;
        PlayerInteractionsManager.Instance.InstantEnterVehicle(old.Get<DrivableVehicle>(), false);
        Choose(71);
        Assert.Same(old, Parked);                       // he sits in it

        // Sixty metres from the mark the old vehicle still counts as the garage's own, even after
        // he gets out and 4 s go by.
        old.Transform.Position += new Vector3(0, 0, 60);
        Play.Advance(seconds: 1);
        PlayerInteractionsManager.Instance.InstantExitVehicle(false);
        Play.Advance(seconds: 4);
        Assert.Same(old, Parked);                       // he has left it elsewhere

        stage.Hero.Transform.Position = mark;
        Play.AdvanceUntil(() => !old.IsActive, atMost: 11);         // it isn't the one that waits for him any more
        Play.Advance(seconds: 3);
        // The old one has been given up and the new one is held back, so for now the garage has
        // none.
        Assert.Null(Parked);                            // he is in the way
        stage.Hero.Transform.Position = Vector3.Zero;
        // Once the mark is free, the scooter chosen long before comes without another call of
        // SetVehicle.
        Play.Advance(seconds: 2.1f);
        Assert.Equal("Scooter", ParkedKind);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void WhateverHasBecomeOfItIsOnTheMapOrWaitsThereAgain(bool burns)
    {
        Choose(71);
        var old = Parked!.Get<DrivableVehicle>();
        old.Transform.Position += new Vector3(0, 0, 60);
        Play.Advance(seconds: 1.1f);
        // The marker follows the vehicle to within a metre while it is away from the garage.
        Assert.Equal(old.Transform.Position.Z, Play.World.Find("Garage/Own vehicle")!.Transform.Position.Z, tolerance: 1f);
        // The other way to lose it is water. The box reaches from z = 60 to 120 and from the
        // ground up to 6 m, and the vehicle, moved from z = 10 to about 70, lies within it.
        if (burns) old.GetVehicleStatus().Die();
        else Play.World.Add(new SceneObject("Sea", position: new(0, 6, 90), layer: Layers.Water)
        {
            new BoxCollider(60, 6, 60) { IsTrigger = true, Centre = new(0, -3, 0) },
        });
        // The distance matters, since Parked may still be the lost vehicle far away; only one on
        // the mark counts as returned.
        Play.AdvanceUntil(() => Parked is { IsActive: true } && Vector3.Distance(Parked.Transform.Position, mark) < 1, atMost: 15);
        Play.Advance(seconds: 1.1f);
        Assert.Null(Play.World.Find("Garage/Own vehicle"));
    }

    /// <summary>It is narrower than the way from the eye to him: walls vanish, and none takes the eye to his hair.</summary>
    [Fact]
    public void WhoStandsInItsCornerIsSeenAsOutside()
    {
        stage.Hero.Transform.Position = mark + new Vector3(3.7f, 0, -4);
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        // Eight turns of 45 degrees take the eye once all the way round him.
        for (int turn = 0; turn < 8; turn++)
        {
            eye.Angles = new(9, turn * 45, 0);
            Play.Advance(1);
            // Measured from a point 1.6 m above his feet: under 2.5 m the walls would have pushed
            // the eye too close.
            Assert.InRange(Vector3.Distance(eye.Position, stage.Hero.Transform.Position + Vector3.UnitY * 1.6f), 2.5f, 5);
        }
    }
}
