/// <summary>The wide cell of an artifact, 500 by 260.</summary>
public class ArtifactItemForBagScript : ArtifactCard
{
    public Image Image_PowerBg = null!;
    public Text Text_Title = null!;
    public SceneObject Rect_New = null!;

    Action? m_Callback;

    public static ArtifactItemForBagScript GetArtifactItemForBag(Transform parent) =>
        UITemplate.Add<ArtifactItemForBagScript>("Window_Artifact/ArtifactItemForBag", parent);

    public void SetData(ArtifactData? artifact, Action? callback)
    {
        m_Callback = callback;
        if (!UpdateView(artifact))
            return;
        // Set after UpdateView, so that this wording of the level is the one that stays.
        Text_Level.SetI18N("UI_Window_EditTeamScript_15", artifact.Level);
        Text_Title.SetI18N(artifact.ConfArtifacts!.artifactTitle);
        // The mark is only read here; it goes out when ArtifactModel.ClearNewState has run and the
        // cell is filled again.
        Rect_New.SetActive(artifact.IsNew);
        if (ConfRelation.Get(artifact.ConfArtifacts.relation) is { } element)
            Image_PowerBg.Tint(element.heroCardTeamCostBgColor);
    }

    /// <summary>
    /// A cell without a callback can be clicked, and nothing happens.
    /// </summary>
    protected override void OnClick() => m_Callback?.Invoke();
}
