/// <summary>Shows whole objects while it lasts: flames with their light and sound, a shield.</summary>
public class BaseGameObjectsVFX : BaseFX
{
    public SceneObject[] GameObjects = [];

    protected override void ActivateFX() => Show(true);
    protected override void DeactivateFX() => Show(false);

    void Show(bool isShown)
    {
        foreach (var item in GameObjects) item.IsOn = isShown;
    }
}
