namespace RooftopRedline.Content;

/// <summary>It is always noon in the shop, whatever the hour outside.</summary>
sealed class ShopLight : Component
{
    static readonly Vector3 toLight = new Vector3(-0.5f, 0.75f, -0.55f).Normalized;

    Fog outside;

    protected override void Enabled() => (outside, World.Graphics.Fog) = (World.Graphics.Fog, default);
    protected override void Disabled() => World.Graphics.Fog = outside;

    /// <summary>After the daylight of the city, which comes back by itself.</summary>
    protected override void Late()
    {
        var sky = World.Graphics.Sky;
        sky.Blend(Sky.Day, Sky.Day, 0);
        (sky.ToSun, sky.Haze) = (toLight, default);
    }
}
