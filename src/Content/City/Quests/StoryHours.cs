namespace RooftopRedline.Content;

/// <summary>A night ferry leaves at night: where the story names an hour, the sun runs there before anybody says a word.</summary>
sealed class StoryHours(Story story) : Component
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
        if (story.Hours.TryGetValue(quest.Name, out float hour)) sky?.Become(hour);
    }
}
