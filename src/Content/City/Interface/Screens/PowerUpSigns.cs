using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What works for a while: a sign that darkens, and the time that is left. Pressed, it says what it is.</summary>
public sealed class PowerUpSigns : Element
{
    const float Size = 52;

    static readonly Template sign = new("PowerUpSign", static () =>
    {
        var status = new PowerUpTimeStatusItem { ShowDescriptionOnClick = true };
        var shade = new Picture { Tint = Palette.Black.Fade(0.6f), Radius = Skin.Strip, Filled = 0, FillsTowards = Direction.Up }.Fill();
        var (icon, time) = (new Icon("stamina", 30), new Text("", TextStyle.Strong));
        (status.ShowedImage, status.Filler, status.TimerText) = (icon, shade, time);
        return new Row(12)
        {
            status,
            new Element("Sign") { icon.Centre(), shade }.On(new Skin(12, Palette.Amber.Fade(0.35f))).Sized(Size),
            time,
        }.On(Skin.Glass).Padded(8, 8).Clickable(status.ShowDescription);
    });

    internal readonly Row Running = new(10);        // hidden while there is none

    public PowerUpSigns() : base("PowerUps")
    {
        Add(Running);
        Add(new PowerUpTimeStatusPanel { ContentContainer = Running, StatusItemPrefab = sign });
    }

    /// <summary>Over everything else of the game.</summary>
    public static Element Description()
    {
        var words = new Text("") { IsParagraph = true };
        var sheet = new Column(0) { words }.On(Skin.Floating).In(Palette.Black).Padded(24, 16).Wide(380).Centre();
        return new Element("Description") { sheet, new UIDescriptor { Container = sheet, DescriptionText = words } }.Fill();
    }
}
