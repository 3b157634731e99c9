namespace Game.Vehicle;

/// <summary>Swings the doors of a car in time with those who use them: at a trigger one opens and falls shut again.</summary>
public sealed class DoorAnimator : Component
{
    public Transform? LeftDoor, RightDoor;
    public Curve GettingIn = new((0.34f, 0), (0.7f, 48), (0.95f, 58), (1.8f, 58), (2.02f, 20), (2.16f, 0));            // degrees by seconds
    public Curve GettingOut = new((0.28f, 0), (0.45f, 20), (0.7f, 58), (1.6f, 58), (2, 48), (2.4f, 0));
    public float Length = 2.5f;                         // seconds

    Transform? moving;
    bool isGettingIn;
    double began;

    public void SetBool(string name, bool value)
    {
        if (name is CarSpecific.EnterInCarAnimatorBool or HelicopterSpecific.EnterAnimatorBool) isGettingIn = value;
    }

    public void SetTrigger(string name)
    {
        Turn(0);
        moving = name == CarSpecific.RightDoorOpenTrigger ? RightDoor : LeftDoor;
        (began, IsOn) = (Clock.GameTime, true);
    }

    protected override void Frame()
    {
        float time = (float)(Clock.GameTime - began);
        Turn((isGettingIn ? GettingIn : GettingOut)[time]);
        IsOn = time < Length;           // nothing is asked of it while all doors are shut
    }

    void Turn(float angle) => moving?.LocalRotation = Rotations.About(Vector3.UnitY, moving == LeftDoor ? angle : -angle);
}
