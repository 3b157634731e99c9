namespace RooftopRedline.Engine.Desktop;

/// <summary>Some details of a cell, a bit for each.</summary>
readonly record struct Details(int Bits)
{
    public static readonly Details All = new(~0);

    public bool Has(Detail detail) => (Bits >> (int)detail & 1) != 0;
    public bool Hold(Details others) => (others.Bits & ~Bits) == 0;
    public Details Without(Detail detail) => new(Bits & ~(1 << (int)detail));
}
