using System.Collections;
using Orvex.UI;

/// <summary>
/// Directs what follows an accepted operation: explosions, the clear, its result for the battle, the landing, and again
/// until the board is quiet. The rules decide, the tiles show it, and only the waits in between take time.
/// </summary>
public class Calculate4 : Singleton<Calculate4>
{
    const float ExplosionSeconds = 0.4f;
    const float LastExplosionSeconds = 0.75f;
    const float ExplodingSeconds = 1 / 3f;
    const float BeforeLandingSeconds = 0.4f;
    const float LandingSeconds = 0.42f;
    const float SettlingSeconds = 0.45f;
    const float MixSeconds = 0.4f;
    const float AfterMixSeconds = 0.1f;
    const float RecolouredSeconds = 0.5f;

    /// <summary>A skill has shown its change of the board by then; if it forgot to, the board shows it itself.</summary>
    const float LongestSkillSeconds = 10;

    int totalBociNum;
    IReadOnlyList<BoardTile> moved = [];
    bool mixToShow;

    static SysModel Board => SysModel.Instance;

    static BoardSession Session => Board.Session!;

    static BoardRules Rules => Session.Rules;

    /// <summary>The number of tiles that the current step clears.</summary>
    public int GetCurMatchList() => Board.Session?.Rules.Collected.Count ?? 0;

    public IEnumerator PlaySwap()
    {
        var hasRun = Rules.CollectSwap();
        totalBociNum = Rules.Explosions.Count;
        if (hasRun)
            return vanishAllResult();

        // A tile that may always be swapped has made no run: the battle gets no result, so the player goes on.
        Match3Manager.isLocked = false;
        return EndMove();
    }

    public IEnumerator PlayTap(MatchItem special)
    {
        Rules.Tap(special.Tile);
        totalBociNum = Rules.Explosions.Count;
        return vanishAllResult();
    }

    /// <summary>Mixes a board without a legal swap; <see cref="DoCheckDieCallBack"/> then shows it.</summary>
    public bool CheckDie2()
    {
        mixToShow = Board.Session?.Rules.MixIfDead() ?? false;
        return mixToShow;
    }

    public void DoCheckDieCallBack()
    {
        if (mixToShow)
            Session.Play(ShowMix());

        mixToShow = false;
    }

    /// <summary>Mixes the board for a skill. The skill calls the result when it wants the change to be seen.</summary>
    public Action ResetMatch3()
    {
        BeginSkill();
        Rules.Mix();
        return OnceFor(Session, ShowMix);
    }

    /// <summary>Gives five plain tiles a colour for a skill. The skill calls the result when it wants the change to be seen.</summary>
    public Action RandomMatchItemColor(int colour)
    {
        BeginSkill();
        Rules.Recolour(colour);
        foreach (var (_, place) in Rules.Recoloured)
            LogHub.Info($"随机改表消除快未知颜色：{place}");

        return OnceFor(Session, ShowRecoloured);
    }

    IEnumerator vanishAllResult()
    {
        for (var i = 0; i < Rules.Explosions.Count; i++)
        {
            if (!BeginPass())
                yield break;

            yield return Explode(Rules.Explosions[i], isLast: i == Rules.Explosions.Count - 1);
        }

        if (!BeginPass())
            yield break;

        NotificationManager.Instance.Notify(ApplicationCMD.COMBO_PLAY, Rules.ComboNum);
        printAll();
        yield return Wait.Seconds(Vanish());
        Refill();
        yield return Wait.Seconds(BeforeLandingSeconds);
        if (!Session.Battle.IsInBattle)
            yield break;

        Land();
        yield return Wait.Seconds(SettlingSeconds);
        yield return AutoChecker();
    }

    /// <summary>Goes on with the runs that the last change has made, or ends the move.</summary>
    IEnumerator AutoChecker()
    {
        if (!Session.Battle.IsInBattle)
            return Nothing();

        switch (Rules.Settle())
        {
            case Settling.Mixed:
                return ShowMix();
            case Settling.Cascade:
                Match3Manager.isLocked = true;
                Session.Battle.IsFirstMatchAfterUse = false;
                return vanishAllResult();
            default:
                return EndMove();
        }
    }

