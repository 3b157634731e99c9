namespace Game.Cars;

/// <summary>An arrow that was only touched: hands go on for a moment, or nobody would see that it did something.</summary>
/// <param name="lasts">Seconds that they go on; half as long as it was held they don't.</param>
sealed class ShortTap(float lasts)
{
    float side, left;

    /// <summary>To be asked once in each step.</summary>
    /// <returns>The side to which they still turn the wheel, or 0.</returns>
    public float GoesOn(float wish)
    {
        if (wish is not (1 or -1) && (wish != 0 || left <= 0)) side = 0;            // a stick says itself how far, and when
        else if (wish != 0 && wish != side) (side, left) = (wish, lasts);
        left -= Clock.StepLength * (wish == 0 ? 1 : 0.5f);
        return wish == 0 ? side : 0;
    }
}
