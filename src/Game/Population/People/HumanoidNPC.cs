namespace Game.Enemy;

/// <summary>Somebody on two legs.</summary>
public sealed class HumanoidNPC : BaseNPC;
