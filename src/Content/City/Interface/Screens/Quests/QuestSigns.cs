using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Which drawing stands for a quest in lists: what one mostly does in it.</summary>
static class QuestSigns
{
    const float OnRoofs = 3;                        // metres that its places differ in height

    static readonly Colour peach = Colour.FromHex(0xF0B08D), mint = Colour.FromHex(0x9CCFB2);

    public static (string Picture, Colour Ground) Of(Qwest quest)
    {
        if (quest.IsTimeQwest) return ("clock", Palette.Sky);
        if (Has<MassacreTask>(quest) || Has<CollectItemsTask>(quest) || Has<ComboTask>(quest)) return ("fist", peach);
        if (Has<BuyGameItemTask>(quest)) return ("bag", Palette.Lemon);
        if (Has<VehiclePointTask>(quest)) return ("car", mint);
        var heights = quest.TasksList.OfType<ReachPointTask>().Select(static task => task.PointPosition.Y).ToList();
        return heights.Count > 0 && heights.Max() - heights.Min() > OnRoofs ? ("roof", peach) : ("letter", Palette.Sky);
    }

    static bool Has<T>(Qwest quest) => Array.Exists(quest.TasksList, static task => task is T);
}
