using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The levels of the city: `assets/Story/runs.json`. One that was chosen in the menu begins with the scene.</summary>
static class RoofRuns
{
    static readonly PerWorld<RunPlan[]?> all = new();

    public static RunPlan[] All => all.Value ??= [.. DataFile.Read<Entry[]>("Story/runs").Select(static entry => entry.Plan)];

    /// <summary>Nothing for whoever wants to walk where he likes. It is asked once, or he would never get out of it.</summary>
    public static RunPlan? TakeWanted()
    {
        int? level = LevelSelectManager.Wanted;
        LevelSelectManager.Wanted = null;
        return level is > 0 && level <= All.Length ? All[level.Value - 1] : null;
    }

    public static SceneObject Build(RunPlan plan)
    {
        var column = new QuestLight();
        var light = new SceneObject("Light")
        {
            column,
            new MarkForMiniMap { IconImage = "sprint", ArrowImage = "sprint", Color = Palette.Red, SortLayer = 2, highLight = true },
        };
        var run = new RoofRun { Plan = plan, Light = light.Transform };
        (column.Radius, column.Rises) = (run.Reach, run.High);
        run.Arrived = static () =>
        {
            string sound = RoofRun.Instance!.Reached == RoofRun.Instance.Lights ? "checkpoint_last" : "checkpoint";
            World.Current.Audio.Play(SoundKit.Any(sound));
        };
        return new("Run") { run, light };
    }

    sealed record Entry(string Name, string Says, float[][] Roofs, float ThreeStars, float TwoStars, float Last)
    {
        public RunPlan Plan => new(Name, Says, [.. Roofs.Select(static roof => new Vector3(roof[0], roof[1], roof[2]))], ThreeStars, TwoStars, Last);
    }
}
