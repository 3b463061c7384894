using System.Text.Json;

namespace Orvex.Engine;

/// <summary>
/// Small values that survive the program, however it ends: numbers and texts by name. Written after each frame that changed one.
/// Only what this game has changed is written, as another one may be using the same file.
/// </summary>
public static class SettingsStore
{
    static readonly JsonSerializerOptions json = new() { WriteIndented = true };
    static readonly HashSet<string> changed = [];
    static SortedDictionary<string, JsonElement>? values;
    static string loadedFrom = "";
    static bool isDue;

    static string FilePath => Path.Combine(Folders.Data, "settings.json");

    static SortedDictionary<string, JsonElement> Values
    {
        get
        {
            if (values is null || loadedFrom != FilePath)
                Load();
            return values!;
        }
    }

    public static int GetInt(string key, int whenMissing = 0) =>
        Values.TryGetValue(key, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out var number)
            ? number
            : whenMissing;

    public static float GetFloat(string key, float whenMissing = 0) =>
        Values.TryGetValue(key, out var value) && value.ValueKind == JsonValueKind.Number ? value.GetSingle() : whenMissing;

    public static string GetText(string key, string whenMissing = "") =>
        Values.TryGetValue(key, out var value) && value.ValueKind == JsonValueKind.String ? value.GetString()! : whenMissing;

    public static void SetInt(string key, int value) => Set(key, JsonSerializer.SerializeToElement(value));

    public static void SetFloat(string key, float value) => Set(key, JsonSerializer.SerializeToElement(value));

    public static void SetText(string key, string value) => Set(key, JsonSerializer.SerializeToElement(value));

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Delete(string key)
    {
        if (Values.Remove(key))
            Note(key);
    }

    public static void DeleteAll()
    {
        var all = Values;
        changed.UnionWith(all.Keys);
        isDue = true;
        all.Clear();
    }

    /// <summary>Writes what changed. A failure is logged; the values stay in memory for the next try.</summary>
    public static void Save()
    {
        isDue = false;
        if (changed.Count == 0)
            return;
        var own = Values;
        try
        {
            using var held = SafeFile.Lock(FilePath);
            var stored = Read();
            foreach (var key in changed)
            {
                if (own.TryGetValue(key, out var value))
                    stored[key] = value;
                else
                    stored.Remove(key);
            }
            SafeFile.WriteAllBytes(FilePath, JsonSerializer.SerializeToUtf8Bytes(stored, json));
            changed.Clear();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Error($"The settings can't be written: {e.Message}");
        }
    }

    /// <summary>Takes over what another game has written meanwhile.</summary>
    public static void Refresh()
    {
        Save();
        if (changed.Count == 0)
            values = null;
    }

    /// <summary>After a failure it tries again when the next value changes, not in every frame.</summary>
    internal static void SaveIfDue()
    {
        if (isDue)
            Save();
    }

    /// <summary>Forgets what isn't written. The next to ask reads the file anew.</summary>
    internal static void Reset()
    {
        values = null;
        isDue = false;
        changed.Clear();
    }

    static void Set(string key, JsonElement value)
    {
        if (Values.TryGetValue(key, out var old) && JsonElement.DeepEquals(old, value))
            return;
        Values[key] = value;
        Note(key);
    }

    static void Note(string key)
    {
        changed.Add(key);
        isDue = true;
    }

    static void Load()
    {
        Reset();
        loadedFrom = FilePath;
        try
        {
            values = Read();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Warning($"The settings can't be read: {e.Message}");
            values = new(StringComparer.Ordinal);
        }
    }

    /// <summary>A damaged file counts as empty. One that can't be read right now is whole, and must not be written over.</summary>
    static SortedDictionary<string, JsonElement> Read()
    {
        try
        {
            if (
                File.Exists(FilePath)
                && JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllBytes(FilePath)) is { } read
            )
                return new(read, StringComparer.Ordinal);
        }
        catch (JsonException e)
        {
            LogHub.Warning($"The settings are damaged and start anew: {e.Message}");
        }
        return new(StringComparer.Ordinal);
    }
}
