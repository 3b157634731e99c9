/// <summary>What one hears when he runs into something.</summary>
public sealed partial class Transformer
{
    const float relativeSpeedForHitSmallDynamic = 7, relativeSpeedForStrongHit = 30;        // metres per second
    const float LightMass = 5;                          // kilograms

    /// <summary>
    /// From 1 it takes half a second to fall below 0, so a light body that keeps bumping sounds
    /// about twice a second at most.
    /// </summary>
    float hitTimer = 1;                                 // falls by 2 a second; below 0 a light thing may sound again

    protected override void ContactBegan(Contact contact)
    {
        // Just the part along the normal counts: 10 metres per second at 60 degrees to it give 5,
        // which stays silent.
        float speed = MathF.Abs(Vector3.Dot(contact.RelativeVelocity, contact.Normal));
        if (speed <= relativeSpeedForHitSmallDynamic) return;
        switch (contact.Other.Layer)
        {
            case Layers.Character:
                Sound(TypeOfSound.CarHitHuman);
                break;
            // Stands before the next case, which reads Body.Mass and relies on null having been
            // taken here.
            case Layers.SmallDynamic when contact.Body == null:
                Sound(speed >= relativeSpeedForStrongHit ? TypeOfSound.StrongCarHit : TypeOfSound.CarHit);
                break;
            case Layers.SmallDynamic when contact.Body.Mass < LightMass && hitTimer < 0:
                hitTimer = 1;
                Sound(TypeOfSound.CarHitHuman);
                break;
        }

        void Sound(TypeOfSound kind) => PointSoundManager.Instance?.PlaySoundAtPoint(contact.Point, kind);
    }
}
