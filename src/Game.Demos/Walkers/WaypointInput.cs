/*
 * Turns a left click into a waypoint by sending a ray from the main camera through the mouse
 * pointer and storing the point it hits.
 */
namespace Game.Character;

/// <summary>A click on the ground says where to go.</summary>
public sealed class WaypointInput : GameInput
{
    const float Reach = 500;                        // metres

    public override InputPreset PresetType => InputPreset.RPG;

    public override void UpdateInput(Input[] inputs)
    {
        if (!World.Input.WentDown(Key.MouseLeft) || World.Graphics.MainCamera is not { } camera) return;
        var (eye, way) = camera.Ray(World.Screen.Pointer(RooftopRedline.Engine.Ui.Pointer.Mouse).Position);
        // A ray that meets nothing within Reach sets no waypoint, so a click at the sky gives no
        // new goal.
        if (World.Physics.Queries.Ray(eye, way, Reach, out var ground, withTriggers: false))
            SetInput(inputs, InputType.WaypointPos, ground.Point);
    }
}
