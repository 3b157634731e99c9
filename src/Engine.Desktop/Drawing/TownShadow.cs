namespace RooftopRedline.Engine.Desktop;

/// <summary>
/// The shadows of a whole town, for views from its roofs: one coarse map that is drawn anew when sun or eye have gone on, a few meshes in
/// each picture, while the last one is still shown.
/// </summary>
sealed class TownShadow(StillPainter stills)
{
    const int Size = 2048;
    const float Reach = 420, Above = 300;   // metres
    const float SunStep = 1;                // degrees
    const float EyeStep = 90;               // metres
    const int MostAtOnce = 5;               // squares in one picture
    const int Rest = 300;                   // pictures before it is drawn again only because houses have come

    const int Done = -1;

    DepthMap shown = new(Size), coming = new(Size);
    Sight shownSight, comingSight;
    Vector3 centre, sun;
    int version = -1, next = Done, rested;

    public bool IsThere { get; private set; }

    /// <param name="waits">For a picture that is saved: all of it at once.</param>
    public void Draw(Graphics graphics, Sight sight, ShaderProgram program, bool waits, Tally tally)
    {
        rested++;
        var ahead = sight.Eye + sight.Forward.Level * Reach * 0.6f;
        if (next == Done && (!IsThere || Vector3.Distance(ahead, centre) > EyeStep || Angles.Between(graphics.Sky.ToSun, sun) > SunStep
            || version != stills.Version && (waits || rested > Rest)))
        {
            (centre, sun, version, next, rested) = (ahead, graphics.Sky.ToSun, stills.Version, 0, 0);
            comingSight = Sight.OfSun(sun, centre, Reach, Above, Size);
            coming.Begin();
        }
        if (next == Done) return;
        coming.Continue();
        program.Set("view", comingSight.Matrix);
        next = stills.DrawShadows(graphics.Still, comingSight, tally, next, waits || !IsThere ? int.MaxValue : MostAtOnce);
        if (next != Done) return;
        (shown, coming, shownSight, IsThere) = (coming, shown, comingSight, true);
    }

    public void Tell(ShaderProgram program)
    {
        program.Set("town", [new Affine(shownSight.Matrix)]);
        program.SetTexture("townShadow", 6, shown.Texture);
    }

    public void Dispose()
    {
        shown.Dispose();
        coming.Dispose();
    }
}
