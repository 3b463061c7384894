/*
 * Loads the real tables and checks rules that tie rows together by computed keys, by order or by
 * constants. The constructor sets the path, and each test then loads what it needs through
 * ConfFact or a single table's Init. Rows are looked up afresh after a load, because a reload
 * replaces the row objects.
 */
using Orvex.Engine;

/// <summary>The tables of the game itself, as the content builder makes them.</summary>
public class GameTablesTests : ClientTest
{
    public GameTablesTests() => CPathManager.Instance.InitPath("");

    [Fact]
    public void All_tables_load_without_a_warning()
    {
        var warnings = new List<string>();
        void Note(LogLine line)
        {
            if (line.Kind == LogKind.Warning)
                warnings.Add(line.Text);
        }

        Assert.False(ConfFact.ResLoaded());
        // Listens only during the reload, so warnings from elsewhere don't count.
        LogHub.OnLineFromAnyThread += Note;
        ConfFact.ReloadConfig();
        LogHub.OnLineFromAnyThread -= Note;

        Assert.Empty(warnings);
        Assert.True(ConfFact.IsReloadCompleted());
        // Asking takes the completion back: the first call answers true, the second false.
        Assert.False(ConfFact.IsReloadCompleted());
        Assert.Equal(210, ConfFact.totalList.Distinct().Count());
    }

    [Fact]
    public void A_running_game_goes_on_with_new_tables()
    {
        ConfFact.Register();
        // Both models are fetched before the reload, so they have the chance to hold on to old
        // rows.
        var events = QuestMapModel.Instance;
        var home = HomeModel.Instance;
        var (level, college) = (ConfActiveInfo.array[0].sn, home.GetFirstConfig(eBuildingType.College)!.sn);

        PlayerData.Clear();
        ConfFact.ReloadConfig();
        events.SCActivityBarrierInit(new());

        // Same compares identity: an old row with equal values would fail, as the models must hand
        // out rows of the new tables.
        Assert.Same(ConfActiveInfo.Get(level), events.GetQuestLevelInfo(level)!.ConfActiveInfo);
        Assert.Same(ConfBuilding.Get(college), home.GetFirstConfig(eBuildingType.College));
    }

    [Fact]
    public void Titans_and_wars_have_the_rows_that_no_link_names()
    {
        ConfFact.Register();
        // Titans with a challengeOrder form the ladder; all others count as rare and need a rate
        // for their stars.
        var ladder = ConfAllianceBoss.array.Where(titan => titan.challengeOrder > 0).OrderBy(titan => titan.challengeOrder).ToList();
        // Health is reached through the titan's level and that level's first boss.
        var health = ladder.ConvertAll(titan => ConfMonster.Get(ConfLevelData.Get(titan.LevelDataId)!.boss1)!.hp);
        Assert.NotEmpty(ladder);
        // Removing duplicates before sorting makes this strict: each titan must have more health
        // than the one before, and equal health fails.
        Assert.Equal(health.Distinct().Order(), health);
        Assert.All(ConfAllianceBoss.array.Except(ladder), rare => Assert.True(ConfAllianceRareBossRate.Get(rare.star)?.rate > 0));
        Assert.All(ConfChapterList.array.Where(chapter => chapter.isFormal == 1), chapter =>
            Assert.Equal(2, ConfAllianceBossIndex.Get(chapter.sn)!.posGroup.Length)
        );

        Assert.All(ConfAllianceWarSkill.array, help => Assert.NotNull(ConfSkill.Get(help.sn)));
        Assert.All(Enumerable.Range(1, 5), defenders => Assert.True(ConfAllianceWarEnergy.Get(defenders)?.recovery > 0));
        foreach (var constant in new[] { "ALLIANCE_WAR_DROPS", "ALLIANCE_WAR_CHEST_DROP" })
            Assert.All(ConfConstants.Get(constant)!.value.Split(','), drop => Assert.NotNull(ConfDrops.Get(int.Parse(drop))));
    }

    [Fact]
    public void Every_state_a_hero_can_reach_has_its_rows()
    {
        ConfFact.Register();
        foreach (var hero in ConfHero.array)
        {
            Assert.NotNull(ConfRelation.Get(hero.relation));
            for (var rank = 1; rank <= hero.maxTitle; rank++)
            {
                // Ranks count from 1, the array from 0.
                var cap = hero.titleLv[rank - 1];
                for (var level = 1; level <= cap; level++)
                {
                    // The key strings together star, rank, a zero and the level in two digits:
                    // star 3, rank 2, level 7 gives 32007.
                    var row = ConfHeroUpLevel.Get(int.Parse($"{hero.star}{rank}0{level:00}"));
                    // Only the level at the cap costs no experience; a zero any earlier fails, and
                    // so does a cost at the cap.
                    Assert.Equal(level == cap, row!.upgradeExp == 0);
                }
                // The last rank has nothing to rise to, so it needs no upgrade row. Here the
                // relation comes first: relation 1, star 3, rank 2 and cap 40 give 132040.
                if (rank < hero.maxTitle)
                    Assert.Equal(cap, ConfHeroUpgrade.Get(int.Parse($"{hero.relation}{hero.star}{rank}0{cap}"))!.upgradeLevel);
            }
            // The rate is given per skill level, so it needs an entry for each level up to the
            // maximum. Experience cards are skipped.
            foreach (var impact in hero.IsExpCard ? [] : ConfSkill.Get(hero.specialSkill)!.impactEnemy)
                Assert.True(ConfImpact.Get(impact)!.rate.Length >= hero.skillMaxLv);
        }
    }

    [Fact]
    public void Decimal_texts_have_a_full_stop_whatever_the_players_language()
    {
        ConfConstants.Init();
        // German writes decimals with a comma, so parsing by the current culture would misread
        // "0.5".
        System.Globalization.CultureInfo.CurrentCulture = new("de-DE");
        try
        {
            Assert.Equal(0.5f, ConfConstants.Float("DROP_ITEM_TIME_3_STAR"));
            Assert.Equal(1.5f, ConfConstants.Float("NOT_THERE", 1.5f));
            Assert.Equal(300, ConfConstants.Int("INIT_PVP_BATTLE_TIME"));
            Assert.Equal([2, 14], ConfConstants.Ints("PLAYER_NAME_CHARACTER_NUMBER"));
        }
        finally
        {
            // The culture stays with the thread and would otherwise leak into later tests.
            System.Globalization.CultureInfo.CurrentCulture = System.Globalization.CultureInfo.InvariantCulture;
        }
    }
}
