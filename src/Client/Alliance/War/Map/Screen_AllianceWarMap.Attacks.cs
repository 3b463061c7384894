// The player's attack from the lock to the battle, and what shows of the attacks of others.
public partial class Screen_AllianceWarMap
{
    const int FirstTokens = 3;
    const int SlotsInRow = 5;

    /// <summary>What lies nearer than this to a middle line of the map is on neither side of it.</summary>
    const float Middle = 20;

    readonly List<AllianceWarMemberAttackItemScript> m_WarMemberAttackItems = [];
    Transform Rect_Attack = null!;
    Transform Rect_Bridge = null!;
    long shownBlowTime;

    /// <summary>The player flies to a battle that the server has granted.</summary>
    bool isSettingOut;

    static float GetMoveTime(AllianceWarMemberItemScript start, AllianceWarMemberItemScript end) =>
        1.2f + 0.3f * (RowOf(start) + RowOf(end));

    static int RowOf(AllianceWarMemberItemScript figure) => (figure.Index + SlotsInRow - 1) / SlotsInRow;

    void InitWarMemberAttackItemPoolList()
    {
        Rect_Attack = Bind<Transform>("Rect_MapRoot/Rect_Attack");
        Rect_Bridge = Bind<Transform>("Rect_MapRoot/Rect_MapList/Rect_Bridge");
        for (var i = 0; i < FirstTokens; i++)
            AddToken();
    }

    AllianceWarMemberAttackItemScript GetWarMemberAttackItem() =>
        m_WarMemberAttackItems.Find(static token => !token.SceneObject.ActiveSelf) ?? AddToken();

    AllianceWarMemberAttackItemScript AddToken()
    {
        var token = AllianceWarMemberAttackItemScript.GetAllianceWarMemberAttackItem(Rect_Attack);
        token.Hide();
        m_WarMemberAttackItems.Add(token);
        return token;
    }

    /// <summary>The lock's reply isn't awaited: without the lock the server refuses the battle.</summary>
    void BeganAttack(AllianceWarMemberItemScript figure)
    {
        var target = figure.WarMemberInfo;
        TipManager.HideErrorTip();
        Model.CSLockTarget(target.Id);
        Window_EditTeamAllianceWar.Open(
            Window_EditTeamAllianceWar.Param.Attack with
            {
                playerId = target.Id,
                OnSendFight = team =>
                {
                    Model.CurAtkWarMemberInfo = target;
                    Model.CSLeagueWarBattle(team, target.Id);
                },
                OnBeforeBattle = () => SetAttackTarget(FigureOf(target.Id), static () => ScreenBattle.Open(0)),
                OnCloseWindow = () =>
                {
                    FigureOf(target.Id)?.HideFighting();
                    Model.CSReleaseLock(target.Id);
                },
            }
        );
    }

    /// <summary>The map follows the player's token to its target. Where one of them has no figure, there is no flight.</summary>
    void SetAttackTarget(AllianceWarMemberItemScript? target, Action arrived)
    {
        if (m_MyselfMemberItem is not { } own || target == null)
        {
            arrived();
            return;
        }
        isSettingOut = true;
        SetScreenMove(false);
        Select(target);
        var seconds = GetMoveTime(own, target);
        SetMapLocalMove(SetBridgeMovePath(own, target), seconds);
        SetAttackItemLocalMove(own, target, seconds, arrived);
    }

    /// <summary>Over the bridge on the attacker's side; from the middle, over that on the defender's.</summary>
    List<Vector3> SetBridgeMovePath(AllianceWarMemberItemScript from, AllianceWarMemberItemScript to)
    {
        var (start, end) = (from.SlotPosition, to.SlotPosition);
        var isRight = (Math.Abs(start.X) > Middle ? start.X : end.X) > Middle;
        var lower = Rect_Bridge.GetChild(isRight ? 2 : 0).LocalPosition;
        var upper = Rect_Bridge.GetChild(isRight ? 3 : 1).LocalPosition;
        return start.Y switch
        {
            > Middle => [start, upper, lower, end],
            < -Middle => [start, lower, upper, end],
            _ => [start, end],
        };
    }

    void SetAttackItemLocalMove(AllianceWarMemberItemScript from, AllianceWarMemberItemScript to, float seconds, Action? arrived)
    {
        var token = GetWarMemberAttackItem();
        token.SetData(from.WarButtleInfo, from.WarMemberInfo);
        token.BeganAttack(SetBridgeMovePath(from, to), seconds, arrived);
    }

    void EndFlights()
    {
        isSettingOut = false;
        m_WarMemberAttackItems.ForEach(static token => token.Hide());
    }

    void OnWarAttackTargetMovie(SCAttackTargetMovie report)
    {
        if (
            FigureOf(report.attackerId) is { WarMemberInfo.IsMySelf: false } from
            && FigureOf(report.defenderId) is { } to
            && from.WarButtleInfo != to.WarButtleInfo
        )
            SetAttackItemLocalMove(from, to, GetMoveTime(from, to), null);
    }

    /// <param name="report">The reply to a lock comes under the same name.</param>
    void OnAddWarLog(object? report)
    {
        if (report is not SCAddWarLog added)
            return;
        foreach (var log in added.addLogs.Where(static log => log.attackerId != PlayerModel.Instance.ID))
            Explode(log.defenderId, log.point);
        ShowOwnBlow(isNews: true);
        UpdateLogData();
    }

    /// <summary>Once, whether its report comes before the map is back from the battle or after.</summary>
    void ShowOwnBlow(bool isNews)
    {
        var log = War.AllianceWarAllLogs.Find(static log => log.AttackerId == PlayerModel.Instance.ID);
        if (log == null || log.CreateTime == shownBlowTime)
            return;
        shownBlowTime = log.CreateTime;
        if (!isNews)
            return;
        Explode(log.DefenderId, log.Point);
        Say("alliance_war_get_point_txt", (int)log.Point);
    }

    void Explode(long defenderId, float points)
    {
        if (points > 0)
            FigureOf(defenderId)?.ShowEffectExplosion();
    }
}
