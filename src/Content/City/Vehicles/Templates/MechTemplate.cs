/*
 * Builds the two walking machines, one on two feet and one on eight. Walker and Spider each
 * describe themselves by a Kind and pass it to Machine, which makes a template from FullModel and
 * Build. Build poses the skeleton as it sits, hangs the gun points on its bones and adds
 * DrivableMech last, since that refers to points and bones of the finished machine. Animator and
 * Walker start switched off, so the pose built in is the one that shows at first.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>A walking cabin with two lasers and a launcher. It sits until somebody climbs in.</summary>
static class MechTemplate
{
    /// <summary>What makes the two kinds different.</summary>
    sealed record Kind(bool IsSpider, Template Controls, Template Guns)
    {
        public required Vector3 Feet { get; init; }     // metres: what it stands on
        /// <summary>
        /// Lies beyond half the width of the outline, so that whoever gets out stands clear of the
        /// legs: 2.6 against 1.6 for the walker, 3.6 against 3 for the spider.
        /// </summary>
        public required float Reach { get; init; }      // metres from its middle to where one gets out
        public required Vector3 Outline { get; init; }  // metres: width, height, length with legs and arms
        public required BoxCollider[] Body { get; init; }
        public required string Step { get; init; }      // the sound of a foot
        /// <summary>
        /// Must not be empty, as Build divides 8 by its length to get Puffs: 8 for the single foot
        /// of the walker, 2 for each of the spider's four.
        /// </summary>
        public required string[] Left { get; init; }    // feet that come down together
        public required string[] Right { get; init; }
        public required float Bounce { get; init; }     // metres by which his camera feels a step
    }

    public static Template Walker(VehiclePlan plan) => Machine(plan, static () => new(false, VehicleControls.Walker, onlyAhead)
    {
        Feet = new(2.1f, 0.4f, 1.8f), Reach = 2.6f, Outline = new(3.2f, 4.6f, 2.6f),
        Step = "mech_step", Left = ["foot.L"], Right = ["foot.R"], Bounce = 0.17f,
        Body =
        [
            new(2.2f, 1.7f, 2.1f) { Centre = new(0, 3.1f, 0), Friction = 0 },
            new(2, 1.7f, 1.9f) { Centre = new(0, 1.4f, 0), Friction = 0 },
            new(1.3f, 0.6f, 1.6f) { Centre = new(0, 4.25f, 0), Friction = 0 },                      // the hard hat
        ],
    });

    /// <summary>
    /// Each group takes alternate feet from both sides, so the neighbours of a foot and the one
    /// opposite belong to the other group. The names must be those of bones in the skeleton.
    /// </summary>
    public static Template Spider(VehiclePlan plan) => Machine(plan, static () => new(true, VehicleControls.Spider, allRound)
    {
        Feet = new(3.4f, 0.3f, 3.4f), Reach = 3.6f, Outline = new(6, 3.6f, 6), Step = "spider_step", Bounce = 0.03f,
        Left = ["foot1.L", "foot3.L", "foot2.R", "foot4.R"], Right = ["foot2.L", "foot4.L", "foot1.R", "foot3.R"],
        Body = [new(2.2f, 2.1f, 2.2f) { Centre = new(0, 2.3f, 0), Friction = 0 }, new(2, 0.8f, 2) { Centre = new(0, 0.85f, 0), Friction = 0 }],
    });

    /// <summary>
    /// One template for each kind, shared by its machines. Apart from their names the two differ
    /// only in LimitedShotDirections.
    /// </summary>
    static readonly Template onlyAhead = Guns("WalkerGuns", isLimited: true), allRound = Guns("SpiderGuns", isLimited: false);

    static Template Guns(string name, bool isLimited) => new(name, () => new("Guns")
    {
        new MechGunController
        {
            RangedWeaponPrefab = VehicleGuns.ManagerLaser, LauncherPrefab = VehicleGuns.ManagerLauncher, LimitedShotDirections = isLimited,
        },
        new SoundSource { Range = 120, Volume = 0.5f },
    });

    /// <summary>
    /// The kind comes as a function and is made anew for each build, because its Body holds
    /// colliders: a ready-made Kind would give the same ones to several machines.
    /// </summary>
    static Template Machine(VehiclePlan plan, Func<Kind> kind)
        => VehicleParts.Template(plan, plan => FullModel(plan, kind().Outline), (plan, full) => Build(plan, kind(), full));

    static SceneObject Build(VehiclePlan plan, Kind kind, Template full)
    {
        var clips = MechGraph.Clips(plan.Model);
        var sits = new Pose(clips.Skeleton);
        // The first moment of standing up is the sitting pose, and MechGraph starts with the same
        // clip at speed 0. The bones need it from the beginning because the animator is still off.
        sits.Take(clips["stand_up"], 0);
        var bones = clips.Skeleton.BuildBones(pose: sits);
        // The box is centred at half its height and so rests on the ground: the walker's is 0.4
        // high with its centre at 0.2. DrivableMech gets this object as well.
        var feet = new SceneObject("Feet", layer: Layers.BigDynamic)
        {
            new BoxCollider(kind.Feet.X, kind.Feet.Y, kind.Feet.Z) { Centre = new(0, kind.Feet.Y / 2, 0) },
        };
        // A trigger only, so it does not push anything away. It stands in a layer of its own, and
        // the controller holds the same collider.
        var outline = new BoxCollider(kind.Outline.X, kind.Outline.Y, kind.Outline.Z) { Centre = new(0, kind.Outline.Y / 2, 0), IsTrigger = true };
        var ahead = new SceneObject("Ahead", angles: new(0, 180, 0));
        var dust = Blasts.Dust();
        (dust.Size, dust.Speed) = ((0.12f, 0.3f), (1, 3.5f));          // a blast's would be as large as people
        var model = new MovingModel("Machines/" + plan.Model);
        // The capsule ends 0.8 below the planned height and begins at 0: with a height of 4.6 it
        // is 3.8 long and centred at 1.9.
        var mech = new SceneObject(plan.Name, layer: Layers.BigDynamic)
        {
            new Body { Mass = plan.Mass },
            new CapsuleCollider(0.9f, plan.Size.Y - 0.8f) { Centre = new(0, plan.Size.Y / 2 - 0.4f, 0) },
            new Walker { StepHeight = 0.45f, IsOn = false },
            new Animator(clips.Skeleton, kind.IsSpider ? MechGraph.Spider : MechGraph.Walker) { Mode = AnimatorMode.Step, IsOn = false },
            new MechAnimationController { isSpider = kind.IsSpider },
            model,
            new NearFade { HeadHeight = plan.Size.Y / 2, Gone = 1.9f, Whole = 3.2f },           // or one would look at it from within beside a wall
            new MechSteps(kind.Step, Bones(kind.Left), Bones(kind.Right), dust) { Bounce = kind.Bounce, Puffs = 8 / kind.Left.Length },
            new Crusher { Speed = 1.5f, Leaves = CrushedCar.Leave },
            bones, feet, ahead, new SceneObject("Outline", layer: Layers.Outline) { outline }, new SceneObject("Dust", angles: VehicleDamage.Upwards) { dust },
            VehicleParts.Shade(plan, model),
            VehicleParts.Source(plan),
            VehicleParts.Water(),
            VehicleParts.Health(plan, new(0.3f, plan.Size.Y - 1, 1.2f), [], kind.Body),
        };
        // The origin of the machine serves as driver's place and for all five ways in; only the
        // way out lies apart, at Reach on the negative X side.
        var seat = mech.Point("Seat", Vector3.Zero);
        // Just the spider has a part that turns by itself; for the walker the reference stays
        // null. Its guns need the bones, which therefore have to be built by now.
        mech.Add(new DrivableMech
        {
            GunControllerPrefab = kind.Guns,
            rotatedPart = kind.IsSpider ? bones.Bone("rotatedPart") : null,
            LasergunPoint1 = Gun("LasergunPoint1"),
            LasergunPoint2 = Gun("LasergunPoint2"),
            LauncherPoint1 = Gun("LauncherPoint1"),
            fixCameraTarget = ahead.Transform,
            Outline = outline,
            Feet = feet,
            VehiclePoints = new()
            {
                CenterOfMass = mech.Point("Centre of mass", new(0, 1.2f, 0)),
                DriverPosition = seat,
                TrafficDriverPosition = seat,
                JumpOutPosition = mech.Point("Jump", new(-kind.Reach, 0, 0)),
                EnterFromPositions = [seat, seat, seat, seat, seat],
            },
        }.Drivable(plan, full, kind.Controls, look: null, kind.Reach));
        return mech;

        SceneObject[] Bones(string[] names) => [.. names.Select(name => bones.Bone(name))];

        // Hangs a muzzle on a bone, so that it follows the clips, and turns it half round against
        // that bone. The muzzle is returned, not the bone, for the controller to use.
        SceneObject Gun(string bone)
        {
            var muzzle = new SceneObject("Gun", angles: new(0, 180, 0));
            bones.Bone(bone).Add(muzzle);
            return muzzle;
        }
    }

    static SceneObject FullModel(VehiclePlan plan, Vector3 outline)
    {
        // The seat is a place in the model's mesh, and a mesh without it throws. Below, the first
        // of the two places given to Seat lies 1 m lower than the second: a seat at 3 gives 2 and
        // 3.
        var seat = World.Current.Assets.Get<Mesh>("Machines/" + plan.Model).PlaceOf("seat_driver")!.Value;
        // Measured by the outline with legs and arms instead of the size in the plan.
        var mech = new VehicleSpecific { HasRadio = false }.Of(plan, outline);
        return new SceneObject(plan.Name) { mech, VehicleParts.Seat(mech, "sit_mech", "dead_mech", seat with { Y = seat.Y - 1 }, seat) };
    }
}
