/*
 * Builds the armed helicopter for the street, and its full model with cabin doors and a seat.
 * Build takes rotors, gun points, seat and smoke from named places of the mesh, gathers all under
 * one object and adds DrivableHelicopter last. That controller refers to the same blades, gun
 * points and tail obstacle that stand in the scene, while the guns are handed over as a template.
 * Rotor gets the two discs and the wind, none of which is active from the start.
 */
using Obstacle = RooftopRedline.Engine.Navigation.Obstacle;

namespace RooftopRedline.Content;

/// <summary>A helicopter with a gun under its nose and rockets on both sides.</summary>
static class HelicopterTemplate
{
    const float Way = 1.05f;                            // metres from the seat to where one gets in
    const float PastTheNose = 1.7f;                     // metres from the launchers to where rockets begin, so that none flies across the cabin
    const float MaxLength = 9.5f;                       // metres, with its tail
    const float MainRotor = 4.4f, TailRotor = 0.62f;    // metres from the hub to the tips

    static readonly Template guns = new("HelicopterGuns", static () => new("Guns")
    {
        new HelicopterGunController { MinigunPrefab = VehicleGuns.FanMinigun, LauncherPrefab = VehicleGuns.FanRockets },
        new SoundSource { Range = 120, Volume = 0.6f },
    });

    /// <summary>
    /// Fetched from the current world at each use, so that no mesh of an earlier world is held.
    /// </summary>
    static Mesh Look => World.Current.Assets.Get<Mesh>("Machines/helicopter_armed");

    public static Template Helicopter(VehiclePlan plan) => VehicleParts.Template(plan, FullModel, Build);

    static SceneObject Build(VehiclePlan plan, Template full)
    {
        var mesh = Look;
        // These are kept in variables because each is needed twice: as a child of the helicopter
        // and as a reference in its controller.
        SceneObject main = Part("rotor_main"), tail = Part("rotor_tail"), minigun = Part("MinigunPoint");
        SceneObject[] rockets = [Part("RocketsPoint1"), Part("RocketsPoint2")];
        // Forward is positive Z, so a launcher at 0.3 lets its rockets begin at 2. The shift must
        // come before the points are handed on.
        foreach (var point in rockets) point.Transform.LocalPosition += Vector3.UnitZ * PastTheNose;
        var look = new SceneObject("Look") { new MovingModel(mesh) };
        WorldSprite above = Disc(MainRotor), aside = Disc(TailRotor);
        var wind = new Particles
        {
            PlaysAtOnce = false, Spot = Spot.Smoke, LifeTime = (0.6f, 1.4f), Speed = (5, 10),
            Size = (0.6f, 1.3f), Growth = 2.6f, Spread = 88, Drag = 1.4f, Spin = 60, Area = new(4, 4, 0),
        };
        // Keeps those who find their way by navigation out of the tail, which is centred 3.4 m
        // behind the middle. It starts switched off and goes to the controller as
        // AdditionalObstacles.
        var behind = new SceneObject("Tail", isOn: false) { new Obstacle(0.6f, 2, 3.4f) { Centre = new(0, 1, -3.4f) } };
        // The discs take their places from the rotor parts, so those must be placed before this.
        // Of the colliders the cabin reaches from -1.65 to 2.05 along Z and the tail from -4.9 to
        // -1.7, one behind the other.
        var helicopter = new SceneObject(plan.Name, layer: Layers.BigDynamic)
        {
            new Body { Mass = plan.Mass, IsFast = true },
            new SceneObject("Rotor", position: new(0, 2.4f, 0))
            {
                new SoundSource { Path = "Sounds/engine_helicopter_mid", Loops = true, Range = 160 },
            },
            main, tail, minigun, rockets[0], rockets[1], look, behind,
            new SceneObject("Disc", main.Transform.LocalPosition, VehicleDamage.Upwards) { above },
            new SceneObject("Tail disc", tail.Transform.LocalPosition, new(0, 90, 0)) { aside },
            new SceneObject("Wind", angles: VehicleDamage.Upwards) { wind },
            new Rotor([above, aside], wind),
            VehicleParts.Source(plan),
            VehicleParts.Water(),
            VehicleParts.Health(plan, mesh.PlaceOf("SmokePoint")!.Value, [],
                new BoxCollider(1.7f, 1.8f, 3.7f) { Centre = new(0, 1.2f, 0.2f), Friction = 0.3f },
                new BoxCollider(2, 0.1f, 3) { Centre = new(0, 0.06f, 0.26f) },                                  // skids
                new BoxCollider(0.3f, 0.6f, 3.2f) { Centre = new(0, 1.7f, -3.3f), Friction = 0.3f }),           // tail
        };
        // The other door mirrors the first about the middle of the machine, not about the seat:
        // with a seat at X = 0.4 the doors lie at -0.65 and 0.65. All of them are at height 0.
        Vector3 seat = mesh.PlaceOf("seat_driver")!.Value with { Y = 0 }, door = seat with { X = seat.X - Way }, other = door with { X = -door.X };
        // One point serves four of the five ways in; only the second, the other door, has its own.
        var way = helicopter.Point("Door", door);
        helicopter.Add(new DrivableHelicopter
        {
            GunController = guns,
            MinigunPoint = minigun,
            RocketsPoints = rockets,
            BigBlade = main,
            SmallBlade = tail,
            AdditionalObstacles = behind,
            RigidbodyMaxDrag = 0.75f,
            DamagePerSpeed = 20,                        // a hard landing costs a quarter of its health
            VehiclePoints = new()
            {
                CenterOfMass = helicopter.Point("Centre of mass", new(0, 0.9f, 0)),
                DriverPosition = helicopter.Point("Driver", seat),
                TrafficDriverPosition = helicopter.Point("Traffic driver", seat),
                JumpOutPosition = helicopter.Point("Jump", door),
                EnterFromPositions = [way, helicopter.Point("Other door", other), way, way, way],
            },
        }.Drivable(plan, full, VehicleControls.Helicopter, look, aside: 1.8f));
        return helicopter;

        // Throws if the mesh lacks the place, so each part named above has to exist in the model.
        SceneObject Part(string name) => new(name, mesh.PlaceOf(name)!.Value);

        // A sprite is measured over its whole width, hence twice the radius: 8.8 m for the main
        // rotor and 1.24 m for that of the tail.
        static WorldSprite Disc(float radius) => new() { Spot = Spot.Whirl, Size = new(radius * 2), IsOn = false };
    }

    static SceneObject FullModel(VehiclePlan plan)
    {
        var mesh = Look;
        var seat = mesh.PlaceOf("seat_driver")!.Value with { Y = 0 };
        SceneObject left = Door("door.L"), right = Door("door.R");
        // Both doors must also be put into the look below, or the animator would move objects that
        // stand in no scene.
        var doors = new DoorAnimator { LeftDoor = left.Transform, RightDoor = right.Transform, IsOn = false };
        // The length of the plan is replaced by one that counts the tail; width and height stay as
        // planned.
        var helicopter = new HelicopterSpecific { HasRadio = false, CabinAnimator = doors }.Of(plan, plan.Size with { Z = MaxLength });
        return new SceneObject(plan.Name)
        {
            helicopter,
            new SceneObject("Look")
            {
                new MovingModel(mesh) { KeepsDetail = true }, doors, left, right,
                VehicleParts.Seat(helicopter, "sit_helicopter", "dead_helicopter", seat, seat, chest: new(0, 1.3f, 0)),
            },
        };

        SceneObject Door(string name) => new(name, mesh.PlaceOf(name)!.Value);
    }
}
