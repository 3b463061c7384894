using System.Collections.Concurrent;

namespace Kettlehelm.Content.Tables;

/// <summary>Turns the table files into what the game loads, after the formulas and the checks.</summary>
public sealed class TableStep : IContentStep
{
    public string Name => "tables";

    public void Run(ContentBuild build)
    {
        var read = new ConcurrentBag<Table>();
        build.ForEach(build.Files("tables", "*.tsv"), file => read.Add(TableReader.Read(file, build.Problems)));
        var tables = new TableSet(read);
        build.Share(tables);

        foreach (string file in build.Files("texts", "*.tsv"))
            TableReader.ReadMore(tables["Key"], file, build.Problems);
        Texts.FillLanguages(tables["Key"]);

        build.ForEach(tables.All, table =>
        {
            foreach ((string name, byte[] data) in TableWriter.Write(table))
                build.Package.Write("exceldata/" + name, data);
        });
    }
}
