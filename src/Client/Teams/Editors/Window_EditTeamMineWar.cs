/// <summary>The teams of the mine war. One that is out on a mine can't be changed, only called back.</summary>
public class Window_EditTeamMineWar : TeamEditor
{
    /// <param name="teamId">The team to show first.</param>
    public readonly record struct Param(int teamId);

    EditTeamMineWarScrollList scrollSet = null!;
    Text teamName = null!;
    Text energy = null!;
    MineWorkPanel atWork = null!;
    SceneObject atHome = null!;
    GameButton recall = null!;

    /// <summary>
    /// The scroll list alone holds the selection, so nothing here may read the team before
    /// bindingData has bound the list.
    /// </summary>
    protected override int currentTeamId => scrollSet.TeamId;

    /// <summary>
    /// Wraps the team now shown in the type that initUI reads, so coming back with it leads to the
    /// same team.
    /// </summary>
    protected override object ComeBackData => new Param(currentTeamId);

    /// <summary>
    /// Null means that the team is at home. It is looked up at each read, so a team's departure or
    /// return needs no field to be updated here.
    /// </summary>
    DMineTeamInfo? Shift => MineShift.Of(currentTeamId);

    protected override void bindingData()
    {
        base.bindingData();
        scrollSet = Bind<EditTeamMineWarScrollList>("ScrollView");
        // SetWindowInfo reads the team through scrollSet, so the field has to be assigned before
        // the list is given its callbacks.
        scrollSet.Init(SetWindowInfo, ShowPositions);
        teamName = Bind<Text>("Rect_Top/Title/Text");
        energy = Bind<Text>("Rect_Top/Rect_RaidEnergy/Text");
        atWork = Bind<MineWorkPanel>("Image_Bottom/ActivateGroup");
        atHome = Bind<SceneObject>("Image_Bottom/InactivateGroup");
        recall = BindButton("Buttons/GameButton_CallBack", OnClickCallBack);
        BindButton("Buttons/GameButton_Apply", onHandleClickApply);
        Bind<GameButton>("Rect_Top/Rect_RaidEnergy")
            .Explains("UI_Windows_Minewar_energy_title", "UI_Windows_Minewar_energy_content", new(0.4f, -0.8f));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.REFRESH_MINE_ENERGY, SetWindowInfo);
        WhileOpen.Add(ApplicationCMD.CALL_TEAM_SUCCESS, SetWindowInfo);
        // The countdown repeats only ShowWork; the two events above redraw the whole panel, since
        // they can change the energy or whether the team is out.
        WhileOpen.CountDown(ShowWork);
    }

    protected override void initUI()
    {
        Tidy(Teams.mineWarTeamList);
        var wanted = DataAs<Param>().teamId;
        // A wanted team that isn't in mineWarTeamList gives way to the first one.
        scrollSet.Show(Teams.mineWarTeamList.Contains(wanted) ? wanted : EditTeamMineWarScrollList.MineWarFirstTeamId);
    }

    protected override void ShowTeam() => scrollSet.Show(currentTeamId);

    protected override void OnLaterOpen()
    {
        base.OnLaterOpen();
        DriftScreenBottomHelper.Fit(ViewRoot!);
    }

    protected override void OpenPicker(int pickerId, int position)
    {
        // Each position's picker passes through here, so a team that is out gets the toast and its
        // line-up stays closed to changes.
        if (Shift == null)
            base.OpenPicker(pickerId, position);
        else
            Dialogs.Toast("UI_Windows_Minewar_msghint_cannot_edit_team");
    }

    void SetWindowInfo()
    {
        // Kept in the model, which outlives this window, so that other code can learn the
        // selection.
        Teams.curMineWarSelectId = currentTeamId;
        ShowNumbersAndStage();
        teamName.Content = currentTeamData.TeamName;
        energy.Content = MineTexts.EnergyOf(currentTeamId);
        // Exactly one of the two groups is visible, depending on Shift. The recall button follows
        // its own rule, so a team may be out without offering it.
        atWork.SceneObject.SetActive(Shift != null);
        atHome.SetActive(Shift == null);
        recall.SceneObject.SetActive(MineShift.MayCallBack(currentTeamId));
        if (Shift is { } shift)
            atWork.ShowMine(shift);
        ShowWork();
    }

    void ShowWork()
    {
        // Checked at each call, because the countdown keeps running while the player moves to a
        // team at home, which has nothing to update.
        if (Shift is { } shift)
            atWork.ShowWork(shift);
    }

    void OnClickCallBack() => MineShift.AskCallBack(currentTeamId);
}
