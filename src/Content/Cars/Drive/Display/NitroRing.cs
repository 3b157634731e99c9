using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The nitro that is left, inside the rev counter of a dial.</summary>
sealed class NitroRing : Element
{
    const float From = -125.5f, To = 125.5f;        // degrees from the top, as the rev counter around it
    const float Radius = 139;

    static readonly Vector2 middle = new(195, 127.5f);

    readonly Func<RoadCar?> car;

    public NitroRing(Func<RoadCar?> car) : base("Nitro")
    {
        this.car = car;
        this.Fill();
    }

    protected override void Draw(Quads quads)
    {
        base.Draw(quads);
        quads.Arc(middle, Radius + 1, 8, From, To, Palette.Black.Fade(0.4f));
        float left = (car()?.NoS ?? 0) / CarPerformance.maxNosTank;
        if (left > 0) quads.Arc(middle, Radius, 6, From, Blend.Linear(From, To, left), Palette.Cyan);
    }
}
