namespace Game.Vehicle;

public partial class Autopilot
{
    const float GivesUpTime = 7;                        // seconds; one try to get free
    const float OnFoot = 80, StreetsEnd = 12;           // metres that an officer walks to where no street leads, and from the last of it
    const float Progress = 5;                           // metres; rocking to and fro is none

    Vector3 lastProgress;
    float withoutProgress;

    /// <summary>He stands in a square or a park, and the car can't come nearer.</summary>
    bool IsWhereTheStreetEnds(float distance) => distance is > NavigatorToUseDistance and < OnFoot
        && NavMeshAgent is { HasRoute: true, ReachesDestination: false, RemainingDistance: < StreetsEnd };

    /// <summary>Wedged between houses and trees it would keep the place of the next police car for good.</summary>
    bool IsLost()
    {
        var place = rootBody.Transform.Position;
        if (Vector3.Distance(place, lastProgress) > Progress) (lastProgress, withoutProgress) = (place, 0);
        withoutProgress += Clock.StepLength;
        return withoutProgress > GivesUpTime;
    }

    /// <summary>The crew goes on by foot, as soon as the door opens. Far from the hero it vanishes instead, if nobody can see that.</summary>
    void GiveUp()
    {
        bool isNear = Vector3.Distance(rootBody.Transform.Position, Target.Transform.Position) < OnFoot && withoutProgress < 2 * GivesUpTime;
        if (!isNear && IsOutOfSight()) TrafficManager.Instance.TrafficVehicleOutOfRange(drivableVehicle!);
        else if (exitBlockTime <= 0 && MayDrop())
        {
            isWorking = false;
            DropPassangers();
        }
    }

    bool IsOutOfSight()
    {
        if (!TrafficManager.InstanceExists || rootBody.Object.Parent != TrafficManager.Instance.Object) return false;
        var place = rootBody.Transform.Position;
        return Vector3.Distance(place, Target.Transform.Position) > NavigatorToUseDistance
            && (!CameraManager.IsInCameraFrustrum(place) || IsHidden(1) && IsHidden(-1));
    }

    /// <summary>Whether a house stands before one end of the car.</summary>
    bool IsHidden(float end)
    {
        var model = drivableVehicle!.VehicleSpecificPrefab;
        var corner = rootBody.Transform.ToWorld(new(0, model.MaxHeight, end * model.MaxLength / 2));
        return World.Physics.Queries.Line(SectorManager.Instance.DynamicWorldCenter, corner, out _, Layers.Ground, withTriggers: false);
    }
}