    IEnumerator EndMove()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.COMBO_STOP);
        Board.isMoving = false;
        NotificationManager.Instance.Notify(Supporter.StopSupporter);
        NotificationManager.Instance.Notify(Supporter.RefreshTimeEvent);
        if (!Rules.EndMove())
            return ShowMix();

        NotificationManager.Instance.Notify(ApplicationCMD.AUTO_BATTLE);
        var battle = Session.Battle;
        if (battle.IsUseMatchItem && battle.IsFirstMatchAfterUse)
            battle.IsUseMatchItem = battle.IsFirstMatchAfterUse = false;

        return Nothing();
    }

    static IEnumerator Nothing()
    {
        yield break;
    }

    /// <summary>False when the battle is already decided: the move stops here.</summary>
    static bool BeginPass()
    {
        if (Session.Battle.IsDecided)
        {
            NotificationManager.Instance.Notify(ApplicationCMD.COMBO_STOP);
            Board.isMoving = false;
            return false;
        }

        if (GuideManager.Instance.IsMatchOperate())
            GuideManager.Instance.Next();

        return true;
    }

    IEnumerator Explode(TileSet batch, bool isLast)
    {
        for (var i = batch.Count - 1; i >= 0; i--)
        {
            var item = Board.ItemOf(batch[i]);
            if (batch[i].FiringLevel == 2)
                MatchEffectManager.showBoomEffect(item);
            else
                MatchEffectManager.playShandianStart(item.WorldPos, item._Type, () =>
                    MatchEffectManager.ShowColourBomb(item, Board.cellArr)
                );
        }

        yield return Wait.Seconds(ExplodingSeconds);
        for (var i = 0; i < batch.Count; i++)
            Board.ItemOf(batch[i]).OnHide();

        yield return Wait.Seconds((isLast || totalBociNum == 1 ? LastExplosionSeconds : ExplosionSeconds) - ExplodingSeconds);
    }

    static void printAll()
    {
        if (!GameConfigManager.Instance.TestPattern)
            return;

        var tiles = Enumerable.Range(0, Rules.Collected.Count).Select(i => Rules.Collected[i]);
        LogHub.Info(
            " 看看 所有的  类型 是啥    " + string.Concat(tiles.Select(tile => $"  type& {tile.Type}  ^^^ {tile.Column}_{tile.Row}"))
        );
    }

    /// <summary>Lets the collected tiles burst; answers the seconds until the columns may be refilled.</summary>
    static float Vanish()
    {
        var seconds = 0f;
        for (var i = 0; i < Rules.Collected.Count; i++)
        {
            var item = Board.ItemOf(Rules.Collected[i]);
            item.OnHide();
            seconds = MatchEffectManager.ShowMatchNewSkeleton(item);
        }

        return seconds - 0.04f;
    }

    void Refill()
    {
        var cleared = new List<MatchFightData>();
        for (var i = 0; i < Rules.Collected.Count; i++)
        {
            var data = new MatchFightData();
            data.updateData(Board.ItemOf(Rules.Collected[i]));
            cleared.Add(data);
        }

        var step = Rules.Clear();
        moved = step.Moved;
        var before = new Dictionary<int, MoveTeam>();
        var atRefill = new Dictionary<int, MoveTeam>();
        for (var i = 0; i < step.Count; i++)
        {
            var tile = step.Cleared[i];
            var item = Board.ItemOf(tile.Tile);
            TeamOf(before, tile.Column).pushItem(item, tile.Row);
            TeamOf(atRefill, tile.Column).pushItem(item, tile.RefillRow);
            if (tile.Stays)
                item.SpecilSoundId = tile.NewLevel == 2 ? 20 : 21;

            item.MoveToRow(tile.Stays ? tile.Row : tile.EntryRow);
            item.Show(tile.NewType, tile.NewLevel);
            item.OnShow();
        }

        if (GuideManager.Instance.IsLocalGuideBattle)
            Match3Manager.matchStep++;

        var result = ToolFuncs.HashMap(
            "sl",
            cleared,
            "iscombonext",
            step.Continues,
            "comboNum",
            step.ComboNum,
            "moveDic",
            atRefill,
            "removePreDic",
            before
        );
        if (Session.AtOnce)
            NotificationManager.Instance.NotifyImmediate(ApplicationCMD.MATCH3_RESULT, result);
        else
            NotificationManager.Instance.Notify(ApplicationCMD.MATCH3_RESULT, result);
    }

    void Land()
    {
        Rules.Collected.Clear();
        foreach (var tile in moved)
            Board.ItemOf(tile).MoveToRow(tile.Row, LandingSeconds);
    }

    IEnumerator ShowMix()
    {
        Board.isMoving = true;
        foreach (var (first, second) in Rules.Mixed)
        {
            Board.ItemOf(first).MoveOnto(Board.ItemOf(second), MixSeconds);
            Board.ItemOf(second).MoveOnto(Board.ItemOf(first), MixSeconds);
        }

        yield return Wait.Seconds(MixSeconds);
        foreach (var item in Board.cellArr)
            item.fillBit();

        yield return Wait.Seconds(AfterMixSeconds);
        yield return AutoChecker();
    }

    IEnumerator ShowRecoloured()
    {
        foreach (var (tile, _) in Rules.Recoloured)
            Board.ItemOf(tile).FillBit2();

        yield return Wait.Seconds(RecolouredSeconds);
        yield return AutoChecker();
    }

    static void BeginSkill()
    {
        Board.isMoving = true;
        Session.Battle.IsUseMatchItem = Session.Battle.IsFirstMatchAfterUse = true;
    }

    static Action OnceFor(BoardSession session, Func<IEnumerator> show)
    {
        var isShown = false;
        if (!session.AtOnce)
            session.After(LongestSkillSeconds, Show);

        return Show;

        void Show()
        {
            if (isShown || Board.Session != session)
                return;

            isShown = true;
            session.Play(show());
        }
    }

    static MoveTeam TeamOf(Dictionary<int, MoveTeam> teams, int column)
    {
        if (!teams.TryGetValue(column, out var team))
            teams[column] = team = new MoveTeam();

        return team;
    }
}
