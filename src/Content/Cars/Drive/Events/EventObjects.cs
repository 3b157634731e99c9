namespace RooftopRedline.Content;

/// <summary>What events need beside the templates that come out of their lists.</summary>
static class EventObjects
{
    public static readonly Template[] Templates = 
    [
        MarketTemplate.Template, new("TimerObject", static () => new SceneObject("Timer") { new TimerObject() }),
    ];
}
