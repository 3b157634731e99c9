namespace RooftopRedline.Engine.Desktop;

/// <summary>
/// The shadows of all that stands still, on one map. It is drawn anew when sun, eye or houses have changed: a few meshes in each picture, while
/// the last one is still shown.
/// </summary>
sealed class StillShadow(StillPainter stills, int size, float reach, float above)
{
    public float SunStep = 1;               // degrees that the sun may go on before
    public float EyeStep = 15;              // metres that the middle may move before
    public int MostAtOnce = int.MaxValue;   // meshes in one picture
    public int Rest;                        // pictures before it is drawn again only because houses have come

    const int Done = -1;

    DepthMap shown = new(size);
    DepthMap? coming;                       // only for whoever takes his time
    Vector3 centre, sun;
    int version = -1, next = Done, rested;
    bool isThere;

    public Sight Sight { get; private set; }
    public Vector3 ToSun { get; private set; }
    public uint Texture => shown.Texture;
    public int Size => size;
    public float Reach => reach;

    /// <summary>Some pictures draw another map already.</summary>
    public bool IsComing => next != Done;

    /// <param name="program">In use, and told all but where the sun stands.</param>
    /// <param name="waits">For a picture that is saved: all of it at once.</param>
    public void Draw(Graphics graphics, Vector3 middle, ShaderProgram program, bool waits, Tally tally)
    {
        rested++;
        float moved = Vector3.Distance(middle, centre);
        if (next == Done && (!isThere || moved > EyeStep || Angles.Between(graphics.Sky.ToSun, sun) > SunStep
            || version != stills.Version && (waits || rested > Rest)))
        {
            waits |= !isThere || moved > reach * 2;         // elsewhere
            (centre, sun, version, next, rested) = (middle, graphics.Sky.ToSun, stills.Version, 0, 0);
            if (!waits && MostAtOnce < int.MaxValue) coming ??= new(size);
            (coming ?? shown).Begin();
        }
        if (next == Done) return;
        (coming ?? shown).Continue();
        var sight = Sight.OfSun(sun, centre, reach, above, size);
        program.Set("view", sight.Matrix);
        program.Set("toSun", sun);
        next = stills.DrawShadows(graphics.Still, sight, tally, next, waits ? int.MaxValue : MostAtOnce);
        if (next != Done) return;
        if (coming != null) (shown, coming) = (coming, shown);
        (Sight, ToSun, isThere) = (sight, sun, true);
    }

    public void Dispose()
    {
        shown.Dispose();
        coming?.Dispose();
    }
}
