/*
 * Checks the battle simulator, which plays a battle through ServerBattleManager and its own board.
 * Begin, inherited from RoundTest, is used here mainly to build the tables and a Start. Lend then
 * hands that start over again for the simulator. From there a test either lets Simulate play the
 * whole battle and looks at the outcome, or calls Stand to open the first wave and makes single
 * moves with Strike. Managers, tables and random numbers are static, so the order of these calls
 * matters.
 */
using Orvex.Engine;
using static BattleRandomType;

public class SimulatorTests : RoundTest
{
    /// <summary>
    /// xUnit makes a new instance for each test, so the flag is on again even after Stand has
    /// switched it off.
    /// </summary>
    public SimulatorTests() => GameConfigManager.Instance.FightPveTest = true;

    static BattleStart Start => BattleServerModel.Instance.Start!;

    static ServerBattleManager Simulator => ServerBattleManager.Instance;

    [Fact]
    public void The_deadliest_enemies_miss_and_the_same_seed_and_moves_give_the_same_draws()
    {
        // Each blow would kill a hero 99 times over, so the win asserted below is possible only if
        // the blows miss.
        Begin(
            monster => monster.atkSkill = monster.specialSkill = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(99 * Hp)).sn,
            waves: 3
        );

        Assert.Equal((SimulatedOutcome.Win, AfterABattle()), (Simulate(Start), AfterABattle()));

