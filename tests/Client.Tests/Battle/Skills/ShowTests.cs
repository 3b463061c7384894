/*
 * Checks which operations the battle calls on an enemy's view, and in which order. Listener stands
 * in for the view and writes each call into the list told, which the minions' views it hands out
 * share. A test casts at or by Enemy and then reads the list, mostly through Told, which picks
 * lines by operation.
 */
using System.Reflection;
using static ImpactType;
using static SelectTargetType;

/// <summary>What the fighters' views are told.</summary>
public sealed class ShowTests : ArenaTest
{
    readonly List<string> told = [];

    /// <summary>
    /// xUnit builds a new instance for each test, so the list starts empty and no test reads
    /// another's calls.
    /// </summary>
    public ShowTests() => Enemy.setUI(Listener.Of<IEnemyUnit>(told));

    [Fact]
    public void A_view_hears_nothing_before_the_cast_is_played_and_then_blows_number_and_one_death()
    {
        // The two cut times, 50 and 60, come back as the arguments of hurtEffect, while the damage
        // is shown once as a whole.
        var blows = Blow(Hp, static row => (row.hitNum, row.hitTime, row.cutTime, row.delayTime) = (2, [0, 100], [50, 60], 200));
        var cast = Resolve(Hero, OnEnemies(SELECT_ENEMY_ONE, blows), Enemy);
        Assert.Empty(told);

        cast.playEffect();
        Settle();
        // Asks for a death again after a blow of full health; playDead must still be noted once.
        Enemy.kill();
        Assert.Equal(["hurtEffect 50", "hurtEffect 60", $"showDamageUI {Hp}", "playDead"], Told("hurtEffect", "showDamageUI", "playDead"));
    }

    [Fact]
    public void A_miss_is_told_once_however_many_impacts_it_spoils()
    {
        Give(Hero, Debuff(HIT_BUFF, rate: -100));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(1), Debuff(ATK_BUFF)), Enemy);

        Assert.Single(Told("showHurtText"));
    }

    [Fact]
    public void The_marks_of_taunt_and_silence_stay_until_their_own_buffs_go()
    {
        Cast(Enemy, OnFriends(SELECT_MINE_ONE, Buff(TAUNT_BUFF), Buff(LIMIT_POWER), Debuff(SILENCE_BUFF)));
        // Silence was given as a debuff, so it is a good spell that must keep the mark up after
        // this.
        Enemy.clearDebuff();
        Assert.DoesNotContain("RemoveTauntMovie", told);
        Assert.True(Enemy.IsSiliceUI);

        Enemy.clearBuff();
        Assert.Contains("RemoveTauntMovie", told);
        Assert.False(Enemy.IsSiliceUI);
    }

    [Fact]
    public void Every_minion_that_appears_goes_again()
    {
        Cast(Enemy, OnFriends(SELECT_MINE_ONE, Row(SUMMON_MINION, data1: 1, data2: MinionRow().sn, change: static row => row.data3 = 4)));
        Cast(Hero, OnEnemies(SELECT_ENEMY_ONE, Blow(300)), Enemy);

        // One way of going is noted once and the other three times, which together account for the
        // four that appeared.
        Assert.Equal((4, 1, 3), (Told("AddMinion").Count(), Told("DeadAnimEnd").Count(), Told("SetDead").Count()));
    }

    IEnumerable<string> Told(params string[] operations) => told.Where(line => operations.Contains(line.Split(' ')[0]));

    /// <summary>A view that notes each operation with its first argument.</summary>
    public class Listener : DispatchProxy
    {
        List<string> told = null!;

        public static T Of<T>(List<string> told)
            where T : class
        {
            // The proxy is both a T and a Listener, and Create takes no arguments, so the list is
            // set afterwards.
            var view = Create<T, Listener>();
            (view as Listener)!.told = told;
            return view;
        }

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            // Trim drops the space left when there is no argument, so the line is plain
            // "playDead".
            told.Add($"{targetMethod!.Name} {args?.FirstOrDefault()}".Trim());
            return targetMethod.ReturnType == typeof(IMinionUnit) ? Of<IMinionUnit>(told) : null;
        }
    }
}
