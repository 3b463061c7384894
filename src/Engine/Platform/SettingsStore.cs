using System.Text.Json;

namespace Orvex.Engine;

/// <summary>
/// Small values that survive the program: numbers and texts by name. Written when the game asks for it, when it is minimised
/// and when it ends. Only what this game has changed is written, as another one may be using the same file.
/// </summary>
public static class SettingsStore
{
    static readonly JsonSerializerOptions json = new() { WriteIndented = true };
    static readonly HashSet<string> changed = [];
    static SortedDictionary<string, JsonElement>? values;
    static string loadedFrom = "";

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
            changed.Add(key);
    }

    public static void DeleteAll()
    {
        var all = Values;
        changed.UnionWith(all.Keys);
        all.Clear();
    }

    /// <summary>Writes what changed. A failure is logged; the values stay in memory for the next try.</summary>
    public static void Save()
    {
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

    static void Set(string key, JsonElement value)
    {
        Values[key] = value;
        changed.Add(key);
    }

    static void Load()
    {
        loadedFrom = FilePath;
        changed.Clear();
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
