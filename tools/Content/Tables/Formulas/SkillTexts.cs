/*
 * Turns the phrases named by impacts into finished texts and hands these to skills, heroes,
 * families, realms and artifact gifts. Targets first works out from the Skill table whom each
 * impact reaches, then Describe replaces each impact's phrase with a made line. The later steps
 * read impactDes from those same rows, so they must come after Describe. Made texts go through one
 * MadeTexts over the Key table, as functions that are given a lookup from a key to its text.
 */
using System.Text.RegularExpressions;

namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>
/// Writes what players read about skills from the rows that the battle uses, so that the two can't drift apart. An impact names a
/// phrase; [data1] or any other column in it stands for that cell. A phrase called "impact_…" is put behind whom it reaches and for
/// how long: "All allies, 4 turns: {0}% more attack."
/// </summary>
public sealed partial class SkillTexts : IFormula
{
    const string Framed = "impact_";
    /// <summary>
    /// Below this, a friendly target of kind 4 is worded as chosen: skill 999 gets
    /// target_friend_chosen, skill 1000 gets target_friend_4.
    /// </summary>
    const int FirstHeroSkill = 1000;
    /// <summary>
    /// Itself outside the range: TargetText speaks of heroes from 9001 to 9599.
    /// </summary>
    const int FirstMonsterSkill = 9000;
    const int LastMonsterSkill = 9599;

    /// <summary>Targets of hostile effects on one's own side.</summary>
    const int RandomAlly = 19;

    /// <summary>
    /// Endings of the column pairs that Targets reads for both sides, so that impactEnemy2 goes
    /// with targetEnemy2.
    /// </summary>
    static readonly string[] Sets = ["", "2", "3"];

    public void Fill(TableSet tables)
    {
        var texts = new MadeTexts(tables["Key"]);
        var targets = Targets(tables);
        // An impact that no skill uses gets a null target here, which only a framed phrase
        // refuses.
        foreach (var impact in tables["Impact"].Rows.Where(impact => impact.Text("impactDes").Length > 0))
            Describe(impact, targets.GetValueOrDefault(impact.Key), texts);

        // Four text keys for each skill, one a stage: type 3 gets skill_stage_3_0 to
        // skill_stage_3_3.
        foreach (var skill in tables["Skill"].Rows.Where(skill => skill.Int("skillType") > 0))
            skill.SetIfEmpty("skillDes", Enumerable.Range(0, 4).Select(stage => $"skill_stage_{skill.Int("skillType")}_{stage}").ToArray());
        foreach (var hero in tables["Hero"].Rows)
            ShowBeside(hero, tables);
        foreach (var family in tables["Family"].Rows)
            family["bonus1"] = AtAllLevels(FirstImpact(tables, family, "passiveSkillId1"), texts);
        foreach (var realm in tables["Realm"].Rows)
        {
            var bonus = AtAllLevels(FirstImpact(tables, realm, "activeSkill"), texts);
            // Two lines: when the bonus acts, by the number in active, and then the bonus itself.
            realm["bonus"] = texts.Add($"realm_{realm.Key}_bonus", of => $"{of($"realm_when_{realm.Int("active")}")}\n{of(bonus)}", realm);
        }
        foreach (var gift in tables["ArtifactSkill"].Rows.Where(gift => gift.Text("skillDesc").Length == 0))
            DescribeGift(gift, tables);
    }

    static void Describe(Row impact, string? target, MadeTexts texts)
    {
        // Read before the cell is refined below, because Line needs the phrase and not the text
        // made from it.
        var phrase = impact.Text("impactDes");
        var turns = impact.Int("buffTime");
        if (turns > 0)
            impact.SetIfEmpty("buffTip", phrase);
        // Lasting impacts fall back on their phrase as the tip, but a tip given in the table is
        // made into a text even when buffTime is 0.
        if (impact.Text("buffTip") is { Length: > 0 } tip)
            impact.Refine("buffTip", texts.Add($"impact_{impact.Key}_tip", of => Capital(WithCells(of(tip), impact)), impact));
        impact.Refine("impactDes", texts.Add($"impact_{impact.Key}_line", Line, impact));

        // The effect goes into the frame as an argument, so a {0} within it survives string.Format
        // and is left for the rates that AtAllLevels puts in.
        string Line(Func<string, string> of)
        {
            var effect = WithCells(of(phrase), impact);
            if (!phrase.StartsWith(Framed, StringComparison.Ordinal))
                return effect;
            var who = of(target ?? throw impact.Wrong("no skill has this impact"));
            // No turns are told for 0 or for the whole battle; 1 takes the singular frame and 4
            // the plural one.
            return turns is 0 or >= ImpactDetails.WholeBattle
                ? string.Format(of("skill_line"), who, effect)
                : string.Format(of(turns == 1 ? "skill_line_turn" : "skill_line_turns"), who, effect, turns);
        }
    }

