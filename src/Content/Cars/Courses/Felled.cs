namespace RooftopRedline.Content;

/// <summary>A tree of a course that the player has knocked over never hides his car.</summary>
sealed class Felled : Component
{
    MovingModel look = null!;

    protected override void Created() => look = Object.Get<MovingModel>();

    protected override void Late()
    {
        if (World.Graphics.MainCamera is { } eye)
            SeesThroughFelled.Fade(look, eye.Transform.Position, TheManager.carObject.Transform.Position + Vector3.UnitY, Clock.FrameTime,
                SeesThroughFelled.Falls(Object.Find<Body>()));
    }
}
