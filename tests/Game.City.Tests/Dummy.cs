namespace Game.Tests;

/// <summary>Somebody who can be hurt, and does nothing about it.</summary>
sealed class Dummy : HitEntity
{
    public Dummy() => Faction = Faction.Gang;

    /// <summary>As large as people are.</summary>
    public static SceneObject Standing(string name, Vector3 place, float health = 1000, Faction faction = Faction.Gang)
        => new(name, place, layer: Layers.Character)
        {
            new Body { Mass = 80, IsKinematic = true }, new CapsuleCollider(0.3f, 1.8f) { Centre = new(0, 0.9f, 0) },
            new Dummy { Faction = faction, Health = { Max = health }, NpcShootVectorOffset = new(0, 1.3f, 0) },
        };

    protected override void Created()
    {
        base.Created();
        Initialization(setUpHealth: true, registerIManager: true);
    }
}
