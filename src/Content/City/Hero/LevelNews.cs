/*
 * Posts a message when the LevelManager on the same object reports a new level, or nothing if
 * there is no log.
 */
namespace RooftopRedline.Content;

/// <summary>Says what a new level has brought.</summary>
sealed class LevelNews : Component
{
    protected override void Created() => Object.Get<LevelManager>().OnLevelUpAction += Tell;

    static void Tell()
    {
        if (InGameLogManager.InstanceExists)
            InGameLogManager.Instance.RegisterNewMessage(MessageType.Collect, $"Level {PlayerInfoManager.Level}: a point for your skills");
    }
}
