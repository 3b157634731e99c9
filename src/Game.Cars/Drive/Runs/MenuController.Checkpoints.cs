/*
 * Leads the player through a course with one gate object that is moved along the places in
 * checkpoints, and puts the car back at the last gate passed. PlaceFirstGate has to run first,
 * since it fills checkpointCollider and cr, which the later steps use unchecked. After that
 * MoveCheckpointCollider handles each gate passed: it remembers that gate for ReturnParkour, then
 * moves the object on or asks the discipline whether the run is over.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

// One gate is there at a time; whoever drives through it finds it again further on.
public sealed partial class MenuController
{
    public SceneObject? checkpointCollider;
    public CheckpointRotator? cr;
    public IReadOnlyList<SceneObject> checkpoints = [];
    public int currentCheckpointNumber;
    public Transform? lastCheckpointPosition;                   // where a fall from a parkour ends
    public int currentLap;

    public Element timeTrialLapParent = null!, timeTrialNoLapParent = null!;
    public Text totalLapLabel = null!, currentLapLabel = null!, totalCheckpointLabel = null!, completedCheckpointLabel = null!;
    public Text parkourTotal = null!, parkourCompleted = null!;
    public Element returnParkourButton = null!, returnParkourAdvisorParent = null!;

    static readonly Colour lastGate = new(1, 0, 0, 0.1f);
    const float ReturnHeight = 3;                               // metres above the gate

    /// <summary>
    /// Needs at least one checkpoint, and a discipline that has both gate labels as well as its
    /// Gate.
    /// </summary>
    void PlaceFirstGate(string template, Colour colour)
    {
        if (!checkpointCollider.IsAlive) checkpointCollider = World.Instantiate(World.Assets.Get<Template>(template));
        checkpointCollider.IsOn = true;
        cr = checkpointCollider.FindBelow<CheckpointRotator>()!;
        discipline!.GatesInAll!.Write($"{checkpoints.Count}");
        PaintGate(colour);
        GoToGate(0);
    }

    /// <summary>
    /// Indices start at 0, so the number of the gate ahead is also the count of those passed: at
    /// gate 3 the label reads 3.
    /// </summary>
    void GoToGate(int number)
    {
        currentCheckpointNumber = number;
        var gate = checkpoints[number].Transform;
        checkpointCollider!.Transform.Place(gate.Position, gate.Rotation);
        discipline!.GatesPassed!.Write($"{number}");
    }

    internal void PaintGate(Colour colour) => cr!.mainSprite.Colour = colour;

    public void MoveCheckpointCollider()
    {
        if (!IsEventRunning || checkpoints.Count == 0) return;
        int passed = currentCheckpointNumber, last = checkpoints.Count - 1;
        // This is the course's own Transform, not a copy, so it lasts only as long as the course;
        // LastGate therefore checks that its object is alive.
        lastCheckpointPosition = checkpoints[passed].Transform;
        cr!.panelObject.Transform.LocalScale = new(1.4f);
        cr.panelObject.Transform.ScaleTo(Vector3.One, 0.4f).Ease = Ease.OutBack;
        // With five gates, passing index 3 paints the object just before it moves to index 4, the
        // last. Passing 4 calls Finish, and false from there starts again at 0.
        if (passed == last - 1) PaintGate(lastGate);
        if (passed < last) GoToGate(passed + 1);
        else if (discipline!.Finish()) checkpointCollider!.IsOn = false;
        else GoToGate(0);
    }

    public void ReturnParkour()
    {
        if (lastCheckpointPosition == null) return;
        ForgetJump();
        TheManager.RefillNOSTank();                 // the next jump may need it
        PlaceCar(lastCheckpointPosition.Position + Vector3.UnitY * ReturnHeight, lastCheckpointPosition.Rotation);
        returnParkourAdvisorParent.IsShown = false;
    }

    /// <summary>Where a run over the roofs goes on after a fall.</summary>
    Transform? LastGate
        => IsEventRunning && returnParkourButton.IsShown && lastCheckpointPosition is { Object.IsAlive: true } gate ? gate : null;

    /// <summary>A fall is no jump.</summary>
    public void FalledFromParkour()
    {
        TheManager.ScaleTweener(returnParkourButton);
        ForgetJump();
    }

    public void ActivateReturnParkourAdvisor() => returnParkourAdvisorParent.IsShown = true;
    public void DisableReturnParkourAdvisor() => returnParkourAdvisorParent.IsShown = false;
}
