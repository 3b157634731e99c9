using RooftopRedline.Engine.Animation;

namespace Game.Character.CharacterController;

/// <summary>What no clip knows: weight, walls, and that nobody is seen to jump from place to place.</summary>
public sealed partial class AnimationController
{
    const float TrailTime = 0.14f;          // seconds
    const int StepsBetweenReliefs = 4;
    const float HandsToWall = 0.12f;        // metres that the clips need beyond his body
    const float Whirl = 14;                 // radians per second; nobody turns faster by himself

    public Bearing Bearing = new();

    internal Vector3 Trail;                 // from his body to where he is seen

    Vector3 trailSpeed;
    int stepsToRelief;
    float relief;                           // metres
    float lastHeading, trailTurn, trailTurnSpeed;           // degrees, radians

    /// <summary>After a deep fall he stretches his legs before he lands.</summary>
    bool IsAboutToLand()
    {
        const float fast = 8, soon = 0.35f;                 // metres per second, seconds
        return Velocity.Y < -fast && World.Physics.Queries.Ray(Transform.Position, -Vector3.UnitY, -Velocity.Y * soon, out _,
            advancedSettings.GroundLayerMask, Body, withTriggers: false);
    }

    /// <summary>The share of his speed that a wall ahead leaves him, and in a corner the next one: nobody runs on the spot, nor creeps along a house.</summary>
    float Room()
    {
        const float knee = 0.6f, width = 0.22f, reach = 0.25f;          // metres
        const int walls = 2;
        if (!AnimOnGround || IsSuperFlying || Wanted.camMove == Vector3.Zero) return 1;
        var (way, share) = (Wanted.camMove.Normalized, 1f);
        for (int i = 0; i < walls; i++)
        {
            if (!World.Physics.Queries.Sweep(Transform.Position + Vector3.UnitY * knee, width, way, reach, out var wall, Layers.Road, Body,
                withTriggers: false)) break;
            float into = Vector3.Dot(way, wall.Normal);
            if (into >= 0 || !IsClimbAngle(wall.Normal)) break;
            share *= MathF.Sqrt(MathF.Max(0, 1 - into * into));
            if (share < Hurdles.Askew && (Hurdles.AllWalls >> wall.Collider.Layer & 1) != 0) return 0;      // past a trunk it takes him on
            way = (way - wall.Normal * into).Normalized;                // along it
            if (way == Vector3.Zero) break;
        }
        return share;
    }

    /// <summary>How far pillars and sills stand out before him. They have no body, but he is seen to climb over them.</summary>
    float Relief()
    {
        const float outside = 1, most = 0.7f;               // metres
        if (--stepsToRelief > 0) return relief;
        (stepsToRelief, relief) = (StepsBetweenReliefs, 0);
        var (way, length) = (Transform.Forward * (outside + Capsule.Radius), outside + Capsule.Radius);
        foreach (float height in (ReadOnlySpan<float>)[0.3f, 0.8f, 1.3f, 1.8f])
            foreach (float aside in (ReadOnlySpan<float>)[-0.25f, 0.25f])
            {
                var from = Transform.Position + Vector3.UnitY * height + Transform.Right * aside - Transform.Forward * outside;
                float depth = (1 - World.Graphics.FreeShare(from, from + way)) * length;
                if (depth < most) relief = MathF.Max(relief, depth);
            }
        return relief;
    }

    /// <summary>Who squats before a leap bends forwards, and who falls fast lies in the air: beside a wall, out of which he has to go as far as this.</summary>
    Vector3 RoomForHead(Vector3 ahead)
    {
        const float chest = 1.1f, head = 0.75f;             // metres up, and ahead of his middle
        return World.Physics.Queries.Ray(Transform.Position + Vector3.UnitY * chest, ahead, head, out var wall,
            advancedSettings.GroundLayerMask, Body, withTriggers: false) ? ahead * (wall.Distance - head) : Vector3.Zero;
    }

    /// <summary>From his body to where he has to be seen, or he would be in a wall.</summary>
    Vector3 OffWalls(bool isOnFoot)
    {
        const float lies = 2.5f;                             // metres per second that he falls
        var (ahead, right) = (Transform.Forward, Transform.Right);
        if (IsWallClimbing) return ahead * -(HandsToWall + Relief());
        if (isOnFoot) return Leap.Charge > 0 ? RoomForHead(ahead) : Vector3.Zero;
        return Now is InAir or Gliding && Velocity.Y < -lies ? RoomForHead(ahead) + RoomForHead(right) + RoomForHead(-right) : Vector3.Zero;
    }

    /// <summary>Wherever his body is in this step.</summary>
    internal void ShowAt(Vector3 place)
    {
        Trail = place - Transform.Position;
        MainAnimator.Posture = MainAnimator.Posture with { Shift = ToOwnAxes(Trail) };
    }

    Posture Posture()
    {
        float heading = Transform.Angles.Y, turn = Safe.Divide(Angles.Between(lastHeading, heading) * Angles.ToRadians, Clock.FrameTime);
        lastHeading = heading;
        if (MathF.Abs(turn) > Whirl)        // he was put into another direction: he is seen to turn
        {
            trailTurn -= turn * Clock.FrameTime;
            turn = 0;
        }
        trailTurn = Damp.Towards(trailTurn, 0, ref trailTurnSpeed, TrailTime, Clock.FrameTime);
        bool isOnFoot = AnimOnGround && !IsSuperFlying && !IsSwimming && State is not (AnimState.Obstacle or AnimState.WallClimb);
        Trail = Damp.Towards(Trail, OffWalls(isOnFoot), ref trailSpeed, TrailTime, Clock.FrameTime);
        return Bearing.Next(ToOwnAxes(Body.Velocity), turn, Leap.Charge, isOnFoot, IsSuperFlying && !Wanted.sprint, Clock.FrameTime) with
        {
            Shift = ToOwnAxes(Trail), Turn = trailTurn,
        };
    }
}
