namespace RooftopRedline.Content;

/// <summary>Something that a key does. Until the player has done it a few times, the game names that key where he looks.</summary>
public sealed class Habit(string name, int enough = 3)
{
    readonly string stored = "Known" + name;
    int done = -1;

    public bool IsNew => Done < enough;

    public void Practise()
    {
        if (IsNew) BaseProfile.StoreValue(done = Done + 1, stored);
    }

    int Done => done < 0 ? done = BaseProfile.ResolveValue(stored, 0) : done;
}
