/*
 * Runs the garage's side of asking for file access. AskPermissionRoutine waits a moment and lets
 * the button component ask; once access is there, that component calls PermissionGranted, which
 * thanks the player, shows a fader and loads the scene again.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Thanks for letting the game read its own files, and a fresh start with them.</summary>
public sealed class GaragePermission(MainGarageManager garage) : GarageSection(garage)
{
    public AskPermissionButton apb = null!;
    public Element permissionRequiredWindowParent = null!, permissionAskParent = null!, permissionDeniedParent = null!,
        thanksForPermissionParent = null!;
    public Element restartSceneFirstFader = null!;

    public IEnumerator<Wait> AskPermissionRoutine()
    {
        yield return Wait.Seconds(0.3f);
        // 0 says that the garage asks by itself: a refusal then shows the asking window instead of
        // the denied one.
        apb.AskPermission(0);
    }

    public void PermissionGranted() => StartRoutine(PermissionGrantedRoutine());

    IEnumerator<Wait> PermissionGrantedRoutine()
    {
        thanksForPermissionParent.IsShown = true;
        permissionRequiredWindowParent.IsShown = permissionDeniedParent.IsShown = permissionAskParent.IsShown = false;
        yield return Wait.Seconds(0.2f);
        restartSceneFirstFader.IsShown = true;
        yield return Wait.Seconds(0.5f);
        // Loaded anew because checks such as the one in CheckPermission run only when the scene
        // starts.
        World.Scenes.Load("MainGarage");
    }
}
