using System.Globalization;
using System.Text;

namespace Game.GlobalComponent;

public sealed partial class PoolManager
{
    const float ListingTime = 10;           // seconds

    public bool IsDebug;                    // now and then lists what is in use and since when, to find what never goes back

    SlowUpdateProc listing = null!;

    void ListItemsInUse()
    {
        if (!GameManager.ShowDebugs) return;
        var text = new StringBuilder();
        foreach (var item in activeItems) text.Append(CultureInfo.InvariantCulture, $"{itemsInUse[item].TakenAt:0.0} {item}\n");
        World.Log.Message(text.ToString(), Object);
    }
}
