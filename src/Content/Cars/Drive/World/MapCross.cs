namespace RooftopRedline.Content;

/// <summary>Shows its cross as soon as the piece is found on which it is drawn.</summary>
sealed class MapCross(string piece) : Component
{
    const float LooksEvery = 0.5f;          // seconds

    protected override void Created() => Every(LooksEvery, Look, first: 0);

    void Look() => Object.Child("Cross")!.IsOn = Saved.Int(piece) == 1;
}
