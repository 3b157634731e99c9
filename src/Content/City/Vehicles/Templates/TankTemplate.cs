/*
 * Builds a tank in two forms from one mesh: Build makes the one in the street, with its bodies,
 * springs, colliders and moving parts, and FullModel makes the one for the time when the hero
 * drives. Tank gives both to VehicleParts.Template, and Build passes the full one on to Drivable,
 * which takes its prefabs from it. Places come from named points of the mesh, so the names used
 * here must exist there. The exhaust and dust templates are played by the controls in
 * VehicleControls.Tank.
 */
namespace RooftopRedline.Content;

/// <summary>A tank. Its turret has a body of its own; what hits it hits the hull.</summary>
static class TankTemplate
{
    const int Wheels = 6;                               // on each side
    const float Sag = 0.05f;                            // metres by which its weight presses the springs
    const float TurretMass = 1500;

    static readonly Template guns = new("TankGuns", static () => new("Guns")
    {
        Armed(new TankGunController(), VehicleGuns.PianoGun),
        new SoundSource { Range = 60, Volume = 0.4f },
    });

    /// <summary>Whoever works the turret, it is as quick and kicks as hard.</summary>
    public static T Armed<T>(T turret, Template launcher) where T : TankTurret
    {
        (turret.LauncherPrefab, turret.FirekickForce, turret.RotationTorque, turret.UseLimitsForRotation) = (launcher, 6, 7000, false);
        return turret;
    }

    /// <summary>
    /// The two differ in rate, opacity and grey. Gas gives its object no angles, unlike Dust; the
    /// ExhaustGasPoint in Build has the upward turn instead.
    /// </summary>
    public static readonly Template Exhaust = Gas("Exhaust", rate: 6, thickness: 0.18f, grey: 0.35f),
        HeavyExhaust = Gas("Heavy exhaust", rate: 22, thickness: 0.4f, grey: 0.12f);

    public static readonly Template Dust = new("Track dust", static () => new("Dust", angles: VehicleDamage.Upwards)
    {
        new Particles
        {
            PlaysAtOnce = false, Spot = Spot.Smoke, Rate = 7, LifeTime = (0.6f, 1.3f),
            Speed = (0.5f, 1.6f), Size = (0.4f, 0.8f), Growth = 2.6f, Spread = 70, Drag = 1,
            First = new(0.75f, 0.68f, 0.55f, 0.28f), Last = new(0.8f, 0.74f, 0.62f, 0),
        },
    });

    static Template Gas(string name, float rate, float thickness, float grey) => new(name, () => new(name)
    {
        new Particles
        {
            PlaysAtOnce = false, Spot = Spot.Smoke, Rate = rate, LifeTime = (0.7f, 1.6f),
            Speed = (0.8f, 1.8f), Size = (0.2f, 0.35f), Growth = 4, Spread = 15, Spin = 40, Drag = 0.8f,
            First = new(grey, grey, grey, thickness), Last = new(grey, grey, grey, 0),
        },
    });

    static readonly Colour lacquer = Colour.FromHex(0x2E3138), felt = Colour.FromHex(0x7A2E35);

    static Mesh Look => World.Current.Assets.Get<Mesh>("Machines/tank_armed");

    public static Template Tank(VehiclePlan plan) => VehicleParts.Template(plan, FullModel, Build);

