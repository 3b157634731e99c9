using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>One hears the hands of whoever claps, each time that they meet.</summary>
sealed class Applause
{
    const string Hands = "climb_grab";              // a palm on stone; quicker, it is one on another
    const float Pitch = 1.7f;

    static readonly float[] meetings = [0.2f, 0.71f];           // shares of the movement

    float last;

    public void Hear(Animator body)
    {
        float now = body.State() == nameof(Pastime.Clap) ? body.Played() % 1 : 0;
        foreach (float meeting in meetings)
            if (last < meeting && now >= meeting)
                body.World.Audio.Play(SoundKit.Any(Hands), pitch: Pitch);
        last = now;
    }
}
