/*
 * Builds the rows from two templates whenever it is enabled and empties the container when it is
 * disabled. Each station gives a heading, then a row for every clip.
 */
using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>Lists the music of the game, station by station.</summary>
public sealed class CreditsManager : Component
{
    public MusicList m_StationList = null!;
    public Element m_Content = null!;
    public Template m_StationViewObject = null!, m_TrackViewObject = null!;     // each with a BonusInfoPrimitive

    protected override void Enabled()
    {
        // Goes first, so that rows already in the container don't stand there twice.
        m_Content.Object.Empty();
        foreach (var station in m_StationList.m_Details)
        {
            // Without clips the heading would stand over nothing.
            if (station.AudioClips.Length == 0) continue;
            var head = Add(m_StationViewObject);
            head.SetIcon(station.LogoSprite);
            head.SetLabel(station.Name.ToUpperInvariant());
            foreach (var clip in station.AudioClips) Add(m_TrackViewObject).SetLabel(clip.Title);
        }
    }

    protected override void Disabled() => m_Content.Object.Empty();

    BonusInfoPrimitive Add(Template row)
    {
        var built = row.Build();
        m_Content.Add(built);
        return built.Get<BonusInfoPrimitive>();
    }
}
