/// <summary>The simulator's board: the real rules with its few departures, and a move resolved in one go.</summary>
public class ServerMatch3Calculate
{
    const int SetupDraws = 101;

    readonly ServerBattleManager battle;
    readonly BoardRules rules;

    /// <param name="tutorial">The level whose colours are laid out beforehand.</param>
    public ServerMatch3Calculate(ServerBattleManager battle, ConfLevelInfo? tutorial)
    {
        this.battle = battle;
        var options = Match3Manager.LevelOptions(tutorial, nameof(ConfCombos.CombobonusRate)) with
        {
            SetupDraws = SetupDraws,
            SetupFallback = 0,
            FreeSwapEitherWay = true,
            StopsAfterRefill = true,
        };
        rules = new BoardRules(options, new BattleDraws(), battle);
    }

    /// <summary>A board that had to be mixed settles a tick later.</summary>
    public bool isMoving { get; private set; }

    public int ComboNum => rules.ComboNum;

    /// <summary>Makes the automatic player's move; a board without one is mixed. False when nothing was cleared.</summary>
    public bool Play(List<int> enemyColumns, Random chance)
    {
        var move = AutoPlayer.FindMove(rules.Grid, enemyColumns, chance);
        if (move is (var special, null))
            rules.Tap(special);
        else if (move is not (var tile, { } partner) || !rules.TrySwap(tile, partner) || !rules.CollectSwap())
        {
            rules.Mix();
            if (rules.Settle() != Settling.Cascade)
                return false;

            battle.IsUseMatchItem = true;
        }

        isMoving = true;
        vanishAllResult();
        return true;
    }

    void vanishAllResult()
    {
        var isDecided = battle.IsDecided;
        var step = rules.Clear();
        var tiles = new List<MatchFightData>(step.Count);
        foreach (var tile in step.Cleared.AsSpan(0, step.Count))
            tiles.Add(new(tile.Column, tile.Row, tile.Type));

        battle.match3Result(tiles, isEnd: !step.Continues, step.ComboNum);
        if (isDecided)
            isMoving = false;
        else
            AutoChecker();
    }

    void AutoChecker()
    {
        switch (rules.Settle())
        {
            case Settling.Cascade:
                vanishAllResult();
                break;
            case Settling.Quiet when rules.EndMove():
                isMoving = false;
                break;
            default:
                battle.Scheduler.AfterTicks(1, AutoChecker);
                break;
        }
    }
}
