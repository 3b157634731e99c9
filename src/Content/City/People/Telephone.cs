using RooftopRedline.Engine.Animation;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Lies in the hand of whoever speaks or writes with it; its screen shines by night. Slow computers leave it out.</summary>
sealed class Telephone : Component
{
    const float LooksEvery = 0.3f;          // seconds until it is put away

    static readonly PerWorld<Mesh> look = new(Make);

    readonly Animator owner;

    Telephone(Animator owner) => this.owner = owner;

    protected override void Started() => Every(LooksEvery, () => Object.IsOn = IsUsed(owner));

    static bool IsUsed(Animator owner) => owner.State() is nameof(Pastime.Phone) or nameof(Pastime.Message);

    static Mesh Make()
    {
        var materials = World.Current.Graphics.Materials;
        var screen = materials["telephone_screen"];
        (screen.GlowByDay, screen.GlowByNight, screen.LitShare) = (0.15f, 0.8f, 1);
        var made = new MeshBuilder("Telephone", materials) { Colour = Palette.Black }.Box(new(0.012f, 0.075f, 0.15f), edge: 0.004f);
        (made.Colour, made.Material) = (Palette.Sky, screen.Name);
        return made.Box(new(0.014f, 0.066f, 0.136f), edge: 0.001f).Finish();
    }

    /// <summary>On the states in which it is used.</summary>
    public sealed class TakenOut : StateBehaviour
    {
        SceneObject? phone;

        public override void Entered(Animator animator, State state)
        {
            if (!animator.World.Graphics.Quality.Lavish) return;
            if (!phone.IsAlive)
            {
                phone = Armoury.Fist(Townspeople.Skeleton);
                phone.Add(new MovingModel(look.Value));
                phone.Add(new Telephone(animator));
                animator.Object.Child("metarig")!.Bone("hand.R").Add(phone);
            }
            phone.IsOn = true;
        }
    }
}
