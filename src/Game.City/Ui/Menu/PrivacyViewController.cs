using RooftopRedline.Engine.Ui;

/// <summary>
/// Asks once whether the player accepts what the game keeps about him, when he starts the game: whoever comes back from the city has other things in
/// mind. Until he has answered the music waits.
/// </summary>
public sealed class PrivacyViewController : Component
{
    public string m_Link = "";              // where one can read about it
    public Element m_CanvasGroup = null!;
    public Sound m_AcceptSound = null!;

    static readonly PerWorld<bool> hasBegun = new();

    bool isAsking;

    protected override void Created() => ShowPanel(false);

    protected override void Started()
    {
        bool comesBack = hasBegun.Value;
        hasBegun.Value = true;
        if (!BaseProfile.ResolveValue(nameof(SystemSettingsList.PerformanceDetected), false) || BaseProfile.ResolveValue("PPConfirmed", false)
            || BaseProfile.ResolveValue(CorvaneAnalyticsAdapter.Declined, false) || comesBack)
        {
            Object.IsOn = false;
            return;
        }
        SoundManager.instance.MusicMuted = isAsking = true;
        ShowPanel(true);
        Report("Showed");
    }

    public void ShowPanel(bool value) => m_CanvasGroup.IsShown = value;

    public void OpenLink()
    {
        World.Outside.OpenPage?.Invoke(m_Link);
        Report("OpenLink");
    }

    public void Confirm()
    {
        BaseProfile.StoreValue(true, "PPConfirmed");
        ShowPanel(false);
        StartRoutine(Accept());
        Report("Confirmed");
    }

    /// <summary>An answer, too: nothing is written down, and nobody asks again.</summary>
    public void Decline()
    {
        BaseProfile.StoreValue(true, CorvaneAnalyticsAdapter.Declined);
        ShowPanel(false);
        Unmute();
    }

    IEnumerator<Wait> Accept()
    {
        SoundManager.PlaySoundAtPosition(m_AcceptSound, World.Graphics.MainCamera?.Transform.Position ?? Vector3.Zero, SoundManager.SoundType.Sound);
        yield return Wait.ForRealSeconds(m_AcceptSound.Length);
        Unmute();
        Object.IsOn = false;
    }

    protected override void Destroyed() => Unmute();

    void Unmute()
    {
        if (isAsking) SoundManager.instance.MusicMuted = isAsking = false;
    }

    static void Report(string value) => BaseAnalyticsManager.Instance?.SendEvent(AnalyticEventActionType.AM, "PPolicy", value);
}
