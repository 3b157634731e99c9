namespace Game.Cars;

/// <summary>A place of the film camera that glides along. Shown again, it begins anew.</summary>
public sealed class FilmGlide : Component
{
    public Vector3 Way;                     // metres, as seen from its parent
    public float Seconds = 6;

    Vector3? start;

    protected override void Enabled()
    {
        start ??= Transform.LocalPosition;
        Transform.LocalPosition = start.Value;
        Transform.MoveTo(start.Value + Way, Seconds).IsLocal = true;
    }
}
