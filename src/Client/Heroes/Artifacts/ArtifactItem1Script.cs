/// <summary>The card of an artifact with its name and power, 196 by 320.</summary>
public class ArtifactItem1Script : ArtifactCard
{
    public TeamMark Image_Team = null!;

    Action? m_Callback;

    public static ArtifactItem1Script GetArtifactItem2(Transform parent) =>
        UITemplate.Add<ArtifactItem1Script>("Window_Artifact/ArtifactItem1", parent);

    public void SetData(ArtifactData? artifact, bool isShowTeam, Action? callback = null)
    {
        // Stored before the view is updated, so a card that is used again without an artifact
        // doesn't keep the earlier callback.
        m_Callback = callback;
        // Marks are looked up only when asked for; null stands for no marks.
        if (UpdateView(artifact))
            Image_Team.Show(isShowTeam ? EditTeamNewModel.Instance.MarksOfArtifact(artifact.Id) : null);
    }

    protected override void OnClick() => m_Callback?.Invoke();
}
