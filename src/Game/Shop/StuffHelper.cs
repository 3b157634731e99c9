namespace Game.Shop;

/// <summary>What a hero, or his ragdoll, wears.</summary>
public sealed class StuffHelper : Component
{
    public List<Template> DefaultClotheses = [];        // unless he has put on something else
}
