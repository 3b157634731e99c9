namespace RooftopRedline.Content;

/// <summary>Gives the hero his next breath whenever the last one is over: in, out, and never one twice in a row.</summary>
[Order(-1)]
sealed class Panting : Component
{
    const float Volume = 0.5f;                  // out of breath he is heard better than while he runs

    Sound[] breaths = [];
    SoundSource mouth = null!;
    int next;
    bool isOver = true;

    public static SceneObject Build(out SoundSource mouth)
    {
        mouth = new SoundSource { Volume = Volume, Range = 25 };
        return new("Mouth", position: new(0, 1.6f, 0)) { mouth, new Panting() };
    }

    protected override void Created()
    {
        mouth = Object.Get<SoundSource>();
        breaths = [.. SoundKit.All("breath_in")
            .Zip(SoundKit.All("breath_out"), static (air, out_) => (Sound[])[air, out_]).SelectMany(static both => both)];
        mouth.Sound = breaths[0];
    }

    protected override void Step()
    {
        if (mouth.IsPlaying == !isOver) return;
        isOver = !isOver;
        if (isOver) mouth.Sound = breaths[next = (next + 1) % breaths.Length];
    }
}
