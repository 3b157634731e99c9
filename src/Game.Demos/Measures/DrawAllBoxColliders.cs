/// <summary>Shows what is solid below an object, where the models hide it.</summary>
public sealed class DrawAllBoxColliders : Component
{
    public Colour m_Color = new(1, 1, 1);
    public bool m_Draw;

    readonly List<BoxCollider> boxes = [];

    protected override void Frame()
    {
        if (!m_Draw) return;
        boxes.Clear();
        Object.FindAllBelow(boxes);
        World.Graphics.Debug.IsOn = true;
        foreach (var box in boxes) World.Graphics.Debug.Box(box.Bounds, m_Color);
    }
}
