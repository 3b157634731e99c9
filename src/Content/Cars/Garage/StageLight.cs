namespace RooftopRedline.Content;

/// <summary>The garage has its own noon, whatever the hour outside was.</summary>
public sealed class StageLight : Component
{
    public Vector3 ToLight = new Vector3(-0.5f, 0.75f, -0.55f).Normalized;

    protected override void Created()
    {
        var sky = World.Graphics.Sky;
        sky.Blend(Sky.Day, Sky.Day, 0);
        (sky.ToSun, sky.Haze) = (ToLight, default);
        World.Graphics.Fog = default;
    }
}
