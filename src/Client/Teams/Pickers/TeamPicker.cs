/// <summary>
/// Chooses the hero, troop or artifact of a team's position. It slides in over an editor, changes the team's working copy only, and
/// opens the editor again when it closes.
/// </summary>
public abstract class TeamPicker : BoundWindow
{
    /// <param name="specialAttackSn">The row with the team's conditions; 0 for none.</param>
    /// <param name="EditTeamWindow">The editor, which comes back with <paramref name="Data"/>.</param>
    public readonly record struct Param(int TeamID, int specialAttackSn, int OperatePosition, int EditTeamWindow, object? Data);

    PickerSlide slide = null!;
    TeamNumbers numbers = null!;
    TeamPoints points = null!;
    Text title = null!;
    Text teamName = null!;
    Transform strip = null!;
    bool isLeaving;

    public override bool IsAutoClose => false;

    protected static EditTeamNewModel Teams => EditTeamNewModel.Instance;

    protected Param param => DataAs<Param>();

    protected TeamKind Kind => TeamRules.KindOf(param.TeamID);

    protected TeamData currentTeamData => Teams.GetShowTeamData(param.TeamID);

    protected GameButton ok { get; private set; } = null!;

    /// <summary>The row if it limits stars; elsewhere the same columns mean classes and elements.</summary>
    protected ConfSpecialAttack? RaceRules => TeamRules.LimitsStars(param.TeamID) ? Rules : null;

    protected int troopLimitStar => StarLimit.Of(RaceRules?.par2);

    /// <summary>The id of what stands at the position that is being chosen for; 0 for nothing.</summary>
    protected abstract int ChosenId { get; }

    protected virtual bool IsInTutorial => true;

    ConfSpecialAttack? Rules => ConfSpecialAttack.Get(param.specialAttackSn);

    public override void OnBack() => Leave();

    protected override void bindingData()
    {
        slide = ViewRoot!.GetComponent<PickerSlide>()!;
        numbers = Bind<TeamNumbers>("Middle/Rect_TeamInfo");
        points = Bind<TeamPoints>("Middle/Rect_TeamInfo/Points");
        title = Bind<Text>("Middle/Rect_TeamInfo/Text_TeamTitle");
        teamName = Bind<Text>("Middle/Rect_TeamInfo/Text_TeamName");
        strip = Bind<Transform>("Middle/HeroTroopGroup");
        ok = BindButton("Rect_Top/GameButton_OK", Leave);
    }

    protected override void initUI()
    {
        isLeaving = false;
        Teams.OperateTeamId = param.TeamID;
        Teams.OperatePosition = param.OperatePosition;
        ShowHeader();
        Show(isOpening: true);

        // It may be opened again while it is sliding out.
        WhileOpen.Dispose();
        Follow();
        var editor = param.EditTeamWindow;
        slide.In(fades: WindowManager.IsOpen(editor), () => WindowManager.HideWindow(editor));
    }

    protected virtual void Follow()
    {
        WhileOpen.Add(ApplicationCMD.REFRESH_EDIT_TEAM, RefreshView);
        // A new level raises what a team may cost.
        WhileOpen.Add(ApplicationCMD.SCHumanUpdate, () => numbers.Show(currentTeamData));
    }

    /// <summary>The keys of the line above the team's name, if it has one, and the name.</summary>
    protected virtual (string? TitleKey, string Name) Header() =>
        Kind switch
        {
            TeamKind.Race or TeamKind.ClassTrial => (Rules?.specialTeamTitle, TextOf(Rules?.specialTeamName)),
            TeamKind.War => (null, Teams.GetAllianceWarTeamName((TeamType)param.TeamID)),
            TeamKind.Champions => (null, ""),
            TeamKind.Tower => ("special_team_title_001", TextOf("babylon_tower_enter_name")),
            _ => (null, currentTeamData.TeamName),
        };

    protected abstract void ShowStrip(Transform row);

    /// <param name="isResetList">Off to stay where the list is scrolled to.</param>
    protected abstract void ShowList(bool isResetList);

    /// <summary>Chooses for another position from now on.</summary>
    protected void SelectPosition(int position)
    {
        Teams.OperatePosition = position;
        RefreshView();
    }

    protected void AdvanceTutorial()
    {
        if (IsInTutorial && GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }

    void ShowHeader()
    {
        var (titleKey, name) = Header();
        title.Content = TextOf(titleKey);
        teamName.ShowName(name);
        var row = Kind == TeamKind.Mine ? Teams.mineWarTeamList : EditTeamNewModel.NormalTeamList;
        points.SceneObject.SetActive(row.Contains(param.TeamID));
        points.Show(row.IndexOf(param.TeamID), row.Count);
    }

    void RefreshView() => Show(isOpening: false);

    void Show(bool isOpening)
    {
        Teams.OperateDataId = ChosenId;
        numbers.Show(currentTeamData, isPlayAnim: !isOpening);
        ShowStrip(strip);
        ShowList(isResetList: isOpening);
    }

    void Leave()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        WhileOpen.Dispose();
        slide.Out(closeUI);
        WindowManager.ShowWindow(param.EditTeamWindow, param.Data);
        ViewRoot!.Transform.SiblingIndex = Parent!.ChildCount - 1;
        AdvanceTutorial();
    }
}
