/*
 * Writes the current value, rounded to a whole number, into a Text looked up at first use;
 * OnChanged adds no reaction.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Character.Stats;

/// <summary>Shows a stat as a number.</summary>
public sealed class StatText : CharacterStatDisplay
{
    Text? text;

    public Text Text => text ??= Object.Get<Text>();

    public override void UpdateDisplayValue() => Text.Write($"{current:0}");

    public override void OnChanged(float amount) { }
}
