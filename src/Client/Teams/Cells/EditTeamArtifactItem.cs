/*
 * Draws the artifact of one team position, or a sign in its place, and decides what a tap on it
 * does. SetData keeps the state and the callback, lets UpdateView fill the card and then picks the
 * sign; OnClick and ShowInfo later read what it stored. The same state thus rules both looks and
 * taps, and SetData has to run before a tap can do anything useful.
 */
using static ArtifactState;

/// <summary>The artifact at one place of a team, or the room for one, 184 by 112.</summary>
public class EditTeamArtifactItem : ArtifactCard
{
    public GameButton GameButton_NoData = null!;
    public GameButton GameButton_Info = null!;
    public SceneObject Rect_Add = null!;
    public SceneObject Rect_Lock = null!;
    public SceneObject Rect_Empty = null!;
    public SceneObject Image_NoTouch = null!;
    public SceneObject Rect_Light = null!;

    ArtifactState m_ArtifactState;
    Action<ArtifactData?>? m_Callback;

    static ArtifactModel Artifacts => ArtifactModel.Instance;

    public static EditTeamArtifactItem GetEditTeamArtifactItem(Transform parent) =>
        UITemplate.Add<EditTeamArtifactItem>("Window_EditTeam/EditTeamArtifactItem", parent);

    /// <param name="callback">What a tap does in the team editor.</param>
    public void SetData(ArtifactData? artifact, ArtifactState state, int position = 0, Action<ArtifactData?>? callback = null)
    {
        m_ArtifactState = state;
        m_Callback = callback;
        // With IsArtifactSwitch on, or without a ConfArtifacts row, the place is drawn as empty
        // even if an artifact was passed.
        var isFilled = UpdateView(Artifacts.IsArtifactSwitch || artifact?.ConfArtifacts == null ? null : artifact);
        SceneObject.SetActive(true);
        GameButton_Bg.SceneObject.SetActive(isFilled);
        GameButton_NoData.SceneObject.SetActive(!isFilled);
        Image_NoTouch.SetActive(state == AS_EditOther);
        SetItemBright(state == AS_EditArtifact && position == EditTeamNewModel.Instance.OperatePosition);

        // The switch is tested first and so beats the state. The last arm serves the two edit
        // states, where the sign depends on IsOpen.
        var sign = state switch
        {
            _ when Artifacts.IsArtifactSwitch => Rect_Lock,
            AS_ShowEmpty => Rect_Empty,
            AS_ShowAdd => Rect_Add,
            AS_None => Rect_Lock,
            _ => Artifacts.IsOpen ? Rect_Add : Rect_Lock,
        };
        foreach (var each in new[] { Rect_Add, Rect_Lock, Rect_Empty })
            each.SetActive(each == sign);
    }

    public void SetItemBright(bool isLit) => Rect_Light.SetActive(isLit);

    protected override void OnCreate()
    {
        base.OnCreate();
        GameButton_NoData.onEnableClick.Add(OnClick);
        GameButton_Info.onEnableClick.Add(ShowInfo);
    }

    protected override void OnClick()
    {
        if (Artifacts.IsArtifactClose())
            return;
        // AS_EditOther has no branch here, so a tap under Image_NoTouch does nothing.
        if (m_ArtifactState is AS_None or AS_ShowAdd or AS_ShowEmpty)
            ShowInfo();
        else if (m_ArtifactState == AS_EditArtifact && Artifacts.IsOpen)
            EventHelper.Instance.Do(m_Callback, m_ArtifactData);
        else if (m_ArtifactState == AS_EditArtifact)
            Dialogs.Toast("Artifact_Unlock_txt", ArtifactModel.LevelNeeded);
    }

    void ShowInfo()
    {
        // An empty place has nothing to tell, so in the AS_Show states a tap on it ends here.
        if (m_ArtifactData != null)
            Window_ArtifactInfoScript.Open(new(ArtifactInfoType.AIT_One, m_ArtifactData));
    }
}
