/*
 * Checks the two bonds that heroes can share, a family and a realm. Each test first writes the
 * bond's row into a static table under Kin, then begins a battle whose vary callback marks the
 * rows of the first heroes as members. That order matters, because the fighters are made from
 * those rows when the battle is taken. The rounds are then idle, so what changes on the heroes
 * comes from the bond.
 */
using static ImpactType;

public class KinTests : RoundTest
{
    const int Kin = 700_000_000;

    /// <summary>
    /// Two members are the first level, so three read the second rate, 20. A single member gets
    /// nothing, and neither do the slots outside the family.
    /// </summary>
    [Theory]
    [InlineData(1, true, 0)]
    [InlineData(3, true, 20)]
    [InlineData(3, false, 0)]
    public void A_family_of_two_or_more_gives_each_member_its_skill_at_the_level_of_its_size(int members, bool isOn, int rate)
    {
        var bond = OnFriends(SelectTargetType.SELECT_MINE_ONE, Buff(ATK_BUFF, change: static row => row.rate = [10, 20, 30, 40]));
        ConfFamily.dic[Kin] = new() { sn = Kin, passiveSkillId1 = bond.sn };

        Begin(vary: start => Joined(start, members, static hero => hero.family = Kin) with { HasFamily = isOn });

        Assert.Equal(
            Enumerable.Range(0, 5).Select(slot => slot < members ? rate : 0),
            Heroes.Select(static hero => hero.buffs.Sum(static buff => buff.Rate))
        );
    }

    /// <summary>
    /// With two members the second number counts, so 100 becomes 120. A lent team falls back to the
    /// first number and reaches 110. Heroes[4] is no member, but the skill goes to the whole side.
    /// </summary>
    [Theory]
    [InlineData(RealmKind.AtDeath, false, 20)]
    [InlineData(RealmKind.AsGhost, false, 20)]
    [InlineData(RealmKind.AtDeath, true, 10)]
    public void A_dying_member_casts_his_realms_skill_by_the_number_of_members(int kind, bool isLent, int healing)
    {
        BeginWithRealm(
            kind,
            OnFriends(SelectTargetType.SELECT_MINE_ALL, Row(RECOVER, change: static row => row.num = [10, 20, 30])),
            isLent
        );
        Heroes[4].hp = 100;
        Hero.hp = 0;

        Idle();

        // Only the AsGhost row really tests Hero.dead; for AtDeath the left half is true by its
        // second condition.
        Assert.Equal((true, 100 + healing), (Hero.dead || kind == RealmKind.AtDeath, Heroes[4].hp));
    }

    [Fact]
    public void A_realms_buff_for_the_wounded_stays_until_nobody_of_the_side_is_low()
    {
        ConfConstants.Get("REALM_LOW_HEALTH_TRIGGER")!.value = "30";
        BeginWithRealm(
            RealmKind.WhenLow,
            OnFriends(SelectTargetType.SELECT_MINE_ALL, Buff(DEF_BUFF, rate: 10, change: static row => row.buffTime = 99))
        );

        Hero.hurt(700, out _, out _);
        Idle();
        Assert.Empty(TypesOn(Heroes[4]));

        // One more point takes Hero below the trigger. Recovering it lifts him out again, but
        // Heroes[1] is still low, so the buff has to stay.
        Hero.hurt(1, out _, out _);
        Heroes[1].hurt(900, out _, out _);
        Idle(2);
        Hero.recoverNoMivie(1);
        Idle();
        Assert.Equal([DEF_BUFF], TypesOn(Heroes[4]));

        Heroes[1].recoverNoMivie(Hp);
        Idle();
        // buffTime is 99, so the buff cannot have run out by itself in these few rounds.
        Assert.Empty(TypesOn(Heroes[4]));
    }

    static BattleStart Joined(BattleStart start, int members, Action<ConfHero> join)
    {
        for (var slot = 0; slot < members; slot++)
            join(RowOf(start, slot));

        return start;
    }

    void BeginWithRealm(int kind, ConfSkill skill, bool isLent = false)
    {
        ConfRealm.dic[Kin] = new()
        {
            sn = Kin,
            active = kind,
            activeSkill = skill.sn,
        };
        Begin(vary: start => Joined(start, 2, static hero => hero.realm = Kin) with { HasLentTeam = isLent });
    }
}
