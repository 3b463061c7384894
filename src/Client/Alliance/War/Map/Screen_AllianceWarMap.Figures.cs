// The fighters of both sides, and which of them the player has chosen.
public partial class Screen_AllianceWarMap
{
    WarMapSide ownSide = null!;
    WarMapSide enemySide = null!;

    /// <summary>The chosen figure.</summary>
    AllianceWarMemberItemScript? m_TargetMemberItem;

    /// <summary>Whom the player has looked at last; it outlasts the choice.</summary>
    long m_TargetMemberId;

    /// <summary>The defender of the battle that the player comes from, until the map has shown them.</summary>
    long m_WarMemberId;

    AllianceWarMemberItemScript? m_MyselfMemberItem => GetMyWarMemberItemScript(PlayerModel.Instance.ID);

    /// <summary>One who can be attacked.</summary>
    AllianceWarMemberItemScript? ChosenEnemy =>
        m_TargetMemberItem.IfAlive() is { WarButtleInfo.CampType: CampType.Enemy, WarMemberInfo.IsDeath: false }
            ? m_TargetMemberItem
            : null;

    AllianceWarMemberItemScript? GetMyWarMemberItemScript(long id) => ownSide.Standing.GetValueOrDefault(id);

    AllianceWarMemberItemScript? GetEnemyWarMemberItemScript(long id) => enemySide.Standing.GetValueOrDefault(id);

    AllianceWarMemberItemScript? FigureOf(long id) => GetEnemyWarMemberItemScript(id) ?? GetMyWarMemberItemScript(id);

    void InitSides()
    {
        var group = Bind<ToggleGroup>("Rect_MapRoot/Rect_MapList");
        ownSide = new(Bind<Transform>("Rect_MapRoot/Rect_MapList/Rect_Down"), group, OnFigureClick, attack: null);
        enemySide = new(Bind<Transform>("Rect_MapRoot/Rect_MapList/Rect_Up"), group, OnFigureClick, BeganAttack);
    }

    void SetMyAllianceInfo()
    {
        ownSide.LayOut(War, War.MyWarButtleInfo);
        KeepChoice();
        ShowTeamWarning();
    }

    /// <summary>The enemy is shown only when the battle begins.</summary>
    void SetEnemyAllianceInfo()
    {
        if (War.WarStage is AllianceWarStage.BattleBegan or AllianceWarStage.BattleEnd)
            enemySide.LayOut(War, War.EnemyWarButtleInfo);
        else
            enemySide.Clear();
        KeepChoice();
        if (GetEnemyWarMemberItemScript(m_WarMemberId) is { } defender)
            LookPlayItem(defender, isAnimated: false);
        m_WarMemberId = 0;
    }

    void ShowTeamWarning() => Bind<SceneObject>("Rect_View/Rect_TeamWarning").SetActive(War.LacksDefence && m_MyselfMemberItem != null);

    /// <summary>After a new layout the chosen member may stand in another slot, or be gone.</summary>
    void KeepChoice()
    {
        if (m_TargetMemberItem != null)
            Select(FigureOf(m_TargetMemberId));
    }

    void Select(AllianceWarMemberItemScript? figure)
    {
        if (m_TargetMemberItem != null && figure == null)
            m_TargetMemberItem.SetToggleState(WarTeamItemState.None);
        m_TargetMemberItem = figure;
        if (figure != null)
        {
            figure.SetToggleState(WarTeamItemState.Select);
            m_TargetMemberId = figure.WarMemberInfo.Id;
        }
        SetGameButtonState();
    }

    void Deselect() => Select(null);

    void OnFigureClick(AllianceWarMemberItemScript figure) => LookPlayItem(figure);

    void OnWarGridUpdate(WarMemberInfo member)
    {
        // A whole new war may have come in the same frame.
        if (War.Member(member.Id) == member)
            FigureOf(member.Id)?.SetData(member);
        UpdateLogData();
        ShowTeamWarning();
        SetGameButtonState();
    }

    void OnWarDeleteWarGrid(CampType camp)
    {
        if (camp == CampType.Own)
            SetMyAllianceInfo();
        else
            SetEnemyAllianceInfo();
    }

    /// <summary>One whom nobody else is fighting and another one than the last, where there are such.</summary>
    void FindEnemy()
    {
        var standing = enemySide.Standing.Values.Where(static figure => !figure.WarMemberInfo.IsDeath).ToList();
        if (standing.Exists(static figure => figure.WarMemberInfo.Status == WarStatus.Free))
            standing.RemoveAll(static figure => figure.WarMemberInfo.Status != WarStatus.Free);
        if (standing.Count > 1)
            standing.RemoveAll(figure => figure.WarMemberInfo.Id == m_TargetMemberId);
        if (standing.Count > 0)
            LookPlayItem(standing[MathUtil.Chance.Next(standing.Count)]);
        else
            Say("alliance_war_all_down");
    }
}
