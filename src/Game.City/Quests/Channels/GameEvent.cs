namespace Game.Events;

/// <summary>A kind of happening that scene objects may listen to without knowing who makes it happen. It outlives scenes.</summary>
public sealed class GameEvent
{
    readonly List<GameEventListener> eventListeners = [];

    /// <summary>Who came last reacts first. Anybody may leave meanwhile.</summary>
    public void Raise()
    {
        for (int i = eventListeners.Count - 1; i >= 0; i--)
            if (i < eventListeners.Count) eventListeners[i].OnEventRaised();
    }

    public void RegisterListener(GameEventListener listener)
    {
        if (!eventListeners.Contains(listener)) eventListeners.Add(listener);
    }

    public void UnregisterListener(GameEventListener listener) => eventListeners.Remove(listener);
}
