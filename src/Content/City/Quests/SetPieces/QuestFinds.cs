using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// What one is sent to find on the roofs stands where its quest leads next: Pico's cat, who looks at whoever fetches him, and loudspeakers. One more
/// hangs where the bell rings, and a parcel lies where it was brought.
/// </summary>
sealed class QuestFinds : Component
{
    static readonly Vector3 beside = new(0.9f, 0, 0);          // the place at which one has found it
    static readonly Vector3 belfry = new(-254.9f, 62.6f, 234.4f), thirdDoor = new(306.9f, 15.76f, 244.5f);
    const float Brought = 5;                        // metres from the end of the way to what was brought there

    readonly SceneObject admiral = Make("Admiral", 1.6f), loudspeaker = Make("Loudspeaker", 1.2f), ringer = Make("Loudspeaker", 2);
    SceneObject parcel = null!;

    /// <param name="size">Times life: one sees it from the next roof.</param>
    static SceneObject Make(string model, float size)
    {
        var thing = new SceneObject(model, isOn: false) { new MovingModel("Pickups/" + model) };
        thing.Transform.LocalScale = new(size);
        return thing;
    }

    static Mesh Parcel()
    {
        const float wide = 0.56f, high = 0.34f, deep = 0.4f, band = 0.05f, thick = 0.012f;        // metres
        var mesh = new MeshBuilder("Parcel", World.Current.Graphics.Materials) { Colour = Colour.FromHex(0xC49A6C) };
        var middle = new Vector3(0, high / 2, 0);
        mesh.Box(new(wide, high, deep), middle, edge: 0.02f);
        mesh.Colour = Palette.Red;
        mesh.Box(new(band, high + thick, deep + thick), middle, edge: 0.005f);
        mesh.Box(new(wide + thick, high + thick, band), middle, edge: 0.005f);
        return mesh.Finish();
    }

    protected override void Started()
    {
        parcel = new SceneObject("Parcel", thirdDoor, new(0, 25, 0), isOn: false) { new MovingModel(Parcel()) };
        ringer.Transform.Place(belfry, Rotations.About(Vector3.UnitY, 155));
        Object.Add(admiral);
        Object.Add(loudspeaker);
        Object.Add(ringer);
        Object.Add(parcel);
    }

    /// <summary>Also while people speak of it, and the game stands still.</summary>
    protected override void Frame()
    {
        var quest = GameEventManager.Instance.MarkedQwest;
        var next = quest?.currentTask as ReachPointTask;
        Place(admiral, quest?.Name == "CatOnTheRoof" ? SeatOfAdmiral(quest, next) : null, looks: true);
        Place(loudspeaker, quest?.Name == "ThirteenOClock" ? next : null, looks: false);
        ringer.IsOn = quest?.Name == "TheBellThatLies";
        parcel.IsOn = quest?.Name == "SecondRowThirdDoor" && HasBrought(quest, thirdDoor);
    }

    /// <summary>None on the way up to him. And he sits where one has just found him until he has heard the first words.</summary>
    static ReachPointTask? SeatOfAdmiral(Qwest quest, ReachPointTask? next)
        => Array.IndexOf(quest.TasksList, next) is > 0 and var at ? IsBeingCalled && quest.TasksList[at - 1] is ReachPointTask found ? found : next : null;

    static bool IsBeingCalled => DialogManager.IsHoldingBack || DialogManager.Instance is { currentDialog: not null, indexLeprica: 0 };

    static void Place(SceneObject thing, ReachPointTask? task, bool looks)
    {
        thing.IsOn = task != null;
        if (task == null) return;
        var place = task.PointPosition + beside;
        var way = looks ? (Watcher - place).Level : Vector3.Zero;
        thing.Transform.Place(place, Rotations.Looking(way) ?? thing.Transform.Rotation);
    }

    /// <summary>Whoever speaks of him shows his face.</summary>
    static Vector3 Watcher => DialogManager.Instance is { currentDialog: { } talk, indexLeprica: var line } && talk.ShowsSight(line)
        ? talk.SightAt(line).From : PlayerInteractionsManager.Instance.GetPlayerPosition();

    static bool HasBrought(Qwest quest, Vector3 place)
    {
        foreach (var task in quest.TasksList)
        {
            if (task == quest.currentTask) return false;
            if (task is ReachPointTask { PointPosition: var end } && Vector3.Distance(end, place) < Brought) return true;
        }
        return false;
    }
}
