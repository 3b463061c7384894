/// <summary>
/// Directs what follows an accepted operation: explosions, the clear, its result for the battle, the landing, and again
/// until the board is quiet. The rules decide, a view may show it, and the waits in between are the same without one.
/// </summary>
public class Calculate4 : Singleton<Calculate4>
{
    const float ExplosionSeconds = 0.4f;
    const float LastExplosionSeconds = 0.75f;
    const float ExplodingSeconds = 1 / 3f;
    const float VanishSeconds = 0.48f;
    const float BeforeLandingSeconds = 0.4f;
    const float LandingSeconds = 0.42f;
    const float SettlingSeconds = 0.45f;
    const float MixSeconds = 0.4f;
    const float AfterMixSeconds = 0.1f;
    const float RecolouredSeconds = 0.5f;

    /// <summary>A skill has shown its change of the board by then; if it forgot to, the board shows it itself.</summary>
    const float LongestSkillSeconds = 10;

    /// <summary>The changes that skills have asked to be shown while a move was under way.</summary>
    readonly Queue<Action> waitingShows = [];

    int totalBociNum;
    IReadOnlyList<BoardTile> moved = [];
    bool mixToShow;
    bool isDirecting;
    int unshownChanges;

    /// <summary>The battle has been told that another step follows.</summary>
    bool owesStep;

    /// <summary>A move is under way, or a skill has changed the board and not shown it yet.</summary>
    public bool IsBusy => isDirecting || unshownChanges > 0;

    static SysModel Board => SysModel.Instance;

    static BoardSession Session => Board.Session!;

    static BoardRules Rules => Session.Rules;

    static IBoardView? View => Session.View;

    /// <summary>The number of tiles that the current step clears.</summary>
    public int GetCurMatchList() => Board.Session?.Rules.Collected.Count ?? 0;

    /// <summary>Plays an accepted swap, once its tiles have had the seconds to change places.</summary>
    public void PlaySwap(BoardTile first, BoardTile second, float seconds)
    {
        isDirecting = true;
        Session.After(seconds, () =>
        {
            View?.Place(first);
            View?.Place(second);
            View?.Deselect();
            if (Rules.CollectSwap())
            {
                BeginMove();
                return;
            }
            // A tile that may always be swapped has made no run: the battle gets no result, so the player goes on.
            Match3Manager.isLocked = false;
            EndMove();
        });
    }

    public void PlayTap(BoardTile special)
    {
        isDirecting = true;
        Rules.Tap(special);
        BeginMove();
    }

    /// <summary>Mixes a board without a legal swap; <see cref="DoCheckDieCallBack"/> then shows it.</summary>
    public bool CheckDie2() => mixToShow = Board.Session?.Rules.MixIfDead() ?? false;

    public void DoCheckDieCallBack()
    {
        if (mixToShow)
            Direct(ShowMix);
        mixToShow = false;
    }

    /// <summary>Mixes the board for a skill. The skill calls the result when it wants the change to be seen.</summary>
    public Action ResetMatch3()
    {
        Rules.Mix();
        return ChangeOfSkill(ShowMix);
    }

    /// <summary>Gives five plain tiles a colour for a skill. The skill calls the result when it wants the change to be seen.</summary>
    public Action RandomMatchItemColor(int colour)
    {
        Rules.Recolour(colour);
        foreach (var (_, place) in Rules.Recoloured)
            BattleTrace.Info($"随机改表消除快未知颜色：{place}");
        return ChangeOfSkill(ShowRecoloured);
    }

    void BeginMove()
    {
        totalBociNum = Rules.Explosions.Count;
        vanishAllResult(0);
    }

    /// <summary>Fires the explosions from the given one on, then clears what has been collected.</summary>
    void vanishAllResult(int explosion)
    {
        if (Session.Battle.IsDecided)
        {
            NotificationManager.Instance.Notify(ApplicationCMD.COMBO_STOP);
            isDirecting = false;
            return;
        }
        if (GuideManager.Instance.IsMatchOperate())
            GuideManager.Instance.Next();
        if (explosion < Rules.Explosions.Count)
            Explode(explosion);
        else
            Vanish();
    }

    void Explode(int explosion)
    {
        var batch = Rules.Explosions[explosion];
        if (View is { } view)
        {
            for (var i = batch.Count - 1; i >= 0; i--)
                view.Explode(batch[i]);
            Session.After(ExplodingSeconds, () =>
            {
                for (var i = 0; i < batch.Count; i++)
                    view.Hide(batch[i]);
            });
        }
        var isLast = explosion == Rules.Explosions.Count - 1 || totalBociNum == 1;
        Session.After(isLast ? LastExplosionSeconds : ExplosionSeconds, () => vanishAllResult(explosion + 1));
    }

