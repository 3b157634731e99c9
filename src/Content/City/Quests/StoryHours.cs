namespace RooftopRedline.Content;

/// <summary>A night ferry leaves at night: where the story names an hour, the sun runs there before anybody says a word.</summary>
sealed class StoryHours : Component
{
    SkyChanges? sky;

    protected override void Started()
    {
        sky = World.Find<SkyChanges>();
        GameEventManager.Instance.Began += Begin;
        if (sky != null) World.Find<DialogManager>()?.Hush = () => sky.IsRunning;
    }

    void Begin(Qwest quest)
    {
        if (quest.Hour is { } hour) sky?.Become(hour);
    }
}
