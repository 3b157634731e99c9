using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one sees of a ride, if there was one: the train comes in, sighs, and opens its doors. One hears it leave from the stairs.</summary>
[Order(2000)]                                           // after the camera itself
sealed class TrainArrives : Cutscene
{
    const float Comes = 2.6f, Waits = 0.3f, Opens = 0.6f, Ends = 5.2f;     // seconds
    const float Brakes = 3.6f;                          // seconds into its sound
    const float Inside = 1, Leaves = 1.8f;              // seconds; the second after its doors have begun to close
    const float Below = 6, Reach = 60;                  // metres
    const float From = 0.8f;                            // the share of the tunnel that it has behind it already

    public required SceneObject Hall;

    readonly SoundSource noise = new() { IsFlat = true }, ride = new() { Path = "Sounds/metro_ride", IsFlat = true, Loops = true };

    HallLook look = null!;
    double began;
    bool isRide, isOpening;

    protected override void Created()
    {
        Object.Add(noise);
        Object.Add(ride);
        noise.Sound = SoundKit.Any("metro_arrive");
    }

    public override void StartScene()
    {
        base.StartScene();
        isRide = MetroManager.Instance.HasRidden;
        if (!isRide) return;
        Hall.IsOn = true;
        (look, began, isOpening) = (Hall.Get<HallLook>(), Clock.GameTime, false);
        noise.Position = Brakes;
        noise.Play();
        ride.Play();
        After(Inside, ride.Stop);
        Show();
    }

    protected override void Frame()
    {
        if (IsPlaying && (!isRide || Clock.GameTime - began > Ends)) EndScene(isCheck: true);
    }

    protected override void Late()
    {
        if (IsPlaying && isRide) Show();
    }

    void Show()
    {
        float time = (float)(Clock.GameTime - began);
        float way = Math.Clamp(time / Comes, 0, 1), open = Math.Clamp((time - Comes - Waits) / Opens, 0, 1);
        // It brakes evenly, so it has most of its way behind it soon.
        var place = Vector3.Lerp(look.Place("train_before"), look.Place("train_stop"), From + (1 - From) * (1 - (1 - way) * (1 - way)));
        look.Train.Show(place, Hall.Transform.Rotation, Ease.OutCubic.At(open), since: MathF.Max(0, time - Comes - Waits - Opens / 2));
        if (open > 0 && !isOpening)
        {
            isOpening = true;
            noise.PlayOnce(SoundKit.Any("metro_doors_open"));
        }
        string camera = time < Comes * 0.8f ? "camera_3" : "camera_4";
        var eye = CameraManager.Instance.CorvaneCamera!.Transform;
        eye.Position = look.Place(camera);
        eye.LookAt(look.Place(camera, from: 3));
    }

    public override void EndScene(bool isCheck)
    {
        if (isRide) SendOff();
        base.EndScene(isCheck);
    }

    void SendOff()
    {
        noise.Stop();
        ride.Stop();
        PlayBelow("metro_doors_close");
        After(Leaves, () => PlayBelow("metro_leave"));
        look.Train.Leave();
        Hall.IsOn = false;
    }

    void PlayBelow(string sound) => World.Audio.Play(SoundKit.Any(sound), Transform.Position - Vector3.UnitY * Below, range: Reach);
}
