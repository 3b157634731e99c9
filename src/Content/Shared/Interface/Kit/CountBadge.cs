using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A small number behind a word, while there is something that waits.</summary>
public sealed class CountBadge : Element
{
    public CountBadge(CountScriptable counter)
    {
        var number = new Text("", TextStyle.Strong, Palette.Red);
        Add(number);
        Add(new SimpleCountView { m_Counter = counter, m_CountLabel = number, m_ViewHolder = number, m_AnimationSpeed = 4 });
    }
}
