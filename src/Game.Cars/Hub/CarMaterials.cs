using RooftopRedline.Engine.Ui;

namespace Game.Cars;

/// <summary>What all cars wear, in the colours of the current one.</summary>
public static class CarMaterials
{
    /// <summary>How glossy paint is at most.</summary>
    public const float softnessMultiplier = 0.92f;
    public const float paintMetallic = 0;

    /// <summary>How much clear lacquer lies over paint: none where it is as dull as can be.</summary>
    public static float CoatOf(float softness) => Math.Clamp((softness - 0.75f) * 5, 0, 1);

    /// <summary>How bright brake lights are while nobody brakes.</summary>
    public const float brakeLightsOnDefaultEmmision = 0.5f;

    const float BrightestByDay = 1.8f, BrightestByNight = 4;

    sealed class Look
    {
        public Material carMainMaterial = null!, hoodMat = null!, roofMat = null!, spoilerMat = null!, windowMat = null!, sideBackWindowMat = null!,
            rimMat = null!, tireSideMat = null!, caliperMat = null!, diskMat = null!, diskMatDiffuse = null!, wheelsLOD = null!, carLedMat = null!,
            brakeLightMat = null!, skidMat = null!;
        public float camberMultiplier = 15, headLampBrightness = 1, brakeLampBrightness = 1, ledBreath;
    }

    static readonly PerWorld<Look> look = new(static () => new());

    // Shared by all cars: what is written here shows on each of them.
    public static ref Material carMainMaterial => ref look.Value.carMainMaterial;
    public static ref Material hoodMat => ref look.Value.hoodMat;
    public static ref Material roofMat => ref look.Value.roofMat;
    public static ref Material spoilerMat => ref look.Value.spoilerMat;
    public static ref Material windowMat => ref look.Value.windowMat;
    public static ref Material sideBackWindowMat => ref look.Value.sideBackWindowMat;
    public static ref Material rimMat => ref look.Value.rimMat;
    public static ref Material tireSideMat => ref look.Value.tireSideMat;
    public static ref Material caliperMat => ref look.Value.caliperMat;
    public static ref Material diskMat => ref look.Value.diskMat;
    public static ref Material diskMatDiffuse => ref look.Value.diskMatDiffuse;
    public static ref Material wheelsLOD => ref look.Value.wheelsLOD;
    public static ref Material carLedMat => ref look.Value.carLedMat;
    public static ref Material brakeLightMat => ref look.Value.brakeLightMat;
    public static ref Material skidMat => ref look.Value.skidMat;

    /// <summary>Degrees by which wheels lean in at the end of the slider.</summary>
    public static ref float camberMultiplier => ref look.Value.camberMultiplier;

    public static void GetMaterials()
    {
        var all = World.Current.Graphics.Materials;
        carMainMaterial = all["CarMaterials/carpaint_main"];
        hoodMat = all["CarMaterials/carpaint_hood"];
        roofMat = all["CarMaterials/carpaint_roof"];
        spoilerMat = all["CarMaterials/carpaint_spoiler"];
        caliperMat = all["CarMaterials/caliper"];
        windowMat = all["CarMaterials/carpaint_windows"];
        sideBackWindowMat = all["CarMaterials/carpaint_windows_sideback"];
        rimMat = all["CarMaterials/rim"];
        tireSideMat = all["CarMaterials/tire_side"];
        diskMat = all["CarMaterials/disk"];
        diskMatDiffuse = all["CarMaterials/diskDiffuse"];
        wheelsLOD = all["CarMaterials/WheelsLOD"];
        carLedMat = all["CarMaterials/carled"];
        brakeLightMat = all["BrakeLightMaterials/" + Saved.Text(SavedKeys.CurrentCarID)];
        // These look the same on every car.
        tireSideMat.Colour = diskMatDiffuse.Colour = Palette.Black;
        (diskMat.Colour, diskMat.Gloss, diskMat.Metal) = (Colour.FromHex(0xBCC3C9), 0.88f, 1);
    }

    // ---- paint ---------------------------------------------------------------------------------------------------------

    /// <summary>Each has a colour, softness and metallic of its own, stored under its name.</summary>
    public static readonly string[] PaintedParts = ["Body", "Hood", "Roof", "Spoiler", "Caliper", "Rim"];

    /// <summary>Of all that one paints when one paints the body, and over which vinyls lie.</summary>
    public static Material[] BodyPaints => [carMainMaterial, hoodMat, roofMat, spoilerMat];

    public static Material PaintOf(string part) => part switch
    {
        "Rim" => rimMat,
        "Caliper" => caliperMat,
        "Hood" => hoodMat,
        "Roof" => roofMat,
        "Spoiler" => spoilerMat,
        _ => carMainMaterial,
    };

    public static (Colour Colour, float Softness, float Metallic) StockFinish(string part, StockCarProperties stock) => part switch
    {
        "Rim" => (stock.stockRimColor, stock.stockRimSoftness, stock.stockRimMetallic),
        "Caliper" => (stock.stockCaliperColor, stock.stockBodySoftness, paintMetallic),
        _ => (stock.stockColor, stock.stockBodySoftness, paintMetallic),
    };

    /// <summary>
    /// The shop's paint, a preview and what was paid for all look the same. Rims have no lacquer, which would take some of their gloss.
    /// </summary>
    public static void Paint(Material material, Colour colour, float softness, float metallic)
    {
        (material.Colour, material.Metal) = (colour with { A = 1 }, metallic);
        material.Gloss = material == rimMat ? softness : softness * softnessMultiplier;
        if (material != rimMat && material != caliperMat) material.Coat = CoatOf(softness);
    }

    // ---- lamps ---------------------------------------------------------------------------------------------------------

    public const float DimmestLamp = 0.4f, BrightestLamp = 1.6f;

    /// <summary>Of the current car, times those that it came with.</summary>
    public static ref float headLampBrightness => ref look.Value.headLampBrightness;
    public static ref float brakeLampBrightness => ref look.Value.brakeLampBrightness;

    /// <summary>How fast the light below the car comes and goes: from 0, never, to 1.</summary>
    public static ref float ledBreath => ref look.Value.ledBreath;

    /// <summary>1 while somebody brakes. The eye sees less of a difference than there is, so twice the light is four times as much.</summary>
    public static void SetBrakeMaterial(float emission)
    {
        float light = emission * emission * brakeLampBrightness;
        (brakeLightMat.GlowByDay, brakeLightMat.GlowByNight) = (BrightestByDay * light, BrightestByNight * light);
    }
}
