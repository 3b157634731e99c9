/*
 * Fills the widgets of one row with values handed to it, and keeps no reference to the achievement
 * they come from. AchievmentPanel builds the row, decides on colours and visibility, and calls
 * these setters in SetupView.
 */
using RooftopRedline.Engine.Ui;

namespace Game.GameAchievements;

/// <summary>One achievement in the list.</summary>
public sealed class AchievementPanelItem : Component
{
    public required Icon m_IconReward;
    public required Element m_SliderProgress, m_CompliteIcon, m_BackgroundReward;
    public required Picture m_IconAchieve, m_SliderFill;
    public required Text m_Title, m_Info, m_LabelProgress, m_LabelReward;

    /// <summary>
    /// The invariant form gives the same capitals whatever language the machine is set to.
    /// </summary>
    public void SetTitle(string title) => m_Title.Value = title.ToUpperInvariant();
    public void SetInfo(string info) => m_Info.Value = info.ToUpperInvariant();

    public void SetAchieveIcon(string icon, Colour colour) => (m_IconAchieve.Texture, m_IconAchieve.Tint) = (World.Assets.Get<Texture>(icon), colour);

    /// <summary>What has to be done is told along with how much of it has been.</summary>
    public void SetActivateProgressBar(bool isShown) => m_SliderProgress.IsShown = m_LabelProgress.IsShown = m_Info.IsShown = isShown;

    public void SetProgress(int current, int max)
    {
        // The cast comes before the division: 3 of 10 fills 0.3, where whole numbers would give 0.
        // Max must be above 0, which AchievmentPanel checks before it calls this.
        m_SliderFill.Filled = (float)current / max;
        m_LabelProgress.Value = $"{current}/{max}";
    }

    public void SetReward(string icon, Colour iconColour, int value, Colour textColour)
    {
        (m_IconReward.Sign, m_IconReward.Ink) = (icon, iconColour);
        (m_LabelReward.Value, m_LabelReward.Ink) = (StringsUtility.FormatNumber(value), textColour);
    }

    public void SetViewColor(Colour colour)
    {
        // The skin is replaced by a copy that differs only in its face, so it must have been set
        // before.
        m_BackgroundReward.Skin = m_BackgroundReward.Skin! with { Face = colour };
        m_SliderFill.Tint = colour;
    }

    public void SetActivateCompliteIcon(bool isShown) => m_CompliteIcon.IsShown = isShown;
}
