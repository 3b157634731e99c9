using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>Tells the player when he drives against the race, and puts him back on the track when he asks for it.</summary>
public sealed class WayBack : Component
{
    public required UiManager race;
    public required Element sign;           // shown while his nose points the wrong way

    const float Patience = 1.2f;            // seconds, so that a spin isn't commented
    const float Stands = 2, Tries = 3;      // metres per second; seconds until somebody who gets nowhere is told of the way out
    const float Turned = -0.3f;             // cosine between his nose and the way of the race
    const float Room = 6;                   // metres that a car needs
    const float Drop = 0.5f;                // metres
    const float Ahead = 2;                  // seconds in which nobody may come by

    float left, turnedFor, stoodFor;        // metres along the track up to which he can be put back; seconds
    bool hasSetOff;                         // whoever still stands on the grid only needs the gas

    /// <summary>Against the race, also for a moment: left is right then.</summary>
    public bool IsTurned => turnedFor > 0;

    public bool IsStuck => stoodFor > Tries;

    /// <summary>One sign at a time speaks of the way back.</summary>
    public bool IsTold => sign.IsShown || IsStuck;

    CarEngine Car => race.car[0];
    TrackManager Progress => race.carControl[0];
    WaypointManager Track => Progress._waypointManager;

    protected override void Frame()
    {
        var way = Track.GetRoutePoint(Progress.Here);
        float pace = MathF.Max(0, Vector3.Dot(Car.Velocity, way.direction));
        left = TheManager.kerv_controller.Softness == 0 ? Progress.Here - Car.StopsWithin(pace) : MathF.Min(left, Progress.Here);
        bool isTurned = race.running && !race.HasFinished && Vector3.Dot(Car.Transform.Forward, way.direction) < Turned;
        turnedFor = isTurned ? turnedFor + Clock.FrameTime : 0;
        sign.IsShown = turnedFor > Patience;
        hasSetOff |= race.running && Car.GetCurrentMPS() > Stands;
        stoodFor = hasSetOff && race.running && !race.HasFinished && !sign.IsShown && Car.GetCurrentMPS() < Stands ? stoodFor + Clock.FrameTime : 0;
    }

    /// <summary>
    /// Where he left it, at rest, and behind whoever is there or just coming. From there he would still have had to brake: who flew past a sharp corner
    /// was put down behind it, and gained by that.
    /// </summary>
    public void PutBack()
    {
        if (!race.running || race.HasFinished) return;
        stoodFor = 0;
        float here = left;
        while (IsTaken(here)) here -= Room;
        var way = Track.GetRoutePoint(here);
        Car.Transform.Place(way.position + Vector3.UnitY * Drop, Rotations.Looking(way.direction) ?? Car.Transform.Rotation);
        TheManager.kerv_controller.Halt();
        Progress.GoOnFrom(here);
        TheManager.kerv_camera.Object.Get<CameraFollow>().BeginAnew();
    }

    /// <summary>On the ring, whatever lap he is in.</summary>
    bool IsTaken(float place)
    {
        for (int i = 1; i < race.car.Length; i++)
        {
            float behind = place - race.carControl[i]._progressDistance, lap = Track.Length;
            behind -= MathF.Round(behind / lap) * lap;
            if (Vector3.Distance(race.car[i].Transform.Position, Track.GetRoutePoint(place).position) < Room) return true;      // on the grid all have come as far
            if (behind > -Room && behind < Room + MathF.Max(0, race.car[i].GetCurrentMPS()) * Ahead) return true;
        }
        return false;
    }
}