    /// <summary>For each impact the text that says whom it reaches.</summary>
    static Dictionary<int, string> Targets(TableSet tables)
    {
        // Zip pairs impacts with targets by position and stops at the shorter list, so an impact
        // without a target of its own gives no use. An impact missing from its table doesn't count
        // as a blow.
        var uses =
            from skill in tables["Skill"].Rows
            from set in Sets
            from side in new[] { "Enemy", "Friend" }
            from use in skill.Ints($"impact{side}{set}").Zip(skill.Ints($"target{side}{set}"), (impact, kind) => (impact, kind))
            let isBlow = tables["Impact"].Find(use.impact)?.Int("hitNum") > 0
            select (skill, use.impact, text: TargetText(side, use.kind, isBlow, skill.Key));

        var targets = new Dictionary<int, string>();
        foreach (var (skill, impact, text) in uses)
        {
            // Sharing an impact between skills is fine as long as all of them lead to the same
            // text.
            if (!targets.TryAdd(impact, text) && targets[impact] != text)
                throw skill.Wrong($"impact {impact} has other targets elsewhere, and its line can tell only one");
        }
        return targets;
    }

    /// <summary>
    /// The first arm that fits wins, and the rewritten kinds pass through the arms again. Enemy
    /// kind 2 without a blow becomes kind 7, so skill 9100 ends with target_hero_7 and skill 1200
    /// with target_enemy_7; with a blow they get target_hero_2 and target_enemy_2.
    /// </summary>
    static string TargetText(string side, int kind, bool isBlow, int skill) =>
        (side, kind) switch
        {
            // Only blows are halved for the neighbours.
            ("Enemy", 2) when !isBlow => TargetText(side, 7, isBlow, skill),
            ("Enemy", 18) => TargetText(side, 1, isBlow, skill),
            ("Enemy", not RandomAlly) when skill is > FirstMonsterSkill and <= LastMonsterSkill => $"target_hero_{kind}",
            ("Friend", 4) when skill < FirstHeroSkill => "target_friend_chosen",
            ("Friend", 6) => "target_friend_3",
            _ => $"target_{side.ToLowerInvariant()}_{kind}",
        };

    /// <summary>The hero window shows the sign of what a skill leaves behind, and the line of a resistance.</summary>
    static void ShowBeside(Row hero, TableSet tables)
    {
        // The first impact that has an icon gives it, friendly impacts before hostile ones; if
        // none has, the link is an empty text.
        if (tables["Skill"].Find(hero["specialSkill"]) is { } skill)
            skill.SetIfEmpty(
                "iconLink",
                Impacts(tables, skill).Select(impact => impact.Text("buffIcon")).FirstOrDefault(icon => icon != "", "")
            );
        // FirstImpact is reached only when the resist skill exists, so a hero without one is
        // passed over, but a resist skill without an impact stops the run.
        tables["Skill"].Find(hero["resist"])?.SetIfEmpty("des", FirstImpact(tables, hero, "resist")["impactDes"]);
    }

    /// <summary>An artifact's talent shows its chance, what acts after every turn its rate.</summary>
    static void DescribeGift(Row gift, TableSet tables)
    {
        // The first column above 0 decides. With none, skillTalent is taken, and it is the column
        // that FirstImpact names if it finds nothing.
        var column = new[] { "skillPer", "skillResist", "skillTalent" }.FirstOrDefault(column => gift.Int(column) > 0, "skillTalent");
        var impact = FirstImpact(tables, gift, column);
        gift["skillDesc"] = gift["buffDes"] = impact["impactDes"];
        // Ten times the first level's rate: 25 becomes 250, and an empty list gives 0.
        gift["skillValue"] = 10 * impact.Ints(column == "skillPer" ? "rate" : "talentRate").FirstOrDefault();
    }

    /// <summary>
    /// Rates of 10, 15 and 20 turn "{0}% more attack" into "10/15/20% more attack".
    /// </summary>
    static string AtAllLevels(Row impact, MadeTexts texts) =>
        texts.Add(
            $"impact_{impact.Key}_levels",
            of => Capital(of(impact.Text("impactDes")).Replace("{0}", string.Join('/', impact.Ints("rate")))),
            impact
        );

    /// <summary>
    /// Throws both for a missing skill and for a skill none of whose impacts has a row.
    /// </summary>
    static Row FirstImpact(TableSet tables, Row owner, string column) =>
        (tables["Skill"].Find(owner[column]) is { } skill ? Impacts(tables, skill).FirstOrDefault() : null)
        ?? throw owner.Wrong($"{column} must name a skill with an impact");

    /// <summary>
    /// Friendly impacts come first, which decides what FirstImpact returns. Keys without a row drop
    /// out in OfType.
    /// </summary>
    static IEnumerable<Row> Impacts(TableSet tables, Row skill) =>
        skill.Ints("impactFriend").Concat(skill.Ints("impactEnemy")).Select(key => tables["Impact"].Find(key)).OfType<Row>();

    /// <summary>
    /// Only the size is shown: a cell of -30 reads 30, so the phrase itself must say whether that
    /// is more or less. A cell with several levels shows its first.
    /// </summary>
    static string WithCells(string phrase, Row impact) =>
        Cell()
            .Replace(phrase, cell =>
                $"{Math.Abs(impact[cell.Groups[1].Value] is int[] levels ? levels[0] : impact.Int(cell.Groups[1].Value))}"
            );

    /// <summary>
    /// The text must have at least one character.
    /// </summary>
    static string Capital(string text) => char.ToUpperInvariant(text[0]) + text[1..];

    /// <summary>
    /// Matches column names in square brackets only, so {0} is left alone.
    /// </summary>
    [GeneratedRegex(@"\[(\w+)\]")]
    private static partial Regex Cell();
}
