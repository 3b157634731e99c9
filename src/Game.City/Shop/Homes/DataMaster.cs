using System.Globalization;

/// <summary>Keeps when each home was bought or has paid last, by the service's clock and under the home's name.</summary>
public sealed class DataMaster : Component
{
    public required TimeSettings Settings;

    const string key_array = "SavedPropertyArray";
    const float AsksAgainAfter = 10;                // real seconds

    static readonly PerWorld<DataMaster?> instance = new();

    public static DataMaster Instance => instance.Found!;

    /// <summary>The time that is known here holds at once, in case the service stays silent.</summary>
    public void SavePurchaseTime(string propertyname)
    {
        if (DateMaster.Instance.DateTimeNow is { } now) Store(propertyname, now);
        StartRoutine(Save(propertyname));
    }

    IEnumerator<Wait> Save(string propertyname)
    {
        while (true)
        {
            var request = RequestPrototype.Ask(Settings);
            yield return Wait.Until(() => request.IsCompleted);
            if (request.Result is { } time)
            {
                Store(propertyname, time);
                yield break;
            }
            yield return Wait.ForRealSeconds(AsksAgainAfter);
        }
    }

    internal static void Store(string propertyname, DateTime time)
    {
        BaseProfile.StoreValue(time.ToBinary().ToString(CultureInfo.InvariantCulture), propertyname);
        string[] known = BaseProfile.ResolveArray<string>(key_array) ?? [];
        if (!known.Contains(propertyname)) BaseProfile.StoreArray([.. known, propertyname], key_array);
    }

    public static DateTime? PaidAt(string propertyname)
    {
        if (!BaseProfile.HasKey(propertyname)) return null;
        try
        {
            return DateTime.FromBinary(long.Parse(BaseProfile.ResolveValue(propertyname, ""), CultureInfo.InvariantCulture));
        }
        catch (Exception slip) when (slip is FormatException or OverflowException or ArgumentException)
        {
            return null;                            // a damaged save costs one period at most
        }
    }

    public static void DeleteAllPropertys()
    {
        foreach (string name in BaseProfile.ResolveArray<string>(key_array) ?? []) BaseProfile.ClearValue(name);
        BaseProfile.ClearArray(key_array);
    }
}
