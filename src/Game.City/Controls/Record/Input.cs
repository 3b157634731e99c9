namespace Game.Character;

/// <summary>One entry of the record: a direction for sticks, yes or no for buttons.</summary>
public sealed class Input(InputType type)
{
    public bool Valid;          // written in this frame
    public bool Enabled;        // may be written

    Slot? slot;

    public InputType Type => type;
    public object? Value => slot?.Content;

    /// <summary>Reads what was written as another type only to fail.</summary>
    public T Read<T>() where T : struct => ((Slot<T>)slot!).Value;

    internal void Write<T>(T value) where T : struct
    {
        if (slot is not Slot<T> kept) slot = kept = new Slot<T>();
        kept.Value = value;
        Valid = true;
    }

    abstract class Slot
    {
        public abstract object Content { get; }
    }

    // Kept from frame to frame: a boxed value for each of 19 entries would be garbage 60 times a second.
    sealed class Slot<T> : Slot where T : struct
    {
        public T Value;
        public override object Content => Value;
    }
}
