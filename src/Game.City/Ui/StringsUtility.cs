/*
 * Shortens whole numbers for labels: the size picks the unit and the decimals, tested from the
 * largest down.
 */
using System.Globalization;

namespace Game.UI;

public static class StringsUtility
{
    /// <summary>Money, gems and experience in few letters: 9999, 12.35k, 1.2M.</summary>
    public static string FormatNumber(int num) => num switch
    {
        > 99_999_999 => Short(num, 1_000_000, 1) + "M",
        > 999_999 => Short(num, 1_000_000, 2) + "M",
        > 99_999 => Short(num, 1000, 1) + "k",
        > 9999 => Short(num, 1000, 2) + "k",
        _ => num.ToString(CultureInfo.InvariantCulture),
    };

    /// <summary>
    /// Decimal keeps halves exact and they round away from zero: 12345 / 1000 is 12.345, so 12.35.
    /// </summary>
    static string Short(int number, int unit, int decimals)
        => Math.Round((decimal)number / unit, decimals, MidpointRounding.AwayFromZero).ToString("0.##", CultureInfo.InvariantCulture);
}
