/*
 * Lets the player view and change the normal teams, one page at a time, in working copies that the
 * shared EditTeamNewModel holds. initUI tidies and fills the teams, sets the window up for its
 * kind of opening, and then has the pager show a team. The pager owns the current team id, and
 * whenever it settles on a team it calls SetWindowInfo, which redraws everything around the page.
 * A new choice of defending team waits in the model as TempDefendTeamId until a save sends it or
 * Discard resets it.
 */
using static OpenEditTeamType;

/// <summary>The editor of the normal teams. Before a level or a titan it starts the battle; opened from elsewhere it only saves.</summary>
public partial class Window_EditTeam : BattleTeamEditor
{
    /// <param name="CombatLevelsID">The level that the team is to fight; 0 for none.</param>
    public readonly record struct Param(
        OpenEditTeamType OpenEditTeamType,
        int CombatLevelsID,
        int teamId,
        bool isFillItem = true,
        object? Data = null
    );

    /// <summary>
    /// The two lessons start only if this is both the level to be fought and the player's current
    /// one; see MayTeachAt.
    /// </summary>
    const int LevelOfItemLesson = 10201;
    const int LevelOfTroopLesson = 10203;

    /// <summary>
    /// Steps of the tutorial that point at the Fight button.
    /// </summary>
    static readonly int[] FightTargets =
    [
        GuideId.Guide_290006,
        GuideId.Guide_330004,
        GuideId.Guide_370004,
        GuideId.Guide_1020004,
        GuideId.Guide_1052005,
    ];

    /// <summary>The cells offer these to the tutorial.</summary>
    static readonly int[] CellTargets = [GuideId.Guide_290003, GuideId.Guide_1020001, GuideId.Guide_1052001];

    /// <summary>
    /// Changes once after opening: initUI switches isFillItem off.
    /// </summary>
    Param param;
    EditTeamScrollListSet scrollSet = null!;
    EditTeamChangeName changName = null!;
    Text title = null!;
    Text Text_TeamInfo = null!;
    Text Text_TeamInfo1 = null!;
    SceneObject Image_DefenceIcon = null!;
    SceneObject mItemObj = null!;
    SceneObject mEmptyText = null!;
    Transform Rect_BttleItems = null!;
    SceneObject Rect_Tok = null!;
    GameButton GameButton_Apply = null!;

    /// <summary>
    /// Until the pager has first shown a team this is its initial 1, so code that runs earlier must
    /// use param.teamId.
    /// </summary>
    protected override int currentTeamId => scrollSet.TeamId;

    /// <summary>
    /// Takes the team in the middle, so that a return from a picker doesn't jump back to the first
    /// one.
    /// </summary>
    protected override object ComeBackData => param with { teamId = currentTeamId };

    /// <summary>
    /// The defending team is chosen outside the working copies, so the base's check is joined by
    /// one for it.
    /// </summary>
    protected override bool HasChanges => base.HasChanges || tempDefTeamId != Teams.DefendTeamId;

    /// <summary>
    /// Zero or less means that no new choice was made. With TempDefendTeamId -1 and DefendTeamId 3
    /// this gives 3; with 2 and 3 it gives 2.
    /// </summary>
    static int tempDefTeamId => Teams.TempDefendTeamId > 0 ? Teams.TempDefendTeamId : Teams.DefendTeamId;

    /// <summary>The tutorial teaches packing with a free slot.</summary>
    static bool checkAutoFillItem => !Window_ChangeItemForEditTeam_New.IsTaught;

    OpenEditTeamType Kind => param.OpenEditTeamType;

    bool IsRaid => Kind is FromRaids or FromRaidsReadyToBattle;

    bool HasFight => !IsRaid && Kind is not (FromHeroList or FromBag);

