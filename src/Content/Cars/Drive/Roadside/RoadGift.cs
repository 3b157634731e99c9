/*
 * Makes a glowing gift that a car takes by driving into its sphere. Build looks up words, colour,
 * sound and action by kind in a shared table, and hands the last two to the component. When a car
 * enters, TriggerEntered runs the action and plays the sound only if the object is off afterwards,
 * which means that the gift was taken. A timer switches the object on again.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>Light by the road that does something good for whoever drives through it. Later it is there again.</summary>
sealed class RoadGift(string sound, Action<MenuController, SceneObject> gives) : Component
{
    public float ReturnsAfter = 40;         // seconds

    const float Reach = 2.4f, Beam = 9, SignHeight = 2.6f;      // metres

    /// <summary>
    /// Each GiftKind needs an entry, or Build throws when it looks one up. The actions capture
    /// nothing, so they get the drive and the gift's object as arguments.
    /// </summary>
    static readonly Dictionary<GiftKind, (string Words, Colour Colour, string Sound, Action<MenuController, SceneObject> Gives)> kinds = new()
    {
        [GiftKind.Double] = ("DRIFT FOR ×2", Palette.Amber, "stats_rise", static (drive, gift) =>
        {
            if (Drifts(drive)) drive.Finds.DoubleScoreTrigger(gift);
        }),
        [GiftKind.Repair] = ("REPAIR", Palette.Green, "wrench", static (drive, gift) => drive.Finds.RepairCarTrigger(gift)),
        [GiftKind.Nitro] = ("DRIFT FOR NITRO", Palette.Cyan, "boost", static (drive, gift) =>
        {
            if (!Drifts(drive)) return;
            drive.Finds.ExtraNos();
            // ExtraNos is not given the object, so it is switched off here; that is also what lets
            // TriggerEntered play the sound.
            gift.IsOn = false;
        }),
    };

    /// <summary>Or there is nothing to give yet, and it stays.</summary>
    static bool Drifts(MenuController drive) => drive.Scores.scoreToShow >= 1;

    public static SceneObject Build(DrivePlace.Gift gift)
    {
        var (words, colour, sound, gives) = kinds[gift.Kind];
        return new($"{gift.Kind}", gift.At, layer: Layers.Places)
        {
            new SphereCollider(Reach) { IsTrigger = true },
            new RoadGift(sound, gives),
            new SceneObject("Words", new(0, SignHeight, 0)) { new WorldText { Height = 0.6f, Colour = colour, Text = words } },
            new SceneObject("Beam", new(0, Beam / 2, 0))
            {
                new WorldSprite { Size = new(0.7f, Beam), Colour = colour with { A = 0.5f }, Shines = true, FacesCamera = true },
            },
        };
    }

    protected override void TriggerEntered(Collider other)
    {
        if (other.Object.FindAbove<CarCollision>() == null) return;
        gives(TheManager.menuController, Object);
        if (!Object.IsOn) World.Audio.Play(SoundKit.Any(sound), group: SoundGroup.Effects);
        After(ReturnsAfter, () => Object.IsOn = true);
    }
}
