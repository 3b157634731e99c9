using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Won or lost: one of two cards.</summary>
sealed class EventEnd : Element
{
    public EventEnd(MenuController menu) : base("Finished")
    {
        this.Fill().Hidden();
        menu.Result.finishedParent = this;
        menu.Result.finishedTextParent = menu.Result.finishedTopLeftText = new Element("Words").Hidden();
        menu.Result.eventFinishedScalePivot = this;
        Add(new WonCard(menu), new LostCard(menu), menu.Result.finishedTextParent);
    }
}
