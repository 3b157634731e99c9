using System.Globalization;

/// <summary>What the open world keeps from run to run: typed values by name. Every store is saved at the end of the same frame.</summary>
public static partial class BaseProfile
{
    const string SerializationPrefix = "v1_3_";
    const string ArrayLengthInteline = "Length";

    static Store Store => World.Current.Store;

    // ---- settings ----------------------------------------------------------------------------------------------------

    public static float SoundVolume
    {
        get => (float)ResolveValue(nameof(SystemSettingsList.SoundVolume), 1.0);
        set => StoreValue((double)value, nameof(SystemSettingsList.SoundVolume));
    }

    public static float MusicVolume
    {
        get => ResolveValue(nameof(SystemSettingsList.MusicVolume), 1f);
        set => StoreValue(value, nameof(SystemSettingsList.MusicVolume));
    }

    public static bool SkipTraining
    {
        get => ResolveValue(nameof(SkipTraining), false);
        set => StoreValue(value, nameof(SkipTraining));
    }

    // ---- single values -----------------------------------------------------------------------------------------------

    public static void StoreValue<T>(T value, string name)
    {
        Store.Set(SerializationPrefix + name, VantorSerializier.JSONSerialize(value));
        Store.Save();
    }

    /// <summary>What is absent or can't be read becomes the default, which is stored.</summary>
    public static T ResolveValue<T>(string name, T defaultValue)
    {
        if (TryFetch(name, out object? value) && TryConvert(value, out T? converted)) return converted!;
        StoreValue(defaultValue, name);
        return defaultValue;
    }

    /// <summary>An empty one where something else has been saved under this name, which stays.</summary>
    public static T ResolveRecord<T>(string name) where T : new()
    {
        try
        {
            return ResolveValue(name, new T());
        }
        catch (InvalidCastException)
        {
            return new();
        }
    }

    /// <summary>Gives the default of T, and says so in the log, where nothing can be read.</summary>
    public static T? ResolveValueWitoutDefault<T>(string name)
    {
        if (TryFetch(name, out object? value) && TryConvert(value, out T? converted)) return converted;
        World.Current.Log.Message($"BaseProfile: Error loading value with key = {SerializationPrefix}{name}");
        return default;
    }

    public static T GetValue<T>(string name)
        => TryFetch(name, out object? value) && TryConvert(value, out T? converted) ? converted! : throw new NullValueStoredExeption();

    public static bool HasKey(string name) => Store.Has(SerializationPrefix + name);

    /// <summary>Reaches the disk with the next save.</summary>
    public static void ClearValue(string name) => Store.Delete(SerializationPrefix + name);

    // ---- arrays: a length, and a value for each element --------------------------------------------------------------

    public static void StoreArray<T>(IReadOnlyList<T> values, string name)
    {
        for (int i = 0; i < values.Count; i++) StoreValue(values[i], $"{name}{i}");
        StoreValue(values.Count, name + ArrayLengthInteline);
    }

    public static void StoreLastElementOfArray<T>(T value, string name)
    {
        int count = CountOf(name);
        StoreValue(value, $"{name}{count}");
        StoreValue(count + 1, name + ArrayLengthInteline);
    }

    /// <summary>Nothing for an array that is empty or has a hole.</summary>
    public static T[]? ResolveArray<T>(string name)
    {
        var values = new T[CountOf(name)];
        for (int i = 0; i < values.Length; i++)
        {
            if (ResolveValueWitoutDefault<object>($"{name}{i}") is not { } value || !TryConvert(value, out T? converted)) return null;
            values[i] = converted!;
        }
        return values.Length > 0 ? values : null;
    }

    /// <summary>For lists in which each element counts by itself: nothing stands where one can't be read.</summary>
    /// <param name="atLeast">How many there are for sure: a damaged length must not cost the others.</param>
    public static T?[] ResolveReadable<T>(string name, int atLeast = 0) where T : struct
    {
        var values = new T?[Math.Max(atLeast, CountOf(name))];
        for (int i = 0; i < values.Length; i++)
            if (TryFetch($"{name}{i}", out object? value) && value is IConvertible && TryConvert(value, out T converted)) values[i] = converted;
        return values;
    }

    /// <summary>Two lists that belong together, so each knows how long the other is.</summary>
    public static (TKey?[] Keys, TValue?[] Values) ResolvePairs<TKey, TValue>(string keys, string values) where TKey : struct where TValue : struct
    {
        int count = Math.Max(CountOf(keys), CountOf(values));
        return (ResolveReadable<TKey>(keys, count), ResolveReadable<TValue>(values, count));
    }

    public static void ClearArray(string name)
    {
        int count = CountOf(name);
        if (count == 0) return;
        for (int i = 0; i < count; i++) ClearValue($"{name}{i}");
        StoreValue(0, name + ArrayLengthInteline);
    }

    /// <summary>Never more than there can be, whatever a damaged file says.</summary>
    static int CountOf(string name) => Math.Clamp(ResolveValue(name + ArrayLengthInteline, 0), 0, Store.Count);

    // ---- reading -----------------------------------------------------------------------------------------------------

    static bool TryFetch(string name, out object? value)
        => VantorSerializier.TryRead(Store.GetText(SerializationPrefix + name), out value) && value != null;

    /// <summary>A number may be read as a number of another kind. A record is never taken for something else, or it would be lost.</summary>
    static bool TryConvert<T>(object? value, out T? converted)
    {
        converted = default;
        if (value is T fitting)
        {
            converted = fitting;
            return true;
        }
        if (value is not IConvertible)
            throw new InvalidCastException($"A {value?.GetType().Name} has been saved where a {typeof(T).Name} is asked for.");
        var kind = Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T);
        try
        {
            converted = (T)(kind.IsEnum ? Enum.ToObject(kind, value) : Convert.ChangeType(value, kind, CultureInfo.InvariantCulture));
            return true;
        }
        catch (Exception failure) when (failure is FormatException or InvalidCastException or OverflowException or ArgumentException)
        {
            return false;
        }
    }

    public sealed class NullValueStoredExeption : Exception;
}
