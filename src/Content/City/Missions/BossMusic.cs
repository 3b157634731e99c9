using Game.Mission.Boss;

namespace RooftopRedline.Content;

/// <summary>Each boss has its music. Before it wakes and after it has fallen another one plays, wide and careful.</summary>
sealed class BossMusic(string music) : Component
{
    const float Fading = 0.7f;                          // of the whole, a second
    const float Begins = 3;                             // seconds after the hero has come

    readonly SoundSource calm = Loop("arena_calm"), fight = Loop(music);
    BossHitEntity health = null!;
    double came;
    float isFight;

    static SoundSource Loop(string name) => new() { Path = "Music/" + name, Loops = true, IsFlat = true, Group = SoundGroup.Direct, Volume = 0 };

    protected override void Created()
    {
        Object.Add(calm);
        Object.Add(fight);
    }

    protected override void Started()
    {
        (health, came) = (Object.Get<BossHitEntity>(), Clock.GameTime);
        calm.Play();
        fight.Play(Begins);
    }

    protected override void Frame()
    {
        bool isOn = Clock.GameTime > came + Begins && !health.IsDead;
        isFight = Blend.Towards(isFight, isOn ? 1 : 0, Fading * Clock.FrameTime);
        float level = SoundManager.instance.GetMusicValue() * BackgroundMusic.Instance.MusicVolumeFactor;
        (calm.Volume, fight.Volume) = (level * (1 - isFight), level * isFight);
    }
}
