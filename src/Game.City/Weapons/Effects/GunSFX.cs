namespace Game.Character.CharacterController;

/// <summary>A muzzle flash. All guns share it: it moves to whichever fires.</summary>
public class GunSFX : Component
{
    public SceneObject? Light;              // goes out by itself

    Particles[] emmiters = [];

    protected override void Created() => emmiters = Object.FindEmitters();

    public void Emit(Vector3 pos, Vector3 direction)
    {
        Transform.Place(pos, Rotations.Looking(direction) ?? Transform.Rotation);
        Light?.IsOn = true;
        emmiters.EmitOnce();
    }
}
