namespace RooftopRedline.Bench;

/// <summary>Finds what one sees moving from near without hearing anything of it.</summary>
sealed class Mutes
{
    const float Near = 20, Beside = 4;      // metres from the eye, and from a thing to a sound that may be its own
    const float Slowest = 1, SlowestTurn = 40;          // metres and degrees per second that one sees
    const float LookEvery = 0.1f, Patience = 2;         // seconds; a thing may be silent for so long
    const float Silence = 0.003f;

    readonly Dictionary<SceneObject, (Vector3 Place, Vector3 Ahead, double Heard, bool IsSeen)> known = [];
    readonly Dictionary<string, double> seconds = [];
    double last;

    /// <summary>After each picture.</summary>
    public void Look(World world)
    {
        double now = world.Clock.GameTime;
        float passed = (float)(now - last);
        if (passed < LookEvery || world.Graphics.MainCamera is not { } eye) return;
        last = now;
        foreach (var model in world.Graphics.Moving)
        {
            if (!model.IsActive) continue;
            var (item, place) = (model.Object, model.Transform.Position);
            var ahead = model.Transform.Forward;
            if (!known.TryGetValue(item, out var before)) before = (place, ahead, now, false);
            float way = Vector3.Distance(place, before.Place), turn = MathF.Acos(Math.Clamp(Vector3.Dot(ahead, before.Ahead), -1, 1)) * Angles.ToDegrees;
            bool moves = way > Slowest * passed && way < 60 * passed || turn > SlowestTurn * passed;
            bool isSeen = moves && Vector3.Distance(place, eye.Transform.Position) < Near && eye.ToPicture(place) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0.5f };
            double heard = !isSeen || !before.IsSeen || IsHeard(world, item, place, eye.Transform) ? now : before.Heard;
            known[item] = (place, ahead, heard, isSeen);
            if (now - heard < Patience) continue;
            string name = $"{item.Root.Name}/{item.Name}";
            seconds[name] = seconds.GetValueOrDefault(name) + passed;
        }
    }

    /// <summary>The longest first.</summary>
    public IEnumerable<string> Report() => seconds.OrderByDescending(static pair => pair.Value).Select(static pair => $"   silent for {pair.Value,5:0.0} s   {pair.Key}");

    static bool IsHeard(World world, SceneObject item, Vector3 place, Transform ears)
    {
        foreach (var playing in world.Audio.Playing)
        {
            var from = playing.Source?.Transform.Position ?? playing.Place;
            if (playing.Source is { IsFlat: true } || playing.Source == null && playing.Range <= 0 || Vector3.Distance(from, place) > Beside) continue;
            if (world.Audio.Hear(playing, ears).Volume > Silence) return true;
        }
        return false;
    }
}
