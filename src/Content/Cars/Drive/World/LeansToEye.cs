namespace RooftopRedline.Content;

/// <summary>Raises the far side of an arrow, so that it reads like one on paper: up is ahead, down is behind.</summary>
[Order(10)]         // after the arrow has turned
sealed class LeansToEye : Component
{
    public float Lean = 55;                 // degrees

    protected override void Late()
    {
        if (Object.Parent is not { } arrow) return;
        var way = Rotations.About(Vector3.UnitY, arrow.Transform.Angles.Y);
        Transform.Rotation = Rotations.About(TheManager.mainGamePlayCam.Transform.Right.Level.Normalized, -Lean) * way;
    }
}
