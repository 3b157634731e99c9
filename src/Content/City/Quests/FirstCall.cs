namespace RooftopRedline.Content;

/// <summary>Tells a newcomer where to go. Until he has done his first job nobody else calls him.</summary>
public sealed class FirstCall : Component
{
    public required string Dialog;
    public required SceneObject Others;             // who calls later

    const string Heard = nameof(QwestProfileList.FirstCall);

    static readonly PerWorld<FirstCall?> instance = new();

    bool isNew = true;

    /// <summary>Whoever wants something of a newcomer lets him do his first job.</summary>
    public static bool HasSettledIn => instance.Living is not { isNew: true };

    /// <summary>For whoever knows the city.</summary>
    public static void Skip() => BaseProfile.StoreValue(true, Heard);

    protected override void Created() => instance.Value = this;

    protected override void Started()
    {
        if (QwestProfile.QwestStatus.Count > 0)
        {
            SettleIn();
            return;
        }
        GameEventManager.Instance.Resolved += _ => SettleIn();
        if (!BaseProfile.HasKey(Heard) && RoofRun.Instance == null) Call();
    }

    void SettleIn()
    {
        if (isNew) Others.IsOn = true;
        isNew = false;
    }

    /// <summary>At once, or his display would only flash up before she speaks. Whoever leaves the game meanwhile is called again.</summary>
    void Call()
    {
        DialogManager.Instance.Ended += Skip;
        Qwest.StartSelectedDialog(Dialog);
    }
}
