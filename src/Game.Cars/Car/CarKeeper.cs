namespace Game.Cars;

/// <summary>The places and parts of a car that others ask for.</summary>
public sealed class CarKeeper : Component
{
    public SceneObject hoodCameraTransform = null!, insideCameraTransform = null!;
    public SceneObject wheelTransforms = null!;         // all that one sees of its wheels
    public SceneObject driverPosition = null!;          // where he sits,
    public SceneObject? driver;                         // on the road
    public SceneObject shadowProjector = null!;
    public SceneObject? ledProjector;                   // the light below it
    public CarWheel frontWheelCollider = null!, rearWheelCollider = null!;
    public Transform frontWheelTransform = null!, rearWheelTransform = null!;
    public SceneObject? frontSteerParent;               // turns with the steering
    public bool headLightSteer;                         // lamps turn with it, too
    public float skidAudioPitch = 1;
    public bool updateEnginePitch;                      // a better engine sounds higher,
    public float[] enginePitch = [];                    // by its level from 0 to 20

    /// <summary>From here the way to the eye is measured that dims the flares of its lamps.</summary>
    public Transform? rearLensPivot, headLensPivot;
}
