using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent.Qwest;

/// <summary>A quest in the list. Unfolded, it shows more.</summary>
public sealed class QwestUIRecord : Component
{
    public required Text m_Title, m_Info;
    public required Element m_LayoutElement;        // its height folds it
    public required Element m_CanvasGroup;          // what is seen only when it is unfolded
    public required Picture m_TitleImage;
    public required Element m_CancelButton, m_SelectButton, m_ShowFullInfoButton;
    public required Element m_FullInfoArrow;

    /// <summary>Whoever made the row shows more of the quest.</summary>
    public Action<Qwest>? Shown;
}