    void Vanish()
    {
        NotificationManager.Instance.Notify(ApplicationCMD.COMBO_PLAY, Rules.ComboNum);
        printAll();
        for (var i = 0; i < Rules.Collected.Count; i++)
            View?.Burst(Rules.Collected[i]);
        Session.After(VanishSeconds, Refill);
    }

    void Refill()
    {
        var step = Rules.Clear();
        moved = step.Moved;
        var cards = new List<MatchFightData>(step.Count);
        var before = new Dictionary<int, MoveTeam>();
        var atRefill = new Dictionary<int, MoveTeam>();
        for (var i = 0; i < step.Count; i++)
        {
            var cleared = step.Cleared[i];
            cards.Add(new(cleared.Column, cleared.Row, cleared.Type));
            before.Of(cleared.Column).pushItem(cleared.Tile, cleared.Row);
            atRefill.Of(cleared.Column).pushItem(cleared.Tile, cleared.RefillRow);
            View?.Refill(cleared, cards[i]);
        }
        if (Guidance.Instance.IsOffline)
            Match3Manager.matchStep++;
        Report(cards, step.Continues, atRefill, before);
        Session.After(BeforeLandingSeconds, Land);
    }

    void Report(List<MatchFightData> cards, bool continues, Dictionary<int, MoveTeam> atRefill, Dictionary<int, MoveTeam> before)
    {
        owesStep = continues;
        var result = new System.Collections.Hashtable(5)
        {
            ["sl"] = cards,
            ["iscombonext"] = continues,
            ["comboNum"] = Rules.ComboNum,
            ["moveDic"] = atRefill,
            ["removePreDic"] = before,
        };
        Session.Battle.Scheduler.AfterTicks(1, () => NotificationManager.Instance.NotifyImmediate(ApplicationCMD.MATCH3_RESULT, result));
    }

    void Land()
    {
        if (!Session.Battle.IsInBattle)
            return;
        Rules.Collected.Clear();
        if (View is { } view)
        {
            foreach (var tile in moved)
                view.Land(tile, LandingSeconds);
        }
        Session.After(SettlingSeconds, AutoChecker);
    }

    /// <summary>Goes on with the runs that the last change has made, or ends the move.</summary>
    void AutoChecker()
    {
        if (!Session.Battle.IsInBattle)
            return;
        switch (Rules.Settle())
        {
            case Settling.Mixed:
                ShowMix();
                break;
            case Settling.Cascade:
                Match3Manager.isLocked = true;
                Session.Battle.IsFirstMatchAfterUse = false;
                vanishAllResult(0);
                break;
            default:
                EndMove();
                break;
        }
    }

    void EndMove()
    {
        // A skill has mixed away the run that was to follow, and the battle still waits for the move's last step.
        if (owesStep)
            Report([], continues: false, [], []);
        var events = NotificationManager.Instance;
        events.Notify(ApplicationCMD.COMBO_STOP);
        events.Notify(Supporter.StopSupporter);
        events.Notify(Supporter.RefreshTimeEvent);
        if (!Rules.EndMove())
        {
            ShowMix();
            return;
        }
        if (waitingShows.TryDequeue(out var show))
        {
            show();
            return;
        }
        isDirecting = false;
        events.Notify(ApplicationCMD.AUTO_BATTLE);
        var battle = Session.Battle;
        if (battle.IsUseMatchItem && battle.IsFirstMatchAfterUse)
            battle.IsUseMatchItem = battle.IsFirstMatchAfterUse = false;
    }

    void ShowMix()
    {
        foreach (var (first, second) in Rules.Mixed)
            View?.Swap(first, second, MixSeconds);
        Session.After(MixSeconds, () =>
        {
            foreach (var tile in Rules.Grid.Tiles)
                View?.Place(tile);
            Session.After(AfterMixSeconds, AutoChecker);
        });
    }

    void ShowRecoloured()
    {
        foreach (var (tile, _) in Rules.Recoloured)
            View?.Place(tile);
        Session.After(RecolouredSeconds, AutoChecker);
    }

    Action ChangeOfSkill(Action show)
    {
        var session = Session;
        var isShown = false;
        unshownChanges++;
        session.Battle.IsUseMatchItem = session.Battle.IsFirstMatchAfterUse = true;
        session.After(LongestSkillSeconds, ShowOnce);
        return ShowOnce;

        void ShowOnce()
        {
            if (isShown || Board.Session != session)
                return;
            isShown = true;
            unshownChanges--;
            Direct(show);
        }
    }

    /// <summary>One thing at a time moves the tiles.</summary>
    void Direct(Action show)
    {
        if (isDirecting)
        {
            waitingShows.Enqueue(show);
            return;
        }
        isDirecting = true;
        show();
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
}
