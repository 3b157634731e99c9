/*
 * Builds a row for each active quest when the panel is enabled, and again after one is given up.
 * The buttons change only state: the marked quest in GameEventManager, or a record's showFullInfo.
 * Frame reads that state and eases the look of each row towards it, so a click on those needs no
 * rebuilding. Title and status are written once, when the row is built.
 */
using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent.Qwest;

/// <summary>
/// Lists the quests that have been begun. One of them is marked; the player may choose another, unfold them, and give the marked one up.
/// </summary>
public sealed class QwestPanelManager : Component
{
    public sealed class QwestUIStruct
    {
        public required QwestUIRecord QwestView;
        public required Qwest qwest;
        public bool showFullInfo;
    }

    public float m_AnimationSpeed = 3;
    public Colour m_NormalTextColor = new(0, 0, 0), m_ActiveTextColor = new(1, 1, 1), m_NormalColor = new(1, 1, 1), m_ActiveColor = new(1, 1, 1);
    public float m_NormalSize = 150, m_ActiveSize = 300;
    public required Element m_NoDataMessage, m_ContentHolder;
    public required Template m_QwestViewObject;     // with a QwestUIRecord

    GameEventManager m_GameEventManager = null!;
    QwestTimerManager m_QwestTimerManager = null!;

    public List<QwestUIStruct> m_Records { get; private set; } = [];

    protected override void Enabled() => Init();

    public void Init()
    {
        m_ContentHolder.Object.Empty();
        m_Records = [];
        (m_GameEventManager, m_QwestTimerManager) = (GameEventManager.Instance, QwestTimerManager.Instance);
        m_NoDataMessage.IsShown = m_GameEventManager.ActiveQwests.Count == 0;
        CreateView();
    }

    /// <summary>
    /// Needs m_Records empty, as Init leaves it: each button keeps its quest's index in
    /// ActiveQwests and uses it for m_Records. With two old records left in, the first new row
    /// would act on the old record 0.
    /// </summary>
    public void CreateView()
    {
        foreach (var (i, quest) in m_GameEventManager.ActiveQwests.Index())
        {
            var row = m_QwestViewObject.Build();
            m_ContentHolder.Add(row);
            var view = row.Get<QwestUIRecord>();
            view.m_CancelButton.Clicked = _ => CancelQwest(i);
            view.m_SelectButton.Clicked = _ => ActivateQwest(i);
            view.m_ShowFullInfoButton.Clicked = _ => ToggleFullInfo(i);
            (view.m_Title.Value, view.m_Info.Value) = (quest.QwestTitle.ToUpperInvariant(), quest.currentTask.TaskStatus().ToUpperInvariant());
            view.Shown.Raise(quest);
            m_Records.Add(new() { QwestView = view, qwest = quest });
        }
    }

    public void ToggleFullInfo(int index) => m_Records[index].showFullInfo ^= true;

    public void ActivateQwest(int index)
    {
        // During a massacre task the click does nothing and the mark stays where it is.
        if (m_GameEventManager.MassacreTaskActive) return;
        m_GameEventManager.MarkedQwest = m_Records[index].qwest;
        m_GameEventManager.RefreshQwestArrow();
    }

    public void CancelQwest(int index)
    {
        var quest = m_Records[index].qwest;
        // The countdown belongs to one quest, so giving up another leaves it running.
        if (quest == m_QwestTimerManager.currentQwest) m_QwestTimerManager.EndCountdown();
        m_GameEventManager.QwestFailed(quest);
        // Builds the rows anew, since their buttons hold indices that go wrong once the list of
        // quests changes.
        Init();
    }

    protected override void Frame()
    {
        float share = Clock.RealShare(m_AnimationSpeed);
        foreach (var record in m_Records)
        {
            var (view, isMarked, isOpen) = (record.QwestView, record.qwest == m_GameEventManager.MarkedQwest, record.showFullInfo);
            view.m_CancelButton.IsShown = isMarked;
            view.m_TitleImage.Tint = Blend.Linear(view.m_TitleImage.Tint, isMarked ? m_ActiveColor : m_NormalColor, share);
            view.m_Title.Ink = Blend.Linear(view.m_Title.Ink ?? m_NormalTextColor, isMarked ? m_ActiveTextColor : m_NormalTextColor, share);
            view.m_CanvasGroup.Alpha = Blend.Linear(view.m_CanvasGroup.Alpha, isOpen ? 1 : 0, share);
            // Each picture covers a share of what is left: from 150 to 300 with a share of 0.1,
            // the height becomes 165, then 178.5.
            view.m_LayoutElement.High(Blend.Linear(view.m_LayoutElement.Up.Size, isOpen ? m_ActiveSize : m_NormalSize, share));
            view.m_FullInfoArrow.Angle = Blend.Linear(view.m_FullInfoArrow.Angle, isOpen ? 0 : 180, share);
        }
    }
}
