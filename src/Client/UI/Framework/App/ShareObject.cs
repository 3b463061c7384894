using System.Globalization;

namespace Orvex.UI;

/// <summary>A named map of simple values that survives the program. Keys and texts must not contain "," or "|".</summary>
public sealed class ShareObject
{
    static readonly Dictionary<string, ShareObject> sharedMap = [];

    readonly string path;

    public ShareObject(string path)
    {
        this.path = path;
        foreach (var entry in SettingsStore.GetText(path).Split(',', StringSplitOptions.RemoveEmptyEntries))
            if (entry.Split('|') is [var key, var type, var text] && TryRead(type, text, out var value))
                Data[key] = value;
    }

    public int Size => Data.Count;

    /// <summary>The live entries: whole numbers, truth values, decimals, texts or null.</summary>
    public Dictionary<string, object?> Data { get; } = [];

    /// <summary>The one store of that name.</summary>
    public static ShareObject GetLocal(string path) => sharedMap.TryGetValue(path, out var store) ? store : sharedMap[path] = new(path);

    /// <summary>Deletes what is stored under the name, or everything that the game ever stored when there is none.</summary>
    public static void Clear(string? path)
    {
        if (path == null)
            SettingsStore.DeleteAll();
        else
            GetLocal(path).Clear();
    }

    /// <summary>Deletes what is stored; the entries in memory stay.</summary>
    public void Clear() => SettingsStore.Delete(path);

    /// <summary>Stores the entries. An empty map leaves the stored ones as they are.</summary>
    public void Flush()
    {
        if (Data.Count == 0)
            return;
        SettingsStore.SetText(
            path,
            string.Join(",", Data.Select(static e => $"{e.Key}|{e.Value?.GetType().Name ?? "String"}|{Write(e.Value)}"))
        );
    }

    static string Write(object? value) =>
        value switch
        {
            null => "Null",
            // The reader takes no exponent.
            float number => number.ToString("0.#######", CultureInfo.InvariantCulture),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
        };

    /// <summary>An entry that doesn't fit its type is skipped.</summary>
    static bool TryRead(string type, string text, out object? value)
    {
        value = text;
        if (text == "Null")
            value = null;
        else if (type == "Int32" && int.TryParse(text, CultureInfo.InvariantCulture, out var whole))
            value = whole;
        else if (type == "Boolean" && bool.TryParse(text, out var truth))
            value = truth;
        else if (
            type == "Single"
            && float.TryParse(text, GlobalConstants.styleF | NumberStyles.AllowLeadingSign, GlobalConstants.cultureF, out var number)
        )
            value = number;
        else
            return type is not ("Int32" or "Boolean" or "Single");
        return true;
    }
}
