/*
 * DrawIcon ties the icon's tap to MarckOnClick, which acts through MetroManager and then has
 * MetroPanel check the selection, while three small methods only recolour the icon.
 */
namespace Game.MiniMap2;

/// <summary>A station on the map. Below, a tap chooses it, and a second one rides there.</summary>
public sealed class MetroMarkForMiniMap : MarkForMiniMap
{
    static readonly Colour chosen = new(0, 1, 0), here = new(2, 0.92156863f, 0.015686275f, 2), other = new(1, 1, 1);

    public Metro? MainMetro;

    protected override void Started() => MainMetro ??= Object.FindAbove<Metro>();

    public override void DrawIcon()
    {
        base.DrawIcon();
        drawedIcon!.Clicked = MarckOnClick;
    }

    public override void MarckOnClick()
    {
        if (!MetroManager.InstanceExists || !MetroManager.Instance.InMetro) return;
        var manager = MetroManager.Instance;
        // The first tap makes this station the terminus, so the next one finds it equal and
        // departs; tapping another station moves the choice there.
        if (MainMetro == manager.TerminusMetro) manager.TakeTheSubway();
        else manager.SetTerminus(MainMetro);
        MetroPanel.Instance?.CheckSelected();
    }

    /// <summary>
    /// These tints last until ShowIcon runs again, which puts the mark's own Color back.
    /// </summary>
    public void Select() => drawedIcon?.Colour = chosen;
    public void SetCurrent() => drawedIcon?.Colour = here;
    public void DisableSelected() => drawedIcon?.Colour = other;
}
