/// <summary>A battle against another player's heroes.</summary>
public abstract class DuelBattle : BattleKind
{
    public override bool IsDuel => true;

    /// <summary>The seconds after which the battle is lost, and those that pass before they are shown.</summary>
    protected abstract (int Total, int Hidden) Clock { get; }

    public override int Music(bool isBoss) => Tune.Duel;

    public override void SetUp(ScreenBattle screen, BattleStart start) =>
        screen.Panel<DuelPanel>().Open(Clock, start.Opponent, screen.Panel<BattleRound>());
}
