using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A small number, while there is something to count: in red if something waits to be done, quiet if it only says how many.</summary>
public sealed class CountBadge : Element
{
    public CountBadge(CountScriptable counter, bool isQuiet = false)
    {
        var number = new Text("", TextStyle.SmallStrong, isQuiet ? Palette.AsphaltLight : Palette.Pure) { Side = 0.5f };
        var tag = new Row { number }.Aligned(0.5f, 0.5f).On(new Skin(99, isQuiet ? Palette.Kerb : Palette.Red)).Padded(11, 0).High(32);
        Add(tag);
        Add(new SimpleCountView { m_Counter = counter, m_CountLabel = number, m_ViewHolder = tag, m_AnimationSpeed = 4 });
    }
}
