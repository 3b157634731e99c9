namespace Game.UI;

/// <summary>Looks down on whom it follows: the hero, or what he drives.</summary>
public sealed class MiniMap : Component
{
    public SceneObject? Target;

    static readonly PerWorld<MiniMap?> instance = new();

    public static MiniMap? Instance => instance.Found;

    public void SetTarget(SceneObject target) => Target = target;

    public void ResetTarget() => Target = PlayerManager.Instance.Player.Object;

    protected override void Late()
    {
        if (Target.IsAlive) Transform.Position = Target.Transform.Position with { Y = Transform.Position.Y };
    }
}
