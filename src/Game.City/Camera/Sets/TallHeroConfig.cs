namespace Game.Character;

/// <summary>The numbers of the camera behind a hero who is twice as tall, and for while he is low as a car.</summary>
public sealed class TallHeroConfig : ThirdPersonConfigBIG
{
    protected override void BuildSets()
    {
        base.BuildSets();
        AddSet("Car");
    }
}
