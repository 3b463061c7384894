/*
 * Runs the TableStep over a copy of the game's own tables and texts after a small change, and
 * compares the problems that it reports. ContentFolder.OfTheGame makes a new copy for each case,
 * so neither the real files nor another case see the change. Change replaces the first match of a
 * text and returns its line, from which the expected message is built. The old texts are quoted
 * from the real tables, so an edit there can make a case fail that has nothing to do with the
 * rule.
 */
using Kettlehelm.Content.Tables;

namespace Kettlehelm.Tests;

/// <summary>Breaks one thing in the game's own tables at a time.</summary>
public sealed class TableCheckTests : IDisposable
{
    readonly ContentFolder folder = ContentFolder.OfTheGame();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// The ground for the other tests: a problem in the real tables would also turn up in every
    /// exact comparison below. When many cases fail together, look at this one first.
    /// </summary>
    [Fact]
    public void The_games_tables_are_whole() => Assert.Empty(folder.Problems(folder.Run(new TableStep())));

    /// <summary>
    /// Each case gives a file, a text in it, its replacement and the message. The old text must
    /// hold enough neighbouring cells, with tabs between them, for its first match to be the row
    /// that is meant. In FoodPrice, for example, 6000 becomes 600, which no longer rises from the
    /// row before, so row 3 is named.
    /// </summary>
    [Theory]
    [InlineData("texts/hints.tsv", "ui_tips_title_Gems\tGems", "ui_tips_title_Food\tGems", "Key has two rows ui_tips_title_Food")]
    [InlineData("tables/FoodPrice.tsv", "3\t20\t6000", "3\t20\t600", "FoodPrice 3: resource must be above 0 and rise from row to row")]
    [InlineData("tables/Emoji.tsv", "6\temoji_angry", "66\temoji_angry", "Emoji 66: the keys must count up from 1 without gaps")]
    [InlineData(
        "tables/LevelData.tsv",
        "102\t1\t\t2\t3101,",
        "102\t1\t\t2\t",
        "LevelData 102: every wave needs a formation with a place for each of its monsters"
    )]
    [InlineData(
        "tables/LevelData.tsv",
        "102\t1\t\t2\t3101,",
        "102\t1\t\t2\t3999,",
        "LevelData 102: enemyList1 names Monster 3999, which doesn't exist"
    )]
    [InlineData(
        "tables/Impact.tsv",
        "12011\t3\timpact_heal",
        "12011\t3\t",
        "Impact 12011: what a special skill does needs an impactDes and a hitEffect"
    )]
    [InlineData("tables/GuideClient.tsv", "10001\t20001", "10001\t10001", "GuideClient 10001: nextId leads back to it")]
    [InlineData("tables/GuideClient.tsv", "6\t20002\t", "6\t\t", "GuideClient 20002: it has nothing to say")]
    [InlineData(
        "tables/GuideDialog.tsv",
        "70002\t\tUI_guide_scene_step_4",
        "70002\t\tattic",
        "GuideDialog 70002: dialogBg is none of the told scenes"
    )]
    [InlineData(
        "tables/BattlepassLevel.tsv",
        "3\t3\t1\t3\t800",
        "3\t3\t1\t5\t800",
        "BattlepassLevel 3: freePassRewardId names resource 5, which nobody can get or pay"
    )]
    [InlineData("tables/GiftDrop.tsv", "601,602,603,604", "601,602,603,9999", "GiftDrop 2: dropID names Item 9999, which doesn't exist")]
    [InlineData(
        "tables/Building.tsv",
        "building_mine\t2\t50\t10\t3",
        "building_mine\t2\t50\t10\t2",
        "Building 17000: HomeRules lets its kind make or store something else"
    )]
    [InlineData("tables/Item.tsv", "7001\t1\t8\t500", "7001\t1\t8\t800", "Item 7001: the text item_text_7001 names another amount")]
    [InlineData(
        "tables/Drops.tsv",
        "502\t0\t0\t0\t0\t8001",
        "502\t9\t0\t0\t0\t8001",
        "Drops 502: it can bring more than gemMax, the most that players are shown"
    )]
    [InlineData(
        "tables/YearHero.tsv",
        "2026-12-01",
        "2026-13-01",
        "YearHero 1: startTime and endTime must read like 2027-03-01 00:00:00, the later one in endTime"
    )]
    [InlineData("tables/Hero.tsv", "3103\t3", "3103\t6", "Hero 3103: star must be 1 to 5")]
    [InlineData("tables/AddTeam.tsv", "3\t400", "3\t", "AddTeam 3: addPrice must be above 0")]
    [InlineData("tables/Constants.tsv", "DROPS\t421,422,423", "DROPS\t421,422", "Constants ALLIANCE_WAR_DROPS: value needs 3 entries")]
    [InlineData(
        "tables/ClientSetting.tsv",
        "HTTP_TIMEOUT\t10",
        "HTTP_TIMEOUT\t10s",
        "ClientSetting HTTP_TIMEOUT: value must be a number of seconds like 0.5: a game that can't read it gets no update any more"
    )]
    [InlineData("tables/InviteReward.tsv", "2\t1\t3", "2\t1\t4", "there is no text \"Mail.Sub.title.friendsNum4\"")]
    [InlineData(
        "tables/Constants.tsv",
        "DROPS\t421,422,423",
        "DROPS\t421,0,423",
        "Constants ALLIANCE_WAR_DROPS: value names Drops 0, which doesn't exist"
    )]
    [InlineData(
        "tables/GiftBag.tsv",
        "bag_some_of\t3-5",
        "bag_some_of\t3-7",
        "GiftBag 1: outDescribeValue must be 3-5: so many things come by GiftDrop 1"
    )]
    [InlineData("tables/ActiveInfo.tsv", "500106\t", "500107\t", "ActiveInfo 500107: plans/Events.tsv has no power for it")]
    [InlineData("tables/SignIn7.tsv", "# key\tdrop id of the day's gift", "# key\t", "this line must say what dropID means")]
    [InlineData("links.tsv", "Hero.name\ttext", "Hero.nickname\ttext", "needs a column like Hero.name and what it asks for")]
    [InlineData("links.tsv", "Hero.name\ttext", "Hero.name\tpoem", "\"poem\" is neither a table nor a kind of name")]
    public void A_broken_rule_is_told_with_its_line(string file, string old, string now, string message)
    {
        var line = folder.Change(file, old, now);

        // The whole list is compared, so a replacement must break one rule and nothing else; a
        // second problem that follows from it fails the case.
        Assert.Equal([$"{file}({line}): {message}"], folder.Problems(folder.Run(new TableStep())));
    }

