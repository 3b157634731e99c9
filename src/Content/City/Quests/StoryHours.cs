namespace RooftopRedline.Content;

/// <summary>A night ferry leaves at night: where the story names an hour, it is that hour as soon as the talk is over that begins it.</summary>
sealed class StoryHours(Story story) : Component
{
    protected override void Started() => GameEventManager.Instance.Began += Begin;

    void Begin(Qwest quest)
    {
        if (story.Hours.TryGetValue(quest.Name, out float hour)) World.Find<SkyChanges>()?.Become(hour);
    }
}
