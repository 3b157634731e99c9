/*
 * Checks how loud things are and which sound plays, from the settings of SoundManager down to
 * single sources. Most expected numbers are products of several volumes, so a change to one factor
 * shows up here. The tests cover muting, music across scenes, followers of the volume, pooled
 * sounds at a point, and radio stations that go on while another one is heard.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Tests;

public sealed class SoundTests
{
    static readonly Template point = new("Point", static () => new SceneObject("Point") { new SoundSource() });

    static Sound Clip(string name) => World.Current.Assets.Get<Sound>("Sounds/" + name);

    [Fact]
    public void PausesSilenceTheGameAndNothingElse()
    {
        using var play = PlaySession.Open();
        // -1 is no volume, so a handler that wasn't called shows up in the comparison.
        float sound = -1, game = -1;
        SoundManager.instance.SoundChanged += level => sound = level;
        SoundManager.instance.GameSoundChanged += level => game = level;
        SoundManager.instance.SetSoundValue(0.5f);
        SoundManager.instance.GameSoundMuted = true;
        Assert.Equal((0.5f, 0), (sound, game));
        // Muting brings the game's level to 0 for listeners, but the chosen volume of 0.5 is kept
        // and is also what gets stored.
        Assert.Equal(0.5f, SoundManager.instance.GetValueByType(SoundManager.SoundType.GameSound));
        Assert.Equal("""{"$content":0.5,"$type":"System.Double"}""", play.Store.GetText("v1_3_SoundVolume"));
    }

    /// <summary>The garage borrows the city's source of music, and a paused city has no sounds.</summary>
    [Fact]
    public void BothGamesAreAsLoudAsThePlayerWantsWhereverHeComesFrom()
    {
        using var play = PlaySession.Open("Game");
        var (audio, music) = (play.World.Audio, BackgroundMusic.Instance.GetAudioSource());
        SoundManager.instance.SetMusicValue(0.5f);
        foreach (string scene in (string[])["MainGarage", "Game"])
        {
            // Paused before each journey, so the effects start from 0 and must be back at 1 in the
            // next scene.
            GameplayUtils.PauseGame();
            Assert.Equal(0, audio[SoundGroup.Effects]);
            var load = play.World.Scenes.Load(scene);
            play.AdvanceUntil(() => load.IsDone, atMost: 60);
            play.Advance(0.5f);
            // A source in the Direct group isn't scaled by a group's volume, so its factor is 1.
            // Otherwise what one hears is the source's volume times its group's.
            float own = music.Group == SoundGroup.Direct ? 1 : audio[music.Group];
            // With the music set to 0.5, the city plays it at 0.25 and the garage at 0.5.
            Assert.Equal((1, scene == "Game" ? 0.25f : 0.5f), (audio[SoundGroup.Effects], music.Volume * own));
        }
    }

    [Fact]
    public void AFollowerHearsOfBothVolumes()
    {
        var source = new SoundSource();
        using var play = PlaySession.Open(new SceneObject("Radio") { source, new BaseSoundController { VolumeEffect = 0.5f, IsMusicPlayer = true } });
        SoundManager.instance.SetSoundValue(0.8f);
        SoundManager.instance.SetMusicValue(0.5f);
        // 0.8 for sound × 0.5 for music × 0.5 of its own = 0.2.
        Assert.Equal(0.2f, source.Volume, tolerance: 0.0001f);
        source.Object.DestroyNow();
        SoundManager.instance.SetMusicValue(1);
        // A follower that still listened would set 0.8 × 1 × 0.5 = 0.4, so an unchanged 0.2 shows
        // that it stopped with its object.
        Assert.Equal(0.2f, source.Volume, tolerance: 0.0001f);
    }

    [Fact]
    public void PointSoundsAreAsLoudAsTheirMomentAndGoBack()
    {
        var sounds = new PointSoundManager { pointSound = point, SamplePointSound3D = point, Volume = 0.8f };
        using var play = PlaySession.Open(new SceneObject("Services") { new PoolManager(), sounds });
        // Two entries share the name, and the first has no clip, so the second has to be played.
        // Its loudness is 0.8 of the manager × 0.5 of the entry × 0.5 of the setting = 0.2.
        sounds.AudioClips = [new("Fail", TypeOfSound.Fail, null), new("Fail", TypeOfSound.Fail, Clip("kick_1"), 0.5f)];
        SoundManager.instance.SetSoundValue(0.5f);

        sounds.PlaySoundAtPoint(new(1, 2, 3), "Fail");
        var playing = play.Find<SoundSource>();
        Assert.Equal((0.2f, new Vector3(1, 2, 3)), (playing.Volume, playing.Transform.Position));
        // A moment after the clip's end its source must be back in the pool.
        play.Advance(Clip("kick_1").Length + 0.1f);
        Assert.Equal(0, PoolManager.Instance.ItemInUseCount);

        for (int i = 0; i < 150; i++) sounds.PlaySoundAtPoint(default, Clip("kick_1"), 1);       // more than there may be: the others aren't heard
        Assert.Equal(100, PoolManager.Instance.ItemInUseCount);
    }

    /// <summary>
    /// The song is left at second 20. After 30 seconds it must stand at 50; after 110 it would be
    /// at 130, and -1 says that another song is expected.
    /// </summary>
    [Theory]
    [InlineData(30, 50)]            // 20 s into the song, back 30 s later
    [InlineData(110, -1)]           // nearly over by then: another song
    public void StationsGoOnWhileOneIsAway(float away, float place)
    {
        var lines = new Messages();
        var music = new SoundSource();
        var radio = new RadioManager { m_Stations = new() };
        using var play = PlaySession.Open(new SceneObject("Services") { new PoolManager(), radio },
            new SceneObject("UI") { lines.Log, new Canvas { lines } },
            new SceneObject("Music") { music, new BackgroundMusic() });
        Sound[] songs = [World.Current.Assets.Get<Sound>("Music/amber_low_sun_avenue"), World.Current.Assets.Get<Sound>("Music/amber_ferry_lights")];
        radio.m_Stations.Add(new() { Name = "One", AudioClips = songs });
        // A station without songs: switching to it silences the music, which makes it the place to
        // be while "One" goes on unheard.
        radio.m_Stations.Add(new() { Name = "None" });
        radio.EnableRadio();
        // Makes sure that the station with songs is the one playing, so that the next switch leads
        // to silence and the one after that leads back.
        if (!music.IsPlaying) radio.NextStation();

        music.Position = 20;
        var song = music.Sound!;
        radio.NextStation();
        Assert.False(music.IsPlaying);
        play.Advance(away);
        radio.NextStation();
        bool isSame = music.Sound == song;
        Assert.Equal(place >= 0, isSame);
        if (isSame) Assert.Equal(place, music.Position, tolerance: 0.1);
    }
}
