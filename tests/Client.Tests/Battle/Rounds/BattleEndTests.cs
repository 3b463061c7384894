/// <summary>
/// Checks how a battle ends and that its result is sent once. The end has two steps: the last blow
/// marks the record in BattleServerModel, and later the scheduler sends the result, which the tests
/// read from Line.Results. Most tests begin a battle, set the health of one side and clear jewels,
/// then interfere between the two steps with a flight, a time-out, a revival or a new battle.
/// Settle lets the remaining steps run before the result is compared.
/// </summary>
public class BattleEndTests : RoundTest
{
    [Fact]
    public void A_victory_is_saved_with_the_last_blow_long_before_it_is_sent()
    {
        Begin();
        LeaveOneEnemy();

        Clear(Red, 0);
        // The victory is already in the record though nothing has been sent, so leaving the game
        // at this moment would not lose it.
        Assert.Equal((true, 0), (Line.IsSavedAsWon, Line.Results.Count));

        Settle();
        Assert.Equal([true], Line.Results);
    }

    [Fact]
    public void An_enemy_who_rises_after_the_last_blow_leaves_the_record_open()
    {
        Begin();
        LeaveOneEnemy();
        Clear(Red, 0);
        Model.getAllEnemies()[0].revive(100);
        // The check runs again after the revival and must take back the completion that the blow
        // had recorded.
        Battle.CheckHunmanKill();

        var record = BattleServerModel.Instance.dBattleResult!;
        Assert.Equal((false, false), (record.isComplete, record.isWin));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_the_last_blow_neither_a_flight_nor_a_time_out_takes_the_victory_away(bool flees)
    {
        Begin();
        LeaveOneEnemy();
        Clear(Red, 0);

        End(flees);

        Assert.Equal([true], Line.Results);
    }

    [Fact]
    public void A_flight_on_the_road_to_the_last_wave_is_no_victory()
    {
        Begin(waves: 2);
        LeaveOneEnemy();
        Clear(Red, 0);
        // Steps the scheduler only until the wave number changes, so that the flight falls before
        // the second wave is fought.
        while (Model.waveAmount == 1)
            Battle.Scheduler.AdvanceToNext();

        End(flees: true);

        Assert.Equal([false], Line.Results);
        // The record keeps the five monsters of the first wave and lists none for the second.
        Assert.Equal([5, 0], BattleServerModel.Instance.dBattleResult!.waves.Select(static wave => wave.monsters.Count));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_end_from_outside_just_before_the_defeat_is_the_only_one(bool flees)
    {
        Begin();
        Array.ForEach(Heroes, static hero => hero.hp = 0);
        Clear(Red);
        // The battle is decided but the defeat not yet sent, so the end from outside and the
        // pending one compete; only one may reach Results.
        Assert.Equal((true, 0), (Battle.isBattleFinish(), Line.Results.Count));

        End(flees);

        Assert.Equal([false], Line.Results);
    }

    [Fact]
    public void Revived_heroes_fight_on_against_wounded_enemies_and_the_battle_may_end_again()
    {
        Begin();
        LeaveOneEnemy();
        Array.ForEach(Heroes, static hero => hero.hp = 0);
        // This round ends in the first defeat, whose result stays in the list: the later victory
        // is added as a second one.
        Idle();
        Charge(Hero);
        var price = RevivalOffer.Price;

        Battle.ReviveAllHero();
        Settle();
        Assert.Equal([Hp, Hp, Hp, Hp, Hp], HpOf(Heroes));
        Assert.Equal(Bar, Hero.power);
        Assert.True(Battle.canOperate());
        Assert.True(RevivalOffer.Price > price);

        Clear(Red, 0);
        Settle();
        Assert.Equal([false, true], Line.Results);
        // The price rises with a revival and has to return to its first value with a new battle.
        Begin();
        Assert.Equal(price, RevivalOffer.Price);
    }

    [Fact]
    public void A_revival_that_the_servers_refuse_ends_in_defeat()
    {
        Begin();
        Line.OffersRevival = true;
        Array.ForEach(Heroes, static hero => hero.hp = 0);
        Idle();
        Assert.Empty(Line.Results);

        // A message with its default values has a false result, which stands for the refusal.
        new SCBattleHandler().OnSCResurrectBattle(new msg.SCResurrectBattle());
        Settle();

        Assert.Equal([false], Line.Results);
    }

    [Fact]
    public void A_wave_without_monsters_is_passed()
    {
        Begin(
            vary: static start =>
            {
                start.Waves[0].monsters.Clear();
                return start;
            },
            waves: 2
        );

        Assert.Equal(2, Model.waveAmount);
        Assert.True(Battle.canOperate());
    }

    [Fact]
    public void The_end_sign_sends_the_result_once_whether_it_is_skipped_or_not()
    {
        Begin();
        Battle.OpenByHand(BlindView.Screen());
        Settle();
        Battle.finishBattle(false);
        // After one second the sign is still up, so the result must not have been sent yet.
        Pass(1);
        Assert.Empty(Line.Results);

        Battle.SkipEnding();
        Battle.SkipEnding();
        Assert.Single(Line.Results);
        // Runs what the scheduler still holds, to show that the skipped ending doesn't send a
        // second result.
        Settle();
        Assert.Single(Line.Results);
    }

    [Fact]
    public void The_sign_of_victory_waits_for_a_boss_to_be_gone_and_for_his_loot()
    {
        Begin();
        Battle.OpenByHand(BlindView.Screen());
        Settle();
        Enemy.boss = true;
        Enemy.boxAmount = 1;
        Array.ForEach(Enemies, static enemy => enemy.hp = 0);
        Clear(Red);
        while (!Battle.IsBattleEnd)
            Battle.Scheduler.AdvanceToNext();

        // Skipping has no effect while the boss is still falling; after FallSeconds the same call
        // sends the victory.
        Battle.SkipEnding();
        Assert.Empty(Line.Results);

        Pass(Enemy.FallSeconds);
        Battle.SkipEnding();
        Assert.Equal([true], Line.Results);
    }

    [Fact]
    public void Nothing_of_a_left_battle_reaches_the_next_one()
    {
        Begin();
        LeaveOneEnemy();
        Clear(Red, 0);
        // Opening the next battle replaces the scheduler, so the old one is kept here and run for
        // 60 seconds to set off anything still waiting in it.
        var left = Battle.Scheduler;

        Battle.OpenByHand();
        left.Advance(60);
        Settle();

        Assert.Empty(Line.Results);
        Assert.True(Battle.canOperate());
    }

    [Fact]
    public void A_towers_record_tells_the_heroes_health_the_longest_combo_and_the_time()
    {
        Begin(vary: static start =>
            start with
            {
                Type = BattleType.QUEST_BABYLONTOWER,
                Team = new() { battleHero = [start.Team!.battleHero[0]] },
            }
        );
        Hero.hp = 123;
        SysModel.Instance.Session!.Rules.ComboNum = 7;
        var begun = BattleServerModel.Instance.GetCurBattleTime();
        Pass(30);

        End(flees: false);

        var record = BattleServerModel.Instance.dBattleResult!;
        // The time is in milliseconds, so the 30 seconds passed add 30,000.
        Assert.Equal((123, 7, begun + 30_000), (record.heros[0].endHp, record.highestCombo, record.useTime));
    }

    static void LeaveOneEnemy()
    {
        // The health is set directly and no death is handled yet, so the next clear both deals
        // with the four fallen and kills the last enemy with any hit.
        Array.ForEach(Enemies, static enemy => enemy.hp = 0);
        Enemy.hp = 1;
    }

    static void End(bool flees)
    {
        if (flees)
            Battle.Flee();
        else
            Battle.finishBattle(false);

        Settle();
    }
}
