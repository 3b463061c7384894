/*
 * Reads the tables, merges texts and translations into the table Key, lets the formulas fill in
 * what follows from the source, checks the result and writes the packed files. All stages work on
 * the same TableSet and change its rows in place, so their order matters: formulas need complete
 * texts, and checks and writer need the formulas' results.
 */
using System.Collections.Concurrent;
using Kettlehelm.Content.Tables.Checks;
using Kettlehelm.Content.Tables.Formulas;

namespace Kettlehelm.Content.Tables;

/// <summary>Turns the table files into what the game loads, after the formulas and the checks.</summary>
public sealed class TableStep : IContentStep
{
    // In this order: levels look at finished monsters.
    static readonly IFormula[] Formulas =
    [
        new Names(),
        new HeroGrowth(),
        new MonsterGrowth(),
        new TroopGrowth(),
        new PlayerGrowth(),
        new PackagePrices(),
        new ImpactDetails(),
        new SkillTexts(),
        new CampaignRoad(),
        new TitanPlaces(),
        new MainMissions(),
        new EventMonsters(),
        new LevelDetails(),
        new EventDetails(),
        new TitanDetails(),
        new BuildingLevels(),
        new ArtifactGrowth(),
        new WorkshopRecipes(),
        new TalentTrees(),
        new SummonOdds(),
        new MonthHeroes(),
        new TowerFloors(),
        new MineLevels(),
        new FirstLessonLedger(),
    ];

    public string Name => "tables";

    /// <summary>The folder with the game's code, whose names are checked; null checks none.</summary>
    public string? Code { get; init; }

    public void Run(ContentBuild build)
    {
        // Takes tables from several threads at once and keeps no set order.
        var read = new ConcurrentBag<Table>();
        build.ForEach(build.Files("tables", "*.tsv"), file => read.Add(TableReader.Read(file, build.Problems)));
        // Plans are kept out of read: formulas and checks can look them up, but they are not
        // written to the package.
        List<Table> plans = [.. build.Files("plans", "*.tsv").Select(file => TableReader.Read(file, build.Problems))];
        var tables = new TableSet([.. read, .. plans]);
        build.Share(tables);

        // Translations look up rows by key and compare with the English text, so all texts must be
        // in Key before them. FillLanguages comes last, because it fills every cell that is still
        // empty with English.
        foreach (var file in build.Files("texts", "*.tsv"))
            TableReader.ReadMore(tables["Key"], file, build.Problems);
        foreach (var file in build.Files("translations", "*.tsv"))
            build.Problems.Guard(() => Texts.Translate(tables["Key"], file, build.Problems));
        Texts.FillLanguages(tables["Key"]);
        // Formulas would fail or mislead on rows that are missing, so reading problems end the
        // step here, before anything is checked or written.
        if (build.Problems.Any)
            return;
        foreach (var formula in Formulas)
            formula.Fill(tables);

        // Offered only after the formulas, so that the keys of texts they add are included.
        foreach (var text in tables["Key"].Rows)
            build.Names.Offer(NameKind.Text, text.Text("sn"));
        build.Names.Complete(NameKind.Text);
        RuleCheck.Run(build.Problems, tables);
        LinkCheck.Run(build, tables);
        GuideCheck.Run(build.Problems, tables);
        CastCheck.Run(build, tables);
        SourceCheck.Run(build.Problems, tables);
        PromiseCheck.Run(build.Problems, tables);
        if (Code != null)
            CodeCheck.Run(build, tables, Code);

        build.ForEach(read, table =>
        {
            foreach (var (name, data) in TableWriter.Write(table))
                build.Package.Write("exceldata/" + name, data);
        });
    }
}
