/// <summary>What moves leaves a streak behind while it lasts.</summary>
public sealed class TrailedComboVFX : BaseComboVFX
{
    public Trail[] Trails = [];                         // each on an object of its own, which is off until then

    protected override void ActivateFX()
    {
        base.ActivateFX();
        foreach (var trail in Trails) trail.Object.IsOn = true;
    }

    protected override void DeactivateFX()
    {
        base.DeactivateFX();
        foreach (var trail in Trails) trail.Object.IsOn = false;
    }
}
