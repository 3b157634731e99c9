namespace Game.MiniMap2;

/// <summary>A sign that lies on the map. The interface draws it.</summary>
public sealed class MapSprite(string sign, float layer)
{
    public readonly string Sign = sign;
    public readonly float Layer = layer;    // higher ones cover lower ones

    public string Title = "";               // what it is called, for whoever points at it
    public Vector3 Position;
    public float Scale;
    public Colour Colour;
    public bool IsOn = true;
    public float Ring;                      // of a pulsing ring, in shares of the sign; 0: none

    /// <summary>Degrees from north. A sign that has one is an arrow.</summary>
    public float? Heading;

    /// <summary>It stands above its place and points down to it, so that it hides nothing there.</summary>
    public bool IsPin;

    /// <summary>Where one points at it.</summary>
    public Vector3 Middle => IsPin ? Position + Vector3.UnitZ * Scale / 2 : Position;

    /// <summary>What a tap on the full map does.</summary>
    public Action? Clicked;

    /// <summary>It stands at the edge and shows the way to something farther off.</summary>
    public bool IsAtEdge;
}
