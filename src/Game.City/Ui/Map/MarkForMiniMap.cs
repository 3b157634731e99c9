namespace Game.MiniMap2;

/// <summary>Shows its object on the map. When that lies beyond the small map's edge, an arrow there points to it.</summary>
public class MarkForMiniMap : Component
{
    const float MarkVisibleOffset = 13;         // metres between the arrows and the small map's edge

    public string IconImage = "", ArrowImage = "";      // icons; without the second one no arrow leads there
    public string Title = "";                   // said to whoever points at it on the full map
    public bool RotateArrow = true;             // it points there
    public bool FullMapArrow = true;            // from anywhere
    public float NotFullMapVisibleRange;        // metres; otherwise only from nearer
    public Colour Color = new(1, 1, 1);
    public float IconScale = 20, ArrowScale = 90;
    public float SortLayer;                     // higher ones cover lower ones
    public bool highLight;                      // a ring around it pulses
    public float highLightScale = 1;            // in sizes of the icon
    public bool IsPin;                          // its icon stands above the place
    public int ScaleCounterReduction = 8;       // the larger, the smaller it is on the full map

    MiniMap? miniMap;
    bool drawing;

    public MapSprite? drawedIcon { get; private set; }
    public MapSprite? drawedArrow { get; private set; }

    public void Setup(MarkMiniMapConfig config)
    {
        (IconImage, ArrowImage, RotateArrow, FullMapArrow) = (config.Icon, config.ArrowIcon, config.RotateArrow, config.FullMapArrow);
        (NotFullMapVisibleRange, SortLayer, highLight, highLightScale)
            = (config.NotFullMapVisibleRange, config.SortLayer, config.HighLight, config.HighLightScale);
        (Color, IconScale, ArrowScale, ScaleCounterReduction)
            = (config.IconColor, config.IconScale, config.ArrowScale, config.ScaleCounterReduction);
    }

    protected override void Created() => Init();

    /// <summary>Scenes without a map have marks, too: every police car brings some.</summary>
    public void Init()
    {
        miniMap = MiniMap.Instance;
        if (miniMap != null) DrawIcon();
    }

    public virtual void DrawIcon() => drawedIcon ??= Draw(IconImage);

    /// <summary>A tap on the full map. Only marks that do something then give this to their icon.</summary>
    public virtual void MarckOnClick() { }

    MapSprite Draw(string sign)
    {
        var sprite = new MapSprite(sign, SortLayer)
        {
            Title = Title, Colour = Color with { A = 1 }, Ring = highLight ? highLightScale : 0, IsOn = false,
        };
        miniMap!.Add(sprite);
        return sprite;
    }

    protected override void Enabled() => ShowIcon();
    protected override void Disabled() => HideIcon();

    public void ShowIcon()
    {
        drawing = true;
        drawedIcon?.Colour = Color with { A = 1 };
        Place();
    }

    public void HideIcon()
    {
        drawing = false;
        drawedIcon?.IsOn = false;
        drawedArrow?.IsOn = false;
    }

    public void RotateIcon(Vector3 eulerRotation)
    {
        if (drawedIcon == null) Init();
        drawedIcon?.Heading = eulerRotation.Y;
    }

    protected override void Late() => Place();

    void Place()
    {
        if (!drawing || miniMap == null || drawedIcon == null) return;
        var here = Transform.Position;
        (drawedIcon.Position, drawedIcon.IsPin) = (here, IsPin);
        drawedIcon.Scale = IconScale + (miniMap.IsFullScreen ? miniMap.OrthographicSize / ScaleCounterReduction : 0);
        drawedIcon.IsOn = !PointsThere(here);
    }

    /// <summary>Either the icon is shown or the arrow.</summary>
    bool PointsThere(Vector3 here)
    {
        if (ArrowImage == "" || !miniMap!.Target.IsAlive) return false;
        var from = miniMap.Target.Transform.Position;
        var way = (here - from) with { Y = 0 };
        float far = way.Length(), visibleRange = miniMap.MiniMapOrthographicSize - MarkVisibleOffset;
        bool isWanted = far > visibleRange && !miniMap.IsFullScreen && (FullMapArrow || far < NotFullMapVisibleRange);
        if (isWanted) drawedArrow ??= Draw(ArrowImage);
        if (drawedArrow == null) return false;
        drawedArrow.IsOn = isWanted;
        if (!isWanted) return false;
        drawedArrow.Position = from + way * (visibleRange / far);
        drawedArrow.Scale = ArrowScale;
        drawedArrow.Heading = RotateArrow ? MathF.Atan2(way.X, way.Z) * Angles.ToDegrees : null;
        drawedArrow.IsAtEdge = true;
        return true;
    }

    protected override void Destroyed()
    {
        if (drawedIcon != null) miniMap!.Remove(drawedIcon);
        if (drawedArrow != null) miniMap!.Remove(drawedArrow);
    }
}
