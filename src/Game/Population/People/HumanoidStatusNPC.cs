namespace Game.Enemy;

/// <summary>The health of somebody on two legs, who can be knocked over.</summary>
public abstract class HumanoidStatusNPC : BaseStatusNPC
{
    public bool Ragdollable = true;

    /// <summary>He forgets his business and fights.</summary>
    public abstract void Provoke(HitEntity attacker);

    public abstract void ReplaceOnRagdoll(bool canWakeUp, Vector3 force);

    /// <summary>With the health that is left to him.</summary>
    public abstract void ReplaceOnRagdoll(float health, out SceneObject initedRagdoll);
}
