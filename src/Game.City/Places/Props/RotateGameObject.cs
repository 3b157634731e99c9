/// <summary>Turns round and round: a sign, a loot box, a propeller.</summary>
public sealed class RotateGameObject : Component
{
    public float rot_speed_x, rot_speed_y, rot_speed_z;         // degrees a second
    public bool local;                                          // about its own axes
    public bool useUnscaledTime;                                // also while the game is paused

    protected override void Late()
    {
        float time = useUnscaledTime || local ? Clock.RealFrameTime : Clock.FrameTime;
        var turn = Rotations.FromAngles(new Vector3(rot_speed_x, rot_speed_y, rot_speed_z) * time);
        Transform.Rotation = local ? Transform.Rotation * turn : turn * Transform.Rotation;
    }
}