    protected override void bindingData()
    {
        base.bindingData();
        scrollSet = Bind<EditTeamScrollListSet>("ScrollView");
        // Must come before any Show, which calls both: ShowPositions to fill a page, SetWindowInfo
        // once a team is in the middle.
        scrollSet.Init(SetWindowInfo, ShowPositions);
        changName = Bind<EditTeamChangeName>("Rect_TeamInfo/EditNameGroup");
        title = Bind<Text>("Rect_Top/Title/Text");
        Text_TeamInfo = Bind<Text>("Rect_TeamInfo/EditNameGroup/NameButton/Text_TeamInfo");
        Text_TeamInfo1 = Bind<Text>("Image_Bottom/item_rect/Text_TeamInfo1");
        Image_DefenceIcon = Bind<SceneObject>("GameButton_DefenseTeam/Image_DefenceIcon");
        mItemObj = Bind<SceneObject>("Image_Bottom/item_rect");
        mEmptyText = Bind<SceneObject>("Image_Bottom/empty");
        Rect_BttleItems = Bind<Transform>("Image_Bottom/item_rect/Rect_BttleItems");
        Rect_Tok = Bind<SceneObject>("Rect_Top/Rect_Tok");
        GameButton_Apply = BindButton("GameButton_Apply", OnClickApply);
        BindButton("GameButton_DefenseTeam", onHandleClickDefTeam);
        BindAutoFight();
    }

    protected override void TakeData(object? data) => param = DataAs<Param>();

    protected override void OnOpen()
    {
        FollowStarts();
        base.OnOpen();
        foreach (var id in FightTargets)
            WhileOpen.GuideTarget(id, fight);
    }

    protected override void initUI()
    {
        // All normal teams are tidied, not just the first in view, as the player can swipe to
        // each.
        Tidy(EditTeamNewModel.NormalTeamList);
        // CheckItemAccwize stands last because it can start the lesson, which should happen only
        // when filling is otherwise due. If it does start, the teams aren't filled and the slot
        // stays free.
        if (param.isFillItem && checkAutoFillItem && !CheckItemAccwize())
            EditTeamNewModel.NormalTeamList.ForEach(static id => Teams.FillItem(id, int.MaxValue));
        // ComeBackData copies param, so without this every return from a picker would refill slots
        // that the player had emptied.
        param = param with { isFillItem = false };

        initUIForType();
        changName.OnOpen(ChangeTeamName, () => currentTeamData.TeamName);
        // Calls SetWindowInfo before it returns, so the name field and the parts for the kind are
        // set up first.
        scrollSet.Show(param.teamId);
        RefreshTokenInfo();
    }

    /// <summary>
    /// Showing the same team again refills its page and, through SetWindowInfo, everything around
    /// it.
    /// </summary>
    protected override void ShowTeam() => scrollSet.Show(currentTeamId);

    protected override void OnLaterOpen()
    {
        base.OnLaterOpen();
        DriftScreenBottomHelper.Fit(ViewRoot!);
    }

