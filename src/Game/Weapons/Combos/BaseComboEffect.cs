/// <summary>What a combo earns.</summary>
public abstract class BaseComboEffect : BaseBuff
{
    public bool MultAsStackCount;                       // a long combo counts as that many stacks at once
    public bool IsFinisher;                             // ends the others, and no combo counts while it lasts

    protected static Player Hero => PlayerManager.Instance.Player;

    public virtual void StartEffect(ComboManager.ComboInfo info)
    {
        if (MultAsStackCount) currStacks = info.ComboMultiplier;
        StartEffect();
    }

    protected float Raised(float value, float percentPerStack) => value * (1 + percentPerStack * currStacks / 100);
}
