/// <summary>A skill in the windows of an evolution, which light the one that it wakes.</summary>
public class ArtifactEvolveSkillItem2Script : ArtifactSkillRow
{
    public const int BeforeEvolution = 1;
    public const int AfterEvolution = 2;

    public SceneObject Rect_Selected = null!;

    /// <param name="type"><see cref="BeforeEvolution"/> or <see cref="AfterEvolution"/>.</param>
    public void SetData(int index, int type, ArtifactData? artifact, ConfArtifacts? row, int skillId)
    {
        if (!UpdateView(index, artifact, row, skillId))
            return;
        var isNext = type == BeforeEvolution && index == artifact!.Rank + 1;
        var isLit = isNext || type == AfterEvolution && index == artifact!.Rank;
        Image_Bg.SceneObject.SetActive(!isLit);
        Rect_Selected.SetActive(isLit);
        if (!isNext)
            return;
        SetSkillState(false);
        Text_Desc.Color = Gains.Grown;
    }
}
