/*
 * Checks which taps and choices of the player turn into actions of the battle. The tests act
 * through BattleManager and then compare Inputs, the events that the running battle has recorded
 * for its waves, so a refused tap shows as a missing entry. BeginArmed gives every hero the same
 * blow and a full bar, while BeginWithItem puts one kind of item in the team's bag. Both must
 * change the start inside the vary callback, before the battle takes it.
 */
using msg;
using static ImpactType;

public class PlayerInputTests : RoundTest
{
    const int ItemKey = 600_000_000;

    /// <summary>
    /// An entry reads as type, colon, parameters: "8:1,1,3" is the cast of hero 1 at the enemy in
    /// position 3, and "8:2" a cast of hero 2 with no target chosen.
    /// </summary>
    static IEnumerable<string> Inputs =>
        BattleServerModel
            .Instance.dBattleResult!.waves.SelectMany(static wave => wave.events)
            .Select(static input => $"{input.eventType}:{string.Join(',', input.@params)}");

    [Fact]
    public void A_hero_casts_only_on_a_quiet_board_in_his_turn_and_not_twice_in_a_tenth_of_a_second()
    {
        BeginArmed(1);
        Battle.TapEnemy(Enemies[2]);

        Battle.TapHero(Heroes[0]);
        // This tap follows the first cast with no time between, so it leaves no entry. The same
        // tap counts after 0.2 seconds.
        Battle.TapHero(Heroes[1]);
        Pass(0.2f);
        Model.clearTarget();
        Battle.TapHero(Heroes[1]);
        Pass(0.2f);
        Assert.Equal(["8:1,1,3", "8:2"], Inputs);

        var grid = SysModel.Instance.Session!.Rules.Grid;
        var tile = grid.Tiles.First(tile => grid.PartnerOf(tile) != null);
        // The swap sets the board moving, so the tap after it must not cast and the bar stays
        // full.
        SysModel.Instance.Swap(tile, grid.PartnerOf(tile)!);
        Battle.TapHero(Heroes[2]);
        Assert.Equal(Bar, Heroes[2].power);
    }

    [Fact]
    public void A_hero_keeps_his_power_while_no_enemy_is_in_reach()
    {
        BeginArmed(1);
        // With all enemies ghosts a cast would find nobody. One of them turning back is enough to
        // allow it.
        Array.ForEach(Enemies, enemy => Give(enemy, Buff(GHOST_BUFF)));
        Battle.TapHero(Hero);
        Assert.Equal((Bar, 0), (Hero.power, Inputs.Count()));

        Enemies[4].PlayGhostToNormal_skill();
        Battle.TapHero(Hero);
        Assert.Equal(["8:1"], Inputs);
    }

    [Fact]
    public void Nobody_but_the_taunting_enemy_can_be_the_target()
    {
        BeginArmed(1);
        Battle.TapEnemy(Enemies[0]);
        Give(Enemies[1], Buff(TAUNT_BUFF));
        Battle.TapEnemy(Enemies[2]);
        Assert.Null(Model.getSelectedTarget());

        // As a forged record would have it.
        Battle.ChooseTarget(3);
        Battle.CastSkill(1);
        // The entry has no target parameters, so the choice of enemy 3 was dropped although it did
        // not come through a tap.
        Assert.Equal(["8:1"], Inputs);
    }

    [Fact]
    public void Automatic_play_passes_over_a_full_hero_without_a_skill()
    {
        Begin();
        Charge(Hero);

        Assert.True(AutoPlayer.Play(new Random(1)));

        // The only skillful thing to do would be a cast, but Hero has none to give, so the
        // automatic player must move tiles instead of stopping at him.
        Assert.StartsWith($"{BattleEventType.MoveMatch}:", Assert.Single(Inputs));
    }

    /// <summary>
    /// Hero 1 is dead, hero 2 lacks one hit point and hero 3 has a full bar. So healing helps only
    /// 2, power helps the living whose bar has room (2, 4 and 5), revival only 1, and clearing
    /// debuffs all the living.
    /// </summary>
    [Theory]
    [InlineData(RECOVER, new[] { 2 })]
    [InlineData(POWER, new[] { 2, 4, 5 })]
    [InlineData(REVIVE, new[] { 1 })]
    [InlineData(CLEAR_DEBUFF, new[] { 2, 3, 4, 5 })]
    public void An_item_marks_those_whom_it_can_help_and_is_refused_for_any_other(int impact, int[] marked)
    {
        BeginWithItem(OnFriends(SelectTargetType.SELECT_MINE_ONE, Row(impact, num: 10)));
        Heroes[0].hp = 0;
        Heroes[0].kill();
        Heroes[1].hp--;
        Charge(Heroes[2]);

        foreach (var hero in Heroes.Where(hero => !marked.Contains(hero.position)))
        {
            Battle.TapItem(Model.items[0]);
            Assert.Equal(marked, Model.ItemTargets.Select(static target => target.position));
            Battle.TapHero(hero);
        }
        Battle.TapItem(Model.items[0]);
        Battle.TapHero(Heroes[marked[0] - 1]);
        Settle();

        // The single entry proves that none of the refused taps before it used the item.
        Assert.Equal([$"4:{ItemKey},0,{marked[0]}"], Inputs);
        Assert.Null(Model.itemChoose);
        // The bag holds 9 but carryNum is 2, so one use leaves 1.
        Assert.Equal(1, Model.items[0].amount);
    }

    [Fact]
    public void No_more_of_an_item_are_used_than_a_team_can_carry()
    {
        BeginWithItem(OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(10)));

        for (var use = 0; use < 4; use++)
        {
            Battle.ChooseItemTarget(isHero: false, 1);
            Battle.UseItem(ItemKey);
            Pass(5);
        }
        // Four uses of 10 are tried, but only the two that can be carried do damage.
        Assert.Equal(Hp - 20, Enemy.hp);
    }

    [Fact]
    public void A_cast_and_tiles_that_beat_a_wave_together_close_only_that_wave()
    {
        // The blow leaves one hit point to the first four enemies and kills the fifth, who has
        // just one. The tiles in columns 0 to 3 finish the others while the blow is still on its
        // way. Closing the wave twice would skip to the third.
        BeginArmed(Hp - 1, waves: 3);
        Enemies[4].hp = 1;

        Battle.TapHero(Hero);
        Clear(Red, 0, 1, 2, 3);
        Settle();

        Assert.Equal(2, Model.waveAmount);
        Assert.True(Battle.canOperate());
    }

    void BeginArmed(int damage, int waves = 1)
    {
        var blow = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(damage));
        blow.bulletTime = 500;
        Begin(
            vary: start =>
            {
                for (var slot = 0; slot < 5; slot++)
                    RowOf(start, slot).specialSkill = blow.sn;

                return start;
            },
            waves: waves
        );
        // Bars are filled after Begin, because the heroes on the field exist only from then on.
        Array.ForEach(Heroes, Charge);
    }

    void BeginWithItem(ConfSkill skill)
    {
        ConfItem.dic[ItemKey] = new()
        {
            sn = ItemKey,
            skill = skill.sn,
            carryNum = 2,
        };
        Begin(vary: static start =>
        {
            start.Team!.battleItem.Add(new DItemInfo { sn = ItemKey, count = 9 });
            return start;
        });
    }
}
