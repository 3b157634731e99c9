namespace RooftopRedline.Content;

/// <summary>The place that the player has marked on the map, shown in the street, too.</summary>
sealed class OwnMark : Component
{
    MarkContainer? sign;

    protected override void Enabled() => sign = UIMarkManager.Instance.AddDinamicMark(Transform, "Own");

    protected override void Disabled() => UIMarkManager.Instance.RemoveDinamicMarks(sign);
}
