namespace RooftopRedline.Content;

/// <summary>Pages outside the game. Where there is none yet, the game says so itself.</summary>
public static class WebPages
{
    const string Notes = "Which screens you open, which errands you begin and end, how long you play, and how fast your computer "
        + "draws. It lies in events.log beside your saved game, nobody gets it, and you may delete it at any time.";

    /// <param name="inBrowser">Shows pages that exist.</param>
    public static void Open(string address, Action<string> inBrowser)
    {
        if (IsWritten(address)) inBrowser(address);
        else if (address == Addresses.Privacy) ReadingPage.Show("What it writes down", Notes);
        else Note.Tell(address == Addresses.Store ? "The guest book is at the binder's. Sol takes your word for it." : "This page isn't written yet.");
    }

    /// <summary>Names that end like this lead nowhere, and never will.</summary>
    public static bool IsWritten(string address) => !Uri.TryCreate(address, UriKind.Absolute, out var page) || !page.Host.EndsWith(".example");
}
