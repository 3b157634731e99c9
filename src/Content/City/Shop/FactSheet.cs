using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A thing's sign, name and description, then what only its kind has to tell. The arrow beside the name brings the small print.</summary>
sealed class FactSheet : Column
{
    static readonly TextStyle about = new(19, Weight.Medium, 1.3f);

    public readonly Column Print = new(6) { Alpha = 0 };

    readonly Icon sign = new("", 36, Palette.AsphaltLight), arrow = new("up", 26, Palette.AsphaltLight);
    readonly Text name = new("", TextStyle.Heading), words = new("", about, Palette.AsphaltLight) { IsParagraph = true };
    readonly Element more;

    public FactSheet(Element facts) : base(10)
    {
        more = new Element("More") { arrow.Centre() }.Sized(44);
        Add(new Row(14) { sign, name, more }, words, facts);
        Print.On(Skin.Glass).In(Palette.Pure).Padded(24, 18);
    }

    public void Show(ShopInfoPanel panel)
    {
        (panel.Panel, panel.ItemName, panel.Description) = (this, name, words);
        Add(panel);
        var full = panel as ShopInfoPanelDefault;
        (sign.IsShown, more.IsShown) = (full != null, full != null);
        if (full == null) return;
        (full.m_Icon, full.m_FullInfoPanel, full.m_More, full.m_Arrow) = (sign, Print, more, arrow);
        more.Clickable(full.ShowFullInfoToggle, Key.I);
        if (Print.Object.Children.Count > 0) return;        // it has labels of its own
        Print.Add(full.m_FullInfoText = new Text("", TextStyle.SmallStrong));
    }
}
