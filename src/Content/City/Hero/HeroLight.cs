namespace RooftopRedline.Content;

/// <summary>By night one finds him on a dark roof: a faint light goes with him, on the side from which he is seen.</summary>
sealed class HeroLight : Component
{
    const float Before = 1.4f, Above = 2.3f;            // metres towards the eye, and above his soles

    readonly Glow glow = new() { Colour = Colour.FromHex(0xFFE3BD), Strength = 1.4f, Reach = 5, Halo = 0 };

    public static SceneObject Build()
    {
        var light = new HeroLight();
        return new("Hero's light") { light.glow, light };
    }

    protected override void Late()
    {
        if (CameraManager.Instance.CorvaneCamera is not { } eye) return;
        var hero = PlayerManager.Instance.Player.Transform.Position;
        glow.IsOn = !PlayerInteractionsManager.Instance.inVehicle;
        Transform.Position = hero + (eye.Transform.Position - hero).Level.Normalized * Before + Vector3.UnitY * Above;
    }
}
