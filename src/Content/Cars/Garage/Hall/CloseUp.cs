namespace RooftopRedline.Content;

/// <summary>A part of a car to look at, from so far away and so much above it, in metres.</summary>
readonly record struct CloseUp(PaintArea Area, float Distance, float Above)
{
    static readonly CloseUp[] all =
    [
        new(PaintArea.Hood, 4.2f, 1.1f), new(PaintArea.Roof, 4.6f, 1.5f), new(PaintArea.Spoiler, 4, 0.8f), new(PaintArea.Rims, 3, 0.35f),
        new(PaintArea.Calipers, 2, 0.15f),
    ];

    /// <summary>None where a screen is about the whole car.</summary>
    public static CloseUp? Of(string screen)
    {
        foreach (var view in all)
            if (screen == view.Area.PaintTitle || screen == view.Area.MetalTitle || view.Area == PaintArea.Rims && screen is "RIMS" or "TYRES") return view;
        return null;
    }
}
