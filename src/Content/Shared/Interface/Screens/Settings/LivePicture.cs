using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What the player's eye sees right now, as a picture on a page: every change of quality shows at once.</summary>
public sealed class LivePicture : Picture
{
    readonly CameraTexture texture = new("Live", 1284, 480);
    readonly Camera eye = new() { IsOn = false };
    Camera? copied;

    public LivePicture() : base("", Fit.Cover)
    {
        (Texture, Radius) = (texture, 36);
        Object.Add(new SceneObject("Eye") { eye });
        eye.Target = texture;
    }

    /// <summary>The picture behind the page needn't be drawn meanwhile.</summary>
    protected override void Enabled()
    {
        copied = World.Graphics.MainCamera;
        eye.IsOn = copied != null;
        copied?.IsOn = false;
    }

    protected override void Disabled()
    {
        eye.IsOn = false;
        if (copied.IsAlive) copied.IsOn = true;
    }

    protected override void Late()
    {
        if (!copied.IsAlive) return;
        eye.Transform.Place(copied.Transform.Position, copied.Transform.Rotation);
        (eye.FieldOfView, eye.Far, eye.Horizon) = (copied.FieldOfView * 0.7f, copied.Far, copied.Horizon);
    }
}
