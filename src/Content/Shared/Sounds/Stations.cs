/*
 * Puts together the radio's stations and their tracks. List hands out what Build has made for the
 * world; Build calls Station for each station, and that calls Track for each song and for the
 * jingle.
 */
namespace RooftopRedline.Content;

/// <summary>What one can hear on the radio of Marisol Bay.</summary>
public static class Stations
{
    /// <summary>
    /// Kept by world, because the tracks in it come from the assets of the current one.
    /// </summary>
    static readonly PerWorld<MusicList> list = new(Build);

    public static MusicList List => list.Value;

    /// <summary>
    /// SoundPage finds the text for each host by its place in this list, so stations can't be
    /// reordered here alone.
    /// </summary>
    static MusicList Build() => new()
    {
        m_Details =
        [
            Station("Amber Coast", "music", "jingle_amber_coast",
                ("amber_low_sun_avenue", "Low Sun Avenue"), ("amber_glass_elevator", "Glass Elevator"),
                ("amber_ferry_lights", "Ferry Lights")),
            Station("Corner Groove", "shop", "jingle_corner_groove", ("corner_two_sugars", "Two Sugars"), ("corner_shop_strut", "Corner Shop Strut"),
                ("corner_roof_laundry", "Laundry on the Roof")),
            Station("Breakwater", "port", "jingle_breakwater", ("breakwater_redline", "Redline"), ("breakwater_stairwell", "Stairwell"),
                ("breakwater_quay_nine", "Sky over Quay Nine")),
            Station("Ola Roja", "radio", "jingle_ola_roja",
                ("ola_ola_roja", "Ola Roja"), ("ola_muelle_siete", "Muelle Siete"), ("ola_papaya_motor", "Papaya Motor")),
        ],
    };

    static RadioStation Station(string name, string logo, string jingle, params ReadOnlySpan<(string File, string Title)> songs)
    {
        var clips = new List<Sound>();
        foreach (var (file, title) in songs) clips.Add(Track(file, title));
        // The jingle comes after the songs: three songs make four clips, the last of Breakwater's
        // titled "This is Breakwater".
        clips.Add(Track(jingle, $"This is {name}"));
        return new() { Name = name, LogoSprite = logo, AudioClips = [.. clips] };
    }

    static Sound Track(string file, string title)
    {
        var track = World.Current.Assets.Get<Sound>("Music/" + file);
        track.Title = title;
        return track;
    }
}
