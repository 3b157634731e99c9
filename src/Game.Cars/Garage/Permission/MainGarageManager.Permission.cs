/*
 * Holds the elements of the windows about file access, which have to be assigned from outside
 * before they are used.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

public sealed partial class MainGarageManager
{
    public Element upBarParent = null!;
    public Element permissionRequiredParent = null!, permissionRequiredWindowParent = null!, permissionAskParent = null!,
        permissionDeniedParent = null!, thanksForPermissionParent = null!, quitGamePermissionDeniedButton = null!;
    public Element restartSceneFirstFader = null!;
}
