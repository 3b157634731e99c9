namespace RooftopRedline.Content;

/// <summary>Waits for the drive, and puts the car into the ring of an event that the player can pay: a time trial, if there is one.</summary>
sealed class EventVisit : Component
{
    protected override void Created() => Object.OutliveScenes();

    protected override void Frame()
    {
        if (MenuController._instance is not { } drive || !TheManager.carCollision.firstTimeGrounded) return;
        Object.Destroy();
        var car = TheManager.carObject.Transform;
        var ring = World.FindAll<EventProperties>()
            .Where(static it => it.IsRun && it.loseCash <= Saved.Int(SavedKeys.Cash))
            .OrderBy(static it => it.eventType != EventTypes.TimeTrial).ThenBy(it => Vector3.DistanceSquared(it.Transform.Position, car.Position))
            .FirstOrDefault();
        if (ring == null) return;
        drive.Scores.resetingCar = true;               // this was no jump
        car.Place(ring.Transform.Position, ring.Transform.Rotation);
    }
}
