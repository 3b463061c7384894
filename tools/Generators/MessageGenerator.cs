/*
 * Generates C# from message schemas while the project compiles. Each .proto file is parsed on its
 * own by Read and yields one source file of classes; WriteRegistry then takes all files together,
 * checks names, ids and field types across them and writes MsgDef.g.cs. Mistakes in a schema
 * travel as diagnostics inside SchemaFile, so that they reach the developer as compile errors.
 */
using System.Collections.Generic;
using System.Collections.Immutable;
using System.IO;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Kettlehelm.Generators;

/// <summary>Makes the message classes from the .proto files of the project.</summary>
[Generator]
public sealed class MessageGenerator : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor BadSchema = new(
        "KHM001",
        "Message schema",
        "{0}",
        "Messages",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var files = context
            .AdditionalTextsProvider.Where(file => file.Path.EndsWith(".proto"))
            .Select((file, cancel) => Read(file.Path, file.GetText(cancel)?.ToString() ?? ""));

        // Runs for each file separately, so a broken schema reports its problem while the others
        // still get their classes. A file without types adds no source.
        context.RegisterSourceOutput(files, (output, file) =>
        {
            if (file.Problem != null)
                output.ReportDiagnostic(file.Problem);
            else if (file.Schema.Types.Count > 0)
                output.AddSource(Path.GetFileNameWithoutExtension(file.Path) + ".g.cs", MessageWriter.WriteClasses(file.Schema));
        });
        // Collect hands over all files at once, because double names and missing types only show
        // when the files are compared.
        context.RegisterSourceOutput(files.Collect(), WriteRegistry);
    }

    static SchemaFile Read(string path, string text)
    {
        try
        {
            return new SchemaFile(path, MessageSchemaParser.Parse(text), null);
        }
        catch (MessageSchemaException e)
        {
            // An exception that left this step would stop the whole generator, so it becomes a
            // value. The empty schema lets WriteRegistry go through a broken file like any other;
            // types that only this file defines then count as missing wherever others use them.
            return new SchemaFile(path, new MessageSchema(), Problem(path, e.Line, e.Message));
        }
    }

    static void WriteRegistry(SourceProductionContext output, ImmutableArray<SchemaFile> files)
    {
        if (files.IsEmpty)
            return;
        var types = new Dictionary<string, MessageType>();
        var ids = new Dictionary<int, string>();
        foreach (var file in files)
        {
            foreach (var type in file.Schema.Types)
            {
                // Reporting doesn't stop the loop. The later type replaces the earlier one, so the
                // registry gets each name once.
                if (types.ContainsKey(type.Name))
                    output.ReportDiagnostic(Problem(file.Path, 0, $"{type.Name} is defined twice"));
                types[type.Name] = type;
                // Id 0 stands for no id, so any number of types may have it without a clash.
                if (type.Id == 0)
                    continue;
                if (ids.TryGetValue(type.Id, out var other))
                    output.ReportDiagnostic(Problem(file.Path, 0, $"{type.Name} and {other} have the same id"));
                ids[type.Id] = type.Name;
            }
        }
        // Needs a second pass, since a field may name a type from a file that comes later.
        foreach (var file in files)
        {
            foreach (var type in file.Schema.Types)
            {
                foreach (var field in type.Fields.Where(f => !MessageWriter.IsScalar(f.Type) && !types.ContainsKey(f.Type)))
                    output.ReportDiagnostic(Problem(file.Path, 0, $"{type.Name}.{field.Name}: no type {field.Type}"));
            }
        }
        output.AddSource("MsgDef.g.cs", MessageWriter.WriteRegistry(types.Values));
    }

    static Diagnostic Problem(string path, int line, string message)
    {
        // LinePosition counts lines from 0. Checks across files pass 0, so their problems point at
        // the top of the file.
        var position = new LinePosition(line, 0);
        return Diagnostic.Create(BadSchema, Location.Create(path, default, new LinePositionSpan(position, position)), message);
    }

    /// <summary>
    /// Either Problem is null and Schema holds what was parsed, or Problem is set and Schema is
    /// empty.
    /// </summary>
    sealed class SchemaFile
    {
        public readonly string Path;
        public readonly MessageSchema Schema;
        public readonly Diagnostic? Problem;

        public SchemaFile(string path, MessageSchema schema, Diagnostic? problem)
        {
            Path = path;
            Schema = schema;
            Problem = problem;
        }
    }
}
