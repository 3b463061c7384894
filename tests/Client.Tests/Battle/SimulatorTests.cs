using BattleServerTeamData;
using Orvex.Engine;

public class SimulatorTests : RoundTest
{
    public SimulatorTests() => GameConfigManager.Instance.FightPveTest = true;

    static BattleStart Start => BattleServerModel.Instance.Start!;

    public override void Dispose()
    {
        GameConfigManager.Instance.FightPveTest = false;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void The_deadliest_enemies_miss_and_the_same_seed_and_moves_give_the_same_draws()
    {
        Begin(
            monster => monster.atkSkill = monster.specialSkill = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(99 * Hp)).sn,
            waves: 3
        );

        Assert.Equal((SimulatedOutcome.Win, AfterABattle()), (Simulate(Start), AfterABattle()));

        static int AfterABattle()
        {
            Reseed();
            Simulate(Start);
            return RandomBattle.GetRandomValue();
        }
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

        Assert.Equal(SimulatedOutcome.Loss, Simulate(Start with { Team = new() { battleHero = [Start.Team!.battleHero[0]] } }, Striking));
    }

    [Fact]
    public void A_battle_that_cannot_be_played_or_won_is_told_as_such()
    {
        Begin(waves: 2);
        Assert.Equal(SimulatedOutcome.Unplayable, Simulate(Start with { Waves = [Start.Waves[0]] }));
        // These monsters have no attack.
        Assert.Equal(SimulatedOutcome.Unplayable, Simulate(Start));

        Begin(Striking);
        Assert.Equal(SimulatedOutcome.Endless, Simulate(Start, static monster => monster.hp = int.MaxValue));
    }

    [Fact]
    public void Every_shipped_level_ends_with_any_team()
    {
        var chance = new Random(1);
        var starts = Enumerable.Range(0, 1000).Select(_ => Starts.Any(chance)).Where(static start => start.Type == BattleType.STAGE_LEVEL);

        Assert.DoesNotContain(SimulatedOutcome.Unplayable, starts.Select(static start => Simulate(start)));
    }

    [Fact]
    public void The_window_counts_a_run_starts_anew_and_stops_when_it_closes()
    {
        Begin(Striking);
        Battle.OnDestroy();
        BattleServerModel.Instance.Take(Start with { HasLentTeam = true });
        var window = Open<Window_PveTestScript>(WindowType.Window_PveTestScript, "Battle/Window_PveTest", null);

        Ask("4");
        Run(0.5f);
        Assert.Equal(("2", "50%"), (TextAt(window, "WinNumText"), TextAt(window, "WinProText")));
        Ask("3");
        Run(5);
        Assert.Equal(("3", "0", "100%"), (TextAt(window, "WinNumText"), TextAt(window, "LoseNumText"), TextAt(window, "WinProText")));

        Ask("99");
        Click(window, "GameButton_Close");
        Reseed();
        Run(2);
        Assert.Equal(new XRandom(1).nextInt(), RandomBattle.GetRandomValue());

        void Ask(string battles)
        {
            window.FindChildComponentByPath<InputField>("InputField")!.Text = battles;
            Click(window, "GameButton_Start");
        }
    }

    static SimulatedOutcome Simulate(BattleStart start, Action<ConfMonster>? change = null)
    {
        foreach (var monster in start.Waves[0].monsters)
            change?.Invoke(ConfMonster.Get(monster.sn)!);

        return new ServerBattleManager(new Random(1)).Play(start, [.. start.Team!.battleHero.Select(BattleSHero.Of)]);
    }

    void Striking(ConfMonster monster) => monster.atkSkill = OnEnemies(SelectTargetType.SELECT_ENEMY_ALL, Blow(1)).sn;
}
