/*
 * Plays stations through the one sound source of BackgroundMusic, borrowed in EnableRadio, which
 * has to run before a station can be changed. Turn notes when and where a station was left, and
 * EnableStation works out from this how far its clip would have got by now. While the radio is on,
 * Frame turns the player's input into station changes and Step follows a finished clip with
 * another.
 */
using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent;

/// <summary>The radio of every car. Its stations go on while one is away.</summary>
public sealed class RadioManager : Component
{
    public Element? RadioPanel;
    public Icon? RadioLogoImage;
    public Text? RadioNameText;
    public MusicList m_Stations = null!;

    /// <summary>Other music plays: the radio stays off.</summary>
    public bool BlockRadio;

    const double ClipOffset = 1.5;          // seconds; a rest shorter than this isn't worth tuning in for

    static readonly PerWorld<RadioManager?> instance = new();
    static readonly PerWorld<Func<bool>?> isInReach = new();

    /// <summary>
    /// Null until EnableRadio has run for the first time.
    /// </summary>
    SoundSource audioSource = null!;
    int currentRadioIndex;
    bool isPlay;
    /// <summary>
    /// Input of the last frame with the radio on; its sign gives the direction once the control is
    /// back at zero.
    /// </summary>
    float prevRadioInput;

    public static RadioManager? Instance => instance.Value;

    /// <summary>Whether the player sits where a radio is. The game with the cars answers.</summary>
    public static Func<bool>? IsInReach
    {
        get => isInReach.Value;
        set => isInReach.Value = value;
    }

    RadioStation Station => m_Stations.Item(currentRadioIndex);

    protected override void Created() => instance.Value = this;

    protected override void Destroyed() => instance.Value = null;

    // ---- on and off ----------------------------------------------------------------------------------------------------

    public void EnableRadio()
    {
        if (BlockRadio) return;
        RadioPanel?.IsShown = true;
        isPlay = true;
        audioSource = BackgroundMusic.Instance.GetAudioSource();
        currentRadioIndex = World.Random.Below(0, m_Stations.Count);
        EnableStation();
    }

    public void DisableRadio()
    {
        // The source is shared, so stopping it while the radio is off would cut off other music.
        if (!isPlay) return;
        RadioPanel?.IsShown = false;
        isPlay = false;
        audioSource.Stop();
    }

    // ---- stations ------------------------------------------------------------------------------------------------------

    public void NextStation() => Turn(1);

    public void PrevStation() => Turn(-1);

    void Turn(int by)
    {
        DisableStation();
        // Adding the count keeps the remainder from going negative: with 5 stations, one back from
        // 0 gives 4 % 5 = 4.
        currentRadioIndex = (currentRadioIndex + by + m_Stations.Count) % m_Stations.Count;
        EnableStation();
    }

    void DisableStation() => (Station.LastTime, Station.LastClipTime) = (Clock.StepTime, audioSource.Position);

    void EnableStation()
    {
        var station = Station;
        RadioLogoImage?.Sign = station.LogoSprite;
        RadioNameText?.Value = station.Name;
        if (RadioPanel is not { IsActive: true }) InGameLogManager.Instance.RegisterNewMessage(MessageType.RadioName, station.Name);
        if (station.AudioClips.Length == 0)
        {
            audioSource.Stop();
            return;
        }
        double elapsed = Clock.StepTime - station.LastTime;
        // A 200 s clip left at 150 s has 50 s to go: after 30 s away it resumes at 180, after 49 s
        // (50.5 with the offset) another is chosen.
        bool stillPlays = elapsed + ClipOffset < station.CurrentClip.Length - station.LastClipTime;
        if (!stillPlays || !station.StationEnabled) station.CurrentClipIndex = OtherClip(station);
        TurnClipFromPlace(stillPlays ? elapsed + station.LastClipTime : 0);
        station.StationEnabled = true;
    }

    /// <summary>Somewhere in the song, if no place is given.</summary>
    void TurnClipFromPlace(double timeOffset)
    {
        var clip = Station.CurrentClip;
        // Not below 0, as Math.Clamp throws when its upper bound is under the lower one, which a
        // clip shorter than the offset would cause.
        double latest = Math.Max(0, clip.Length - ClipOffset);
        Play(clip, timeOffset != 0 ? Math.Clamp(timeOffset, 0, latest) : World.Random.Between(0, (float)latest));
    }

    void Play(Sound clip, double from)
    {
        audioSource.Stop();
        (audioSource.Sound, audioSource.Loops, audioSource.Position) = (clip, false, from);
        audioSource.Play();
    }

    /// <summary>
    /// Draws from one number fewer than there are clips and skips the current one: with 4 clips and
    /// current 1, a draw of 0 stays, 1 and 2 become 2 and 3.
    /// </summary>
    int OtherClip(RadioStation station)
    {
        int count = station.AudioClips.Length;
        if (count < 2) return 0;
        int other = World.Random.Below(0, count - 1);
        return other < station.CurrentClipIndex ? other : other + 1;
    }

    // ---- while it is on ------------------------------------------------------------------------------------------------

    /// <summary>A station changes when the control is let go.</summary>
    protected override void Frame()
    {
        if (!isPlay) return;
        float input = World.Input.Registry.Axis("Radio");
        if (input == 0 && prevRadioInput > 0) NextStation();
        else if (input == 0 && prevRadioInput < 0) PrevStation();
        prevRadioInput = input;
    }

    protected override void Step()
    {
        // Clips don't loop, so a silent source means the clip has ended. A station without clips
        // has to be left out, since CurrentClip would index an empty array.
        if (!isPlay || audioSource.IsPlaying || Station.AudioClips.Length == 0) return;
        Station.CurrentClipIndex = OtherClip(Station);
        Play(Station.CurrentClip, 0);
    }
}
