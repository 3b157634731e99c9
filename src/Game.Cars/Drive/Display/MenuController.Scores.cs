namespace Game.Cars;

// Jumps and drifts are measured in metres, and pay.
public sealed partial class MenuController
{
    public float driftMultiplier = 1;       // 2 while a boost doubles what a drift counts
    public bool driftEventMode;             // a run counts drifts, too
    public bool wrongWay;                   // in a run; nothing counts meanwhile
    public float currentDriftPoints;        // of the run

    public float scoreToShow;             // metres of the drift that goes on
    public string scoreType = "";         // "jump" or "drift"
    public float jumpScore;               // metres
    public Vector3 jumpedPoint;           // where the car took off

    /// <summary>Put back on its wheels, or carried to the road, and not landed since: no jump counts.</summary>
    public bool resetingCar, restartingCar;
}
