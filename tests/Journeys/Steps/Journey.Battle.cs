using Orvex.Engine;
using Orvex.Net;
using Orvex.UI;

namespace Kettlehelm.Journeys;

public abstract partial class Journey
{
    const float LongestBattle = 600;

    protected static BattleModel Field => BattleManager.Instance.battleInfo!;

    protected static Target AnyEnemy => Target.Of<EnemyItem>(static view => view.enemyData.IsStanding).Number(1);

    protected static Target HeroAt(int position) => Target.Of<BattleHero>(view => view.hero?.position == position);

    /// <summary>The word on the sign over a result.</summary>
    protected static Target ResultSign([TextKey] string word) => Target.Containing(TextOf(word).ToUpperInvariant());

    /// <summary>Asks the servers for a level as the team editor does, and waits for the player's first turn.</summary>
    protected void EnterLevel(int levelId, int teamId = 1)
    {
        EnterBattle(new msg.CSStageLevelBattleNew { levelId = levelId, teamId = teamId });
        AwaitTurn();
    }

    /// <summary>For a request whose window is not on the journey's road.</summary>
    protected void Send(msg.msg_base request) =>
        Step($"send {request.GetType().Name}", () => EngineLoop.Post(() => Net.Send(request, true)));

    protected void EnterBattle(msg.msg_base request)
    {
        var last = BattleServerModel.Instance.Start;
        Send(request);
        WhileItRuns(() => WaitUntil(() => !ReferenceEquals(last, BattleServerModel.Instance.Start), "the battle is granted"));
        OpenBattle();
    }

    /// <summary>Shows the battle whose start has been taken.</summary>
    protected void OpenBattle()
    {
        BattleEntrance.Enter(null, static () => LogHub.Error("The battle could not be loaded."));
        WhileItRuns(() => WaitUntil(static () => BattleManager.Instance.IsInBattle, "the battle opens"));
    }

    /// <summary>
    /// Waits until the window that has asked for a battle is gone and the player may move. If the game asks about an empty place, it stays
    /// empty.
    /// </summary>
    protected void AwaitBattle()
    {
        WaitUntil(static () => IsFought() || Sees("team_room_question"), "the battle opens");
        if (Sees("team_room_question"))
        {
            Tap("hero_full_btn_001");
            WaitUntil(IsFought, "the battle opens");
        }
        AwaitTurn();

        static bool IsFought() => BattleManager.Instance.IsInBattle && WindowManager.CurrentWindow == -1;
    }

    protected void AwaitTurn() =>
        WaitUntil(
            static () => SysModel.Instance.CanOperate || BattleManager.Instance.isBattleFinish(),
            "it is the player's turn",
            seconds: 60
        );

    /// <summary>Makes the first move that the board has.</summary>
    protected void Swap()
    {
        var board = SysModel.Instance;
        var grid = board.Session!.Rules.Grid;
        var tile = grid.Tiles.First(tile => grid.PartnerOf(tile) != null);
        Drag(board.ItemOf(tile), board.ItemOf(grid.PartnerOf(tile)!));
    }

    /// <summary>Switches automatic play on, also in a duel, which has no button for it.</summary>
    protected static void PlayBySelf() => SceneObject.Find("TopUI")!.GetComponentBelow<AutoButton>(includeInactive: true)!.Set(true);

    /// <summary>Lets the board play by itself until the window of the result shows.</summary>
    protected void PlayToTheEnd(int resultWindow = WindowType.Window_BattleResult) =>
        PlayUntil(() => WindowManager.IsOpen(resultWindow), "the result shows");

    protected void PlayUntil(Func<bool> isOver, string what)
    {
        PlayBySelf();
        WaitUntil(isOver, what, LongestBattle);
    }
}
