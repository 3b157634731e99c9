using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>
/// The key of the element around it, until the player has pressed it often enough. On a gamepad it is always the same button, and not named while
/// that does something else.
/// </summary>
public sealed class TaughtKey : Element
{
    const float LooksEvery = 0.25f;                 // seconds

    readonly Key key;
    readonly KeyCap cap;
    readonly Habit habit;
    bool isFree = true;

    public TaughtKey(Key key, float height = 32) : base("Key")
    {
        (this.key, habit) = (key, new($"Key{key}"));
        Add(cap = new KeyCap(key, height));
    }

    protected override void Created()
    {
        for (var at = Parent; at != null; at = at.Parent)
            if (at.Key == key) at.Clicked += _ => habit.Practise();
    }

    protected override void Started() => Every(LooksEvery, Look, first: 0);

    void Look()
    {
        isFree = true;
        if (!habit.IsNew || Screen.Hand != Hand.Pad || World.Input.Playing is not { } layout) return;
        var usual = layout.ButtonOf(key);
        if (cap.Button != usual)
        {
            cap.Layout = layout;
            cap.Show(key);
        }
        isFree = layout.FreeButtonOf(key, Screen) == usual;
    }

    protected override void Enabled() => Frame();

    protected override void Frame() => Alpha = isFree && habit.IsNew && Screen.Hand != Hand.Fingers ? 1 : 0;
}
