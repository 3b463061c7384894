/// <summary>
/// What all team editors do: lead to the pickers, and ask before changes are lost. Every return from a picker opens the editor anew,
/// so what must last lies in the model's working copies or in the window's data.
/// </summary>
public abstract class TeamEditor : BoundWindow
{
    TeamNumbers numbers = null!;
    TeamStage stage = null!;
    bool closesWhenSaved;

    public override bool IsAutoClose => false;

    protected static EditTeamNewModel Teams => EditTeamNewModel.Instance;

    protected abstract int currentTeamId { get; }

    protected TeamData currentTeamData => Teams.GetShowTeamData(currentTeamId);

    /// <summary>The data that brings the editor back as it stands now.</summary>
    protected abstract object ComeBackData { get; }

    /// <summary>The row of conditions that the pickers hold their entries against; 0 for none.</summary>
    protected virtual int specialAttackSn => 0;

    protected virtual bool HasChanges => Teams.IsEditTeam();

    protected virtual Encounter? Encounter => null;

    public override void OnBack() => OnClickClose();

    protected override void bindingData()
    {
        numbers = Bind<TeamNumbers>("Rect_TeamInfo");
        stage = Bind<TeamStage>("Stage");
        BindButton("Rect_Top/GameButton_Close", OnClickClose);
    }

    protected override void OnOpen()
    {
        closesWhenSaved = false;
        WhileOpen.Add(ApplicationCMD.EDITOE_TEAM_DISCARD, CloseWindow);
        WhileOpen.Add(ApplicationCMD.EDITTEAM_CLOSE_UI, OnSaved);
        WhileOpen.Add(ApplicationCMD.REFRESH_EDIT_TEAM, ShowTeam);
        // A new level raises what a team may cost.
        WhileOpen.Add(ApplicationCMD.SCHumanUpdate, () => numbers.Show(currentTeamData));
        base.OnOpen();
    }

    /// <summary>Shows the team in view as it stands now. News of the servers may change it at any time.</summary>
    protected abstract void ShowTeam();

    /// <summary>To be called first at each opening, with the teams that the editor can show.</summary>
    protected static void Tidy(IEnumerable<int> teamIds)
    {
        foreach (var id in teamIds)
            Teams.CheckTeamInvalidHeroAndTroop(id);
        Teams.TidyWorkingCopies();
        Teams.CancelEditTeamOperate();
    }

    protected void ShowNumbersAndStage()
    {
        numbers.Show(currentTeamData);
        stage.Show(Encounter, currentTeamData);
    }

    protected void ShowPositions(Transform row, int teamId) =>
        HeroAndSoldierItem_New.ShowTeam(
            row,
            Teams.GetShowTeamData(teamId),
            ShowHeroAndSoldierType.Both,
            OnClickHero,
            OnClickTeamTroop,
            OnClickTeamArtifact,
            specialAttackSn
        );

    protected virtual void OpenPicker(int pickerId, int position) => ShowPicker(pickerId, position, ComeBackData);

    protected void ShowPicker(int pickerId, int position, object? comeBackData) =>
        WindowManager.ShowWindow(pickerId, new TeamPicker.Param(currentTeamId, specialAttackSn, position, Id, comeBackData));

    protected void onHandleClickApply()
    {
        if (HasChanges)
            Save();
        else
            CloseWindow();
    }

    /// <summary>Saves the changes, and closes the editor sooner or later.</summary>
    protected virtual void Save() => SaveAndAwait(defendTeamId: 0);

    /// <summary>The editor closes once the server has taken the teams.</summary>
    protected void SaveAndAwait(int defendTeamId)
    {
        closesWhenSaved = true;
        Teams.CSSaveTeam(isDeleteEditTeamData: false, defendTeamId);
    }

    /// <summary>A save that comes from now on leaves the editor open.</summary>
    protected void StayOpen() => closesWhenSaved = false;

    protected virtual void Discard() => CloseWindow();

    protected void CloseWindow()
    {
        WindowManager.HideWindow(WindowType.Window_TwiceNotarize);
        WindowMemoryManager.HideWindow(Id);
        Teams.DeleteEditTeamData();
    }

    void OnClickHero(int position) => OpenPicker(WindowType.Window_ChangeHeroForEditTeam_New, position);

    void OnClickTeamTroop(int position) => OpenPicker(WindowType.Window_ChangeTroopForEditTeam_New, position);

    void OnClickTeamArtifact(int position) => OpenPicker(WindowType.Window_ChangeArtifactForEditTeam, position);

    void OnClickClose()
    {
        if (HasChanges)
            Dialogs.Ask(
                "UI_Window_TwiceNotarize_06",
                TextOf("UI_Window_TwiceNotarize_07"),
                "UI_Window_TwiceNotarize_09",
                Save,
                "UI_Window_TwiceNotarize_08",
                Discard
            );
        else
            CloseWindow();
    }

    void OnSaved()
    {
        if (closesWhenSaved)
            CloseWindow();
    }
}
