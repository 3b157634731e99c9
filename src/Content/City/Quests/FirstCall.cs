namespace RooftopRedline.Content;

/// <summary>Tells a newcomer where to go. Until he has done his first job nobody else calls him.</summary>
public sealed class FirstCall : Component
{
    public required string Dialog;
    public required SceneObject Others;             // who calls later

    const string Heard = nameof(QwestProfileList.FirstCall);
    const float Delay = 4;                          // seconds; the gift of the day comes first

    /// <summary>For whoever knows the city.</summary>
    public static void Skip() => BaseProfile.StoreValue(true, Heard);

    protected override void Started()
    {
        if (QwestProfile.QwestStatus.Count > 0)
        {
            Others.IsOn = true;
            return;
        }
        GameEventManager.Instance.Resolved += _ => Others.IsOn = true;
        if (!BaseProfile.HasKey(Heard)) After(Delay, Call);
    }

    void Call()
    {
        Skip();
        Qwest.StartSelectedDialog(Dialog);
    }
}
