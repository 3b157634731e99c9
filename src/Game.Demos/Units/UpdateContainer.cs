/// <summary>All units that one loop moves. Who is switched off keeps his place.</summary>
public sealed class UpdateContainer
{
    public readonly List<SimpleUnit> m_Details = [];

    readonly HashSet<SimpleUnit> known = [];

    public void Add(SimpleUnit unit)
    {
        if (known.Add(unit)) m_Details.Add(unit);
    }

    public void Remove(SimpleUnit unit)
    {
        if (known.Remove(unit)) m_Details.Remove(unit);
    }
}
