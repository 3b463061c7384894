/// <summary>A skill in an artifact's window: in its element's colour, and as high as its text.</summary>
public class ArtifactEvolveSkillItem1Script : ArtifactSkillRow
{
    const float LeastHeight = 56;

    public void SetData(int index, ArtifactData? artifact, ConfArtifacts? row, int skillId)
    {
        if (!UpdateView(index, artifact, row, skillId))
            return;
        if (ConfRelation.Get(row!.relation) is { } element)
            Image_Bg.Tint(element.cardFrameColor);
        Transform.Size = Transform.Size with { Y = MathF.Max(Text_Desc.PreferredSize.Y, LeastHeight) };
    }
}
