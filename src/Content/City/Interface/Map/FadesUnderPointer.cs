using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A list that lies on the map. Whoever moves the pointer there means what is below it; where it just happened to lie, he wants to read.</summary>
sealed class FadesUnderPointer : Component
{
    const float Faint = 0.12f, Fades = 6;           // of its ink; shares of the way there in a second

    Element list = null!;
    Vector2 layAt;
    bool hasMoved;

    protected override void Created()
    {
        list = Object.Get<Element>();
        list.IsTouchable = false;
    }

    protected override void Enabled() => (layAt, hasMoved, list.Alpha) = (PointsAt, false, 1);

    protected override void Frame()
    {
        hasMoved |= PointsAt != layAt;
        bool isPointedAt = hasMoved && World.Screen.Hand == Hand.Keys && list.ScreenRect.Contains(PointsAt);
        list.Alpha = Blend.Linear(list.Alpha, isPointedAt ? Faint : 1, Clock.RealShare(Fades));
    }

    Vector2 PointsAt => World.Screen.Pointer(Pointer.Mouse).Position;
}
