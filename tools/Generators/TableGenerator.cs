using System;
using System.Collections.Immutable;
using System.IO;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Kettlehelm.Generators;

/// <summary>Writes one row class a table file, and the list through which the game finds them by name.</summary>
[Generator]
public sealed class TableGenerator : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor BadHeader = new(
        "TABLE001",
        "Table header",
        "{0}: {1}",
        "Tables",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Only the first two lines count, so that a changed row costs no new classes.
        IncrementalValuesProvider<(string Path, string Header, string Notes)> tables = context
            .AdditionalTextsProvider.Where(file => file.Path.EndsWith(".tsv", StringComparison.Ordinal))
            .Select(
                (file, cancel) =>
                {
                    var lines = file.GetText(cancel)?.Lines;
                    return (file.Path, Line(lines, 0), Line(lines, 1));
                }
            );

        context.RegisterSourceOutput(tables, WriteClass);
        context.RegisterSourceOutput(tables.Select((table, _) => Name(table.Path)).Collect(), WriteRegistry);
    }

    static string Line(TextLineCollection? lines, int index) => lines is null || lines.Count <= index ? "" : lines[index].ToString();

    static string Name(string path) => Path.GetFileNameWithoutExtension(path);

    static void WriteClass(SourceProductionContext context, (string Path, string Header, string Notes) table)
    {
        try
        {
            var header = TableHeader.Parse(Name(table.Path), table.Header, table.Notes);
            context.AddSource($"Conf{header.Table}.g.cs", SourceText.From(TableClassWriter.Write(header), Encoding.UTF8));
        }
        catch (FormatException e)
        {
            context.ReportDiagnostic(
                Diagnostic.Create(BadHeader, Location.Create(table.Path, default, default), Path.GetFileName(table.Path), e.Message)
            );
        }
    }

    static void WriteRegistry(SourceProductionContext context, ImmutableArray<string> tables)
    {
        if (tables.Length == 0)
            return;
        var names = tables.OrderBy(name => name, StringComparer.Ordinal).ToArray();
        context.AddSource("TableClasses.g.cs", SourceText.From(TableClassWriter.WriteRegistry(names), Encoding.UTF8));
    }
}
