using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The area on which one drags to look around the car.</summary>
public sealed class CameraRotateButton : Component
{
    public CameraRotateAroundObject pivot = null!;

    const float UnitsOfTheScreen = 540;                 // make one unit of the way: the height of the screen is two

    Pointer? holds;

    protected override void Created()
    {
        var area = Object.Get<Element>();
        area.Pressed += Press;
        area.Released += _ => Release();
        area.Dragged += static _ => { };                // or a list below would take the drag
    }

    protected override void Disabled() => Release();

    void Press(Pointer pointer)
    {
        if (pointer.IsKey) return;
        holds = pointer;
        pivot.Begin(Place(pointer));
        pivot.touched = true;
    }

    void Release()
    {
        holds = null;
        pivot.touched = false;
    }

    protected override void Frame()
    {
        if (holds != null) (pivot.xCurrent, pivot.yCurrent) = (Place(holds).X, Place(holds).Y);
    }

    static Vector2 Place(Pointer pointer) => pointer.Position / UnitsOfTheScreen;
}
