/*
 * Draws from the live grid state each frame, reading the activeSectors list that MoveTo and Show
 * fill, and changes none of it.
 */
namespace Game.GlobalComponent;

public sealed partial class SectorManager
{
    const float Share = 0.95f;              // of a cell that its box covers

    public bool IsDebug;                    // draws the grid, and a box in each active cell

    protected override void Frame()
    {
        if (!IsDebug) return;
        var lines = World.Graphics.Debug;
        lines.IsOn = true;
        Vector3 start = StartPoint(), end = EndPoint();
        // Inclusive, as ten cells need eleven lines each way to close the far edge.
        for (int i = 0; i <= SectorLineCount; i++)
        {
            var along = new Vector3(i, 0, i) * SectorSize;
            lines.Line(start + along with { Z = 0 }, end with { X = start.X + along.X }, Colour.FromHex(0x00FF00));
            lines.Line(start + along with { X = 0 }, end with { Z = start.Z + along.Z }, Colour.FromHex(0x00FF00));
        }
        // For cells of 100 metres this is 47.5 to each side, so neighbouring boxes stay 5 metres
        // apart.
        var half = new Vector3(1, 0.05f, 1) * (SectorSize * Share / 2);
        foreach (int sector in activeSectors)
            lines.Box(new(GetSectorCenter(sector) - half, GetSectorCenter(sector) + half), Colour.FromHex(0xFF00FF));
    }
}
