/*
 * Draws a small box with three figures, read from the detector while it is drawn, so they follow
 * the tests without being told.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The scores as they come, for whoever works on the tests.</summary>
public sealed class TestFigures : Element
{
    public TestFigures(PerformanceDetecting detecting)
    {
        this.Fill();
        IsTouchable = false;
        // Read once, so IsDebug has to be set before this is made.
        IsShown = detecting.IsDebug;
        Add(new DebugPanel(panel =>
        {
            panel.Box(new(15, 60, 500, 110));
            panel.Label(new(20, 65, 480, 30), $"Result: {detecting.CalcResult():0.0}");
            panel.Label(new(20, 95, 480, 30), $"Test ended: {detecting.TestsEnded}");
            panel.Label(new(20, 125, 480, 30), $"RAM: {detecting.Test.Value}");
        }));
    }
}
