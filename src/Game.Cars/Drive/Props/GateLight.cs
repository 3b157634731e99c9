namespace Game.Cars;

/// <summary>The colour of a gate: its frame shines in it, and so does the film that one drives through.</summary>
public sealed class GateLight : Component
{
    const string Paint = "paint";
    const float Shine = 2;

    readonly List<MovingModel> models = [];

    /// <summary>Its opacity is that of the film.</summary>
    public Colour Colour
    {
        get;
        set
        {
            field = value;
            foreach (var model in models) Dress(model);
        }
    } = new(0, 1, 1, 0.2f);

    protected override void Created()
    {
        Object.FindAllBelow(models);
        foreach (var model in models) Dress(model);
    }

    void Dress(MovingModel model)
    {
        model.Paint(Paint, Colour with { A = 1 }).Shine(Paint, Shine);
        if (model.Opacity < 1) model.Opacity = Colour.A;
    }
}
