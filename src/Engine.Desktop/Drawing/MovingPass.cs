namespace RooftopRedline.Engine.Desktop;

/// <summary>What moves is drawn in this order.</summary>
enum MovingPass
{
    Solid,
    Panes,              // of what is solid otherwise
    Faded,              // darkens no corners: one would see a stain where somebody has all but vanished
}
