namespace RooftopRedline.Content;

/// <summary>What the hero doesn't need swings aside for him: it would stick out of his body.</summary>
public sealed class MakesWay : Component
{
    const float Room = 0.85f, Tall = 2;         // metres from his middle, and above his feet
    const float Time = 0.08f;                   // seconds for two thirds of the way

    Vector3 aside, way = Vector3.UnitX;

    protected override void Frame()
    {
        var goal = Vector3.Zero;
        var from = Object.Parent!.Transform.Position - PlayerInteractionsManager.Instance.GetPlayerPosition();
        float near = MathF.Sqrt(from.X * from.X + from.Z * from.Z);
        if (near < Room && MathF.Abs(from.Y) < Tall)
        {
            if (near > 0.05f) way = new(from.X / near, 0, from.Z / near);
            goal = way * (Room - near);
        }
        if (aside == goal) return;
        aside = Vector3.Distance(aside, goal) < 0.001f ? goal : Vector3.Lerp(aside, goal, 1 - MathF.Exp(-Clock.FrameTime / Time));
        Transform.Position = Object.Parent.Transform.Position + aside;
    }
}
