/*
 * Writes the first stored look and setup of a car, under keys that begin with the car's ID so that
 * cars don't share values. The stock parts, paint and stance come from the car's own properties,
 * the rest are fixed starting values. CarRoster calls it once a car is marked as owned; run again,
 * it would put the owner's choices back to stock.
 */
namespace Game.Cars;

/// <summary>What is stored for a car when it becomes somebody's.</summary>
public static class CarPrefs
{
    /// <summary>The car looks as the shop sells it.</summary>
    public static void SetCarPrefs(string currentCarID, StockCarProperties scp)
    {
        var white = new Colour(1, 1, 1);
        // These three differ in the type of the value, and put the car's ID before the key.
        void Text(string key, string value) => Saved.Set(currentCarID + key, value);
        void Number(string key, float value) => Saved.Set(currentCarID + key, value);
        void Paint(string key, Colour value) => Saved.Set(currentCarID + key, value);

        Text(SavedKeys.CurrentSpoilerID, "010");
        Text(SavedKeys.CurrentRoofScoopID, "010");
        Text(SavedKeys.CurrentTireSizeID, scp.stockTireSizeID);
        Text(SavedKeys.CurrentTireType, "Standard");
        Text(SavedKeys.CurrentRimID, scp.stockRimID);
        foreach (string part in CarMaterials.PaintedParts)
        {
            // The keys are built from the part's name, so renaming an entry in PaintedParts moves
            // its three keys, and paint stored earlier stays behind under the old name.
            var (colour, softness, metallic) = CarMaterials.StockFinish(part, scp);
            Paint($"Current{part}Color", colour);
            Number($"Current{part}Softness", softness);
            Number($"Current{part}Metallic", metallic);
        }
        Text(SavedKeys.CurrentVinylType, "Camouflage");
        Text(SavedKeys.CurrentVinylName, "000");
        Paint(SavedKeys.CurrentVinylColor, white);
        Paint(SavedKeys.CurrentWindowStickerColor, white);
        Text(SavedKeys.CurrentWindowStickerID, "000");
        Text(SavedKeys.CurrentWindowStickerType, "First");
        Text(SavedKeys.CurrentTireSideID, "010");
        Paint(SavedKeys.CurrentWindowColor, scp.stockWindowColor);
        Text(SavedKeys.CurrentBuildType, "Street");
        Number(SavedKeys.CurrentWeight, scp.weight);
        Number(SavedKeys.CurrentSuspensionHeightValue, scp.stockSuspensionHeight);
        Number(SavedKeys.CurrentCamberValue, scp.stockCamber);
        Number(SavedKeys.StockCarViewDistance, scp.stockCarViewDistance);
        Number(SavedKeys.CurrentCarPointMultiplier, scp.stockLevelPointMultiplier);
    }
}
