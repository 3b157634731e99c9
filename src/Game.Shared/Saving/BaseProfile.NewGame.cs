/// <summary>What a new game forgets.</summary>
public static partial class BaseProfile
{
    static readonly PerWorld<Action?> newGame = new();

    /// <summary>Raised when the player begins anew: whoever keeps progress forgets it here.</summary>
    public static Action? NewGame
    {
        get => newGame.Value;
        set => newGame.Value = value;
    }

    /// <summary>Everything, the car game's progress included. Only developers want that.</summary>
    public static void ClearProfile() => Store.DeleteAll();

    /// <summary>Progress goes. Settings stay, and so do the records of a lifetime, the car game's money, and answers given once for all.</summary>
    public static void ClearBaseProfileWithoutSystemSettings()
    {
        ClearValue(nameof(SkipTraining));
        PlayerInfoManager.ClearPlayerInfo();
        NewGame.Raise();
        Store.Save();
    }
}
