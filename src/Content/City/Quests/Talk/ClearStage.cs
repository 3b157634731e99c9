namespace RooftopRedline.Content;

/// <summary>Nobody else stands in the picture while people talk, and nothing hovers there. Time stands still, so whoever is in the way can't step aside.</summary>
sealed class ClearStage(World world)
{
    const float Elbow = 2.2f, Behind = 6;           // metres that a view leaves free on both sides, and behind whoever is shown
    const float Large = 6.5f;                       // metres from the eye within which a stranger, halted in his stride, would draw all looks
    const float Crowd = 8, Sight = 40;              // metres around him where somebody may stand in the way, and where one sees who lies there

    readonly List<SceneObject> known = [];
    readonly List<Renderer> fromPicture = [], fromTalk = [], parts = [];

    static Camera View => CameraManager.Instance.CorvaneCamera!;
    static Vector3 Eye => View.Transform.Position;
    static Transform Hero => PlayerManager.Instance.Player.Transform;

    // ---- until the end of the talk -------------------------------------------------------------------------------------

    /// <summary>Nobody chats while somebody lies there, and what flies about would hang in the air.</summary>
    public void Begin()
    {
        foreach (var puff in world.FindAll<Particles>())
            if (!puff.IsEmitting && Vector3.Distance(puff.Transform.Position, Hero.Position) < Crowd) puff.Clear();
        foreach (var fallen in world.FindAll<Ragdoll>())
            if (fallen.IsActive && Vector3.Distance(fallen.Hips.Transform.Position, Hero.Position) < Sight) Hide(fallen.Object, fromTalk);
    }

    public void Hide(SceneObject thing) => Hide(thing, fromTalk);

    public void End()
    {
        EndPicture();
        Show(fromTalk);
    }

    // ---- in one picture ------------------------------------------------------------------------------------------------

    public void EndPicture() => Show(fromPicture);

    /// <summary>The eye looks at one of them.</summary>
    public void ShowOnly(Transform whom)
    {
        EndPicture();
        var people = EntityManager.Instance.FindAllClosestNPCs(whom.Position, Crowd, onPlayerSignlineOnly: false);
        foreach (var other in people)
            if (Vector3.Distance(other.Transform.Position, Eye) < Large) Hide(other.Object, fromPicture);
            else MakeRoomFor(whom, other.Transform);
        MakeRoomFor(whom, Hero);
        known.Clear();
        StoryPeople.Gather(known);
        foreach (var other in known) MakeRoomFor(whom, other.Transform);
        foreach (var treasure in world.FindAll<PickUp>()) MakeRoomFor(whom, treasure.Transform);
    }

    /// <summary>The eye looks at a place, past the hero.</summary>
    /// <returns>Whether one sees him there.</returns>
    public bool ShowPlace(Vector3 place)
    {
        bool isInTheWay = IsCutOff(Hero.Object) || Vector3.Distance(Hero.Position, Eye) < Large && IsBefore(Hero, place);
        if (isInTheWay) Hide(Hero.Object, fromPicture);
        return !isInTheWay;
    }

    void MakeRoomFor(Transform whom, Transform other)
    {
        if (other != whom && (IsBefore(other, whom.Position) || IsCutOff(other.Object))) Hide(other.Object, fromPicture);
    }

    /// <summary>Or beside what is shown, or close behind it.</summary>
    static bool IsBefore(Transform other, Vector3 shown)
    {
        var (from, way) = (Eye.Level, (shown - Eye).Level);
        float share = Math.Clamp(Vector3.Dot(other.Position.Level - from, way) / way.LengthSquared(), 0, 1 + Behind / way.Length());
        return Vector3.Distance(other.Position.Level, from + way * share) <= Elbow;
    }

    /// <summary>By the edge of the picture: beside a cat one would see a pair of legs.</summary>
    bool IsCutOff(SceneObject whole)
    {
        var from = new Vector2(0, Bars.Height);
        var to = world.Screen.Size - from;
        var (low, high, reachesBack) = (new Vector2(float.MaxValue), new Vector2(float.MinValue), false);
        parts.Clear();
        whole.FindAllBelow(parts);
        foreach (var part in parts)
        {
            if (!part.IsOn) continue;
            var box = part.Bounds;
            for (int corner = 0; corner < 8; corner++)
            {
                var seen = View.ToScreen(box.Corner(corner));
                if (seen.Z <= 0) reachesBack = true;
                else (low, high) = (Vector2.Min(low, new(seen.X, seen.Y)), Vector2.Max(high, new(seen.X, seen.Y)));
            }
        }
        bool isSeen = low.X < to.X && high.X > from.X && low.Y < to.Y && high.Y > from.Y;
        return isSeen && (reachesBack || Vector2.Clamp(low, from, to) != low || Vector2.Clamp(high, from, to) != high);
    }

    void Hide(SceneObject whole, List<Renderer> now)
    {
        parts.Clear();
        whole.FindAllBelow(parts);
        foreach (var part in parts)
        {
            if (!part.IsOn) continue;
            part.IsOn = false;
            now.Add(part);
        }
    }

    static void Show(List<Renderer> parts)
    {
        foreach (var part in parts)
            if (part.IsAlive) part.IsOn = true;
        parts.Clear();
    }
}
