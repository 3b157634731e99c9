/*
 * Describes a machine on two legs as two templates: the machine itself, and its full model with a
 * living and a dead rider. Walker makes the full one first and hands it to Build, which takes the
 * VehicleSpecific from its prototype. Build assembles body, bones and colliders, and adds
 * DrivableMech last, since that refers to points and muzzles on the finished machine.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>A walking cabin with two lasers and a launcher. It sits until somebody climbs in.</summary>
static class MechTemplate
{
    /// <summary>
    /// Used for the least distance of both exits and, as -2.6 on X, for the point where one jumps
    /// out.
    /// </summary>
    const float Reach = 2.6f;                           // metres from its middle to where one gets out

    static readonly Template guns = new("MechGuns", static () => new("Guns")
    {
        new MechGunController { RangedWeaponPrefab = VehicleGuns.ManagerLaser, LauncherPrefab = VehicleGuns.ManagerLauncher, LimitedShotDirections = true },
        new SoundSource { Range = 120 },
    });

    public static Template Walker(VehiclePlan plan)
    {
        // Made outside the factory below, so that all machines from this template share one full
        // model.
        var full = new Template(plan.Name + " in full", () => FullModel(plan));
        return new Template(plan.Name, () => Build(plan, full));
    }

    static SceneObject Build(VehiclePlan plan, Template full)
    {
        var clips = MechGraph.Clips;
        var sits = new Pose(clips.Skeleton);
        // The start of "stand_up" is the sitting pose, the same clip that MechGraph's state
        // "Parked" holds at speed 0. The bones are built in it because the animator starts
        // switched off and wouldn't set them.
        sits.Take(clips["stand_up"], 0);
        var bones = clips.Skeleton.BuildBones(pose: sits);
        var feet = new SceneObject("Feet", layer: Layers.BigDynamic) { new BoxCollider(2.1f, 0.4f, 1.8f) { Centre = new(0, 0.2f, 0) } };
        var ahead = new SceneObject("Ahead", angles: new(0, 180, 0));
        // The three boxes given to Health stand on one another without a gap: the legs from 0.55
        // to 2.25, the cabin to 3.95, the hat to 4.55. Whoever moves or resizes one has to shift
        // its neighbours too.
        var mech = new SceneObject(plan.Name, layer: Layers.BigDynamic)
        {
            new Body { Mass = plan.Mass },
            new CapsuleCollider(0.9f, 3.8f) { Centre = new(0, 1.9f, 0) },
            new Walker { StepHeight = 0.45f, IsOn = false },
            new Animator(clips.Skeleton, MechGraph.Value) { Mode = AnimatorMode.Step, IsOn = false },
            new MechAnimationController(),
            new MovingModel("Machines/" + plan.Model),
            bones, feet, ahead,
            VehicleParts.Shade(plan),
            VehicleParts.Source(plan),
            VehicleParts.Water(),
            VehicleParts.Health(plan, new(0.3f, 3.6f, 1.2f), [],
                new BoxCollider(2.2f, 1.7f, 2.1f) { Centre = new(0, 3.1f, 0), Friction = 0.2f },
                new BoxCollider(2, 1.7f, 1.9f) { Centre = new(0, 1.4f, 0), Friction = 0.2f },
                new BoxCollider(1.3f, 0.6f, 1.6f) { Centre = new(0, 4.25f, 0), Friction = 0.2f }),         // the hard hat
        };
        var seat = mech.Point("Seat", Vector3.Zero);
        // Climbing in, driving and riding in traffic all use the one seat at the machine's origin.
        mech.Add(new DrivableMech
        {
            VehicleControllerPrefab = VehicleControls.Mech,
            VehicleSpecificPrefab = full.Prototype.Get<VehicleSpecific>(),
            GunControllerPrefab = guns,
            LasergunPoint1 = Gun("LasergunPoint1"),
            LasergunPoint2 = Gun("LasergunPoint2"),
            LauncherPoint1 = Gun("LauncherPoint1"),
            fixCameraTarget = ahead.Transform,
            Feet = feet,
            Acceleration = plan.Acceleration,
            MaxSpeed = plan.MaxSpeed,
            ExitLeftMinDistance = Reach,
            ExitRightMinDistance = Reach,
            VehiclePoints = new()
            {
                CenterOfMass = mech.Point("Centre of mass", new(0, 1.2f, 0)),
                DriverPosition = seat,
                TrafficDriverPosition = seat,
                JumpOutPosition = mech.Point("Jump", new(-Reach, 0, 0)),
                EnterFromPositions = [seat, seat, seat, seat, seat],
            },
        });
        return mech;

        SceneObject Gun(string bone)
        {
            var muzzle = new SceneObject("Gun", angles: new(0, 180, 0));
            // The model must have a bone of this name, or building the machine ends in a null
            // reference. As a child of the bone the muzzle follows its movements.
            Armoury.FindBone(bones, bone)!.Add(muzzle);
            return muzzle;
        }
    }

    static SceneObject FullModel(VehiclePlan plan)
    {
        // The mesh must mark a place "seat_driver"; without it, Value throws.
        var seat = World.Current.Assets.Get<Mesh>("Machines/" + plan.Model).PlaceOf("seat_driver")!.Value;
        // Both riders are set 1 below the seat: with a seat at Y 3 they are at Y 2, while
        // PlayerDriverStatusPosition keeps 3.
        SceneObject rider = Rider.Sitting("sit_mech", seat with { Y = seat.Y - 1 }), dead = Rider.Sitting("dead_mech", seat with { Y = seat.Y - 1 });
        // Both riders share one place, so the dead one starts switched off.
        dead.IsOn = false;
        return new SceneObject(plan.Name)
        {
            new VehicleSpecific
            {
                Name = plan.Kind, MaxWidth = 3.2f, MaxHeight = plan.Size.Y, MaxLength = 2.6f, HasRadio = false,
                Skeleton = rider.Transform, SkeletonDead = dead.Transform, PlayerDriverStatusPosition = seat,
            },
            rider, dead,
        };
    }
}
