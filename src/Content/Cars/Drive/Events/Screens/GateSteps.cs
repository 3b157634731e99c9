/*
 * Draws the gates of the run from RunGates afresh each time, so it keeps no count of its own.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>One block for each gate; those behind are lit.</summary>
sealed class GateSteps : Element
{
    const float Gap = 8;

    readonly RunGates gates;

    public GateSteps(RunGates gates)
    {
        this.gates = gates;
        this.High(12);
    }

    protected override void Draw(Quads quads)
    {
        // Without gates one block is drawn, and nothing is divided by zero.
        int count = Math.Max(1, gates.checkpoints.Count);
        // The last block has no gap after it: 392 wide with 4 gates gives 92 each.
        float width = (Rect.Width + Gap) / count - Gap;
        for (int i = 0; i < count; i++)
            quads.Box(new(i * (width + Gap), 0, width, Rect.Height), i < gates.currentCheckpointNumber ? Palette.Amber : Palette.Pure.Fade(0.25f), 6);
    }
}
