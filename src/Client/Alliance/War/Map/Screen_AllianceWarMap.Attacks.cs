// Choosing a fighter, attacking him, and what shows of the attacks of others.
public partial class Screen_AllianceWarMap
{
    SceneObject blocker = null!;
    long selectedId;
    long lastLookedAt;
    long shownBlowTime;

    /// <summary>The player flies to a battle that the server has granted.</summary>
    bool isSettingOut;

    static DWarLog? LastOwnBlow => War.AllianceWarAllLogs.Find(IsOwn);

    WarMemberInfo? SelectedEnemy => War.EnemyWarButtleInfo.GetWarMemberInfo(selectedId);

    void Select(long memberId, bool isAtOnce)
    {
        if (field.FigureOf(memberId) is not { } figure)
            return;
        selectedId = lastLookedAt = memberId;
        ShowSelection();
        camera.LookAt(figure.Transform.LocalPosition, isAtOnce);
    }

    void BackOff()
    {
        if (field.FigureOf(selectedId) is not { } figure)
            return;
        selectedId = 0;
        ShowSelection();
        camera.BackOff(figure.Transform.LocalPosition);
    }

    void ShowSelection()
    {
        foreach (var figure in field.Standing)
            figure.SetSelected(figure.Member!.Id == selectedId);
        var isPreparing = War.WarStage == AllianceWarStage.BattleBefore && !War.Spectator;
        var mayAttack = War.IsRaging && !War.Spectator;
        actionButton.SetButtonEnable(isPreparing || mayAttack);
        actionButton.Transform.Bind<Text>("Text").Content =
            isPreparing ? TextOf("alliance_war_btn_edit_def_team")
            : mayAttack && SelectedEnemy is { IsDeath: false } ? TextOf("raids_ready_fight_panel_btn_002")
            : TextOf("alliance_war_btn_find_opponent");
    }

    void OnFindClick()
    {
        if (Model.WarCloseTip())
            return;
        if (War.WarStage == AllianceWarStage.BattleBefore)
            WindowManager.ShowWindow(WindowType.Window_EditTeamAllianceWar, Window_EditTeamAllianceWar.Param.Defence);
        else if (SelectedEnemy is { IsDeath: false } enemy)
            BeganAttack(enemy);
        else
            SelectAnyEnemy();
    }

    /// <summary>Another one than the last, where there is one.</summary>
    void SelectAnyEnemy()
    {
        var standing = War.EnemyWarButtleInfo.GetWarMemberInfos().FindAll(static enemy => !enemy.IsDeath);
        if (standing.Count > 1)
            standing.RemoveAll(enemy => enemy.Id == lastLookedAt);
        if (standing.Count > 0)
            Select(standing[Random.Shared.Next(standing.Count)].Id, isAtOnce: false);
    }

    /// <summary>The lock's reply isn't awaited: without the lock the server refuses the battle.</summary>
    void BeganAttack(WarMemberInfo target)
    {
        if (target.IsTaken)
        {
            Dialogs.Toast("alliance_war_attack_error_001");
            return;
        }
        TipManager.HideErrorTip();
        Model.CSLockTarget(target.Id);
        WindowManager.ShowWindow(
            WindowType.Window_EditTeamAllianceWar,
            Window_EditTeamAllianceWar.Param.Attack with
            {
                playerId = target.Id,
                OnSendFight = team => Model.CSLeagueWarBattle(team, target),
                OnBeforeBattle = () => SetOut(target),
                OnCloseWindow = () => Model.CSReleaseLock(target.Id),
            }
        );
    }

    void SetOut(WarMemberInfo target)
    {
        if (field.FigureOf(PlayerModel.Instance.ID) is not { } own || field.FigureOf(target.Id) is not { } enemy)
        {
            OpenBattle();
            return;
        }
        SetSettingOut(true);
        field.Fly(own, enemy, camera, OpenBattle);

        static void OpenBattle() => ScreenBattle.Open(0, BattleType.ALLIANCE_BATTLE);
    }

    void SetSettingOut(bool isOnTheWay)
    {
        isSettingOut = isOnTheWay;
        blocker.SetActive(isOnTheWay);
    }

    void ShowFlight(SCAttackTargetMovie report)
    {
        if (
            field.FigureOf(report.attackerId) is { Member: { IsMySelf: false } attacker } from
            && field.FigureOf(report.defenderId) is { Member: { } defender } to
            && attacker.Side != defender.Side
        )
            field.Fly(from, to);
    }

    /// <param name="report">Null for the reply to a lock, which comes under the same name.</param>
    void ShowBlows(SCAddWarLog? report)
    {
        foreach (var log in report?.addLogs.Where(static log => !IsOwn(log)) ?? [])
            Explode(log);
        ShowOwnBlow();
        ShowLatestLogs();
    }

    /// <summary>Once, whether its report comes before the map is back from the battle or after.</summary>
    void ShowOwnBlow()
    {
        if (LastOwnBlow is not { } log || log.createTime == shownBlowTime)
            return;
        shownBlowTime = log.createTime;
        Explode(log);
        Dialogs.Toast("alliance_war_get_point_txt", (int)log.point);
    }

    void Explode(DWarLog log)
    {
        if (log.point > 0)
            field.FigureOf(log.defenderId)?.ShowEffectExplosion();
    }

    static bool IsOwn(DWarLog log) => log.attackerId == PlayerModel.Instance.ID;
}
