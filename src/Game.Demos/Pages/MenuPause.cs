using RooftopRedline.Engine.Ui;

/// <summary>Holds time and sound as long as its toggle is on. Afterwards both are as they were.</summary>
public sealed class MenuPause : Component
{
    public required Toggle menuToggle;

    float timeScaleRef = 1, volumeRef = 1;
    bool paused;

    protected override void Created() => menuToggle.Changed += OnMenuStatusChange;

    public void MenuOn()
    {
        (timeScaleRef, volumeRef, paused) = (Clock.Scale, World.Audio.Volume, true);
        (Clock.Scale, World.Audio.Volume) = (0, 0);
    }

    public void MenuOff() => (Clock.Scale, World.Audio.Volume, paused) = (timeScaleRef, volumeRef, false);

    void OnMenuStatusChange(bool isOn)
    {
        if (isOn && !paused) MenuOn();
        else if (!isOn && paused) MenuOff();
    }
}
