/*
 * Lists the stations and their songs in a scrolling column, with music of its own while the page
 * is on. CreditsManager gets the station list, the two templates for the lines and the column to
 * put them in.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

public sealed class CreditsPage : Column
{
    static readonly Template station = new("Station", static () =>
    {
        var (logo, name) = (new Icon("radio", 34), new Text("", TextStyle.SmallHeading));
        return new Row(16) { logo, name, new BonusInfoPrimitive { m_Icon = logo, m_Label = name } }.High(64).Aligned(0, 0.8f);
    });

    /// <summary>
    /// The space of 50 matches the station's icon of 34 and the gap of 16 after it, which sets
    /// songs in below their station's name.
    /// </summary>
    static readonly Template track = new("Track", static () =>
    {
        var name = new Text("", ink: Palette.AsphaltLight);
        return new Row { new Space(50), name, new BonusInfoPrimitive { m_Label = name } }.High(36);
    });

    public CreditsPage() : base(0)
    {
        // Shared by the scroll view and the manager, so that lines added later scroll too.
        var songs = new Column();
        Add(new Text("Music on the air", TextStyle.Heading), new Space(10));
        Add(new ScrollView(songs).Growing());
        Add(new CreditsManager { m_StationList = Stations.List, m_Content = songs, m_StationViewObject = station, m_TrackViewObject = track });
        Add(new CreditsMusic());
        Add(new Space(20), new Text("Set in Inter, a typeface under the SIL Open Font License.", TextStyle.Small, Palette.AsphaltLight));
    }
}
