namespace RooftopRedline.Engine.Navigation;

/// <summary>The notes of one search. It meets few of a city's patches, so only those take room.</summary>
/// <param name="patches">One more than the highest number of a patch.</param>
sealed class Notes(int patches)
{
    const int Spare = 4096;                 // obstacles cut patches into pieces, more and more of them

    int[] places = new int[patches + Spare];        // for each patch where its note would be; what an older search has left there tells nothing
    Note[] notes = new Note[1024];
    int count;

    /// <param name="patches">One more than the highest number of a patch.</param>
    public void Begin(int patches)
    {
        if (places.Length < patches) places = new int[patches + Spare];
        count = 0;
    }

    public bool Has(int patch) => places[patch] < count && notes[places[patch]].Patch == patch;

    /// <summary>Only for a patch that has one, and until the next one is written.</summary>
    public ref Note this[int patch] => ref notes[places[patch]];

    public void Write(in Note note)
    {
        if (!Has(note.Patch))
        {
            if (count == notes.Length) Array.Resize(ref notes, count * 2);
            places[note.Patch] = count++;
        }
        notes[places[note.Patch]] = note;
    }
}