    protected override void OpenPicker(int pickerId, int position)
    {
        base.OpenPicker(pickerId, position);
        // Opening the picker for heroes or troops completes a step of the tutorial; the one for
        // artifacts doesn't.
        if (pickerId != WindowType.Window_ChangeArtifactForEditTeam && GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
    }

    protected override void Save()
    {
        // With an empty defending team nothing is saved and the editor stays open.
        if (!CheckDefendTeamIsEmpty())
            SaveAndAwait(tempDefTeamId);
    }

    protected override void Discard()
    {
        // Makes tempDefTeamId fall back to the stored defender. The model outlives the window, so
        // the dropped choice is cleared here.
        Teams.TempDefendTeamId = -1;
        base.Discard();
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Drops a half-typed name along with its callbacks, if the component still exists.
        changName.IfAlive()?.OnClose();
        foreach (var id in CellTargets)
            GuideManager.Instance.Remove(id);
    }

    /// <summary>Tells the player if so.</summary>
    static bool CheckDefendTeamIsEmpty()
    {
        // Looks at the working copy, so heroes removed but not yet saved count as gone.
        var defence = Teams.GetShowTeamData(tempDefTeamId);
        if (defence.TeamHeroIsEmpty())
            Dialogs.Tell("team_empty_panel_title_001", TextOf("team_empty_panel_desc_002", PlayerText.Plain(defence.TeamName)));
        return defence.TeamHeroIsEmpty();
    }

    void initUIForType()
    {
        // First match wins: titan, campaign level, event level, then the general title for
        // openings without a level.
        title.SetI18N(Kind == FromAllianceTitan ? "titan_hunt_title" : CampaignLevel?.name ?? EventLevel?.name ?? "hero_list_teams");
        Rect_Tok.SetActive(HasFight);
        fight.SceneObject.SetActive(HasFight);
        // No price is shown for the beginner's quest, nor in a guide that isn't an IsAccwiz one.
        fight.Ready(isFree: Kind == FromNewbieQuest || GuideManager.Instance is { IsGuide: true, IsAccwiz: false });
        GameButton_Apply.SceneObject.SetActive(!HasFight);
        mItemObj.SetActive(!IsRaid);
        mEmptyText.SetActive(IsRaid);
        ShowAutoFight();
    }

    /// <summary>Shows what belongs to the team in the middle.</summary>
    void SetWindowInfo()
    {
        Teams.curMineWarSelectId = currentTeamId;
        // Follows each swipe, without waiting for Apply.
        if (Kind == FromRaidsReadyToBattle)
            RaidsModel.Instance.readyTeamId = currentTeamId;
        ShowNumbersAndStage();
        ShowName();
        Image_DefenceIcon.SetActive(tempDefTeamId == currentTeamId);
        ShowItems(Rect_BttleItems);
        // Runs for each team that comes to the middle, so swiping to a team with the weaker troop
        // can start the lesson.
        CheckReplaceArmyAccwize();
    }

    void ShowName()
    {
        Text_TeamInfo.ShowName(currentTeamData.TeamName);
        Text_TeamInfo1.ShowName(currentTeamData.TeamName);
    }

    bool MayTeachAt(int levelId) =>
        !GuideManager.Instance.IsGuide && param.CombatLevelsID == levelId && WorldMapModel.Instance.CurLevelId == levelId;

    /// <summary>The level calls for an item that the team hasn't packed, and there is room for it.</summary>
    bool CheckItemAccwize() =>
        MayTeachAt(LevelOfItemLesson)
        && Teams.GetShowTeamData(param.teamId).itemList is { Count: < TeamData.ItemSlots } packed
        && !packed.Contains(ItemForEditTeamListItem_New.GuideItem)
        && GuideManager.Instance.SetAccwiz(GuideId.Guide_1020001);

    /// <summary>The player has a better troop than the one that they field.</summary>
    void CheckReplaceArmyAccwize()
    {
        if (!MayTeachAt(LevelOfTroopLesson) || !TroopModel.Instance.HasTroopData(GuideId.Guide_Troop2))
            return;
        // Positions count from 1. An empty one gives null, which matches neither troop.
        var fielded = Enumerable.Range(1, TeamData.Positions).Select(at => currentTeamData.GetTroopData(at)?.ConfTroops.sn).ToList();
        if (fielded.Contains(GuideId.Guide_Troop1) && !fielded.Contains(GuideId.Guide_Troop2))
            GuideManager.Instance.SetAccwiz(GuideId.Guide_1052001);
    }

    void ChangeTeamName(string name)
    {
        // Goes to the model first, since ShowName reads the name back from there.
        Teams.SetTeamName(currentTeamId, name);
        ShowName();
    }

    void onHandleClickDefTeam()
    {
        if (tempDefTeamId == currentTeamId)
            Dialogs.Toast("team_defends_already");
        // Only noted for now; the save passes it on through tempDefTeamId.
        Teams.TempDefendTeamId = currentTeamId;
        Image_DefenceIcon.SetActive(true);
    }

    void OnClickApply()
    {
        // Save checks this too, but isn't reached when nothing has changed; then the window would
        // close without a word about the empty team.
        if (!CheckDefendTeamIsEmpty())
            onHandleClickApply();
    }
}
