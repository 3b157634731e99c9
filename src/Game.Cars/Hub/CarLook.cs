namespace Game.Cars;

/// <summary>How a car is to look: as its owner has paid for it, or as the shop sells it. Each change reads its own part.</summary>
public readonly record struct CarLook(StockCarProperties Stock, bool IsPaid)
{
    /// <summary>What was paid, or else what the shop sold. The key is that of <see cref="SavedKeys"/>, without the car's number.</summary>
    public Colour Colour(string key, Colour stock, bool mayBeClear = false) => IsPaid ? CarAssembly.ColourOf(key, stock, mayBeClear) : stock;

    /// <summary>The same for a number, within what the garage can set.</summary>
    public float Number(string key, float stock, float least = 0, float most = 1)
        => IsPaid ? CarAssembly.FinishOf(key, stock, least, most) : stock;
}