    [Fact]
    public void Texts_without_a_translation_stay_English()
    {
        // Only the Food title gets a German text; the Gems title is left out on purpose to show
        // the fallback.
        folder.Write("translations/German/hints.tsv", "# Kurz\nui_tips_title_Food\tFutter\n");

        var gems = Text("ui_tips_title_Gems");
        var food = Text("ui_tips_title_Food");

        Assert.Equal(("Gems", "Gems"), (gems.Text("English"), gems.Text("German")));
        Assert.Equal(("Food", "Futter"), (food.Text("English"), food.Text("German")));

        // Every call runs the whole step anew and takes the row from the finished Key table.
        Row Text(string key) => folder.Run(new TableStep()).Shared<TableSet>()["Key"].Find(key)!;
    }

    [Theory]
    [InlineData("German", "ui_tips_content_Food\tMehr als {1}", 1, "the numbers in braces differ from the English text's")]
    [InlineData("German", "ui_tips_nothing\tNichts", 1, "there is no text \"ui_tips_nothing\" to translate")]
    [InlineData("Elvish", "ui_tips_title_Gems\tMir", 1, "the text table has no language Elvish")]
    public void A_translation_must_fit_the_texts(string language, string text, int line, string message)
    {
        // The folder's name is the language, so writing into Elvish is itself the slip of the last
        // case.
        folder.Write($"translations/{language}/hints.tsv", text);

        Assert.Equal([$"translations/{language}/hints.tsv({line}): {message}"], folder.Problems(folder.Run(new TableStep())));
    }

