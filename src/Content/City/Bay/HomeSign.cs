using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>A key that hovers before the door of a home, so that one sees it from across the street. It goes once the home is the hero's.</summary>
sealed class HomeSign : Component
{
    const float Height = 2.5f, Size = 0.95f, Bob = 0.08f;           // metres
    const float Swing = 2;                                          // radians a second
    const float LooksEvery = 1;                                     // second

    readonly WorldSprite ground = new()
    {
        Spot = Spot.Soft, Size = new(Size * 2), Colour = Palette.Amber.Fade(0.6f), FacesCamera = true, Shines = true,
    };
    readonly WorldSprite key = new() { Size = new(Size), FacesCamera = true, SortingOrder = 1 };

    HomeSign() { }

    /// <summary>For the object with the home's mark.</summary>
    public static SceneObject Build()
    {
        var sign = new HomeSign();
        return new("Key", position: new(0, Height, 0)) { sign, sign.ground, sign.key };
    }

    protected override void Started()
    {
        key.Texture = World.Assets.Get<Texture>("Interface/Pictures/Signs/key");
        Every(LooksEvery, Look);
    }

    void Look()
    {
        if (ShopManager.Instance!.BoughtAlredy(Object.FindAbove<MarkForProperty>()!.GameItemProperty)) Object.IsOn = false;
    }

    protected override void Frame()
        => Transform.LocalPosition = new(0, Height + MathF.Sin((float)Clock.GameTime * Swing) * Bob, 0);
}
