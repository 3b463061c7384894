/*
 * Asks build.Names for templates, figures and sprites whose full names are put together from table
 * values, and reports impacts of special skills that lack what they need to be shown. Each request
 * carries the file and line of its row. SkillsOf and ImpactsOf follow keys into the Skill and
 * Impact tables and pass over those without a row, so a key that leads nowhere isn't reported
 * here.
 */
namespace Kettlehelm.Content.Tables.Checks;

/// <summary>What the cast needs beyond what its columns name: names that code puts together, and second icon sets.</summary>
public static class CastCheck
{
    const int FirstTalent = 1000;
    const int LastTalent = 1010;
    const int SecondWindLooksLike = 6;
    const int JointedEffect = 2;
    const int FamilyBuff = 4;

    static readonly string[] ImpactLists =
    [
        "impactEnemy",
        "impactFriend",
        "impactEnemy2",
        "impactFriend2",
        "impactEnemy3",
        "impactFriend3",
    ];

    public static void Run(ContentBuild build, TableSet tables)
    {
        foreach (var effect in tables["Effect"].Rows)
        {
            // For this type effectStart names a figure; for the others it names a battle template.
            if (effect.Int("effectType") == JointedEffect)
                Ask(NameKind.Figure, effect.Text("effectStart"), effect);
            else
                AskForEffect(effect.Text("effectStart"), effect);
        }
        // Both ends count. Talent 1003 asks for effect_talentAnimation3, while 1000 would give 0
        // and takes 6 instead, the same one as 1006.
        foreach (var talent in tables["Skill"].Rows.Where(skill => skill.Key is >= FirstTalent and <= LastTalent))
        {
            Ask(NameKind.Sprite, "Talent/" + talent.Text("icon"), talent);
            AskForEffect($"effect_talentAnimation{(talent.Key == FirstTalent ? SecondWindLooksLike : talent.Key - FirstTalent)}", talent);
        }
        foreach (var impact in tables["Impact"].Rows.Where(impact => impact.Int("buffType") == FamilyBuff))
            Ask(NameKind.Sprite, "Talent/" + impact.Text("buffIcon"), impact);
        foreach (var spell in SkillsOf("LevelInfo", "battleSkill").Union(SkillsOf("LevelInfo", "battleSkill2")))
            Ask(NameKind.Sprite, "Buff/" + spell.Text("icon"), spell);

        var specials = SkillsOf("Hero", "specialSkill").Union(SkillsOf("Monster", "specialSkill")).Union(SkillsOf("Item", "skill"));
        // Distinct keeps an impact that several skills share from being reported once for each of
        // them.
        foreach (var impact in specials.SelectMany(ImpactsOf).Distinct())
        {
            if (impact.Text("impactDes").Length == 0 || impact.Ints("hitEffect").Length == 0)
                build.Problems.Add(impact.Wrong("what a special skill does needs an impactDes and a hitEffect"));
            // Impacts with no duration, or with hide set, may go without an icon.
            if (impact.Int("buffTime") > 0 && impact.Int("hide") == 0 && impact.Text("buffIcon").Length == 0)
                build.Problems.Add(impact.Wrong("what lasts needs a buffIcon"));
        }

        // The battle looks only into its own folder, whatever the effect's type.
        void AskForEffect(string name, Row row) => Ask(NameKind.Template, $"effectforbattle/{name.ToLowerInvariant()}", row);

        void Ask(NameKind kind, string name, Row row) => build.Names.Ask(kind, name, row.File, row.Line);

        // Find gives null for a key without a row, and OfType drops it.
        IEnumerable<Row> SkillsOf(string table, string column) =>
            tables[table].Rows.Select(row => tables["Skill"].Find(row[column])).OfType<Row>();

        IEnumerable<Row> ImpactsOf(Row skill) => ImpactLists.SelectMany(skill.Ints).Select(key => tables["Impact"].Find(key)).OfType<Row>();
    }
}
