/// <summary>Who an alliance is and what it asks for. Its style is "alliance-info".</summary>
public class AllianceInfoScript : Component
{
    static readonly Vector2 languageTip = new(-0.8f, -0.8f);
    static readonly Vector2 scoreTip = new(0, -1.6f);

    public AllianceBanner banner = null!;
    public Text allianceName = null!;
    public Text description = null!;
    public Transform labels = null!;
    public Image flag = null!;
    public Text leader = null!;
    public Text members = null!;
    public Text score = null!;
    public Text requiredTrophies = null!;
    public Text type = null!;
    public GameButton languageButton = null!;
    public GameButton membersButton = null!;
    public GameButton scoreButton = null!;

    /// <summary>
    /// Kept for ShowLabels and for the score tip, which is opened long after Show has returned. It
    /// starts as an empty alliance so that it is never null.
    /// </summary>
    AllianceInfo alliance = new();

    /// <param name="isOwn">Only members are told the rights of the ranks.</param>
    public void Show(AllianceInfo shown, bool isOwn)
    {
        // Has to come first, since ShowLabels below reads the field and not the parameter.
        alliance = shown;
        banner.Show(alliance);
        allianceName.ShowName(alliance.Name);
        // The alliance's own words win if there are any. Without them, its leader, looking at
        // their own alliance, is invited to write some, and everyone else reads that there is no
        // description.
        description.ShowTyped(
            alliance.Desc.Length > 0 ? PlayerText.Message(alliance.Desc)
            : isOwn && AllianceModel.Instance.MyAllianceMemberInfo.IsLeader ? TextOf("alliance_describe_it")
            : TextOf("alliance_not_described")
        );
        CommonUtil.ShowOrHide(flag, alliance.LanguageSprite);
        ShowLabels();
        leader.ShowName(TextOf("alliance_main_panel_leader_001", alliance.LeaderName));
        members.SetI18N("alliance_main_panel_members_001", $"{alliance.CurMemberNum}/{AllianceInfo.MaxMemberNum}");
        membersButton.SceneObject.SetActive(isOwn);
        score.SetI18N("alliance_main_panel_score_001", alliance.Score);
        requiredTrophies.SetI18N("alliance_main_panel_required_001", alliance.RequiredTrophies);
        type.SetI18N("alliance_main_panel_type_001", AllianceModel.GetAllianceTypeString(alliance.Type));
    }

    protected override void OnCreate()
    {
        languageButton.Explains("ui_tips_title_alliance_language", "ui_tips_content_alliance_language", languageTip);
        membersButton.onEnableClick.Add(static () => WindowManager.ShowWindow(WindowType.Window_AllianceJurisdictionExplain));
        scoreButton.onEnableClick.Add(ExplainScore);
    }

    void ShowLabels()
    {
        // Runs over the chips of the layout, not over the labels. With 3 chips and 1 label the
        // last two are hidden; with 3 chips and 5 labels only the first three labels are seen.
        for (var i = 0; i < labels.ChildCount; i++)
        {
            var chip = labels.GetChild(i).GetComponent<AllianceLabelItemScript>()!;
            // Null stands for both a chip beyond the last label and an id that the table does not
            // know. Either way the chip is hidden, and later labels keep their own chips.
            var label = i < alliance.LabelList.Count ? ConfAllianceLabel.Get(alliance.LabelList[i]) : null;
            chip.SceneObject.SetActive(label != null);
            if (label == null)
                continue;
            chip.SetData(label);
            // Here the chips only display, so each visible one is drawn as selected; the picker
            // for labels uses the same state to mark a choice.
            chip.SetState(isSelected: true);
        }
    }

    /// <summary>
    /// Reads the alliance at the click, so the medals, titan score and war score in the tip belong
    /// to the alliance shown last.
    /// </summary>
    void ExplainScore() =>
        TipManager.ShowAllianceTip(
            TextOf("alliance_tips_title_001"),
            TextOf("alliance_score_tips_desc_artifact_001", alliance.TotalMedals, alliance.TitanScore, alliance.WarScore),
            scoreButton.Beside(scoreTip)
        );
}
