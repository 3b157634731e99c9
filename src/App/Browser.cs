/*
 * Passes a web address to the system's shell, which picks the browser.
 */
using System.ComponentModel;
using System.Diagnostics;

namespace RooftopRedline.App;

/// <summary>Shows pages of the web outside the game.</summary>
static class Browser
{
    public static void Open(string address)
    {
        // The shell would also open files and programs, so other schemes end here.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme != Uri.UriSchemeHttps) return;
        try
        {
            // Disposing frees only the handle; the browser stays open.
            Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception)
        {
            Console.Error.WriteLine($"There is no browser for {page}.");
        }
    }
}
