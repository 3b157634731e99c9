namespace Game.Character.CharacterController;

/// <summary>A muzzle flash. All guns share it: it moves to whichever fires.</summary>
public class GunSFX : Component
{
    Particles[] emmiters = [];

    protected override void Created()
    {
        var found = new List<Particles>();
        Object.FindAllBelow(found);
        emmiters = [.. found];
    }

    public void Emit(Vector3 pos, Vector3 direction)
    {
        Transform.Place(pos, Rotations.Looking(direction) ?? Transform.Rotation);
        foreach (var emitter in emmiters) emitter.Emit(emitter.Burst);
    }
}
