using RooftopRedline.Engine.Animation;

namespace RooftopRedline.Content;

/// <summary>The hero's movements by name, from all files, with what they call and when.</summary>
sealed class HeroClips
{
    readonly ClipSet[] sets =
        [.. from theme in (string[])["move", "fight", "vehicles", "city"] select World.Current.Assets.Get<ClipSet>($"People/clips_{theme}")];

    /// <summary>Plays once. Moments are in seconds.</summary>
    public Clip this[string name, params (float At, string Operation)[] events]
    {
        get
        {
            var clip = Array.Find(sets, set => set.Names.Contains(name))?[name]
                ?? throw new KeyNotFoundException($"There is no movement named {name}.");
            if (events.Length > 0) clip.Events = [.. events.Select(call => new ClipEvent(call.At / clip.Length, call.Operation))];
            return clip;
        }
    }

    public Clip Round(string name)
    {
        var clip = this[name];
        clip.Loops = true;
        return clip;
    }
}
