/*
 * Shows an artifact as a card to be picked, and decides whether it may be picked. SetData fills
 * the card, then sets its marks, light and veil by the ArtifactState of the window around it.
 * OnClick looks at the veil and hands the artifact to the callback only while none is shown. The
 * info button has its own handler and works under a veil too.
 */
using static ArtifactState;

/// <summary>The card of an artifact that can be chosen, 196 by 240. Its veil alone keeps a needed one from being used up.</summary>
public class ArtifactItem2Script : ArtifactCard
{
    public TeamMark Image_Team = null!;
    public CardVeil Image_NoTouch = null!;
    public GameButton GameButton_Info = null!;
    public SceneObject Rect_Light = null!;

    Action<ArtifactData>? m_Callback;

    public static ArtifactItem2Script GetArtifactItem2(Transform parent) =>
        UITemplate.Add<ArtifactItem2Script>("Window_Artifact/ArtifactItem2", parent);

    /// <param name="isEvolve">It is of the kind that the evolution needs.</param>
    /// <param name="heroStar">Of the hero who is to carry it.</param>
    public void SetData(
        ArtifactData? artifact,
        ArtifactState artifactState,
        bool isEvolve,
        bool isShowTeam,
        int heroStar,
        Action<ArtifactData>? callback
    )
    {
        m_Callback = callback;
        if (!UpdateView(artifact))
            return;
        var teams = EditTeamNewModel.Instance;
        Image_Team.Show(isShowTeam ? teams.MarksOfArtifact(artifact.Id) : null);
        // Lit here only while a team is edited, for the artifact in hand. A window that marks its
        // own choice calls SetLightActive after SetData.
        SetLightActive(artifactState == AS_EditArtifact && artifact.Id == teams.OperateDataId);
        // The first case that fits wins. While editing, a 4-star artifact is veiled for a 3-star
        // hero; in an evolution the wrong kind is named before any team or lock.
        Image_NoTouch.Show(
            artifactState switch
            {
                AS_EditArtifact when heroStar < artifact.ConfArtifacts!.star => TextOf("UI_Window_Artifact_Not_Use"),
                AS_Evolve when !isEvolve => TextOf("UI_Window_Artifact_Not_Same"),
                AS_Evolve or AS_LevelUp => WhyNeeded(artifact),
                _ => null,
            }
        );
    }

    public void SetLightActive(bool isLit) => Rect_Light.SetActive(isLit);

    protected override void OnCreate()
    {
        base.OnCreate();
        // Added once, but reads m_ArtifactData at the click, so a card that is used again opens
        // what it shows now.
        GameButton_Info.onEnableClick.Add(() =>
            Window_ArtifactInfoScript.Open(new(ArtifactInfoType.AIT_One, m_ArtifactData, IsShowLock: true))
        );
    }

    protected override void OnClick()
    {
        if (!Image_NoTouch.IsShown)
            EventHelper.Instance.Do(m_Callback, m_ArtifactData!);
    }

    static string? WhyNeeded(ArtifactData artifact)
    {
        var teams = EditTeamNewModel.Instance;
        // One reason is given even if several hold: a team first, then the lock, then the alliance
        // war's defence.
        if (teams.GetArtifactInTeamList(artifact.Id, true) is [_, ..])
            return TextOf("UI_Window_HeroLevelUp_10");
        if (artifact.Locked)
            return TextOf("UI_Window_HeroLevelUp_11");
        return teams.IsArtifactInAllianceWarDefTeam(artifact.Id, true) ? TextOf("alliance_war_artifact_in_war_team_txt") : null;
    }
}
