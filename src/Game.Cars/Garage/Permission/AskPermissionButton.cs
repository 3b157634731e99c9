using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Asks the system whether the game may read its own files.</summary>
public sealed class AskPermissionButton : Component
{
    public MainGarageManager mgm = null!;

    const string STORAGE_PERMISSION = "android.permission.READ_EXTERNAL_STORAGE";

    static readonly PerWorld<IPermissions?> service = new();

    /// <summary>Nothing where everybody may read.</summary>
    public static IPermissions? Service { get => service.Value; set => service.Value = value; }

    protected override void Created() => Object.Find<Element>()?.Clicked += _ => AskPermission(1);

    /// <summary>1 if the player has pressed the button, 0 if the garage asks by itself.</summary>
    public void AskPermission(int askTime)
    {
        if (Service is { } system) system.Request(STORAGE_PERMISSION, PermissionGranted, () => PermissionDenied(askTime));
        else PermissionGranted();
    }

    public static bool CheckPermissions() => Service?.IsGranted(STORAGE_PERMISSION) ?? true;

    public void PermissionGranted()
    {
        if (CheckPermissions()) mgm.permission.PermissionGranted();
        else PermissionDenied(1);
    }

    public void PermissionDenied(int askedTime)
    {
        Saved.Add(SavedKeys.DeniedPermission, 1);
        if (askedTime is not (0 or 1)) return;
        mgm.permission.permissionAskParent.IsShown = askedTime == 0;
        mgm.permission.permissionDeniedParent.IsShown = askedTime == 1;
        mgm.permission.permissionRequiredWindowParent.IsShown = true;
    }
}
