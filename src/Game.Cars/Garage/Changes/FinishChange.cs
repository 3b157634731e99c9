/*
 * Handles the finish of one PaintArea; derived classes say through Chosen which colour is meant.
 * Begin loads the mixer from the area's first part, Look hashes the finish of all its parts, and
 * Store writes one finish under each part's own keys. Wear goes the other way and paints the
 * materials from a car's stored values, or its stock finish.
 */
using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>The finish of one area of the car, which is stored for each part of it.</summary>
public abstract class FinishChange(MainGarageManager garage, PaintArea area) : Change(garage)
{
    public readonly PaintArea Area = area;

    public override bool IsPaint => true;
    protected abstract Colour Chosen { get; }

    protected override object Look
    {
        get
        {
            var look = new HashCode();
            foreach (string part in Area.Parts)
            {
                var paint = CarMaterials.PaintOf(part);
                // Whole percents, so gloss moved from 0.801 to 0.804 is 80 both times and makes no
                // new look.
                look.Add((paint.Colour.Packed, Percent(paint.Gloss), Percent(paint.Metal)));
            }
            return look.ToHashCode();
        }
    }

    protected void Begin(string whole, string single)
    {
        Mixed.Begin(Area == PaintArea.Body ? whole : single, Area.Material);
        Mixed.softness = CarAssembly.FinishOf($"Current{Area.Parts[0]}Softness", Cars.scp.stockBodySoftness, least: 0.75f);
        // Stretches softness over the slider: 0.75 shows as 0, 0.9 as 0.6 and 1 as 1.
        Bench.softnessSlider.Show((Mixed.softness - 0.75f) * 4);
    }

    public static void Wear(CarLook car)
    {
        foreach (string part in CarMaterials.PaintedParts)
        {
            var (colour, softness, metallic) = CarMaterials.StockFinish(part, car.Stock);
            CarMaterials.Paint(CarMaterials.PaintOf(part), car.Colour($"Current{part}Color", colour), car.Number($"Current{part}Softness", softness),
                car.Number($"Current{part}Metallic", metallic));
        }
    }

    public override void Store()
    {
        foreach (string part in Area.Parts)
        {
            Save($"Current{part}Color", Chosen with { A = 1 });
            Save($"Current{part}Softness", Mixed.softness);
            Save($"Current{part}Metallic", Mixed.metallic);
        }
    }
}
