namespace RooftopRedline.Content;

/// <summary>Lets the camera fill what the shop's sheet leaves free.</summary>
sealed class ShopWindow : Component
{
    Camera eye = null!;

    protected override void Created() => eye = Object.Get<Camera>();

    protected override void Frame() => eye.Area = (0, 0, MathF.Max(0.1f, 1 - ShopScreen.Sheet / World.Screen.Size.X), 1);
}
