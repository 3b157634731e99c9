/*
 * Draws the metro line from station to station and holds a MetroStop for each. Enabled builds
 * stops and legs once; Late then lays them out anew in each frame from the map's position and
 * scale, so the line follows when the map is moved or zoomed. MetroScreen reads Stops to find the
 * one where the arrows begin.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The line through all stations, over the map of the city. It turns by half right angles only, as on every such map.</summary>
[Order(50)]                                             // when the map has its place
sealed class MetroLine : Element
{
    const float Thick = 13, Rim = 22;

    readonly List<(Element Rim, Element Core)> legs = [];
    readonly List<MetroStop> stops = [];

    public MetroLine() : base("Line") => this.Fill();

    public IReadOnlyList<MetroStop> Stops => stops;

    /// <summary>The stations are known when the city stands.</summary>
    protected override void Enabled()
    {
        if (stops.Count > 0) return;
        // Two legs join each pair of neighbours, a slanted and a straight one: 5 stations need 8.
        // Late relies on this order, with legs 2i - 2 and 2i - 1 leading to stop i.
        for (int leg = 2 * (MetroManager.Instance.Metros.Count - 1); leg > 0; leg--)
            legs.Add((new Element("Rim") { Skin = new(99, Palette.Pure) }.High(Rim).Centre(),
                new Element("Leg") { Skin = new(99, Palette.Teal) }.High(Thick).Centre()));
        // All rims go in before the first core, so that no rim cuts across the teal where legs
        // meet.
        foreach (var (rim, _) in legs) Add(rim);
        foreach (var (_, core) in legs) Add(core);
        foreach (var station in MetroManager.Instance.Metros)
        {
            stops.Add(new(station));
            Add(stops[^1]);
        }
    }

    protected override void Late()
    {
        if (MiniMap.Instance is not { } map || Rect.Height <= 0) return;
        for (int i = 0; i < stops.Count; i++)
        {
            stops[i].Shift = OnMap(map, stops[i].Station);
            if (i > 0) Connect(legs[2 * i - 2], legs[2 * i - 1], stops[i - 1].Shift, stops[i].Shift);
        }
    }

    Vector2 OnMap(MiniMap map, Metro station)
    {
        var way = station.Transform.Position - map.Transform.Position;
        // Half the height stands for OrthographicSize metres. At a height of 1080 and a size of
        // 330, a station 110 m along X lies 180 units to the right.
        return new Vector2(way.X, way.Z) * (Rect.Height / 2 / map.OrthographicSize);
    }

    static void Connect((Element, Element) slant, (Element, Element) straight, Vector2 from, Vector2 to)
    {
        var way = to - from;
        // The slanted leg goes equally far in x and y, by the shorter of the two ways. From (0, 0)
        // to (100, -40) the corner is (40, -40), and 60 units remain for the straight leg.
        float part = MathF.Min(MathF.Abs(way.X), MathF.Abs(way.Y));
        var corner = from + new Vector2(MathF.CopySign(part, way.X), MathF.CopySign(part, way.Y));
        Lay(slant, from, corner);
        Lay(straight, corner, to);
    }

    static void Lay((Element Rim, Element Core) leg, Vector2 from, Vector2 to)
    {
        var way = to - from;
        foreach (var (line, thick) in (ReadOnlySpan<(Element, float)>)[(leg.Rim, Rim), (leg.Core, Thick)])
        {
            // The added thickness lets the round ends overlap at the corners. A leg without length
            // is still a dot there.
            line.Wide(way.Length() + thick);
            (line.Shift, line.Angle) = ((from + to) / 2, -MathF.Atan2(way.Y, way.X) * Angles.ToDegrees);
        }
    }
}
