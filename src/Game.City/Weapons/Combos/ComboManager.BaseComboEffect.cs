public sealed partial class ComboManager
{
    /// <summary>What a combo earns.</summary>
    public abstract class BaseComboEffect : BaseBuff
    {
        public bool MultAsStackCount;                       // a long combo counts as that many stacks at once, and this kill as one more
        public bool IsFinisher;                             // ends the others, and no combo counts while it lasts

        protected static Player Hero => PlayerManager.Instance.Player;

        /// <summary>A combo longer than the buff has stacks is worth all of them.</summary>
        public virtual void StartEffect(ComboInfo info)
        {
            if (MultAsStackCount) currStacks = Math.Min(info.ComboMultiplier, MaxStacks - 1);
            StartEffect();
        }

        public virtual void StopEffect(ComboInfo info) => StopEffect();

        protected float Raised(float value, float percentPerStack) => value * (1 + percentPerStack * currStacks / 100);
    }
}