    static SceneObject Build(VehiclePlan plan, Template full)
    {
        var mesh = Look;
        // The order counts: DrivableTank gets bends 0 and 1 as its left gears, 2 and 3 as its
        // right ones, and tops 0 as the left track.
        SceneObject[] bends = [Part("bow.L"), Part("stern.L"), Part("bow.R"), Part("stern.R")], tops = [Part("top.L"), Part("top.R")];
        SceneObject[] left = Parts("wheel", "L"), right = Parts("wheel", "R"), leftTrack = Parts("track", "L"), rightTrack = Parts("track", "R");
        RoadWheel[] leftWheels = [.. left.Select(Wheel)], rightWheels = [.. right.Select(Wheel)];
        Vector3 turret = Place("Tower"), pivot = Place("MainGun"), end = Place("MainGunOut");
        // Place counts from the tank's origin but a child's position from its parent, so the
        // parent's place is subtracted. With Tower at height 1.6 and MainGun at 1.9, the barrel
        // gets 0.3. This holds only while the tower and barrel start unturned.
        var muzzle = new SceneObject("MainGunOut", end - pivot);
        var barrel = new SceneObject("MainGun", pivot - turret) { muzzle };
        // It carries no collider, so the box by which it turns is given in numbers. The second box
        // of Health stands at its place, as part of the hull.
        var tower = new SceneObject("Tower", position: turret, layer: Layers.BigDynamic)
        {
            new Body { Mass = TurretMass, TurnsLikeBox = new(2, 0.8f, 3), SpinDrag = 3 },
            new HingeJoint(),
            barrel,
        };
        var exhaust = new SceneObject("ExhaustGasPoint", Place("ExhaustGasPoint"), VehicleDamage.Upwards);
        var model = Model(mesh, plan);
        var look = new SceneObject("Look") { model };
        // Health takes its first box as the MainCollider and that box's centre as the point at
        // which NPCs shoot, so the hull must come before the turret. The empty list leaves the
        // wreck without loose wheels.
        var tank = new SceneObject(plan.Name, layer: Layers.BigDynamic)
        {
            new Body { Mass = plan.Mass, IsFast = true },
            new WheelSet([.. leftWheels, .. rightWheels]),
            VehicleParts.Shade(plan, model),
            VehicleParts.Source(plan),
            VehicleParts.Water(),
            VehicleParts.Health(plan, Place("SmokePoint"), [],
                // slides off whatever it lies on with its belly
                new BoxCollider(3.1f, 0.9f, 5.6f) { Centre = new(0, 0.85f, 0), Friction = 0.05f },
                new BoxCollider(2, 0.8f, 2.6f) { Centre = new(0, 1.7f, -0.1f), Friction = 0.3f }),         // where the turret is
            look, tower, exhaust,
        };
        foreach (var part in (SceneObject[])[.. left, .. right, .. leftTrack, .. rightTrack, .. bends, .. tops]) tank.Add(part);
        if (plan.IsPolice) Siren.AddTo(tank, plan, model);
        tank.Add(new Crusher { Leaves = CrushedCar.Leave });
        var seat = Place("seat_driver") with { Y = 0 };
        // One point fills seven slots below: the driver's, the traffic driver's and the five ways
        // in. Moving it moves them together.
        var hatch = tank.Point("Hatch", seat);
        tank.Add(new DrivableTank
        {
            GunController = guns,
            WheelTransformLeft = [.. left.Select(static wheel => wheel.Transform)],
            WheelTransformsRight = [.. right.Select(static wheel => wheel.Transform)],
            WheelCollidersLeft = leftWheels,
            WheelCollidersRight = rightWheels,
            TrackBoneTransformsLeft = [.. leftTrack.Select(static bone => bone.Transform)],
            TrackBoneTransformsRight = [.. rightTrack.Select(static bone => bone.Transform)],
            UselessGearTransformsLeft = [bends[0].Transform, bends[1].Transform],
            UselessGearTransformsRight = [bends[2].Transform, bends[3].Transform],
            TrackObjectLeft = tops[0].Transform,
            TrackObjectRight = tops[1].Transform,
            ExhaustGasPoint = exhaust,
            Tower = tower,
            MainGun = barrel,
            MainGunOut = muzzle,
            VehiclePoints = new()
            {
                CenterOfMass = tank.Point("Centre of mass", new(0, 0.35f, 0)),             // or it would lie on its back below every slope
                DriverPosition = hatch,
                TrafficDriverPosition = hatch,
                JumpOutPosition = tank.Point("Jump", new(-2.5f, 0, 0)),
                EnterFromPositions = [hatch, hatch, hatch, hatch, hatch],
            },
        }.Drivable(plan, full, VehicleControls.Tank, look, aside: 2.5f));
        return tank;

        // Throws if the mesh lacks the name, so a missing part stops the building at once.
        Vector3 Place(string name) => mesh.PlaceOf(name)!.Value;

        SceneObject[] Parts(string kind, string side)
            => [.. from i in Enumerable.Range(1, Wheels) select Part($"{kind}{i}.{side}")];

        SceneObject Part(string name) => new(name, Place(name));

        RoadWheel Wheel(SceneObject seen)
        {
            var hub = seen.Transform.LocalPosition;
            // Each of the 12 springs bears a twelfth of the weight when pressed by Sag. For 12,000
            // kg that is 9810 N over 0.05 m, or 196,200 N/m.
            float spring = plan.Mass * 9.81f / (2 * Wheels * Sag);
            // The wheel hangs down from Centre by Travel and the weight lifts it by Sag, so at
            // rest it is back at its hub: with a travel of 0.3, up 0.25, down 0.3, up 0.05. The
            // hub's height is also the radius, which needs the mesh's ground at 0. The damper is
            // half of the critical value for the mass on one wheel.
            return new()
            {
                Centre = hub with { Y = hub.Y + plan.Travel - Sag },
                Radius = hub.Y,
                SuspensionDistance = plan.Travel,
                Spring = spring,
                Damper = MathF.Sqrt(spring * plan.Mass / (2 * Wheels)),
                Mass = 60,
                Sideways = new(0.2f, 1, 0.5f, 0.75f, Stiffness: 0.5f),      // gives way when the tracks pull against each other
            };
        }
    }

    /// <summary>Black as a piano, with a little of its red felt, unless it has colours of its own.</summary>
    static MovingModel Model(Mesh mesh, VehiclePlan plan)
    {
        // Matches a list of exactly two colours, body first. With none, one or three, both get the
        // lacquer; the felt is painted either way.
        var (body, trim) = plan.Colours is [var first, var second] ? (first, second) : (lacquer, lacquer);
        return new MovingModel(mesh).Paint("paint", body).Paint("paint_roof", trim).Paint("paint_spoiler", felt);
    }

    static SceneObject FullModel(VehiclePlan plan)
    {
        var mesh = Look;
        var seat = mesh.PlaceOf("seat_driver")!.Value;
        var turret = mesh.PlaceOf("Tower")!.Value;          // which is high enough for him: the plate before his seat has no hatch
        var tank = new VehicleSpecific { HasRadio = false }.Of(plan);
        // His floor is 1.2 below the seat but under the turret's place. No chest is given, so
        // PlayerDriverStatusPosition is the seat itself and DriverStatusPosition is zero.
        return new SceneObject(plan.Name)
        {
            tank,
            new SceneObject("Look") { Model(mesh, plan), VehicleParts.Seat(tank, "sit_tank", "dead_tank", turret with { Y = seat.Y - 1.2f }, seat) },
        };
    }
}
