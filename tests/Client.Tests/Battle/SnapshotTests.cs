/*
 * Builds an artifact and a team from configuration rows and server data through their Init
 * methods, then checks the values that battle reads from them.
 */
using BattleServerTeamData;

public class SnapshotTests : ShippedContentTest
{
    const int Key = 900_000_000;

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(2, 50, 902)]
    [InlineData(3, 120, 902)]
    public void An_artifacts_ranks_add_up_but_of_its_skills_the_lowest_ranks_holds(int rank, int crit, int roundSkill)
    {
        // Rank 2 reaches only the first skill, for 50 and 902. Rank 3 adds the second, so crit
        // becomes 50 + 70 = 120, but 902 stays.
        ConfArtifactSkill.dic[Key] = new() { critValue = 50, skillPer = 902 };
        ConfArtifactSkill.dic[Key + 1] = new() { critValue = 70, skillPer = 901 };
        ConfArtifacts.dic[Key] = new()
        {
            atk = 10,
            atkUpLv = 2.5f,
            skill2 = Key,
            skill3 = Key + 1,
        };
        var artifact = new EquipmentSData();

        artifact.Init(Key, 4, rank);

        // Attack at level 4 is 10 + 3 × 2.5 = 17.5, cut to 17.
        Assert.Equal((17, crit, roundSkill), (artifact.GetAtkEquipment(), artifact.CritValue, artifact.SkillPer));
    }

    [Fact]
    public void A_team_is_cut_to_what_the_field_holds_and_a_hero_without_a_troop_leads_his_elements()
    {
        var row = ConfHero.array[0];

        // One hero and one item too many: five and four remain, and Init logs a single error.
        BattleTeamModel.Instance.Init(
            new()
            {
                battleHero = [.. Enumerable.Range(1, 6).Select(position => Starts.Hero(row.sn, position))],
                battleItem = [.. Enumerable.Range(1, 5).Select(static sn => new msg.DItemInfo { sn = sn })],
            }
        );

        var heroes = BattleTeamModel.Instance.HeroList(1);
        Assert.Equal((5, 4), (heroes.Count, BattleTeamModel.Instance.ItemList().Count));
        Assert.Equal((row.relation, 1), (heroes[0].Dhero.soldierSn, heroes[0].Dhero.soldierLevel));
        Assert.Single(TakeErrors());
    }
}
