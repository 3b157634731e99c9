using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>The key of the element around it, until the player has pressed it often enough.</summary>
public sealed class TaughtKey : Element
{
    readonly Key key;
    readonly Habit habit;

    public TaughtKey(Key key, float height = 32) : base("Key")
    {
        (this.key, habit) = (key, new($"Key{key}"));
        Add(new KeyCap(key, height));
    }

    protected override void Created()
    {
        for (var at = Parent; at != null; at = at.Parent)
            if (at.Key == key) at.Clicked += _ => habit.Practise();
    }

    protected override void Enabled() => Frame();

    protected override void Frame() => Alpha = habit.IsNew && Screen.Hand != Hand.Fingers ? 1 : 0;
}
