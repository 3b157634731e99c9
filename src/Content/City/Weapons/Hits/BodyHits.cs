/*
 * Adds a thud to the blood of the base class, at most one every Pause seconds.
 */
namespace RooftopRedline.Content;

/// <summary>People: dust out of their clothes and a dull thud.</summary>
sealed class BodyHits : BloodHitEffect
{
    const float Pause = 0.05f;                      // seconds

    Sound thud = null!;
    double lastSound;

    protected override void Created()
    {
        base.Created();
        thud = SoundKit.Any("impact_body");
    }

    public override void Emit(Vector3 pos)
    {
        base.Emit(pos);
        // The zero position counts as no place and stays silent. Skipped sounds don't move
        // lastSound, so steady fire still thuds.
        if (pos == Vector3.Zero || Clock.GameTime - lastSound < Pause) return;
        lastSound = Clock.GameTime;
        PointSoundManager.Instance?.PlaySoundAtPoint(pos, thud);
    }
}
