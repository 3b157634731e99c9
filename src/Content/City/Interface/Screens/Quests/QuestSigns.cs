using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Which drawing stands for a quest in lists: what one mostly does in it.</summary>
static class QuestSigns
{
    const float OnRoofs = 3;                        // metres that its places differ in height

    static readonly Colour peach = Colour.FromHex(0xF0B08D);

    /// <summary>What says most about a quest comes first. Pictures of other steps come after these.</summary>
    static readonly (string Picture, Colour Ground)[] emblems = [("fist", peach), ("bag", Palette.Lemon), ("car", Colour.FromHex(0x9CCFB2))];

    public static (string Picture, Colour Ground) Of(Qwest quest)
    {
        if (quest.IsTimeQwest) return ("clock", Palette.Sky);
        foreach (var emblem in emblems)
            if (Array.Exists(quest.TasksList, task => task.Emblem == emblem.Picture)) return emblem;
        if (Array.Find(quest.TasksList, static task => task.Emblem != null) is { Emblem: { } picture }) return (picture, peach);
        var heights = quest.TasksList.OfType<ReachPointTask>().Select(static task => task.PointPosition.Y).ToList();
        return heights.Count > 0 && heights.Max() - heights.Min() > OnRoofs ? ("roof", peach) : ("letter", Palette.Sky);
    }
}
