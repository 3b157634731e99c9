namespace RooftopRedline.Content;

/// <summary>Pico's cat. He sits where his quest leads next, and looks at whoever comes to fetch him.</summary>
sealed class Admiral : Component
{
    const string Quest = "CatOnTheRoof";
    const float Size = 1.6f;                        // of a cat's: one sees him from the next roof
    const float Period = 0.5f;                      // seconds

    static readonly Vector3 beside = new(0.9f, 0, 0);          // the place at which one has caught up with him

    readonly SceneObject cat = new("Admiral", isOn: false);

    protected override void Started()
    {
        cat.Add(new MovingModel("Pickups/Admiral"));
        cat.Transform.LocalScale = new(Size);
        Object.Add(cat);
        Every(Period, Sit);
    }

    void Sit()
    {
        var task = GameEventManager.Instance.MarkedQwest is { Name: Quest } quest ? quest.currentTask as ReachPointTask : null;
        cat.IsOn = task != null;
        if (task == null) return;
        var place = task.PointPosition + beside;
        var way = (PlayerInteractionsManager.Instance.GetPlayerPosition() - place).Level;
        cat.Transform.Place(place, Rotations.Looking(way) ?? cat.Transform.Rotation);
    }
}
