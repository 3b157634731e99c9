using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Won or lost: one of two cards.</summary>
sealed class EventEnd : Element
{
    public EventEnd(MenuController menu) : base("Finished")
    {
        this.Fill().Hidden();
        menu.finishedParent = this;
        menu.finishedTextParent = menu.finishedTopLeftText = new Element("Words").Hidden();
        menu.eventFinishedScalePivot = this;
        Add(new WonCard(menu), new LostCard(menu), menu.finishedTextParent);
    }
}
