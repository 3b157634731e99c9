namespace RooftopRedline.Engine.Desktop;

/// <summary>Something of the library's on the card, for as long as anybody uses it.</summary>
sealed class Held<T>(T thing, Action<T> unload) : IDisposable
{
    public T Thing => thing;

    ~Held() => Leftovers.Add(this);

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        unload(thing);
    }
}
