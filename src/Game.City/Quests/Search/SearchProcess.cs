/*
 * Initialize creates a fixed set of marks, and each Processing pass fetches the things in use from
 * the pool, sorts them by distance to the player and gives the marks to the nearest that meet
 * Condition. Release hands the marks back. Initialize has to come first, since the buffer and the
 * list of marks are empty until then.
 */
namespace Game.GlobalComponent.Qwest;

/// <summary>Keeps a few signs over the nearest things of a kind that meet a condition.</summary>
public class SearchProcess<T>(Predicate<T> condition) : ISeachProcess where T : Component
{
    public const int C_ARRAY_SIZE = 200;            // more are never looked at

    public int countMarks = 10;
    public string markType = "Kill";
    public Predicate<T> Condition = condition;

    readonly DistanceComparer<T> comparer = new();
    readonly List<MarkContainer> containersMarks = [];
    T[] m_Founded = [];

    public SearchProcess() : this(static _ => true) { }

    public virtual void Initialize()
    {
        m_Founded = new T[C_ARRAY_SIZE];
        for (int i = 0; i < countMarks; i++) containersMarks.Add(UIMarkManager.Instance.AddDinamicMark(null, markType));
    }

    public virtual void Processing()
    {
        int count = PoolManager.Instance.GetItemInUse(m_Founded);
        comparer.playerPosition = PlayerInteractionsManager.Instance.GetPlayerPosition();
        // Only the first count entries belong to this pass, so neither the sort nor the loop goes
        // beyond them.
        Array.Sort(m_Founded, 0, count, comparer);
        int marked = 0;
        for (int i = 0; i < count && marked < containersMarks.Count; i++)
            if (Condition(m_Founded[i])) containersMarks[marked++].Target = m_Founded[i].Transform;
        // With 10 marks and 4 matches the last 6 lose their target, or they would stay on things
        // from an earlier pass.
        for (; marked < containersMarks.Count; marked++) containersMarks[marked].Target = null;
    }

    public virtual void Release()
    {
        if (!UIMarkManager.InstanceExist) return;
        foreach (var mark in containersMarks) UIMarkManager.Instance.RemoveDinamicMarks(mark);
    }
}
