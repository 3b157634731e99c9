using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Of several lines the one that belongs to the chosen answer.</summary>
sealed class LineOfChoice(Choice choice) : Column(0)
{
    protected override void Frame()
    {
        for (int i = 0; i < Object.Children.Count; i++) Object.Children[i].Get<Element>().IsShown = i == choice.Chosen;
    }
}
