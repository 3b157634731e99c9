/*
 * Shows the mission that was lost; MissionViewController fills in its texts and picture before it
 * switches the window on.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Mission.UI;

/// <summary>What he has lost against.</summary>
public sealed class DefeatMissionView : Component
{
    public required Picture m_Icon;
    public required Text m_TitleLabel, m_ObjectiveLabel;
    /// <summary>
    /// May be left out of the window; SetDefinition then drops its text.
    /// </summary>
    public Text? m_DefinitionLabel;

    public void SetIcon(string picture) => m_Icon.Texture = World.Current.Assets.Get<Texture>("Interface/Pictures/" + picture);
    public void SetTitle(string text) => m_TitleLabel.Value = text;
    public void SetDefinition(string text) => m_DefinitionLabel?.Value = text;
    public void SetObjective(string text) => m_ObjectiveLabel.Value = text;
}
