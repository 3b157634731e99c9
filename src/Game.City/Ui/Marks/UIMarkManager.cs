using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>
/// Signs on the screen over things of the world. One of them is always there for the goal of the marked quest; others come and go with
/// whoever asks for them.
/// </summary>
[Order(50)]         // when the camera has its place
public sealed class UIMarkManager : Component
{
    const float BesideScreen = 20;          // screens below: where signs of what isn't in the picture go
    public const float SamePlace = 4;       // metres within which one sign is enough
    const float Slim = 66;                  // units: side by side they need less room

    public required MarkContainer m_StaticMark;
    public required MarkDetails[] m_MarksData;
    public required Element m_MarkParent;
    public required Template m_UIMarkSimplePrefab;
    public SceneObject? m_DialogWindow;     // while it is shown, no sign is
    public Func<Vector2, float, Vector2>? FreePlace;    // moves one off what would cover it, by half of its own size

    static readonly PerWorld<UIMarkManager?> instance = new();

    readonly List<MarkContainer?> m_DinamicMarks = [];
    readonly List<(Vector2 Place, float Half)> taken = [];      // in this picture

    public static bool InstanceExist => instance.Living != null;
    public static UIMarkManager Instance => instance.Needed;

    public Transform? TargetStaticMark
    {
        get => m_StaticMark.Target;
        set => m_StaticMark.Target = value;
    }

    public bool IsCanViewMark => m_DialogWindow is not { IsActive: true };

    protected override void Created() => instance.Value = this;

    public void ActivateStaticMark(bool value) => m_StaticMark.mark.Rect.IsShown = value;

    public MarkContainer AddDinamicMark(Transform? target, string typeMark)
    {
        var details = Array.Find(m_MarksData, details => details.markType == typeMark)
            ?? throw new KeyNotFoundException($"There are no signs of the kind {typeMark}.");
        var view = m_UIMarkSimplePrefab.Build();
        m_MarkParent.Add(view);
        var mark = new MarkContainer(view.Get<UIMarkViewBase>()) { Target = target };
        mark.SetupMark(details);
        m_DinamicMarks.Add(mark);
        return mark;
    }

    /// <summary>Its slot stays until the end of the frame, since the list may be on its way.</summary>
    public void RemoveDinamicMarks(MarkContainer? mark)
    {
        int place = mark == null ? -1 : m_DinamicMarks.IndexOf(mark);
        if (place < 0) return;
        mark!.FreeResources();
        m_DinamicMarks[place] = null;
    }

    protected override void Late()
    {
        taken.Clear();
        if (World.Graphics.MainCamera is not { } camera) return;
        for (int i = 0; i < m_DinamicMarks.Count; i++)
            if (m_DinamicMarks[i] is { } mark) Update(mark, camera, mark.Target is { Object.IsActive: true });
        if (m_StaticMark.mark.Rect.IsActive)
            Update(m_StaticMark, camera, TargetStaticMark is { Object.IsAlive: true } goal && !HasSign(goal));
        m_DinamicMarks.RemoveAll(static mark => mark == null);
    }

    /// <summary>Whether another than this one shows that place already.</summary>
    public bool HasSignAt(Vector3 place, MarkContainer except)
    {
        if (m_StaticMark.mark.Rect.IsActive && IsThere(m_StaticMark)) return true;
        foreach (var mark in m_DinamicMarks)
            if (mark != null && mark != except && IsThere(mark)) return true;
        return false;

        bool IsThere(MarkContainer mark) => mark.Target is { Object.IsActive: true } target && Vector3.Distance(target.Position.Level, place.Level) < SamePlace;
    }

    /// <summary>
    /// Of two things in one direction the second has its sign above the first one's, and slips past it without a leap. Below it, it would hide whom he
    /// aims at.
    /// </summary>
    Vector2 Apart(Vector2 place, float half)
    {
        foreach (var (other, otherHalf) in taken)
        {
            float aside = (place.X - other.X) / Slim, least = (half + otherHalf) * MathF.Sqrt(MathF.Max(0, 1 - aside * aside));
            if (MathF.Abs(place.Y - other.Y) < least) place.Y = other.Y + (other.Y + least < World.Screen.Size.Y - half ? least : -least);
        }
        return place;
    }

    /// <summary>The same for a word that hangs in the picture.</summary>
    /// <param name="half">Of its size.</param>
    public Vector2 Below(Vector2 place, Vector2 half)
    {
        foreach (var (other, otherHalf) in taken)
            if (MathF.Abs(place.X - other.X) < half.X + Slim / 2 && MathF.Abs(place.Y - other.Y) < half.Y + otherHalf)
                place.Y = other.Y - half.Y - otherHalf;
        return place;
    }

    /// <summary>One over the other couldn't be read.</summary>
    bool HasSign(Transform goal)
    {
        foreach (var mark in m_DinamicMarks)
            if (mark?.Target == goal) return true;
        return false;
    }

    /// <summary>A quest's goal counts even in a part of the city that is switched off.</summary>
    void Update(MarkContainer mark, Camera camera, bool hasTarget)
    {
        bool isShown = hasTarget && IsCanViewMark;
        float distance = isShown ? Vector3.Distance(PlayerInteractionsManager.Instance.GetPlayerPosition(), mark.Target!.Position) : 0;
        isShown &= mark.MinDistanceView <= 0 || distance >= mark.MinDistanceView;
        mark.mark.Hide(!isShown);
        if (!isShown) return;
        Place(mark, camera);
        mark.mark.SetDistance(distance);
        (mark.mark as UIMarkView)?.UpdateDistanceLabel(distance);
    }

    /// <summary>What isn't in the picture has no sign there, and no distance without its sign either.</summary>
    void Place(MarkContainer mark, Camera camera)
    {
        var seen = camera.ToPicture(mark.Target!.Position + mark.offset);
        var (view, size) = (mark.mark.Rect, World.Screen.Size);
        var place = new Vector2(0, -BesideScreen) * size;
        if (seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: >= 0 })
        {
            float half = mark.mark.Half * mark.mark.Scale;
            place = Vector2.Clamp(new Vector2(seen.X, seen.Y) * size + Vector2.UnitY * mark.mark.Above * mark.mark.Scale, new(half), size - new Vector2(half));
            if (FreePlace != null) place = FreePlace(place, half);
            taken.Add((place = Apart(place, half), half));
        }
        view.Shift += place + Vector2.UnitY * mark.mark.Lift - view.Position;
    }
}
