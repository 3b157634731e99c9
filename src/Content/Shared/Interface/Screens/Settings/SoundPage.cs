/*
 * Lays out the volume lines and, below them, a card for each radio station with a word about its
 * host. Volume and the private Card build the pieces, and the constructor puts them in order. A
 * caller that passes a slider for the cars gets one more line and another heading.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class SoundPage : Column
{
    /// <summary>Station by station.</summary>
    static readonly string[] hosts =
    [
        "Viola has a low voice and is never in a hurry. She announces sunsets like trains.",
        "Two-Sugars broadcasts from behind his till, and chuckles before the joke.",
        "Kit is out of breath and half whispers: the transmitter moves every night.",
        "Marea greets somebody in every sentence and claps on the two and the four.",
    ];

    /// <param name="ofCars">How loud music is in garage and drives, as a share of all music.</param>
    public SoundPage(Slider? ofCars = null)
    {
        Add(Volume("Sound", SoundManager.SoundType.Sound), Volume("Music", SoundManager.SoundType.Music));
        if (ofCars != null) Add(SettingLine.Sliding("Music with the cars", ofCars, Percent));
        Add(new Space(56), new Text(ofCars == null ? "On the air" : "On the air in the city", TextStyle.Heading), new Space(28));
        var cards = new Grid(2, 24);
        // Matched by position: text i belongs to station i of Stations.List, so both must keep the
        // same order and grow together. A station without a text would get no card.
        for (int i = 0; i < hosts.Length; i++) cards.Add(Card(Stations.List.Item(i), hosts[i]));
        Add(cards);
    }

    static string Percent(float share) => $"{share * 100:0} %";

    public static SettingLine Volume(string name, SoundManager.SoundType type)
    {
        // The toggle is given this very slider and the same type, so that both halves of a line
        // work on one kind of sound.
        var slider = new Slider(0, 1, 1) { new SoundSliderController { SoundType = type } };
        return SettingLine.Sliding(name, slider, Percent,
            new Toggle { new SoundButtonToggle { Type = type, ValueSlider = slider } });
    }

    static Element Card(RadioStation station, string host) => new Row(28)
    {
        new Icon(station.LogoSprite, 64, Palette.Red),
        new Column(6) { new Text(station.Name, TextStyle.SmallHeading), new Text(host, ink: Palette.AsphaltLight) { IsParagraph = true } }.Growing(),
    }.On(Skin.Card).Padded(32, 28).High(180);
}
