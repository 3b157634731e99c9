using RooftopRedline.Engine.Navigation;

namespace Game.Tests;

/// <summary>Goes on foot from place to place, and tells where he got stuck or fell through.</summary>
sealed class Rambler(Random random, Func<Random, (Vector3 From, Vector3 To)?> choose, Action<string> report) : Component
{
    const float SeaBed = -12;
    const float Speed = 6, Patience = 3, Spot = 2;      // metres per second, and seconds for which he may stay within so many metres

    readonly Agent agent = new(AgentKind.People) { Speed = Speed, Areas = ~(1 << (int)Area.Water) };
    readonly Route route = new();
    Body body = null!;
    Vector3 start, last;
    double since;

    public int Routes { get; private set; }

    /// <summary>Ramblers pass through each other.</summary>
    public static SceneObject Build(Rambler rambler) => new("Rambler", layer: Layers.Character)
    {
        new Body { Mass = 80 },
        new CapsuleCollider(0.3f, 1.8f) { Centre = new(0, 0.9f, 0), Group = -1 },
        new Walker(),
        rambler.agent,
        rambler,
    };

    protected override void Created() => body = Object.Get<Body>();

    protected override void Step()
    {
        float left = agent.RemainingDistance;
        if (!agent.HasRoute || left <= agent.StoppingDistance + 0.1f) Begin();
        else if (Vector3.Distance(Transform.Position, last) > Spot) (last, since) = (Transform.Position, Clock.GameTime);
        else if (Clock.GameTime - since > Patience)
        {
            report($"stuck at {Transform.Position:0.0} on the way from {start:0} to {agent.Destination:0}");
            Begin();
        }
        else if (Transform.Position.Y < SeaBed)
        {
            report($"fell at {Transform.Position:0.0} on the way from {start:0} to {agent.Destination:0}");
            Begin();
        }
        body.Velocity = agent.DesiredVelocity with { Y = body.Velocity.Y };
    }

    void Begin()
    {
        if (choose(random) is not { } way) return;
        start = way.From;
        body.Velocity = Vector3.Zero;
        Transform.Position = way.From + new Vector3(0, 0.1f, 0);
        agent.Forget();
        AgentKind.People.SurfaceAt(way.From)?.Find(way.From, way.To, route, agent.Areas);       // the agent itself still believes in its old place
        if (!route.IsComplete) return;
        agent.Take(route);
        Routes++;
        (last, since) = (Transform.Position, Clock.GameTime);
    }
}
