namespace Game.Shop;

/// <summary>The dummy's clothes, and the hand in which he shows weapons.</summary>
public sealed class PreviewStuffHelper : StuffHelper
{
    public SceneObject PreviewWeaponPlaceholder = null!;
}
