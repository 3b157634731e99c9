using RooftopRedline.Engine.Animation;

namespace Game.Character.CharacterController;

/// <summary>Gives a body weight: it leans into turns and into a start, squats before a leap, and its knees take up a landing.</summary>
public sealed class Bearing
{
    public float LeanShare = 0.75f;                     // of the angle at which nobody would fall
    public float MostAside = 0.27f, MostAhead = 0.2f;   // radians
    public float FlatAhead = 0.075f, MostFlat = 0.8f;           // radians for each metre per second in flight, and at most
    public float BankAside = 0.07f, BankInTurn = 0.3f, MostBank = 0.5f;         // the same to the side, and for each radian per second of a turn
    public float Softness = 0.16f;                      // seconds until a lean is there
    public float SquatDepth = 0.34f;                    // metres at full charge
    public float Bow = 0.9f;                            // radians of the back for each metre that the knees give
    public float KneeSpring = 170, KneeDamping = 17;
    public float Give = 0.22f;                          // share of a landing's speed that the knees take up
    public float Deepest = 0.38f;                       // metres

    Vector3 lean, leanSpeed, lastVelocity;
    float sink, sinkSpeed;

    /// <param name="velocity">Over the ground, seen from the body.</param>
    /// <param name="turn">Radians per second, to the right.</param>
    /// <param name="flies">Upright in the air, held by nothing.</param>
    /// <param name="squat">Share of the deepest squat.</param>
    public Posture Next(Vector3 velocity, float turn, float squat, bool onGround, bool flies, float time)
    {
        const float gravity = 9.81f;
        var push = (velocity - lastVelocity) / time;
        lastVelocity = velocity;
        var goal = Vector3.Zero;
        if (onGround)
        {
            goal.X = Math.Clamp(turn * velocity.Z / gravity * LeanShare, -MostAside, MostAside);
            goal.Z = Math.Clamp(push.Z / gravity * LeanShare, -MostAhead, MostAhead);
        }
        else if (flies)
        {
            goal.X = Math.Clamp(velocity.X * BankAside + turn * BankInTurn, -MostBank, MostBank);
            goal.Z = Math.Clamp(velocity.Z * FlatAhead, -MostFlat / 2, MostFlat);
        }
        lean = Damp.Towards(lean, goal, ref leanSpeed, Softness, time);

        squat *= 2 - squat;                             // quick at first
        sinkSpeed += ((squat * SquatDepth - sink) * KneeSpring - sinkSpeed * KneeDamping) * time;
        sink = Math.Clamp(sink + sinkSpeed * time, -0.02f, Deepest);
        return onGround ? new Posture { Right = lean.X, Ahead = lean.Z, Sink = sink, Bow = sink * Bow }
            : new Posture { Right = lean.X, Ahead = lean.Z };
    }

    public void Land(float speed) => sinkSpeed += speed * Give;
}
