/*
 * Shows a mission before the player decides; MissionViewController fills it in on each selection.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Mission.UI;

/// <summary>What a mission is about and what it pays.</summary>
public sealed class StartMissionView : Component
{
    public required Picture m_Icon;
    public required Text m_TitleLabel, m_DefinitionLabel, m_ObjectiveLabel;
    public required Element m_RewardHolder;

    /// <summary>
    /// Takes a name below the pictures' folder, not a whole path.
    /// </summary>
    public void SetIcon(string picture) => m_Icon.Texture = World.Current.Assets.Get<Texture>("Interface/Pictures/" + picture);
    public void SetTitle(string text) => m_TitleLabel.Value = text;
    public void SetDefinition(string text) => m_DefinitionLabel.Value = text;
    public void SetObjective(string text) => m_ObjectiveLabel.Value = text;
    /// <summary>
    /// Handed out so that the controller can empty it and add the reward rows itself.
    /// </summary>
    public Element GetRewardHolder() => m_RewardHolder;
}
