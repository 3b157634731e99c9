using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A small number in red, while there is something to count.</summary>
public sealed class CountBadge : Element
{
    public CountBadge(CountScriptable counter)
    {
        var number = new Text("", TextStyle.SmallStrong, Palette.Pure) { Side = 0.5f };
        var tag = new Row { number }.Aligned(0.5f, 0.5f).On(new Skin(99, Palette.Red)).Padded(11, 0).High(32);
        Add(tag);
        Add(new SimpleCountView { m_Counter = counter, m_CountLabel = number, m_ViewHolder = tag, m_AnimationSpeed = 4 });
    }
}
