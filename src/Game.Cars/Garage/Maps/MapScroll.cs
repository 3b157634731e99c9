using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Cards side by side that follow the finger. Let go, it glides on and brings the nearest one to the middle.</summary>
public sealed class MapScroll : Element
{
    public float Apart = 500;               // units that a finger moves from card to card
    public float momentumAmount = 6;        // how far it glides on: 0 not at all

    const float Glide = 0.3f;               // seconds to the middle

    Eased place = new(0);
    float dragged, speed;

    public MapScroll() => Catches = true;

    /// <summary>Cards between the first one and what is in the middle now.</summary>
    public float Middle => place.At(Now) + dragged;

    public void CentreOn(int card, bool atOnce = false)
    {
        place = new(Middle);
        dragged = 0;
        if (atOnce) place.Jump(card);
        else place.To(card, Glide, Ease.OutQuint, Now);
    }

    protected override bool Drags => true;

    protected override void PointerDragged(Pointer pointer)
    {
        float by = -pointer.Change.X / Apart;
        dragged += by;
        speed = by / MathF.Max(Clock.RealFrameTime, 0.001f);
        base.PointerDragged(pointer);
    }

    protected override void PointerDropped(Pointer pointer)
    {
        int last = Object.Children.Count - 1;
        CentreOn(Math.Clamp((int)MathF.Round(Middle + speed * momentumAmount * 0.02f), 0, Math.Max(last, 0)));
        base.PointerDropped(pointer);
    }

    protected override bool WheelTurned(float turns)
    {
        CentreOn(Math.Clamp((int)place.Goal - MathF.Sign(turns), 0, Object.Children.Count - 1));
        return true;
    }
}
