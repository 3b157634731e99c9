using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A list that lies on the map. Whoever points there means what is below it.</summary>
sealed class FadesUnderPointer : Component
{
    const float Faint = 0.12f, Fades = 6;           // of its ink; shares of the way there in a second

    Element list = null!;

    protected override void Created()
    {
        list = Object.Get<Element>();
        list.IsTouchable = false;
    }

    protected override void Frame()
    {
        bool isPointedAt = World.Screen.Hand == Hand.Keys && list.ScreenRect.Contains(World.Screen.Pointer(Pointer.Mouse).Position);
        list.Alpha = Blend.Linear(list.Alpha, isPointedAt ? Faint : 1, Clock.RealShare(Fades));
    }
}
