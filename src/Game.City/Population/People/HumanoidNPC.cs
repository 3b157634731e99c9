namespace Game.Enemy;

/// <summary>Somebody on two legs.</summary>
public sealed class HumanoidNPC : BaseNPC
{
    /// <summary>His clip calls it when his fists meet the ground.</summary>
    public void Smash() => (CurrentController as SmartHumanoidController)?.AnimationController.Smash(StatusNpc, Object);
}
