namespace Game.Items;

/// <summary>
/// Something that the hero can do while it is in one of his slots. Whoever stands in for him has skills of his own: a change meanwhile
/// would be lost with him.
/// </summary>
public abstract class GameItemAbility : GameItem
{
    public GameItemSkin[] RelatedSkins = [];                // worn together with it
    public new bool IsActive;                               // in one of three slots; what works by itself has five others

    /// <summary>What the player presses for it; none for what works by itself.</summary>
    public virtual SceneObject? Button => null;

    protected static Player Hero => PlayerManager.Instance.DefaulPlayer;
    protected static AnimationController Moves => PlayerManager.Instance.DefaulAnimationController;

    public override bool SameParametrWithOther(object[] parametrs) => true;

    public void Enable() => Switch(true);
    public void Disable() => Switch(false);

    protected abstract void Switch(bool on);

    protected static void Show(IEnumerable<SceneObject> buttons, bool on)
    {
        foreach (var button in buttons) button.IsOn = on && PlayerManager.Instance.PlayerIsDefault;
    }
}
