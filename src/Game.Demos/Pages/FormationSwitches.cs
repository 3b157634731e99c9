using RooftopRedline.Engine.Ui;

/// <summary>Small pictures cut out of a large one: the unlit ones in its upper row, the lit ones below.</summary>
public sealed class FormationSwitches
{
    public const int FormationCount = 9, Side = 32;         // pixels

    const int Step = Side + 1;

    public Region[] inactiveBaseFormations { get; private set; } = [];
    public Region[] activeBaseFormations { get; private set; } = [];

    /// <param name="whole">296 wide and 64 high, or what is left of it on a small screen.</param>
    public void Init(Region whole)
    {
        const float width = Step * (FormationCount - 1) + Side;
        inactiveBaseFormations = [.. Enumerable.Range(0, FormationCount)
            .Select(i => whole.Part(i * Step / width, 0, (i * Step + Side) / width, 0.5f))];
        activeBaseFormations = [.. Enumerable.Range(0, FormationCount).Select(i => whole.Part(i * Step / width, 0.5f, (i * Step + Side) / width, 1))];
    }
}
