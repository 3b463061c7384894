/// <summary>A hero carries no artifact with more stars than he has himself.</summary>
public class Window_ChangeArtifactForEditTeam : GearPicker
{
    LoopList<ArtifactItem2Script, ArtifactData> list = null!;
    Text advice = null!;

    /// <summary>
    /// An id in the team that the model can't find counts as 0, like an empty position.
    /// </summary>
    protected override int ChosenId => currentTeamData.GetArtifactData(Teams.OperatePosition)?.Id ?? 0;

    protected override bool IsInTutorial => false;

    static ArtifactModel Artifacts => ArtifactModel.Instance;

    int selectPositionHeroStar => Hero?.star ?? 0;

    protected override void bindingData()
    {
        base.bindingData();
        list = new(grid, loopNumber, static parent => ArtifactItem2Script.GetArtifactItem2(parent), UpdateAllArtifactItemInfo);
        advice = Bind<Text>("Bottom/Image_Bg/Nothing/Sign/Text");
        BindButton("Bottom/Image_Bg/Nothing/GameButton_Goto", OnClickGoto);
    }

    /// <summary>Its opening is not announced.</summary>
    protected override void OnOpen() => initUI();

    protected override (string? TitleKey, string Name) Header() => Kind == TeamKind.Tower ? (null, "") : base.Header();

    /// <summary>
    /// A tap on an artifact moves the choice to that position; a tap on a hero leaves for the hero
    /// picker, opened for the same position.
    /// </summary>
    protected override void ShowStrip(Transform row) =>
        HeroAndSoldierItem_New.ShowTeam(row, currentTeamData, ShowHeroAndSoldierType.ShowArtifact, onClickHero, onArtifact: SelectPosition);

    protected override void ShowList(bool isResetList)
    {
        // Elements come from the hero, so without one there is nothing to filter by, and the list
        // stays as it was.
        if (Hero is not { } hero)
            return;
        // Where team order, stars and level tie, the sn decides, so equal artifacts don't change
        // places between two calls.
        var artifacts = Artifacts
            .GetSameRelationArtifact(hero.relation)
            .OrderBy(ArtifactData.TeamSort)
            .ThenByDescending(static artifact => artifact.ConfArtifacts!.star)
            .ThenByDescending(static artifact => artifact.Level)
            .ThenBy(static artifact => artifact.ConfArtifacts!.sn);
        ShowEntries(list, [.. artifacts], isResetList);
        // The text lies under the sign that ShowEntries turns on for an empty list only, so it can
        // be set in any case.
        advice.Content = Artifacts.HasArtifactFurnace ? TextOf("minewar_guide_no_artifact_001") : TextOf("minewar_guide_no_furnace_001");
    }

    static void OnClickGoto()
    {
        if (Artifacts.HasArtifactFurnace)
            JumpManager.Instance.Jump(eJumpType.HomeBuilding, eBuildingType.ArtifactFurnace);
        else
            HomeModel.Instance.SkipToConvertFoge();
    }

    void UpdateAllArtifactItemInfo(ArtifactItem2Script card, ArtifactData artifact) =>
        card.SetData(
            artifact,
            ArtifactState.AS_EditArtifact,
            isEvolve: false,
            isShowTeam: true,
            selectPositionHeroStar,
            OnClickListArtifact
        );

    void OnClickListArtifact(ArtifactData artifact)
    {
        // Equal stars are allowed: a hero with 3 takes an artifact with 3, while a tap on one with
        // 4 does nothing. Choose then puts it on at once if nobody in the team has it, and opens
        // the swap question if another position does.
        if (artifact.ConfArtifacts!.star <= selectPositionHeroStar)
            Choose(
                artifact.Id,
                currentTeamData.artifactDict,
                Teams.SetTeamArtifactInfo,
                WindowType.Window_ChangeArtifactTwice,
                Teams.SwitchArtifactInfo
            );
    }
}
