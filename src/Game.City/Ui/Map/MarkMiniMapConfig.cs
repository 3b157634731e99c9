namespace Game.MiniMap2;

/// <summary>How a mark looks.</summary>
public sealed record MarkMiniMapConfig
{
    public string Icon = "", ArrowIcon = "";    // icons; without the second one no arrow leads there
    public bool RotateArrow = true;             // it points there
    public bool FullMapArrow = true;            // from anywhere
    public float NotFullMapVisibleRange;        // metres; otherwise from so near
    public Colour IconColor = new(1, 1, 1);
    public float IconScale = 20, ArrowScale = 90;
    public float SortLayer;                     // higher ones cover lower ones
    public bool HighLight;                      // a ring around it pulses
    public float HighLightScale = 1;            // in sizes of the icon
    public int ScaleCounterReduction = 8;       // the larger, the smaller on the full map
}
