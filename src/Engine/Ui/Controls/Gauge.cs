namespace RooftopRedline.Engine.Ui;

/// <summary>Shows a share, from 0 to 1, in whatever form.</summary>
public abstract class Gauge(string? name = null) : Element(name)
{
    public abstract float Share { get; set; }
}
