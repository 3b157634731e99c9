/*
 * Builds the animation graph of the robot hero, with a body layer for gaits, leaps and blows and
 * an arms layer for the gun. AddGaits comes first, because leaps and blows start from the parent
 * of the grounded state it returns and lead back to that state. Many parameter names are those of
 * HeroGraph, but the clips come from RobotGraph as a plain ClipSet, so event times here are shares
 * of the clip and not seconds.
 */
using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>What the hero can do with his body while he is a robot: everything but climb, swim and sit.</summary>
static class RobotHeroGraph
{
    const float Stick = HeroGraph.Run;                  // pushed as far as it goes
    /// <summary>
    /// A blow whose clip lasts 1.35 s is over in 1 s.
    /// </summary>
    const float Haste = 1.35f;                          // of his blows, against those of other robots

    static readonly PerWorld<AnimationGraph> graph = new(Build);

    public static AnimationGraph Value => graph.Value;

    static AnimationGraph Build()
    {
        // The speeds start at 1, since a state that takes its speed from a parameter at zero would
        // stand still. RangedWeaponType starts at -1, which keeps the way from Free to Aim shut.
        var graph = new AnimationGraph().StartWith("OnGround", 1).StartWith("ShootSpeed", 1).StartWith("GroundedSpeedMultiplier", 1)
            .StartWith("MeleeWeaponAttackSpeed", 1).StartWith("RangedWeaponType", -1);
        var clips = RobotGraph.Clips;
        var body = graph.Layer("Body");
        var grounded = AddGaits(body, clips);
        AddLeaps(body, grounded, clips);
        AddBlows(body, grounded, clips);
        AddGun(graph.Layer("Arms"), clips);
        return graph;
    }

    static State AddGaits(Layer body, ClipSet clips)
    {
        // Two steps half a round apart, one for each foot. The same shares serve all the moving
        // gaits.
        ClipEvent[] steps = [new(0.02f, "Footfall"), new(0.52f, "Footfall")];
        Clip idle = clips.Looping("idle"), walk = clips.Looping("walk", steps);
        var onFoot = body.Group("OnFoot");
        onFoot.OnGround = true;
        var grounded = onFoot.State("Grounded", Motion.Along("Forward",
            (0, idle), (HeroGraph.Walk, walk), (HeroGraph.Run, clips.Looping("run", steps)), (HeroGraph.Sprint, clips.Looping("sprint", steps))));
        // Sideways and back are placed at 0.8, the stick without sprint. The walk clip stands
        // there too, so while aiming he walks at a stick that would make him run in Grounded.
        var aiming = onFoot.State("Aiming", Motion.Over("StrafeDir", "Forward",
            (0, 0, idle), (0, Stick, walk), (0, -Stick, clips.Looping("back", steps)),
            (-Stick, 0, clips.Looping("left", steps)), (Stick, 0, clips.Looping("right", steps))));
        body.Start = grounded;
        grounded.SpeedBy = aiming.SpeedBy = Parameter.Id("GroundedSpeedMultiplier");
        grounded.To(aiming, 0.25f).When("Strafe").InStep();
        aiming.To(grounded, 0.25f).Unless("Strafe").InStep();
        return grounded;
    }

