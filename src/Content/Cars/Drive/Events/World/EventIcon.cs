using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Words over an event, readable from wherever one comes.</summary>
static class EventIcon
{
    const float Height = 9.2f, CameraHeight = 4.9f;         // metres above the road
    const float Before = 3.5f;          // metres towards the eye: it looks down, which alone would tilt words into the pillar of light
    const float Legible = 75;           // times their height: from there on they would only lie over each other

    static readonly Colour white = Colour.FromHex(0xFFFFFF), red = Colour.FromHex(0xFF8F86), gold = Colour.FromHex(0xFFB02E);

    public static SceneObject Build(EventKind kind) => kind.IsRun ? BuildTitle(kind.Title) : BuildCamera();

    static SceneObject BuildTitle(string title)
    {
        var words = Words(Height, 1.1f, white, title);
        return new("Icon") { new EventIconRotator(), words, new GivesWay(words.Get<WorldText>()) };
    }

    static SceneObject BuildCamera()
    {
        var name = Words(CameraHeight, 0.34f, white);
        var (wants, pays) = (Words(CameraHeight - 0.55f, 0.6f, red), Words(CameraHeight - 1.05f, 0.4f, gold));
        return new("Icon")
        {
            new EventIconRotator(), name, wants, pays, new GivesWay(name.Get<WorldText>(), wants.Get<WorldText>(), pays.Get<WorldText>()),
            new EventIconKeeper
            {
                eventNameLabel = name.Get<WorldText>(), eventPurposeLabel = wants.Get<WorldText>(), eventCashLabel = pays.Get<WorldText>(),
            },
        };
    }

    static SceneObject Words(float height, float size, Colour colour, string words = "")
        => new("Words", new(0, height, -Before)) { new WorldText { Height = size, Colour = colour, Text = words, Reach = size * Legible, HasPlate = true } };
}
