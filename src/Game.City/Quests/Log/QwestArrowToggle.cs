namespace Game.GlobalComponent.Qwest;

/// <summary>Lets the player do without the sign over what his quest leads to.</summary>
public static class QwestArrowToggle
{
    public static void Toggle(bool isChecked)
    {
        QwestProfile.QwestArrow = isChecked;
        GameEventManager.Instance.RefreshQwestArrow();
    }
}
