/*
 * Fills the screen, hidden at first, with both cards inside; menu.Result gets this element as the
 * parent and as the pivot that is scaled.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Won or lost: one of two cards.</summary>
sealed class EventEnd : Element
{
    public EventEnd(MenuController menu) : base("Finished")
    {
        var result = menu.Result;
        this.Fill().Hidden();
        result.finishedParent = this;
        // One element for both fields, with nothing in it.
        result.finishedTextParent = result.finishedTopLeftText = new Element("Words").Hidden();
        result.eventFinishedScalePivot = this;
        Add(new WonCard(result, menu.Run), new LostCard(menu), result.finishedTextParent);
    }
}
