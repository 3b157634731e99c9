namespace RooftopRedline.Content;

/// <summary>
/// What one is sent to find on the roofs stands where its quest leads next: Pico's cat, who looks at whoever fetches him, and loudspeakers.
/// </summary>
sealed class RoofFinds : Component
{
    const float Period = 0.5f;                      // seconds

    static readonly Vector3 beside = new(0.9f, 0, 0);          // the place at which one has found it

    readonly (string Quest, SceneObject Thing, bool Looks)[] finds =
        [("CatOnTheRoof", Make("Admiral", 1.6f), true), ("ThirteenOClock", Make("Loudspeaker", 1.2f), false)];

    /// <param name="size">Times life: one sees it from the next roof.</param>
    static SceneObject Make(string model, float size)
    {
        var thing = new SceneObject(model, isOn: false) { new MovingModel("Pickups/" + model) };
        thing.Transform.LocalScale = new(size);
        return thing;
    }

    protected override void Started()
    {
        foreach (var (_, thing, _) in finds) Object.Add(thing);
        Every(Period, Place);
    }

    void Place()
    {
        var marked = GameEventManager.Instance.MarkedQwest;
        foreach (var (quest, thing, looks) in finds)
        {
            var task = marked?.Name == quest ? marked.currentTask as ReachPointTask : null;
            thing.IsOn = task != null;
            if (task == null) continue;
            var place = task.PointPosition + beside;
            var way = looks ? (PlayerInteractionsManager.Instance.GetPlayerPosition() - place).Level : Vector3.Zero;
            thing.Transform.Place(place, Rotations.Looking(way) ?? thing.Transform.Rotation);
        }
    }
}
