namespace Game.Character.CharacterController;

/// <summary>How much of a body turns to what it looks at.</summary>
public sealed class LookAtWeights
{
    public float weight = 1, bodyWeight = 0.2f, headWeight = 2.5f, eyesWeight, clampWeight = 0.5f;
}
