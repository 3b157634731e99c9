/*
 * Turns the plan of an event into the objects that stand there during a run: gates, a keeper that
 * knows their order, and the placed pieces. Kinds with falls also get a watch and a starting
 * place.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What stands in the streets, or above them, during a run only.</summary>
static class EventCourse
{
    public static SceneObject Build(CourseEvent it)
    {
        // ToList matters: the keeper and the loop below must get the same gates, and a bare Select
        // would build new ones each time it is read.
        var gates = it.Checkpoints.Select(static (mark, number)
            => new SceneObject($"Gate {number}", mark.At, new(0, mark.Facing, 0)) { new GateWidth { Metres = mark.Width } }).ToList();
        var keeper = new CheckPointKeeper { checkpoints = gates, way = it.Line };
        var course = new SceneObject(it.eventName) { keeper, new CourseOf(it) };
        foreach (var gate in gates) course.Add(gate);
        if (it.Kind.HasFalls)
        {
            course.Add(new FallWatch(it.Line));
            course.Add(keeper.start = new("Start", it.Line[0], new(0, it.Start.Facing, 0)));
        }
        foreach (var placed in it.Pieces)
        {
            var piece = CourseKit.Build(placed);
            if (piece.Tag == "pointbox") piece.Add(new MarkForMiniMap { IconImage = "crate", Color = Palette.Orange, IconScale = 14 });
            course.Add(piece);
        }
        return course;
    }
}
