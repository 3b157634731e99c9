namespace RooftopRedline.Engine;

/// <summary>How a sound arrives at the ears: how loud, from which side (-1 to 1), and how dull: 1 at the end of the way that it reaches.</summary>
readonly record struct Heard(float Volume, float Side, float Dullness);
