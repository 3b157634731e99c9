namespace Game.Items;

/// <summary>Something that the hero can do while it is in one of his slots. It acts on whoever is the hero now.</summary>
public abstract class GameItemAbility : GameItem
{
    public GameItemSkin[] RelatedSkins = [];                // worn together with it
    public new bool IsActive;                               // in one of three slots; what works by itself has five others

    protected static Player Hero => PlayerManager.Instance.Player;
    protected static AnimationController Moves => PlayerManager.Instance.AnimationController;

    public override bool SameParametrWithOther(object[] parametrs) => true;

    public void Enable() => Switch(true);
    public void Disable() => Switch(false);

    protected abstract void Switch(bool on);

    protected static void Show(IEnumerable<SceneObject> buttons, bool on)
    {
        foreach (var button in buttons) button.IsOn = on;
    }
}
