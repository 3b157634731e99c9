/// <summary>A list that designers fill: stats, stations, roads. It outlives scenes and is shared by all who read it.</summary>
public abstract class BaseListScriptable<T>
{
    public List<T> m_Details = [];

    public int Count => m_Details.Count;

    public T Item(int index) => m_Details[index];

    public void Add(T entry) => m_Details.Add(entry);

    public void Clear() => m_Details.Clear();
}
