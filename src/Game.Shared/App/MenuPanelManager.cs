using RooftopRedline.Engine.Ui;

/// <summary>Shows one panel at a time. A source of sound on the same object is heard at every change.</summary>
public sealed class MenuPanelManager : Component
{
    /// <summary>Opened at the start, and returned to by `SwitchPanel`.</summary>
    public PanelAnimator? FirstOpen;

    /// <summary>By which the service that brings adverts knows the menu.</summary>
    public string AdvertsKey = "";

    PanelAnimator? _currentPanelAnimator;

    protected override void Started()
    {
        OpenPanel(_currentPanelAnimator ?? FirstOpen);
        if (AdvertsKey != "") AppServices.Begin(AdvertsKey);
    }

    public PanelAnimator? GetCurrentPanel() => _currentPanelAnimator;

    /// <summary>The panel before it is gone at once, so only what opens is seen to move.</summary>
    public void OpenPanel(PanelAnimator? panelAnimator)
    {
        if (panelAnimator == _currentPanelAnimator) return;
        Close(_currentPanelAnimator);
        Show(panelAnimator);
    }

    /// <summary>Opens a panel; asked again, it returns to the first one.</summary>
    public void SwitchPanel(PanelAnimator switchPanel)
    {
        bool isOpen = switchPanel == _currentPanelAnimator;
        Close(_currentPanelAnimator);
        Show(isOpen ? FirstOpen ?? throw new InvalidOperationException($"{this} has no first panel to return to.") : switchPanel);
    }

    public void ResetSaves() => BaseProfile.ClearBaseProfileWithoutSystemSettings();

    public void ExitApplication() => World.Quit();

    public void ads() => Adverts.ShowInterstitialIfReady();

    static void Close(PanelAnimator? panel)
    {
        if (panel.IsAlive) panel.Object.IsOn = false;
    }

    void Show(PanelAnimator? panel)
    {
        panel?.Object.IsOn = true;
        _currentPanelAnimator = panel;
        if (Object.Find<SoundSource>() is { IsActive: true } sound) sound.Play();
    }
}
