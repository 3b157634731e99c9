/*
 * Subscribes to one player value at the start and passes the present value and later ones through
 * OnChangeValue, which stores each before Display draws it.
 */
namespace Game.UI;

/// <summary>Follows one of the player's numbers.</summary>
public abstract class PlayerInfoDisplayBase : Component
{
    protected int InfoValue { get; private set; }

    public abstract PlayerInfoType GetInfoType();
    public abstract void Display();

    protected override void Started()
    {
        PlayerInfoManager.Instance.AddOnValueChangedEvent(GetInfoType(), OnChangeValue);
        OnChangeValue(PlayerInfoManager.Instance.GetInfoValue(GetInfoType()));
    }

    /// <summary>
    /// GetInfoType must still give the same type as in Started, or the removal looks under another
    /// one.
    /// </summary>
    protected override void Destroyed() => PlayerInfoManager.Instance.RemoveOnValueChangedEvent(GetInfoType(), OnChangeValue);

    public void OnChangeValue(int newValue)
    {
        InfoValue = newValue;
        Display();
    }
}
