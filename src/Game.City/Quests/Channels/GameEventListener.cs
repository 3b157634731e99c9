/*
 * Ties a GameEvent to a Response by registering when enabled and leaving when disabled, so Event
 * has to be set before that.
 */
namespace Game.Events;

/// <summary>Listens while it is on.</summary>
public sealed class GameEventListener : Component
{
    public GameEvent? Event;
    public Action? Response;

    protected override void Enabled() => Event?.RegisterListener(this);
    protected override void Disabled() => Event?.UnregisterListener(this);

    public void OnEventRaised() => Response.Raise();
}
