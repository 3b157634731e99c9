using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Jumps and drifts are measured in metres.</summary>
public sealed class DriveScores : DrivePart
{
    public Element scorePopupParent = null!, driftMultiplierLabel = null!;
    public Text scoreLabel = null!, scoreTypeLabel = null!;
    public Sound? smallCrashClip;

    public float driftMultiplier = 1;       // 2 while a boost doubles what a drift counts
    public bool driftEventMode;             // a run counts drifts, too
    public bool wrongWay;                   // he only drives round and round; nothing counts meanwhile

    public float scoreToShow;               // metres of the drift that goes on
    public string scoreType = "";           // "jump" or "drift"
    public float jumpScore;                 // metres
    public Vector3 jumpedPoint;             // where the car took off

    /// <summary>Put back on its wheels, or carried to the road, and not landed since: no jump counts.</summary>
    public bool resetingCar, restartingCar;

    /// <summary>Soon he will have driven once round, or has already.</summary>
    public bool HasToTurnBack => circling.IsNear && (driftActivated || wrongWay);

    public const float KnockCosts = 25;     // metres of a drift, at most

    internal const string Jump = "jump", Drift = "drift";
    const float DriftRests = 1, Blow = 0.1f;            // seconds without sliding that end a drift, and that a blow takes
    const float Felt = 0.6f;                // metres above the ground: over a brow of the road a fast car flies far, and nobody notices
    const float JumpsShowFrom = 5, DriftsShowFrom = 3;      // metres

    readonly Circling circling = new();
    bool jumpActivated, isFelt, driftActivated, collidedDrifting, wasCircling;

    Vector3 prevDriftPoint;
    double driftEndsAt = double.PositiveInfinity;

    public bool HasLostDrift => collidedDrifting;

    protected override void Frame()
    {
        LookForCircles();
        ScoreJump();
        ScoreDrift();
        if (!collidedDrifting && scoreToShow < 2 && jumpScore < 3) scorePopupParent.IsShown = false;
    }

    /// <summary>Two keys held for half a minute are neither a drift event nor a way to earn one's living.</summary>
    void LookForCircles()
    {
        circling.Look(Car.Object.Get<Body>().Velocity, Clock.FrameTime);
        if (circling.IsOn == wasCircling) return;
        if (circling.IsOn && driftActivated) FinishedScore();       // what he has slid until now is his
        wrongWay = wasCircling = circling.IsOn;
    }

    /// <summary>Whatever he has driven so far, he begins anew.</summary>
    internal void ForgetCircles()
    {
        circling.Begin();
        wrongWay = wasCircling = false;
    }

    // ---- jumps ---------------------------------------------------------------------------------------------------------

    void ScoreJump()
    {
        var air = TheManager.carCollision;
        if (air is { grounded: false, firstTimeGrounded: true, touched: false } && !resetingCar && !restartingCar && !driftActivated
            && (isFelt |= IsHigh))
        {
            jumpScore = Vector3.Distance(jumpedPoint, Car.Position);
            JumpedScore();
            jumpActivated = true;
            scoreType = Jump;
            if (jumpScore > JumpsShowFrom && !scorePopupParent.IsShown) StartedScore();
        }
        if (air.grounded) isFelt = false;
        else if (jumpActivated && Drive.Rescue.Lies) ForgetJump();          // that was no landing
        if (!jumpActivated || driftActivated || !air.grounded) return;
        FinishedJumpScore();
        jumpActivated = false;
    }

    bool IsHigh => !World.Physics.Queries.Ray(Car.Position + Vector3.UnitY, -Vector3.UnitY, 1 + Felt, out _, Layers.Ground, withTriggers: false);

    void JumpedScore()
    {
        if (jumpScore > Praise.GoodJump && !Drive.Bonus.cashBonusActive) Drive.Bonus.CashBonusAreaEnter();
        driftMultiplierLabel.IsShown = false;
        Show(Praise.OfJump(jumpScore), jumpScore);
    }

    void FinishedJumpScore()
    {
        Drive.Bonus.CashBonusAreaExit();
        Drive.Totals.jumpKM += jumpScore / 1000;
        jumpScore = 0;
    }

    /// <summary>Neither counted nor paid, and the next one begins after the next landing.</summary>
    internal void ForgetJump()
    {
        resetingCar = true;
        if (!jumpActivated) return;
        jumpActivated = Drive.Bonus.cashBonusActive = Drive.Bonus.cashBonusParent.IsShown = scorePopupParent.IsShown = false;
        jumpScore = 0;
    }

    // ---- drifts --------------------------------------------------------------------------------------------------------

