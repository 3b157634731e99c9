namespace RooftopRedline.Content;

/// <summary>How much room a gate leaves between its posts.</summary>
public sealed class GateWidth : Component
{
    public float Metres = 12;
}
