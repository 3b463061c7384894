using System.Globalization;
using System.Reflection;

/// <summary>One part file of a table, opened and checked: what all table classes do alike.</summary>
public readonly struct TableFile
{
    /// <summary>The tables that are stored in several parts: Impact.bytes, Impact1.bytes and so on.</summary>
    public static readonly List<string> SegmentNames = ["Impact", "Monster", "LevelInfo", "LevelData", "Key"];

    static readonly ReadStream NoRows = new([]);

    TableFile(ReadStream rows, int rowCount, bool isPart)
    {
        Rows = rows;
        RowCount = rowCount;
        IsPart = isPart;
    }

    /// <summary>The reader, standing at the first row.</summary>
    public ReadStream Rows { get; }

    public int RowCount { get; }

    /// <summary>False when there was no file, which ends a chain of parts.</summary>
    public bool IsPart { get; }

    /// <summary>The file belongs to another table or another version of it, and nothing may change.</summary>
    public bool IsRefused => Rows == null;

    public static string FileName(string table, int part) => table + Suffix(part) + ".bytes";

    /// <summary>Checks name, flag and column count of a file that was read for the table.</summary>
    public static TableFile Open(string table, int columnCount, int part, string name, byte[]? data, long retCode, TableLog log)
    {
        var expectedName = FileName(table, part);
        if (name != expectedName)
            return Refuse("invalid file: " + name + ", need: " + expectedName);
        if (data == null)
        {
            if (retCode != 404)
                log.Error("text asset is null");
            return new TableFile(NoRows, 0, isPart: false);
        }
        var stream = new ReadStream(data) { Log = log };
        stream.ReadInt();
        var flag = stream.ReadString(true);
        if (flag != table + Suffix(part))
            return Refuse("invalid file flag" + flag);
        int columns = stream.ReadShort();
        if (columns != columnCount)
            return Refuse("col cnt invalid" + columns + " : " + columnCount);
        return new TableFile(stream, stream.ReadInt(), isPart: true);

        TableFile Refuse(string reason)
        {
            log.Warning(reason);
            return default;
        }
    }

    /// <summary>The first row whose public field has the value; a value of another type is converted first.</summary>
    public static T? Find<T>(List<T> rows, string fieldName, object fieldValue)
        where T : class
    {
        var field = typeof(T).GetField(fieldName, BindingFlags.Public | BindingFlags.Instance);
        if (field == null || !TryConvert(fieldValue, field.FieldType, out var value))
            return null;
        return rows.Find(row => Equals(field.GetValue(row), value));
    }

    static bool TryConvert(object value, Type type, out object converted)
    {
        converted = value;
        if (value.GetType() == type)
            return true;
        try
        {
            converted = Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException)
        {
            return false;
        }
    }

    static string Suffix(int part) => part < 1 ? "" : part.ToString(CultureInfo.InvariantCulture);
}
