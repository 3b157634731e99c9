namespace Game.Cars;

/// <summary>While it is on, parts of a model are gone, since something else stands in their place.</summary>
public sealed class MakesRoom : Component
{
    public required Transform[] Parts;

    protected override void Enabled() => Scale(PartKeeperSimple.Gone);
    protected override void Disabled() => Scale(1);

    void Scale(float size)
    {
        foreach (var part in Parts) part.LocalScale = new(size);
    }
}
