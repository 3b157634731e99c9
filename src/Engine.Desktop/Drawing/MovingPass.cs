namespace RooftopRedline.Engine.Desktop;

/// <summary>What moves is drawn in this order.</summary>
enum MovingPass
{
    Solid,
    Opening,            // solid but for what of it hides whom the camera follows
    Panes,              // of what is solid otherwise
    Outlined,           // what is in the way of the eye
    Faded,              // darkens no corners: one would see a stain where somebody has all but vanished
}
