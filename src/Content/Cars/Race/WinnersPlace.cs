namespace RooftopRedline.Content;

/// <summary>When the player has finished, the car that has won stands still before the stands, while the last ones still race behind it.</summary>
sealed class WinnersPlace(UiManager race, Transform eye) : Component
{
    static readonly Vector3 place = new(148.8f, 5.06f, 21.4f), heading = new(0, 204, 0);      // in the lane of the pits
    static readonly Vector3 firstLook = new(141.4f, 6, 12.6f), lastLook = new(140.4f, 6.2f, 14.6f), seen = new(150.6f, 5.9f, 18);

    const float Drifts = 25;                        // seconds from the first look to the last

    bool isTaken;

    protected override void Frame()
    {
        if (isTaken || !race.HasFinished) return;
        isTaken = true;
        int[] order = [.. Enumerable.Range(0, race.car.Length)];
        race.Order(order);
        Park(race.car[order[0]]);
        eye.Position = firstLook;
        eye.MoveTo(lastLook, Drifts);
    }

    protected override void Late() => eye.LookAt(seen);

    static void Park(CarEngine winner)
    {
        var car = winner.Object;
        car.Find<AiControl>()?.IsOn = false;
        winner._start = winner.IsOn = false;
        car.Get<Body>().IsKinematic = true;
        car.Transform.Place(place, Rotations.FromAngles(heading));
    }
}
