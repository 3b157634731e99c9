namespace RooftopRedline.Content;

/// <summary>Whoever drives about with the bell's tongue is heard round the corner, and so is he once he has it.</summary>
sealed class HummingVan : Component
{
    const string Quest = "TongueOfTheBell";
    const float Range = 80;                         // metres

    readonly SoundSource hum = new() { Path = "Sounds/bell_hum_loop", Loops = true, Range = Range };

    protected override void Started() => Object.Add(new SceneObject("Hum") { hum });

    protected override void Frame()
    {
        var van = GameEventManager.Instance.Runs(Quest) ? TrafficManager.Instance.Sought : null;
        if (van != null) hum.Transform.Position = van.Transform.Position;
        if (hum.IsPlaying == (van != null)) return;
        if (van != null) hum.Play();
        else hum.Stop();
    }
}
