using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>Flies from one player to the other. Whoever is its next one begins his movement in time; without him it drops.</summary>
sealed class BeachBall : Component
{
    public required Gathering Game;

    const float Flight = 1.2f;                          // seconds: half of the players' movement
    const float Leaves = 0.6f;                          // seconds into it
    const float Radius = 0.2f, Height = 2.1f, Ahead = 0.2f;             // metres; where a player touches it
    const float Gravity = 7;                            // it is mostly air
    const float Spin = 200;                             // degrees a second

    double thrown;
    int from;                                           // the number of who had it last
    bool isAwaited, isFlying;
    float lowest;                                       // of its middle, when it lies there

    protected override void Started()
    {
        var place = Transform.Position;
        bool isGround = World.Physics.Queries.Ray(place + Vector3.UnitY * 3, -Vector3.UnitY, 9, out var ground, Layers.Mask(Layers.Terrain), withTriggers: false);
        lowest = Radius + (isGround ? ground.Point.Y : place.Y);
    }

    protected override void Frame()
    {
        Object.Get<MovingModel>().IsOn = Game.IsTaken;          // from afar nobody sees it
        if (Game.People.Count == 2 && Plays(0) && Plays(1)) Fly();
        else if (isFlying || Transform.Position.Y > lowest) Drop();
    }

    bool Plays(int player) => Game.People[player].CurrentControllerType == NPCControllerType.Simple;

    void Fly()
    {
        if (!isFlying) (isFlying, isAwaited, thrown) = (true, false, Clock.GameTime);
        float time = (float)(Clock.GameTime - thrown);
        if (time > Flight - Leaves && !isAwaited)
        {
            isAwaited = true;
            var animator = Game.People[1 - from].NPCAnimator;
            animator.Speed = 1;
            animator.Play(nameof(Pastime.PlayBall));
        }
        if (time >= Flight)
        {
            (from, isAwaited) = (1 - from, false);
            thrown += Flight;
            time = Math.Min(time - Flight, Flight);
        }
        var place = Vector3.Lerp(Hands(from), Hands(1 - from), time / Flight) + Vector3.UnitY * (Gravity / 2 * time * (Flight - time));
        Transform.Place(place, Rotations.About(Vector3.UnitX, (float)(Clock.GameTime % 360 * Spin)));
    }

    Vector3 Hands(int player)
    {
        var body = Game.People[player].Transform;
        return body.Position + Vector3.UnitY * Height + body.Forward * Ahead;
    }

    void Drop()
    {
        if (isFlying) (isFlying, thrown) = (false, Clock.GameTime);
        float fallen = (float)(Clock.GameTime - thrown) * Gravity * Clock.FrameTime;
        Transform.Position = new(Transform.Position.X, MathF.Max(lowest, Transform.Position.Y - fallen), Transform.Position.Z);
    }
}
