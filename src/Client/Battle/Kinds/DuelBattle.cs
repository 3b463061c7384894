/// <summary>A battle against another player's heroes. What it doesn't say otherwise is as in the arena.</summary>
public abstract class DuelBattle : BattleKind
{
    public override bool IsDuel => true;

    public override string ComboColumn => nameof(ConfCombos.ComboBRtype2);

    /// <summary>The seconds after which the battle is lost, and those that pass before they are shown.</summary>
    protected abstract (int Total, int Hidden) Clock { get; }

    /// <summary>What it means when the time is up.</summary>
    protected virtual string ClockTip => TextOf("battle_clock_tip");

    public override BattleModel Begin(BattleManager battle) => battle.StartPvp();

    public override int Music(bool isBoss) => Tune.Duel;

    public override void Load(BattleStart start, Action<float, int> progressed, Action<int, int>? downloaded, Action<bool> finished) =>
        BattlePreLoadRes.preLoadRes4Pvp(start.TeamId, start.Opponents, progressed, downloaded, finished, Battlefield(levelId: 0));

    public override void SetUp(ScreenBattle screen, BattleStart start) =>
        screen.Panel<DuelPanel>().Open(Clock, ClockTip, start.Opponent, screen.Panel<BattleRound>());
}
