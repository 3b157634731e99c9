namespace Game.Character.Modes2;

/// <summary>The same as for everybody on foot, from farther away.</summary>
public sealed class TallHeroCameraMode : ThirdPersonCameraModeBIG
{
    public override Type Type => Type.ThirdPerson;
}
