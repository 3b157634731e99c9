namespace RooftopRedline.Content;

/// <summary>The player's own mark waits for him until he comes back to this place.</summary>
sealed class MarkStays(SceneObject mark) : Component
{
    static readonly PerWorld<Dictionary<string, Vector3>> left = new(static () => []);

    string place = "";

    protected override void Started()
    {
        place = World.Scenes.Active.Name;
        if (left.Value.Remove(place, out var there)) (mark.Transform.Position, mark.IsOn) = (there, true);
    }

    protected override void Destroyed()
    {
        if (mark.IsOn) left.Value[place] = mark.Transform.Position;
    }
}