        static int AfterABattle()
        {
            Simulate(Start);
            // The next number after a battle is the same only if both battles drew equally often
            // from the same seed.
            return RandomBattle.GetRandomValue();
        }
    }

    [Fact]
    public void A_tile_draws_hit_critical_hit_and_damage_and_one_in_an_empty_column_charges_twice_as_much()
    {
        Begin(Striking);
        // The hero's row has to change before Stand, which makes the fighters from it.
        RowOf(Start, slot: 0).manaPool = 1000;
        var field = Stand();

        Strike(Red, 0, EmptyColumn);

        // All three draws belong to the tile in column 0. The one in the empty column strikes
        // nobody and draws nothing, but gives 200 power instead of 100.
        Assert.Equal([IS_HIT_GRID.reason, IS_HIT_GRID.reason, GRID_ATTACK.reason], Draws);
        Assert.Equal(100 + 200, field.getAllHeros()[0].power);
        Assert.Equal([true, false, false, false, false], field.getAllEnemies().Select(static enemy => enemy.hp < Hp));
    }

    [Fact]
    public void The_charged_act_first_and_hold_their_countdown_and_an_own_side_is_healed()
    {
        var heal = OnFriends(SelectTargetType.SELECT_MINE_ALL, Row(ImpactType.RECOVER, num: 10));
        Begin(monster =>
        {
            Striking(monster);
            monster.specialSkill = heal.sn;
        });
        var enemies = Stand().getAllEnemies();
        (enemies[0].round, enemies[1].hp, enemies[3].power) = (1, 500, Bar);

        // A tile in the empty column ends the move without hurting an enemy or adding draws of its
        // own.
        Strike(Red, EmptyColumn);

        // The cast's own hit test and a success test for each friend; then the common attack's, and one for each hero.
        int[] healing = [IS_HIT_SKILL_EFFECT_ENEMY.reason, .. Enumerable.Repeat(IS_SUCCESS_SKILL_EFFECT_FRIEND.reason, 5)];
        Assert.Equal([.. healing, .. Enumerable.Repeat(IS_HIT_SKILL_EFFECT_ENEMY.reason, 6)], Draws);
        // The first enemy struck and starts again at 3. The caster keeps his 2, while the other
        // three count down to 1.
        Assert.Equal([3, 1, 1, 2, 1], enemies.Select(static enemy => enemy.round));
        Assert.Equal(510, enemies[1].hp);
    }

    [Fact]
    public void Waves_share_the_boxes_and_a_restart_begins_with_the_first()
    {
        Begin(monster => monster.hp = 1, waves: 3);
        var field = Stand();
        var boxes = new List<int>();
        for (var wave = 0; wave < 3; wave++)
        {
            boxes.Add(field.getAllEnemies().Sum(static enemy => enemy.boxAmount));
            // The fifth enemy stands behind the first, out of reach of this one move. The four
            // tiles beat the rest, who have one hit point each.
            field.getAllEnemies()[4].hp = 0;
            Strike(Red, 0, 1, 2, 3);
        }
        // Stand asks for 7 boxes, shared out over three waves as 3, 2 and 2.
        Assert.Equal([3, 2, 2], boxes);
        Assert.Equal((false, SimulatedOutcome.Win), (Simulator.IsInBattle, Simulator.Outcome));

        Simulator.battleRestart(dropAmount: 0);
        Settle();
        // The restart puts the same field back to wave 1 with all five enemies, although the
        // battle had already been won.
        Assert.Equal((1, 5, true), (field.waveAmount, Simulator.aliveEnemys.Count, Simulator.canOperate()));
    }

    [Fact]
    public void A_titan_enters_with_his_wounds_and_revived_heroes_fight_him_on()
    {
        Begin(monster => monster.boss = 2);
        Lend(
            Start with
            {
                Type = BattleType.ALLIANCE_TITAN,
                TitanHp = 400,
                Waves = [Starts.Wave(1, Start.Waves[0].arraySn, Start.Waves[0].monsters[0].sn)],
            }
        );
        Simulator.StartTitan(teamId: 1, dropAmount: 0, dropMaterialAmount: 0);
        ServerMatch3Manager.Init(new Random(1));
        Settle();
        var titan = Assert.Single(Simulator.aliveEnemys);
        // TitanHp sets only his present hit points; the maximum still comes from his row.
        Assert.Equal((400, Hp), (titan.hp, titan.maxHp));

        Simulator.battleInfo!.getAllHeros().ForEach(static hero => hero.hp = 0);
        // The titan is not hurt by this move. With every hero at 0 its end closes the battle as a
        // loss.
        Strike(Red, EmptyColumn);
        Assert.Equal((false, SimulatedOutcome.Loss), (Simulator.IsInBattle, Simulator.Outcome));

        Striking(titan.confMonster!);
        // The titan already stands on the field, so the skill is set on him as well as in his row.
        titan.commonSkillId = titan.confMonster!.atkSkill;
        ServerMatch3Manager.isAutoBattle = true;
        Simulator.ReviveAllHero();
        Simulator.PlayToTheEnd();
        Assert.Equal(SimulatedOutcome.Win, Simulator.Outcome);
    }

    [Fact]
    public void A_cast_goes_for_the_chosen_enemy_and_an_item_may_beat_the_wave()
    {
        const int Bomb = 700_000_000;
        Begin(waves: 2);
        RowOf(Start, slot: 0).specialSkill = OnEnemies(SelectTargetType.SELECT_ENEMY_ONE, Blow(1)).sn;
        var field = Stand();
        field.chooseTarget(field.getAllEnemies()[2]);
        Charge(field.getAllHeros()[0]);
        Simulator.heroSkillAttack(field.getAllHeros()[0]);
        // With an enemy chosen beforehand, the skill for one enemy needs no random target.
        Assert.DoesNotContain(SELECT_TARGET.reason, Draws);
        Settle();

        var item = new BattleItemSlot(1);
        item.setItem(
            new()
            {
                sn = Bomb,
                skill = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(Hp)).sn,
                carryNum = 1,
            },
            1
        );
        Simulator.itemSkillAttack(item);
        Settle();
        // The one bomb is used up, and its blow of full hit points beats all five, so the second
        // wave stands ready.
        Assert.Equal((0, 2, true), (item.amount, field.waveAmount, Simulator.canOperate()));
    }

    [Fact]
    public void A_drag_swaps_two_tiles_of_the_simulated_board()
    {
        Begin(Striking);
        var field = Stand();
        var board = ServerMatch3Model.Instance;
        var grid = board.Rules.Grid;
        var tile = grid.Tiles.First(tile => grid.PartnerOf(tile) != null);
        var partner = grid.PartnerOf(tile)!;

        ServerMatch3Manager.touchcBegin(board.ItemOf(tile));
        // The two axes are subtracted in opposite order. A partner one column further gives x =
        // -1, and one row further y = 1.
        ServerMatch3Manager.SwitchDirection(new(tile.Column - partner.Column, partner.Row - tile.Row, 0));

        // The field no longer waits for a result once the swap has been taken.
        Assert.False(field.isWaitingResult());
    }

    [Fact]
    public void A_hero_whose_skill_fills_his_own_bar_makes_the_battle_endless()
    {
        Begin(Striking);
        // Casting empties the bar and the skill fills it by 100 percent, so the hero could cast
        // for ever. The run must stop by itself and say Endless, and the enemies' many hit points
        // keep a win from coming first.
        RowOf(Start, slot: 0).specialSkill = OnFriends(SelectTargetType.SELECT_MINE_ONE, Row(ImpactType.POWER, rate: 100)).sn;

        Assert.Equal(SimulatedOutcome.Endless, Simulate(Start, static monster => monster.hp = 99 * Hp));
    }

    [Fact]
    public void Counters_can_beat_the_heroes()
    {
        Begin(monster =>
            monster.defSkill = OnFriends(
                SelectTargetType.SELECT_MINE_ONE,
                Buff(ImpactType.PROTECT_RED + 5, rate: 100, num: 100, data1: 100)
            ).sn
        );

        // One hero stands against enemies who give back all of his damage. Striking gives them an
        // attack because without one the battle would count as Unplayable; its blow of 1 leaves
        // the defeat to the counters.
        Assert.Equal(SimulatedOutcome.Loss, Simulate(Start with { Team = new() { battleHero = [Start.Team!.battleHero[0]] } }, Striking));
    }

    [Fact]
    public void A_battle_that_cannot_be_played_or_won_is_told_as_such()
    {
        Begin(waves: 2);
        // The level has two waves but the start brings only one.
        Assert.Equal(SimulatedOutcome.Unplayable, Simulate(Start with { Waves = [Start.Waves[0]] }));
        // These monsters have no attack.
        Assert.Equal(SimulatedOutcome.Unplayable, Simulate(Start));

        Begin(Striking);
        // The same battle is playable once the monsters can strike, but their hit points are too
        // many to beat.
        Assert.Equal(SimulatedOutcome.Endless, Simulate(Start, static monster => monster.hp = int.MaxValue));
    }

    [Fact]
    public void Every_shipped_level_ends_with_any_team()
    {
        var chance = new Random(1);
        // The starts are drawn lazily, one before each simulation. Simulate has its own Random, so
        // the battles do not disturb which starts follow.
        var starts = Enumerable.Range(0, 1000).Select(_ => Starts.Any(chance)).Where(static start => start.Type == BattleType.STAGE_LEVEL);

        // Only Unplayable fails here; a loss or an endless battle is accepted.
        Assert.DoesNotContain(SimulatedOutcome.Unplayable, starts.Select(static start => Simulate(start)));
    }

    [Fact]
    public void The_window_counts_a_run_starts_anew_and_stops_when_it_closes()
    {
        Begin(Striking);
        Lend(Start);
        var window = Open<Window_PveTestScript>(WindowType.Window_PveTestScript, "Battle/Window_PveTest", null);

        Ask("4");
        Run(0.5f);
        // The percentage is of the battles asked for, not of those played: 2 wins of 4 make 50%.
        Assert.Equal(("2", "50%"), (TextAt(window, "WinNumText"), TextAt(window, "WinProText")));
        Ask("3");
        Run(5);
        // Three wins and not five show that the second run does not add to the first.
        Assert.Equal(("3", "0", "100%"), (TextAt(window, "WinNumText"), TextAt(window, "LoseNumText"), TextAt(window, "WinProText")));

        Ask("99");
        Click(window, "GameButton_Close");
        Reseed();
        Run(2);
        // The first number of a fresh seed is still unused, so no battle has drawn anything since
        // the window closed.
        Assert.Equal(new XRandom(1).nextInt(), RandomBattle.GetRandomValue());

        void Ask(string battles)
        {
            window.FindChildComponentByPath<InputField>("InputField")!.Text = battles;
            Click(window, "GameButton_Start");
        }
    }

    /// <summary>
    /// The change is made in the monsters' shared rows and stays there for later calls in the same
    /// test. Looking at the first wave is enough for starts from Begin, whose waves all have the
    /// same monsters.
    /// </summary>
    static SimulatedOutcome Simulate(BattleStart start, Action<ConfMonster>? change = null)
    {
        foreach (var monster in start.Waves[0].monsters)
            change?.Invoke(ConfMonster.Get(monster.sn)!);

        Lend(start);
        return Simulation.Play(new Random(1));
    }

    static void Lend(BattleStart start)
    {
        // The battle that Begin opened must go before the simulator's start is taken.
        Battle.OnDestroy();
        BattleServerModel.Instance.Take(start with { HasLentTeam = true });
    }

    /// <summary>The first wave of the last start, with nobody to play it. Its draws are logged.</summary>
    static ServerBattleModel Stand()
    {
        Lend(Start);
        Simulator.start(teamId: 1, dropAmount: 7, dropMaterialAmount: 0);
        ServerMatch3Manager.Init(new Random(1));
        Settle();
        GameConfigManager.Instance.FightPveTest = false;
        // Reseeding comes last, after the setup has settled, so that Draws holds only what the
        // test itself causes.
        Reseed();
        return Simulator.battleInfo!;
    }

    /// <summary>A move of one clear: a tile of the colour in each of these columns.</summary>
    static void Strike(int colour, params int[] columns)
    {
        // The index of each column serves as its row, so tiles named for the same column are still
        // different places.
        var tiles = columns.Select(
            (column, row) =>
                new ServerMatchFightData(
                    new()
                    {
                        Column = column,
                        Row = row,
                        Type = colour,
                    }
                )
        );
        // isEnd closes the move, so Settle also plays the enemies' turn.
        Simulator.battleInfo!.commonActtack([.. tiles], isEnd: true, comboNum: 1);
        Settle();
    }

    /// <summary>
    /// A blow of 1 makes the monsters count as able to fight while hardly hurting anyone.
    /// </summary>
    void Striking(ConfMonster monster) => monster.atkSkill = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(1)).sn;
}
