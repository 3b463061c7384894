namespace Kettlehelm.Generators;

/// <summary>One column of a table: its name, one of the eight column types, and what it means.</summary>
public sealed class TableColumn
{
    public TableColumn(string name, string type, string note)
    {
        Name = name;
        Type = type;
        Note = note;
    }

    public string Name { get; }

    public string Type { get; }

    public string Note { get; }

    public bool IsList => Type.EndsWith("[]", System.StringComparison.Ordinal);
}