    void ScoreDrift()
    {
        if (!kervController.driftingNow)
        {
            if (driftActivated) FinalizeDrifting();
            return;
        }
        if (jumpActivated || collidedDrifting) return;
        driftEndsAt = double.PositiveInfinity;
        var place = Car.Position;
        if (!driftActivated) prevDriftPoint = place;
        driftActivated = true;
        if (!wrongWay) scoreToShow += Vector3.Distance(prevDriftPoint, place) * driftMultiplier;
        prevDriftPoint = place;
        if (driftEventMode && wrongWay) scoreToShow = 0;
        else if (scoreToShow > DriftsShowFrom && !scorePopupParent.IsShown)
        {
            StartedScore();
            scoreType = Drift;
        }
        DriftingScore();
    }

    /// <summary>He was put there, and hasn't slid all that way.</summary>
    internal void GoOnFrom(Vector3 place) => prevDriftPoint = place;

    void DriftingScore()
    {
        driftMultiplierLabel.IsShown = driftMultiplier > 1;
        if (scoreToShow > Praise.GoodDrift && !Drive.Bonus.cashBonusActive) Drive.Bonus.CashBonusAreaEnter();
        Show(wrongWay ? new(0, "ROUND AND ROUND", Palette.Steel) : Praise.OfDrift(scoreToShow), scoreToShow);
    }

    /// <summary>Whoever slides again within a second goes on with the same drift.</summary>
    void FinalizeDrifting()
    {
        if (double.IsPositiveInfinity(driftEndsAt))
        {
            driftEndsAt = Clock.GameTime + DriftRests;
            scoreLabel.Ink = Palette.Green;     // safe, whatever he meets now
        }
        if (Clock.GameTime < driftEndsAt) return;
        FinishedScore();
        driftActivated = false;
        driftEndsAt = double.PositiveInfinity;
        if (TheManager.driftExtremeMode) return;
        TheManager.driftMode = false;
        kervController.FrontWheelCollider.SetProperBehaviourSettings();
        kervController.RearWheelCollider.SetProperBehaviourSettings();
    }

    /// <summary>Banks the drift that goes on.</summary>
    public void FinishedScore()
    {
        Drive.Bonus.CashBonusAreaExit();
        if (scoreType == Drift)
        {
            Drive.Totals.driftKM += scoreToShow / 1000;
            Drive.Totals.totalDriftScore += (int)MathF.Round(scoreToShow);
            if (driftEventMode) Drive.DriftExtreme.CountDrift();
        }
        scoreToShow = 0;
    }

    /// <summary>What he slid before a run belongs to the time before it.</summary>
    internal void EndDrift()
    {
        if (driftActivated) FinishedScore();
        driftActivated = scorePopupParent.IsShown = false;
        driftEndsAt = double.PositiveInfinity;
        ForgetCircles();
    }

    // ---- the figure over the road --------------------------------------------------------------------------------------

    void Show(Praise praise, float metres)
    {
        (scoreTypeLabel.Value, scoreTypeLabel.Ink, scoreLabel.Ink) = (praise.Words, praise.Colour, Palette.Pure);
        scoreLabel.Write($"{metres:N0} m");
    }

    void StartedScore()
    {
        scorePopupParent.Alpha = 1;
        scorePopupParent.IsShown = true;
        Tweeners.ScaleTweener(scorePopupParent);
    }

    /// <summary>Whoever crashes while he slides loses the last metres of it: what he can make good. All before them are his.</summary>
    internal void Knock()
    {
        if (!IsAtStake) return;
        if (scoreToShow > KnockCosts)
        {
            scoreToShow -= KnockCosts;
            FinishedScore();
            scoreToShow = KnockCosts;
            scoreLabel.Write($"{KnockCosts:N0} m");
        }
        CollidedCar();
    }

    /// <summary>Once he is straight again it is his. A blow that has straightened him doesn't count for that.</summary>
    bool IsAtStake => driftActivated && !collidedDrifting && Clock.GameTime < driftEndsAt - DriftRests + Blow;

    /// <summary>Whatever he has slid is lost, and what it would have paid.</summary>
    public void CollidedCar()
    {
        if (!IsAtStake) return;
        if (scoreToShow < Praise.GoodDrift)         // a mere skid: nothing was to be had for it
        {
            driftActivated = scorePopupParent.IsShown = false;
            scoreToShow = 0;
            return;
        }
        Drive.effectAudioSource.PlayOnce(smallCrashClip, 0.5f);
        (scoreTypeLabel.Value, scoreTypeLabel.Ink, scoreLabel.Ink) = ("LOST!", Palette.Alarm, Palette.Alarm);
        StartRoutine(LostDrift());
    }

    IEnumerator<Wait> LostDrift()
    {
        collidedDrifting = true;
        driftActivated = Drive.Bonus.cashBonusActive = Drive.Bonus.cashBonusParent.IsShown = false;
        scoreToShow = 0;
        yield return Wait.Seconds(1);
        collidedDrifting = false;
        scorePopupParent.IsShown = false;
    }
}
