/// <summary>
/// Pins the numbers that HeroData and CommonUtil.GetTeamPowerByHeros work out from a server record
/// and the config tables. The constructor puts one small row set into the static tables, and the
/// tests then feed records that refer to those rows by key. xUnit creates the class anew for each
/// test, so the rows are written before each one. Changing a value in a row means reworking the
/// expected sums by hand.
/// </summary>
public class HeroDataTests : ClientTest
{
    readonly ConfHero row = new()
    {
        sn = 1,
        name = "hero",
        star = 4,
        relation = 2,
        heroClass = 3,
        title = 1,
        titleLv = [40, 50],
        teamCost = 5,
        skillMaxLv = 8,
        power = 100,
        powerUpLv = 10,
        powerUpgrade = 50,
        powerUpSkill = 20,
        atk = 1000,
        atkUpLv = 1.5f,
        atkUpgrade = 10,
    };

    public HeroDataTests()
    {
        ConfHero.dic[row.sn] = row;
        ConfHeroUpLevel.dic[42007] = new ConfHeroUpLevel { sn = 42007 };
        ConfHeroUpgrade.dic[241040] = new ConfHeroUpgrade { teamCostAdd = 9 };
        ConfTalentClassRelation.dic[304] = new ConfTalentClassRelation { powerRate = 1.5f };
        for (var i = 1; i <= 3; i++)
            ConfTalentGrid.dic[i] = new ConfTalentGrid { relatedTalentId = i };
        // Shows up in the attack as a whole 2 percent, so the 250 is cut down rather than rounded
        // up to 3.
        ConfTalent.dic[1] = new ConfTalent
        {
            statType = 4,
            statValue = 250,
            power = 30,
        };
        ConfTalent.dic[2] = new ConfTalent
        {
            statType = 1,
            statValue = 7,
            power = 10,
        };
        ConfTalent.dic[3] = new ConfTalent { passiveSkillId = 88, passiveSkillLevel = 2 };
        ConfTroops.dic[2] = new ConfTroops { sn = 2, star = 1 };
        ConfTroops.dic[6] = new ConfTroops { sn = 6, star = 3 };
    }

    /// <summary>
    /// Talent 99 has no row in the tables filled here and must neither fail nor change a sum.
    /// </summary>
    [Fact]
    public void An_owned_hero_follows_its_record_tables_and_talents()
    {
        var hero = new HeroData();
        hero.InitData(
            new msg.DHero
            {
                id = 12,
                confId = 1,
                level = 7,
                rank = 2,
                skillLevel = 3,
                talents = [1, 2, 3, 99],
            }
        );

        // LastHeroLevel counts on from the rank before: 40 levels from titleLv plus the 7 of this
        // rank make 47. TeamCost comes out as the upgrade row's 9, not as a sum with the hero's
        // own 5.
        Assert.Equal((12, 7, 47, 9), (hero.ID, hero.HeroLevel, hero.LastHeroLevel, hero.TeamCost));
        Assert.Equal(42007, hero.ConfHeroUpLevel!.sn);
        // 10 × 46 + 100 + 50 + 2 × 20, and the talents' 40 at their rate.
        Assert.Equal(650 + 60, hero.FightNum);
        // 40 × 1.5 + 6 × 1.5 + 1000 + 10, raised by 2 percent and 7.
        Assert.Equal(1079 * 102 / 100 + 7, hero.Attack);
        Assert.Equal((88, 2), (hero.passiveSkillId, hero.passiveSkillLevel));
    }

    [Fact]
    public void A_team_is_as_strong_as_its_heroes_and_what_they_carry()
    {
        var hero = new msg.DHero
        {
            confId = 1,
            level = 1,
            rank = 1,
            skillLevel = 1,
        };
        Assert.Equal(0, CommonUtil.GetTeamPowerByHeros(null));
        // Level, rank and skill level each start at 1 and add nothing there, so only the row's
        // base power of 100 remains.
        Assert.Equal(100, CommonUtil.GetTeamPowerByHeros([new msg.DMatchHero { hero = hero }]));
        Assert.Equal(
            100 + 10 + 30,
            CommonUtil.GetTeamPowerByHeros([
                new msg.DMatchHero
                {
                    hero = hero,
                    troopSn = 6,
                    troopLevel = 10,
                },
            ])
        );
    }
}
