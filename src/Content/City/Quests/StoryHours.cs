namespace RooftopRedline.Content;

/// <summary>A night ferry leaves at night: where the story names another part of the day, that comes behind a black picture, before anybody says a word.</summary>
sealed class StoryHours : Component
{
    static readonly (float Until, string Name)[] parts = [(12, "the morning"), (18, "the afternoon"), (23, "the evening"), (24, "midnight")];

    SkyChanges? sky;
    float? due;

    protected override void Started()
    {
        sky = World.Find<SkyChanges>();
        if (sky == null) return;
        GameEventManager.Instance.Began += quest => due = quest.Hour is { } hour && sky.Keep(hour) ? hour : null;
        World.Find<DialogManager>()?.Hush = () => due != null || BlackScreenShow.IsDark;
    }

    /// <summary>He has stopped: nobody runs on in the dark.</summary>
    protected override void Frame()
    {
        if (due != null && DialogManager.IsSpeaking) Become(due.Value);
    }

    void Become(float hour)
    {
        due = null;
        BlackScreenShow.Cover($"Some letters wait for {Array.Find(parts, part => hour < part.Until).Name}");
        sky!.Become(hour);
        FactionsManager.Instance.Vanish();          // nobody hunts him for half a day
    }
}
