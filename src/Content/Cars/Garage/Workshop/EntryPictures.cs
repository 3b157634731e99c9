/*
 * Hands each list in the workshop a Card function that turns the number of an entry into a picture
 * and a title. EntryList calls it while filling its grid, so nothing is built here.
 */
using RooftopRedline.Engine.Ui;

namespace RooftopRedline.Content;

/// <summary>What one sees on the cards of each list in the workshop.</summary>
static class EntryPictures
{
    public static void Give(Workshop workshop)
    {
        Picture<RimChange>(static rim => new RimPortrait(rim));
        // The rim is looked up when the card is made, so tyres appear around the rim that is on
        // the car by then.
        Picture<TireChange>(static tire => new RimPortrait(TheManager.currentRimID, tire));
        Picture<HoodChange>(static hood => new BodyPartPortrait(TheManager.currentCarID, hood: hood));
        Picture<SpoilerChange>(static spoiler => new BodyPartPortrait(TheManager.currentCarID, spoiler: spoiler));
        foreach (var list in workshop.Vinyls.Changes.Cast<VinylChange>())
        {
            var plans = ShowroomTable.Current.Vinyls[list.Folder];
            // Here entry counts through the plans of the folder, so the list and the folder's
            // plans must agree in order and length.
            list.Card = entry => (new VinylSample($"Showroom/Vinyls/{list.Folder}/{plans[entry].Name}"), plans[entry].Title);
        }

        void Picture<T>(Func<string, Element> portrait) where T : PartChange
        {
            var list = workshop.Get<T>();
            list.Card = entry => (portrait(list.Parts[entry].partNo), list.Parts[entry].name);
        }
    }
}
