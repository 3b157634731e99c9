/*
 * Lays out the graphics settings under a live picture: quality levels, full screen, view distance,
 * and cars and people. The lines hold only the controls; QualityButton, QualitySlider and
 * TrafficSlider, added to them as components, tie them to the settings. ApplyNow carries isInGame
 * to the first two.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class GraphicsPage : Column
{
    /// <summary>In the city changes show at once; in the menu they wait for it. The garage brings its own buttons for the levels.</summary>
    public GraphicsPage(bool isInGame, Element? levels = null)
    {
        levels ??= Levels(isInGame);
        var distance = new Slider(0, 1, 0) { new QualitySlider { ApplyNow = isInGame } };
        var traffic = new Slider(QualityManager.MinCountPedestrians, QualityManager.MaxCountPedestrians, QualityManager.MinCountPedestrians)
        {
            new TrafficSlider(),
        };
        // Whole numbers only, as one counts cars and people.
        traffic.Interval = 1;
        Add(new LivePicture().Growing(), new Space(28), new SettingLine("Quality", levels.Growing()));
        Add(new Text("\"Low\" also leaves fewer cars and people in the streets, until you want more of them below.", TextStyle.Small, Palette.AsphaltLight));
        Add(new FullScreenLine());
        // The slider's value is written as it is, without conversion: 250 reads "250 m".
        Add(SettingLine.Sliding("View distance", distance, static metres => $"{metres:0} m"));
        Add(SettingLine.Sliding("Cars and people", traffic, static most => $"{most:0}"));
    }

    static Row Levels(bool isInGame)
    {
        var levels = new Row(0).On(Skin.Choice).Padded(6, 6).High(72);
        foreach (var level in Enum.GetValues<QualityLvls>()) levels.Add(Level(level, isInGame));
        return levels;
    }

    /// <summary>
    /// The level's name is there twice, light on the option and black on the mark that covers it.
    /// QualityButton gets the mark as its OnStateObject, so the chosen level changes colour without
    /// touching the text.
    /// </summary>
    static Element Level(QualityLvls level, bool isInGame)
    {
        var mark = new Element("Mark") { Words(level, Palette.Black) }.On(Skin.Chosen).Fill();
        return new Option($"{level}")
        {
            Words(level, Palette.AsphaltLight),
            mark,
            new QualityButton { QualityLvl = level, ApplyNow = isInGame, OnStateObject = mark },
        }.High(60).Growing();
    }

    static Text Words(QualityLvls level, Colour ink) => new Text($"{level}", new TextStyle(23, Weight.Bold), ink).Centre();
}
