using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Good and bad news on the dark glass over a running game.</summary>
static class RunInk
{
    public static readonly Colour Good = Colour.FromHex(0x6DF08A), Bad = Colour.FromHex(0xFF8F86);

    public static readonly TextStyle Figure = new(76, Weight.Bold, 1, -0.04f);
}
