using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The hero's row of kills, and how long it still lasts. One more makes it jump, warmer and a note higher each time.</summary>
public sealed class ComboMeter : Column
{
    const int Longest = 10;                             // kills; from there on it looks and sounds the same
    const float Jump = 1.3f, JumpTime = 0.35f;          // times its size, seconds
    const string Note = "Sounds/pickup_item";

    static readonly int[] scale = [0, 2, 4, 7, 9];      // half-tones: any row of these is a tune

    readonly Text words = new("", TextStyle.Strong);

    /// <summary>Belongs on an object that stays on while the display is hidden.</summary>
    public readonly ComboManager Combos;

    public ComboMeter() : base(10)
    {
        var rest = new Bar(Palette.Amber);
        Combos = new() { AutoСalculateMaxTime = false, MaxTimeBetweenKills = 8, ComboPanel = this, ComboMeterText = words, ComboMeterSlider = rest };
        Combos.OverallComboEvent += Cheer;
        Add(words, rest);
        this.On(Skin.Glass).Padded(24, 14);
    }

    void Cheer(ComboManager.ComboInfo info)
    {
        int kills = Math.Min(info.ComboMultiplier, Longest);
        words.Ink = Blend.Linear(Palette.Pure, Palette.Amber, (kills - 1f) / (Longest - 1));
        if (kills < 2) return;
        this.Play(Motion.Scale, Jump, 1, JumpTime);
        int tone = scale[(kills - 2) % scale.Length] + 12 * ((kills - 2) / scale.Length);
        World.Audio.Play(World.Assets.Get<Sound>(Note), pitch: 0.75f * MathF.Pow(2, tone / 12f), group: SoundGroup.Effects);
    }
}
