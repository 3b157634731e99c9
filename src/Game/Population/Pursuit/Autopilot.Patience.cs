namespace Game.Vehicle;

public partial class Autopilot
{
    const float GivesUpTime = 12;                       // seconds
    const float Progress = 5;                           // metres; rocking to and fro is none

    Vector3 lastProgress;
    float withoutProgress;

    /// <summary>Wedged between houses and trees it would keep the place of the next police car for good. Nobody may see it go.</summary>
    bool IsLost()
    {
        var place = rootBody.Transform.Position;
        if (Vector3.Distance(place, lastProgress) > Progress) (lastProgress, withoutProgress) = (place, 0);
        withoutProgress += Clock.StepLength;
        return withoutProgress > GivesUpTime && TrafficManager.InstanceExists && rootBody.Object.Parent == TrafficManager.Instance.Object
            && Vector3.Distance(place, Target.Transform.Position) > NavigatorToUseDistance && !CameraManager.Instance.IsInCameraFrustrum(place);
    }
}
