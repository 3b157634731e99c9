namespace RooftopRedline.Content;

/// <summary>
/// The player is seen over the line first. Then the car that has won stands still before the stands, while the last ones still race past it.
/// </summary>
sealed class WinnersPlace(UiManager race, Transform eye) : Component
{
    static readonly Vector3 place = new(174.6f, 5.06f, 8), heading = new(0, -18, 0);      // beside the track, in the sun
    static readonly Vector3 firstLook = new(170.6f, 5.7f, 16.5f), lastLook = new(169.2f, 6.2f, 15.5f), seen = new(171.2f, 5.9f, 8);

    const float Drifts = 25;                        // seconds from the first look to the last
    const float SeenHome = 2, Beyond = 48, Beside = 4, Above = 1.1f;        // seconds; metres from the middle of the line

    static readonly string[] paper = ["coral", "lemon", "teal", "white"];

    bool isHome, isTaken;

    protected override void Frame()
    {
        if (isHome || !race.HasFinished) return;
        isHome = true;
        var line = race.carControl[0]._waypointManager.GetRoutePoint(Beyond);
        eye.Position = line.position + Vector3.Cross(Vector3.UnitY, line.direction).Normalized * Beside + Vector3.UnitY * Above;
        After(SeenHome, TakePlace);
    }

    void TakePlace()
    {
        isTaken = true;
        int[] order = [.. Enumerable.Range(0, race.car.Length)];
        race.Order(order);
        Park(race.car[order[0]]);
        eye.Position = firstLook;
        eye.MoveTo(lastLook, Drifts);
        if (race.Place == 1) World.Add(Confetti());
    }

    protected override void Late() => eye.LookAt(isTaken ? seen : race.car[0].Transform.Position + Vector3.UnitY);

    static void Park(CarEngine winner)
    {
        var car = winner.Object;
        car.Find<AiControl>()?.IsOn = false;
        winner._start = winner.IsOn = false;
        winner.Halt();
        car.Get<Body>().IsKinematic = true;
        car.Transform.Place(place, Rotations.FromAngles(heading));
    }

    /// <summary>From the stands, for the player alone.</summary>
    static SceneObject Confetti()
    {
        var confetti = new SceneObject("Confetti", place + new Vector3(-1, 3.5f, 2), new(90, 0, 0));
        foreach (string colour in paper)
        {
            var paint = PaletteColours.Find(colour)!.Value;
            confetti.Add(new SceneObject(colour)
            {
                new Particles
                {
                    Burst = 60, Rate = 14, Duration = 9, Spot = Spot.Scrap, Area = new(11, 11, 6), LifeTime = (4, 7), Speed = (0.6f, 1.6f),
                    Spread = 40, Size = (0.06f, 0.12f), Spin = 400, Vanishing = 0.1f, Pull = new(0.1f, -0.5f, 0), Drag = 0.5f,
                    First = paint, Last = paint,
                },
            });
        }
        return confetti;
    }
}
