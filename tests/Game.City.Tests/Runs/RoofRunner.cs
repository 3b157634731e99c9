namespace Game.Tests;

/// <summary>Runs straight at the next light: leaps at edges, and up whatever stops him.</summary>
sealed class RoofRunner(PlaySession play)
{
    const float Leap = 0.5f, Rest = 0.3f;               // seconds that he holds the key, and until the next one
    const float Ahead = 1.1f, Deep = 2.5f;              // metres before his feet, and of an edge that is worth a leap

    static readonly int ground = ~(Layers.Mask(Layers.Places) | Layers.Mask(Layers.Character));

    static Player Hero => PlayerManager.Instance.Player;
    static AnimationController Moves => PlayerManager.Instance.AnimationController;

    public void Run(float atMost)
    {
        double leaps = 0, looked = play.Clock.GameTime;
        var last = Hero.Transform.Position;
        play.Hold(Key.W);
        play.Hold(Key.LeftShift);
        play.AdvanceUntil(() =>
        {
            if (RoofRun.Goal is not { } light) return true;
            Vector3 here = Hero.Transform.Position, way = (light.Position - here) with { Y = 0 };
            var eye = CameraManager.Instance.CorvaneCamera!.Transform.Forward;
            play.World.Input.ReportMouse(default, new(Math.Clamp(Angles.Between(Angles.Heading(eye), Angles.Heading(way)), -30, 30), 0));
            double now = play.Clock.GameTime;
            play.Press(Key.Space, now < leaps + Leap);
            bool isStuck = now - looked > 0.35 && Vector3.Distance(here, last) < 0.8f && !Moves.IsWallClimbing;
            if (now - looked > 0.35) (last, looked) = (here, now);
            if (now > leaps + Leap + Rest && (isStuck || IsAtEdge(here, way))) leaps = now;
            return false;
        }, atMost);
        foreach (var key in (Key[])[Key.W, Key.LeftShift, Key.Space]) play.Release(key);
    }

    bool IsAtEdge(Vector3 here, Vector3 way)
    {
        var feet = here + way.Normalized * Ahead + Vector3.UnitY * 0.5f;
        return Moves.AnimOnGround && !play.World.Physics.Queries.Ray(feet, -Vector3.UnitY, Deep, out _, ground, withTriggers: false);
    }
}
