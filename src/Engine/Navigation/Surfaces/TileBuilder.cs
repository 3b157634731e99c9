using System.Runtime.CompilerServices;

namespace RooftopRedline.Engine.Navigation;

/// <summary>Cuts the floors of one tile into patches.</summary>
sealed class TileBuilder
{
    public readonly Tile Tile = new();

    static readonly int[] leastSides = [32, 1];

    readonly List<Patch> patches;
    readonly List<(int From, Way Way)> ways;
    readonly AgentKind kind;
    readonly Floors floors;
    readonly int margin, size, x0, z0;
    readonly int[] patchOf;
    int[] lastRow, thisRow;

    /// <param name="floors">The floors of the tile and of a margin around it.</param>
    /// <param name="x0">The tile's first cell, counted across the city; likewise z0.</param>
    public TileBuilder(AgentKind kind, Floors floors, int margin, int x0, int z0)
    {
        (patches, ways) = (Tile.Patches, Tile.Ways);
        (this.kind, this.floors, this.margin, this.x0, this.z0) = (kind, floors, margin, x0, z0);
        size = floors.Side - 2 * margin;
        patchOf = floors.PatchOf;
        (lastRow, thisRow) = (new int[size], new int[size]);
        // Broad patches first: else the cells along a slanting edge would each take a strip out of the open ground.
        foreach (int least in leastSides)
            for (int z = 0; z <= size - least; z += Math.Max(1, least / 4))
                for (int x = 0; x <= size - least; x += Math.Max(1, least / 4))
                    for (int floor = First(x, z); floor < floors.Start[Column(x, z) + 1]; floor++)
                        if (Free(floor, floors.Areas[floor])) Grow(floor, x, z, least);
        for (int patch = 0; patch < patches.Count; patch++) FindWays(patch);
    }

    int Column(int x, int z) => (z + margin) * floors.Side + x + margin;
    int First(int x, int z) => floors.Start[Column(x, z)];
    bool Free(int floor, Area area) => floor >= 0 && floors.Open[floor] && patchOf[floor] < 0 && floors.Areas[floor] == area;

    /// <summary>The largest rectangle of free floors, all joined, that has its lowest corner here; halved until it is plane enough.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Grow(int floor, int x, int z, int least)
    {
        var area = floors.Areas[floor];
        int wide = 1, deep = 1, widest = size - x;
        float best = 0;
        int row = floor;
        for (int d = 1; d <= size - z && Free(row, area); d++)
        {
            int w = 0;
            // Joined to the row before as well, or two storeys of a winding ramp would become one.
            for (int f = row; w < widest && Free(f, area) && (d == 1 || floors.Next[lastRow[w] * 4 + 1] == f); f = floors.Next[f * 4])
                thisRow[w++] = f;
            if (w < least) break;
            widest = w;
            (lastRow, thisRow) = (thisRow, lastRow);
            // Rather square than long: a long sliver serves a search badly.
            float worth = w * d / (1 + 0.02f * MathF.Abs(w - d));
            if (d >= least && worth > best) (best, wide, deep) = (worth, w, d);
            row = floors.Next[row * 4 + 1];
        }
        if (best == 0) return;
        Patch patch = new() { Area = area };
        while (!Fit(ref patch, floor, wide, deep))
        {
            if (wide > deep) wide = (wide + 1) / 2; else deep = (deep + 1) / 2;
            if (Math.Min(wide, deep) < least) return;
        }
        (patch.X0, patch.Z0, patch.X1, patch.Z1) = ((short)(x0 + x), (short)(z0 + z), (short)(x0 + x + wide), (short)(z0 + z + deep));
        for (int i = 0, start = floor; i < deep; i++, start = floors.Next[start * 4 + 1])
            for (int k = 0, f = start; k < wide; k++, f = floors.Next[f * 4]) patchOf[f] = patches.Count;
        patches.Add(patch);
    }

    /// <summary>Lays a plane through the floors; false when one of them is too far from it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool Fit(ref Patch patch, int floor, int wide, int deep)
    {
        double sum = 0, sumX = 0, sumZ = 0;
        float middleX = (wide - 1) / 2f, middleZ = (deep - 1) / 2f;
        int start = floor;
        for (int z = 0; z < deep; z++, start = floors.Next[start * 4 + 1])
            for (int x = 0, f = start; x < wide; x++, f = floors.Next[f * 4])
            {
                float y = floors.Y[f];
                sum += y;
                sumX += y * (x - middleX);
                sumZ += y * (z - middleZ);
            }
        double count = (double)wide * deep;
        patch.AlongX = wide > 1 ? (float)(sumX / (count * ((double)wide * wide - 1) / 12)) : 0;
        patch.AlongZ = deep > 1 ? (float)(sumZ / (count * ((double)deep * deep - 1) / 12)) : 0;
        float centre = (float)(sum / count);
        patch.Y = centre - (middleX + 0.5f) * patch.AlongX - (middleZ + 0.5f) * patch.AlongZ;
        start = floor;
        for (int z = 0; z < deep; z++, start = floors.Next[start * 4 + 1])
            for (int x = 0, f = start; x < wide; x++, f = floors.Next[f * 4])
                if (MathF.Abs(floors.Y[f] - centre - (x - middleX) * patch.AlongX - (z - middleZ) * patch.AlongZ) > kind.Flatness)
                    return false;
        return true;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void FindWays(int index)
    {
        var patch = patches[index];
        int floor = First(patch.X0 - x0, patch.Z0 - z0);
        while (patchOf[floor] != index) floor++;
        for (int way = 0; way < 4; way++)
        {
            // Walk along the side: from the first corner for west and south, from the far ones for east and north.
            bool upright = way % 2 == 0;
            int start = upright ? patch.Z0 : patch.X0, end = upright ? patch.Z1 : patch.X1;
            int f = floor;
            if (way < 2) for (int i = upright ? patch.X1 - patch.X0 : patch.Z1 - patch.Z0; i > 1; i--) f = floors.Next[f * 4 + way];
            bool atRim = way switch { 0 => patch.X1 == x0 + size, 1 => patch.Z1 == z0 + size, 2 => patch.X0 == x0, _ => patch.Z0 == z0 };
            int to = -1, low = start;
            for (int at = start; at < end; at++, f = floors.Next[f * 4 + (upright ? 1 : 0)])
            {
                if (atRim)
                {
                    Tile.Rims[way].Add(new(at, floors.Y[f], index));
                    continue;
                }
                int beside = floors.Next[f * 4 + way], next = beside < 0 ? -1 : patchOf[beside];
                if (next == to) continue;
                if (to >= 0) ways.Add((index, new(to, (short)low, (short)at, (Side)way)));
                (to, low) = (next, at);
            }
            if (to >= 0) ways.Add((index, new(to, (short)low, (short)end, (Side)way)));
        }
    }
}
