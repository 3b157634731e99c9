/*
 * Gives the garage manager fields for map cards, their arrows and the window of an unlocked map.
 * It has no methods of its own; ShowPage builds and shows the cards through `maps`.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Choosing where to drive.</summary>
public sealed partial class MainGarageManager
{
    public Template[] mapObjects = [];
    public SceneObject[] mapParents = [];
    public MapKeeper[] mapKeepers = [];
    public int currentMapArrayNo;

    public Element mapsMenuParent = null!, leftMapArrow = null!, rightMapArrow = null!, nextMapButton = null!, nextFade = null!;
    public Template mapMenuObject = null!;
    public Element? mapMenuPivot;
    public Element mapUnlockedParent = null!, mapUnlockedPivot = null!, mapUnlockedBackground = null!, mapUnlockedVortex = null!;
}
