/*
 * Checks the numbers and lines that a skill tip shows. Two tests call ImpactNumbers directly with
 * handmade impacts; the others open a tip through TipManager and read the texts back from the tip
 * layer. Those texts come from shipped configuration, so changed content can fail them too.
 */
using Orvex.Engine;
using Orvex.UI;

public sealed class SkillTipTests : ShippedContentTest
{
    /// <summary>
    /// Single makes a second open tip view fail the test, so a new tip has to reuse or replace the
    /// one before it.
    /// </summary>
    static string[] Lines =>
        [
            .. LayerManager
                .GetLayerContainer(LayerType.TipLayer)!
                .SceneObject.GetComponentsBelow<SkillTipView>()
                .Single()
                .Transform_Info.SceneObject.GetComponentsBelow<Text>()
                .Select(static text => text.Content),
        ];

    /// <summary>
    /// The two columns differ in when fractions are dropped: 35 % of 999 for three rounds is
    /// 1048.95, hence 1048 at once, but 349 a round makes 1047. Without an attack the percentage
    /// itself is multiplied, 3 × 35 = 105.
    /// </summary>
    [Theory]
    [InlineData(1, 0, -150, 999, 150, 150)]
    [InlineData(4, 50, 0, 999, 150, 150)]
    [InlineData(6, 50, 0, 999, 150, 50)]
    [InlineData(2, 0, 35, 999, 1048, 1047)]
    [InlineData(2, 0, 35, null, 105, 105)]
    [InlineData(80, 0, 350, 999, 1048, 1047)]
    [InlineData(53, 0, 35, 999, 35, 105)]
    [InlineData(81, 0, 350, 999, 350, 1047)]
    public void An_impact_of_three_rounds_is_told_by_its_kind(int type, int num, int rate, int? attack, int small, int big)
    {
        var impact = new ConfImpact
        {
            type = type,
            buffTime = 3,
            num = [num / 2, num],
            rate = [1, rate],
        };
        Assert.Equal([small], ImpactNumbers.RoundedOnce(impact, 2, attack));
        Assert.Equal([big], ImpactNumbers.RoundedEachRound(impact, 2, attack));
    }

    [Fact]
    public void Growing_damage_has_three_numbers_and_levels_beyond_the_table_take_the_nearest()
    {
        // Rates are per mille here: 100 of 500 is 50 a round, so 100 for two rounds. Level 9 takes
        // the last rate, 200, and without an attack gives 2 × 200 = 400.
        var impact = new ConfImpact
        {
            type = ImpactType.LAST_HURT_ADD_RATE,
            buffTime = 2,
            num = [],
            rate = [100, 200],
            data1 = 50,
            data2 = 400,
        };
        Assert.Equal([100, 50, 400], ImpactNumbers.RoundedEachRound(impact, 0, 500));
        Assert.Equal([400, 100, 800], ImpactNumbers.RoundedEachRound(impact, 9, null));
    }

    [Fact]
    public void The_list_skips_what_has_no_description_ends_at_an_unknown_impact_and_forgets_the_last_skill()
    {
        // Only the first Strike of the second tip may appear: Silent is passed over, and Unknown
        // ends the list before the other Strike.
        const int Silent = 11;
        const int Strike = 11011;
        const int Unknown = -1;
        TipManager.ShowSmallSkillTip("First", [Strike, Strike, Strike], 1, default, null);
        TipManager.ShowSmallSkillTip("Second", [Silent, Strike, Unknown, Strike], 2, default, null);
        Assert.Equal(["One foe: 222% damage."], Lines);
    }

    [Fact]
    public void Every_skill_of_a_hero_or_monster_has_something_to_tell()
    {
        // Ids without a skill come back as null and are dropped by OfType.
        var used = ConfHero
            .array.Select(static hero => hero.specialSkill)
            .Concat(ConfMonster.array.SelectMany(static monster => new[] { monster.specialSkill, monster.defSkill }));
        Assert.All(used.Distinct().Select(ConfSkill.Get).OfType<ConfSkill>(), static skill =>
        {
            TipManager.ShowBigSkillTip(skill.name, [.. skill.impactEnemy, .. skill.impactFriend], 1, default, false, null);
            Assert.NotEmpty(Lines);
        });
    }
}
