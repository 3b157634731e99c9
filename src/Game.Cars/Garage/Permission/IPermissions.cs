namespace Game.Cars;

/// <summary>The border to a system that asks its user before an app may read files. Most desktops have none.</summary>
public interface IPermissions
{
    bool IsGranted(string permission);

    /// <summary>Answers on the game's own thread.</summary>
    void Request(string permission, Action granted, Action refused);
}
