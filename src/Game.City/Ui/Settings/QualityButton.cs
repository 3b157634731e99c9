using RooftopRedline.Engine.Ui;

namespace Game.GlobalComponent.Quality;

/// <summary>Chooses one level, and shows whether it is the one in use.</summary>
public sealed class QualityButton : Component
{
    public QualityLvls QualityLvl;
    public bool ApplyNow;                   // or when the open world begins the next time
    public Element OnStateObject = null!;

    protected override void Created()
    {
        Object.Get<Element>().Clicked += _ => SetQualityLvl();
        QualityManager.updateQuality += UpdateButtonState;
    }

    protected override void Destroyed() => QualityManager.updateQuality -= UpdateButtonState;

    protected override void Enabled() => UpdateButtonState();

    public void SetQualityLvl() => QualityManager.ChangeQuality(QualityLvl, ApplyNow);

    public void UpdateButtonState() => OnStateObject.IsShown = QualityManager.QualityLvl == QualityLvl;
}