    /// <summary>
    /// These rules join several tables, so the problem may be told far from the change: a new key
    /// in Drops shows up at ActiveRefresh 41, and other loot in ItemDrop at LevelInfo 10801. That
    /// is why no file or line is given. The HeroBag case replaces across a line break, to add a
    /// column to the heading and a cell to the first row at once.
    /// </summary>
    [Theory]
    [InlineData("Item", "2005\t3\t10", "2005\t3\t10\n2099\t3\t10", "Item 2099: no drop, pool or workshop gives it for free")]
    [InlineData("Drops", "504105\t", "504106\t", "ActiveRefresh 41: Drops lacks its prize 504105")]
    [InlineData("CraftFormula", "15\t8\t", "15\t7\t", "Building 15008: a workshop's new level needs something new to make")]
    [InlineData("ItemDrop", "4\t2001,", "4\t601,", "LevelInfo 10801: its loot needs all that workshops ask for: they send players there")]
    [InlineData(
        "HeroBag",
        "costGem\n1\t5\t50",
        "costGem\texpandingTotal\n1\t5\t50\t9",
        "HeroBag 1: expandingTotal follows from other cells, so leave it empty"
    )]
    public void What_players_could_not_get_or_would_pay_for_in_vain_is_refused(string table, string old, string now, string message)
    {
        folder.Change($"tables/{table}.tsv", old, now);

        // Further problems may come with this one, so it is enough that one of them ends with the
        // message.
        Assert.Contains(folder.Problems(folder.Run(new TableStep())), problem => problem.EndsWith(message));
    }

    [Fact]
    public void A_skills_line_follows_its_targets_its_length_and_its_cells()
    {
        folder.Change("tables/Skill.tsv", "3402\t3,3\t", "3402\t5,3\t");
        // The new cells must come back in the sentence: 1 as "1 turn", 7 as the percentage on top
        // and 9 as the number of blows.
        folder.Change("tables/Impact.tsv", "status_defense_up\t5\t25+2x8\t5\t5", "status_defense_up\t1\t25+2x8\t7\t9");

        var tables = folder.Run(new TableStep()).Shared<TableSet>();

        // The line is found in two steps: impactDes of row 34021 holds a key, and the Key table
        // holds the text for it. {0} is still open in that text.
        Assert.Equal(
            "Self and neighbours, 1 turn: {0}% more defence, and 7% on top for each of the next 9 blows.",
            tables["Key"].Find(tables["Impact"].Find(34021)!["impactDes"])!.Text("English")
        );
    }

    [Fact]
    public void Code_may_only_ask_for_constants_sounds_and_steps_that_exist_and_reads_a_constant_in_the_one_way_that_it_is_written()
    {
        // With a point for the comma the cell is no longer a list of whole numbers, which matters
        // because Window.cs below reads it with Ints.
        var line = folder.Change("tables/Constants.tsv", "RELIVE_COST\t75,150", "RELIVE_COST\t75.150");
        folder.Write(
            "code/Window.cs",
            """
            int count = ConfConstants.Int("NO_SUCH_CONSTANT");
            AudioManager.PlaySound(99999);
            const int Guide_10002 = 10002;
            float bonus = ConfConstants.Float("AD_WATCHTOWER_RES_BONUS");
            int bonus = ConfConstants.Int("AD_WATCHTOWER_RES_BONUS", 2);
            int[] prices = ConfConstants.Ints("BATTLE_RELIVE_COST");
            """
        );
        folder.Write("code/GuideId.Former.cs", "const int Guide_10001 = 10001;");

        // The code lies below Sources, so Problems can shorten its paths just like those of the
        // tables.
        var build = folder.Run(new TableStep { Code = Path.Combine(folder.Sources, "code") });

        // The order counts as well: by file, and by line within a file.
        Assert.Equal(
            [
                "code/GuideId.Former.cs(1): GuideClient has a row 10001, so it belongs into GuideId.cs",
                "code/Window.cs(1): there is no row NO_SUCH_CONSTANT in the table Constants",
                "code/Window.cs(2): there is no row 99999 in the table Audio",
                "code/Window.cs(3): GuideClient has no row 10002, so it belongs into GuideId.Former.cs",
                "code/Window.cs(5): AD_WATCHTOWER_RES_BONUS is read by Int here and by Float in Window.cs: let them agree",
                $"tables/Constants.tsv({line}): Constants BATTLE_RELIVE_COST: value must be whole numbers, separated by commas",
            ],
            folder.Problems(build)
        );
    }
}
