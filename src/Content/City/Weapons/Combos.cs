/*
 * Builds combo rewards and hangs them on scene objects. Build makes an object of its own for
 * rewards that hold with every weapon, while Teach picks triggers by the weapon's name and adds a
 * glow, a flare and a streak. Both describe their triggers with On and hand them to Add, which
 * puts the controller and its effects on one object.
 */
using ComboEffectTrigger = SpecialWeaponComboController.ComboEffectTrigger;
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What it brings to go on for one more.</summary>
static class Combos
{
    /// <summary>With whatever he fights.</summary>
    public static SceneObject Build()
    {
        var rewards = new SceneObject("Rewards") { new CombosPlaceholder() };
        // WeaponDependent is off and there is no look, so these rewards show nothing on a weapon.
        Add(rewards, new() { WeaponDependent = false }, null,
            On(3, new ExperienceBurstCombo { MaxAdditionalExpMult = 0.6f }),
            On(5, new HPRegenCombo { PerKillHPRegen = 0.02f, MaxAdditionalHPRegen = 0.2f }));
        return rewards;
    }

    /// <summary>Some weapons have a taste of their own. They glow and draw a streak while it lasts.</summary>
    public static void Teach(SceneObject weapon, float length)
    {
        // The object's name is the key, not the name shown to the player: "FireAxe" has no space.
        // A renamed weapon falls through to the empty list and loses its combos without an error.
        // NeonTubes has two triggers, at 3 and at 7.
        ComboEffectTrigger[] triggers = weapon.Name switch
        {
            "Baton" => [On(3, new SpeedBurstCombo { SpeedPercentPerStack = 8, MaxStacks = 3, EffectDuration = 8 })],
            "Bat" => [On(3, new DamageBurstCombo { DamagePercentPerStack = 15, MaxStacks = 3, EffectDuration = 10 })],
            "FireAxe" => [On(2, new ImuneToFallCombo { CollisionInvul = true, ExplosionInvul = true, EffectDuration = 10 })],
            "Magistrate" => [On(6, new DamageBurstCombo { DamagePercentPerStack = 40, EffectDuration = 8 })],
            "NeonTubes" =>
            [
                On(3, new DefenceBurstCombo
                {
                    DefencePerStack = new() { defencePrimitives = [new() { DamageType = DamageType.Bullet, DefenceMultiplier = 0.08f }] },
                    MaxStacks = 3, EffectDuration = 10,
                }),
                On(7, new EnrageCombo { IsFinisher = true, EffectDuration = 6 },
                    new DamageBurstCombo { DamagePercentPerStack = 60, EffectDuration = 6 }),
            ],
            _ => [],
        };
        // Leaves before anything is built, so a weapon without triggers gets neither controller
        // nor particles.
        if (triggers.Length == 0) return;
        var glow = new Particles
        {
            PlaysAtOnce = false, Spot = Spot.Soft, Rate = 60, LifeTime = (0.25f, 0.5f),
            Speed = (0.1f, 0.5f), Spread = 180, Area = new(0.05f, length, 0.05f),
            Size = (0.06f, 0.18f), Pull = new(0, 1.5f, 0), First = Palette.Amber.Fade(0.9f), Last = Palette.Red.Fade(0),
        };
        var flare = new Particles
        {
            PlaysAtOnce = false, Spot = Spot.Star, Shines = true, LifeTime = (0.3f, 0.3f), Speed = (0, 0), Size = (0.5f, 0.5f), Growth = 2.5f,
            First = Palette.Amber, Last = Palette.Red.Fade(0),
        };
        var streak = new Trail { Width = 0.12f, LifeTime = 0.22f, Spacing = 0.05f, Shines = true, Colour = Palette.Amber.Fade(0.55f) };
        // Refers to the same instances that are added to the scene below; copies here would leave
        // the visible ones untouched.
        var look = new TrailedComboVFX { ParticleEffects = [glow], OneshotParticles = [flare], Trails = [streak] };
        // The tip hangs beneath the glow, so it lies at 1/2 + 1/3 = 5/6 of the length: for 0.9 m
        // the glow sits at 0.45 and the tip at 0.75.
        weapon.Add(new SceneObject("Glow", position: new(0, length / 2, 0))
        {
            glow,
            look,
            new SceneObject("Flare") { flare },
            new SceneObject("Tip", position: new(0, length / 3, 0), isOn: false) { streak },
        });
        // One look serves the effects of all triggers, also when two of them run at once.
        Add(weapon, new(), look, triggers);
    }

    static ComboEffectTrigger On(int multiplier, params BaseComboEffect[] effects) => new()
    {
        ComboTriggerMultiplier = multiplier, ComboEffects = effects,
    };

    static void Add(SceneObject item, SpecialWeaponComboController controller, BaseFX? look, params ComboEffectTrigger[] triggers)
    {
        // Triggers and VFX are set before the components are added, so whatever runs on adding
        // finds them in place.
        controller.comboEffectTriggers = triggers;
        item.Add(controller);
        foreach (var trigger in triggers)
        {
            foreach (var effect in trigger.ComboEffects)
            {
                effect.VFX = look;
                item.Add(effect);
            }
        }
    }
}
