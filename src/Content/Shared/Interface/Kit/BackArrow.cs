using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The way back for the mouse. Keys have theirs from anywhere, so they don't stop here.</summary>
static class BackArrow
{
    public static Button Build(Action close)
    {
        var arrow = Button.Round("back", close);
        arrow.IsFocusable = false;
        arrow.Add(new BackButton());
        return arrow;
    }
}
