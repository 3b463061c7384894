using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

/// <summary>
/// What the table classes use to get their files and to report what is wrong with them, and what readers use when
/// they know a column only by its name.
/// </summary>
public static partial class ConfigUtil
{
    static readonly ConcurrentDictionary<(Type Type, string Name), MemberInfo?> Members = new();

    /// <summary>Hands the inflated bytes of a table file to the callback before it returns.</summary>
    public static void LoadRes(string name, Action<string, byte[]?, long> onLoadFile)
    {
        var paths = CPathManager.Instance;
        var data = CFileSytem.ReadBinaryFileWithBackup(paths.configSaveDir + "/" + name, out var retCode, paths.innerRootDir);
        onLoadFile(name, data, retCode);
    }

    public static void LoadRes(string name, Action<string, byte[]?> onLoadFile) => LoadRes(name, (file, data, _) => onLoadFile(file, data));

    /// <summary>Called after a table file has been read; its bytes are simply dropped.</summary>
    public static void RemoveAsset(string name) { }

    public static TableLog Log { get; } = new(LogInfo, LogWarning, LogError);

    public static void LogInfo(string text) => LogHub.Info(text);

    public static void LogWarning(string text) => LogHub.Warning(text);

    public static void LogError(string text) => LogHub.Error(text);

    /// <summary>The text form of a record's field or property, or null when there is none or it can't be read.</summary>
    public static string? GetFieldValue(object obj, string fieldName)
    {
        try
        {
            return Convert.ToString(ReadMember(obj, fieldName), CultureInfo.InvariantCulture) is { Length: > 0 } text ? text : null;
        }
        catch (Exception)
        {
            return null;
        }
    }

    /// <summary>A record's field or property by its name; null for a list or record that it doesn't have.</summary>
    public static T GetFieldValue<T>(object obj, string fieldName) =>
        ReadMember(obj, fieldName) switch
        {
            T value => value,
            null when default(T) is null => default!,
            _ => throw new ArgumentException($"{obj.GetType().Name} has no {typeof(T).Name} {fieldName}"),
        };

    /// <summary>The text form of a member of one element of a record's list, or null.</summary>
    public static string? GetListFieldMemberValue(object obj, string fieldName, int memberIndex, string memberFieldName)
    {
        var list = obj.GetType().GetField(fieldName)?.GetValue(obj);
        if (list is not System.Collections.IList elements || memberIndex >= elements.Count || elements[memberIndex] is not { } element)
            return null;
        return GetFieldValue(element, memberFieldName);
    }

    /// <summary>Writes a number with the decimals of "f2" or as the percentage of "p1"; other formats change nothing.</summary>
    public static string GetFormatValue(string value, string? format)
    {
        if (format == null)
            return value;
        if (FixedFormat().Match(format) is { Success: true } plain)
            return Number(value).ToString("F" + plain.Groups[1].Value, CultureInfo.InvariantCulture);
        if (PercentFormat().Match(format) is { Success: true } percent)
            return (Number(value) * 100).ToString("F" + percent.Groups[1].Value, CultureInfo.InvariantCulture) + "%";
        return value;
    }

    /// <summary>Fills placeholders such as {$hp}, {$rate:p1} or {$items[0].name} from a record.</summary>
    public static string Format(object obj, string content)
    {
        foreach (var pattern in Placeholder().Matches(content).Select(ReplacePattern.Parse).ToList())
        {
            var value = pattern.list
                ? GetListFieldMemberValue(obj, pattern.fieldName, pattern.index, pattern.memberFieldName)
                : GetFieldValue(obj, pattern.fieldName);
            if (value != null)
                content = content.Replace(pattern.text, GetFormatValue(value, pattern.format));
        }
        return content;
    }

    static double Number(string value) => double.Parse(value, CultureInfo.InvariantCulture);

    static object? ReadMember(object obj, string name)
    {
        var member = Members.GetOrAdd((obj.GetType(), name), key =>
            (MemberInfo?)key.Type.GetField(key.Name) ?? key.Type.GetProperty(key.Name)
        );
        return member is FieldInfo field ? field.GetValue(obj) : (member as PropertyInfo)?.GetValue(obj);
    }

    [GeneratedRegex(@"\{\$([^\}]+)\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"^[fF](\d*)(,\d+)?$")]
    private static partial Regex FixedFormat();

    [GeneratedRegex(@"^[pP\%](\d*)(,\d+)?$")]
    private static partial Regex PercentFormat();
}
