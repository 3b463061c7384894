/// <summary>One value of an artifact that grows.</summary>
public class ArtifactPropertyItemScript : GainRow
{
    public static ArtifactPropertyItemScript GetArtifactPropertyItem(Transform parent) =>
        UITemplate.Add<ArtifactPropertyItemScript>("Window_Artifact/ArtifactPropertyItem", parent);

    /// <param name="isAdd">The value doesn't count the gain yet.</param>
    public void SetData(string iconName, int value, int addValue, bool isShowGray, bool isAdd) =>
        Show(iconName, $"+{(isAdd && addValue > 0 ? value + addValue : value)}", addValue, isShowGray);
}
