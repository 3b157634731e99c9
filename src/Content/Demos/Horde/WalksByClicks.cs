namespace RooftopRedline.Content;

/// <summary>F6 takes the hero out of the player's hands, and gives him back.</summary>
sealed class WalksByClicks : Component
{
    protected override void Frame()
    {
        if (!World.Input.WentDown(Key.F6)) return;
        var (player, walker) = (Object.Get<Player>(), Object.Get<AIController>());
        bool isWalker = !walker.IsOn;
        player.IsOn = !isWalker;
        walker.Activate(isWalker);
        World.Input.LocksCursor = !isWalker;
        InputManager.Instance.SetInputPreset(isWalker ? InputPreset.RPG : InputPreset.ThirdPerson);
    }
}
