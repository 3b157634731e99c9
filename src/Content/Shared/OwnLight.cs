namespace RooftopRedline.Content;

/// <summary>Another light than the hour's, for the pictures of one camera.</summary>
sealed class OwnLight(Graphics graphics, Sky light)
{
    readonly Sky outside = new();

    public void Begin()
    {
        outside.Blend(graphics.Sky, graphics.Sky, 0);
        graphics.Sky.Blend(light, light, 0);
    }

    public void End() => graphics.Sky.Blend(outside, outside, 0);
}
