/*
 * Fills empty cells with text keys, picture names and skill numbers worked out from each row's
 * key. Fill goes through Patterns first, then handles offers, battle items and skills, which need
 * a type or a range of keys as well. Everything is written through SetIfEmpty, and the steps don't
 * depend on each other's results.
 */
namespace Kettlehelm.Content.Tables.Formulas;

/// <summary>Texts, pictures and skills that have their row's number, unless the row names others.</summary>
public sealed class Names : IFormula
{
    const int BattleItem = 1;

    /// <summary>
    /// The format in the pattern counts: with {0:000} building class 7 gets building_name_007,
    /// while hero 7 gets plain hero_name_7.
    /// </summary>
    static readonly (string Table, string Column, string Pattern)[] Patterns =
    [
        ("Hero", "name", "hero_name_{0}"),
        ("Hero", "heroTitle", "hero_title_{0}"),
        ("Hero", "icon", "hero_icon_{0}"),
        ("Hero", "bodySmall", "hero_body_{0}"),
        ("Hero", "card", "hero_{0}"),
        ("Hero", "model", "hero_{0}"),
        ("Family", "name", "family_name_{0}"),
        ("Realm", "name", "realm_name_{0}"),
        ("Item", "name", "item_name_{0}"),
        ("Item", "icon", "icon_item_{0}"),
        ("Item", "des", "item_text_{0}"),
        ("Troops", "name", "troop_name_{0}"),
        ("LevelInfo", "name", "level_name_{0}"),
        ("BuildingClass", "name", "building_name_{0:000}"),
        ("BuildingClass", "buildingDetails", "building_text_{0:000}"),
        ("BuildingClass", "buildDesc", "building_hint_{0:000}"),
        ("ChapterList", "chapterName", "chapter_name_{0}"),
        ("ChapterList", "chapterNumber", "chapter_number_{0}"),
    ];

    public void Fill(TableSet tables)
    {
        foreach (var (table, column, pattern) in Patterns)
        {
            foreach (var row in tables[table].Rows)
                row.SetIfEmpty(column, string.Format(pattern, row.Key));
        }
        NameOffers(tables["Sell"], "dataSellType", "dataSellName");
        NameOffers(tables["GiftBag"], "dataGiftType", "dataGiftName");

        foreach (var item in tables["Item"].Rows.Where(item => item.Int("type") == BattleItem))
            item.SetIfEmpty("skill", item.Key);
        // HasName passes keys 1000 to 6101 and those from 8001 on, so 999, 6102 and 8000 get
        // neither name nor icon here.
        foreach (var skill in tables["Skill"].Rows.Where(HasName))
        {
            skill.SetIfEmpty("name", $"skill_name_{skill.Key}");
            skill.SetIfEmpty("icon", $"skill_{skill.Key}");
        }
    }

    /// <summary>What analytics call an offer and its kind.</summary>
    static void NameOffers(Table offers, string kind, string name)
    {
        foreach (var offer in offers.Rows)
        {
            // An offer of type 3 gets type_3. Its own key is put behind its name below, so that
            // two offers of the same name stay apart.
            offer.SetIfEmpty(kind, $"type_{offer.Int("type")}");
            offer.SetIfEmpty(name, $"{offer["name"]}_{offer.Key}");
        }
    }

    // Ordinary attacks and the skills of items, minions and artifacts are never shown by name; the others between them name their own.
    static bool HasName(Row skill) => skill.Key is (>= 1000 and <= 6101) or > 8000;
}
