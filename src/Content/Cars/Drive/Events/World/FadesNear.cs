namespace RooftopRedline.Content;

/// <summary>The sign over a ring would fill the picture of whoever stands below it, and hide his car.</summary>
/// <param name="middle">Of the sign.</param>
sealed class FadesNear(MovingModel look, Vector3 middle) : Component
{
    const float Gone = 7.5f, Whole = 12;    // metres to the eye

    protected override void Late()
    {
        if (World.Graphics.MainCamera is not { Transform.Position: var eye }) return;
        look.Opacity = Blend.ShareOf(Vector3.Distance(eye, Transform.Position + middle), Gone, Whole);
        look.IsOn = look.Opacity > 0;
    }
}
