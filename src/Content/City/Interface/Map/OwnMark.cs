using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The place that the player has marked on the map, shown in the street, too, with the metres to it.</summary>
sealed class OwnMark : Component
{
    const float AboveSign = 52, Broad = 100;          // units

    MarkContainer? sign;
    Text metres = null!;

    protected override void Enabled()
    {
        sign = UIMarkManager.Instance.AddDinamicMark(Transform, "Own");
        metres = new("", TextStyle.SmallStrong);
        sign.mark.Rect.Add(new Row { metres }.Aligned(0.5f, 0.5f).On(Skin.Glass).Sized(Broad, 30).Centre(0, AboveSign).Named("Metres"));
    }

    protected override void Frame()
    {
        sign!.Target = UIMarkManager.Instance.HasSignAt(Transform.Position, sign) ? null : Transform;
        metres.Write($"{Vector3.Distance(Transform.Position.Level, PlayerInteractionsManager.Instance.GetPlayerPosition().Level):0} m");
    }

    protected override void Disabled() => UIMarkManager.Instance.RemoveDinamicMarks(sign);
}
