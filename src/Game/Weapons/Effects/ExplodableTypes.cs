namespace Game.Effects;

/// <summary>What a blast does with the things it reaches.</summary>
enum ExplodableTypes { None, Rigidbody, HitEntity, BodyPartDMGReceiver, PDO, Ragdoll }