    static void AddLeaps(Layer body, State grounded, ClipSet clips)
    {
        var inAir = body.Group("InAir");
        var leap = inAir.State("Jump", clips["leap"]);
        // Jump blends the two: -7 is all drop, 3 all rise, and -2 lies halfway.
        var fall = inAir.State("Fall", Motion.Along("Jump", (-7, clips.Looping("drop")), (3, clips.Looping("rise"))));
        // Between -1.5 and 2 neither way opens, so he keeps his gait over a small step until Jump
        // sinks below -1.5.
        grounded.Parent!.To(leap, 0.08f).Unless("OnGround").Above("Jump", 2).From(0.2f);
        grounded.Parent!.To(fall, 0.3f).Unless("OnGround").Below("Jump", -1.5f);
        leap.To(fall, 0.3f).After(0.9f);

        var landings = body.Group("Landings");
        landings.OnGround = true;
        State hard = landings.State("LandHard", clips["land"]), soft = landings.State("Land", clips["land_soft"]);
        // Order matters from here on: with Jump at -10 and Forward at 0.8 all three ways fit, and
        // the hard landing has to win. The last asks only for ground and takes what is left, a
        // soft landing on the spot.
        inAir.To(hard, 0.06f).When("OnGround").Below("Jump", -9);
        inAir.To(grounded, 0.15f).When("OnGround").Above("Forward", 0.2f);
        inAir.To(soft, 0.08f).When("OnGround");
        // With the stick pushed he gets away after 0.4 of the clip, otherwise only near its end.
        // The soft landing frees him sooner, at 0.3.
        hard.To(grounded, 0.3f).Above("Forward", 0.2f).After(0.4f);
        hard.To(grounded, 0.2f).After(0.95f);
        soft.To(grounded, 0.2f).Above("Forward", 0.2f).After(0.3f);
        soft.To(grounded, 0.2f).After(0.95f);
    }

    /// <summary>He boxes with his like. For everybody else he strikes the ground.</summary>
    static void AddBlows(Layer body, State grounded, ClipSet clips)
    {
        var fight = body.Group("Fight");
        fight.OnGround = true;
        foreach (var blow in Armoury.Punches)
        {
            bool isLeft = blow is MeleeAttackState.PunchLeft1 or MeleeAttackState.PunchLeft2;
            // Two clips serve all the blows; the states differ by name and by the number they wait
            // for.
            var state = fight.State(blow.ToString(), clips[isLeft ? "punch_left" : "punch"]);
            state.Speed = Haste;
            state.Behaviours.Add(static () => new MeleeHitAssistant());
            // From the on-foot group, so also while aiming, but not in the air.
            grounded.Parent!.To(state, 0.1f).When("DoMelee").Equal("Melee", (int)blow);
            state.To(grounded, 0.2f).After(0.95f);
        }
        var strike = clips["smash"];
        // A share of the clip, so it moves with Haste: in a clip of 1.35 s the smash falls 0.48 s
        // after the start.
        strike.Events = [new(0.48f, "Smash")];
        var smash = fight.State("Smash", strike);
        smash.Speed = Haste;
        grounded.Parent!.To(smash, 0.12f).When("DoSmash");
        smash.To(grounded, 0.25f).After(0.92f);
    }

    /// <summary>Only his arms; the legs go on as they like.</summary>
    static void AddGun(Layer arms, ClipSet clips)
    {
        arms.From = ["torso"];
        var free = arms.State("Free", null);
        State aim = arms.State("Aim", clips.Looping("aim")), shoot = arms.State("Shoot", clips.Looping("shoot")),
            reload = arms.State("Reload", clips["reload"]);
        shoot.SpeedBy = Parameter.Id("ShootSpeed");
        shoot.Behaviours.Add(static () => new ShootingAssistant());
        free.To(reload, 0.2f).When("RangedWeaponRecharge");
        // Lies between -1, the starting value, and 0, so a type of 0 or more lets him aim.
        free.To(aim, 0.2f).When("Strafe").Above("RangedWeaponType", -0.5f);
        aim.To(reload, 0.2f).When("RangedWeaponRecharge");
        aim.To(shoot, 0.05f).When("RangedWeaponShoot");
        aim.To(free, 0.3f).Unless("Strafe").After(0.15f);
        shoot.To(reload, 0.2f).When("RangedWeaponRecharge");
        shoot.To(aim, 0.12f).Unless("RangedWeaponShoot");
        // Both must be true: the gun has finished and the clip is nearly over. If Strafe is no
        // longer held, he passes through Aim and lowers his arms from there.
        reload.To(aim, 0.25f).Unless("RangedWeaponRecharge").After(0.95f);
        reload.SpeedBy = ReloadPace.Speed;
        reload.Behaviours.Add(static () => new ReloadPace());
    }
}
