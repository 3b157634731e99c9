using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Money and diamonds over menus.</summary>
public sealed class MenuWallet : DrivePart
{
    /// <summary>The wallet over menus.</summary>
    public Element topBarParent = null!;
    public Text cashLabel = null!, diamondLabel = null!;

    /// <summary>Money that is his already, but still has to be counted before his eyes.</summary>
    internal int Withheld
    {
        get;
        set
        {
            field = value;
            UpdateTopBar();
        }
    }

    protected override void Created()
    {
        World.Store.Changed += ShowPurse;
        UpdateTopBar();
    }

    protected override void Destroyed() => World.Store.Changed -= ShowPurse;

    /// <summary>Shows money and diamonds. Nobody has to call it: it hears when one of them changes.</summary>
    public void UpdateTopBar()
    {
        cashLabel.Write($"{Saved.Int(SavedKeys.Cash) - Withheld:N0}");
        diamondLabel.Write($"{Saved.Int(SavedKeys.Diamond):N0}");
    }

    void ShowPurse(string key)
    {
        if (key is SavedKeys.Cash or SavedKeys.Diamond) UpdateTopBar();
    }
}
