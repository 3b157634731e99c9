namespace RooftopRedline.Engine.Desktop;

/// <summary>Some details of a cell, a bit for each, and whether they are there in all their triangles.</summary>
readonly record struct Details(int Bits)
{
    const int Exact = 1 << 31;

    public static readonly Details All = new(~0);

    public bool AreExact => (Bits & Exact) != 0;

    /// <summary>Thin twins will do.</summary>
    public Details Thin => new(Bits & ~Exact);

    public bool Has(Detail detail) => (Bits >> (int)detail & 1) != 0;
    public bool Hold(Details others) => (others.Bits & ~Bits) == 0;
    public Details Without(Detail detail) => new(Bits & ~(1 << (int)detail));
}
