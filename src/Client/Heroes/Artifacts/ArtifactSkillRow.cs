/// <summary>One of an artifact's skills. The first wakes at rank 1, the second at rank 2, and so on.</summary>
public abstract class ArtifactSkillRow : Component
{
    public Image Image_Bg = null!;
    public Text Text_Index = null!;
    public Text Text_Desc = null!;

    /// <summary>What turns grey while the skill sleeps.</summary>
    public SceneObject Rect_Level = null!;

    /// <summary>The table gives its value in thousandths, the text in per cent.</summary>
    public static string GetSkillDesc(ConfArtifactSkill skill) =>
        skill.skillValue == 0 ? TextOf(skill.skillDesc) : TextOf(skill.skillDesc, (int)(Math.Abs(skill.skillValue) * 0.1f));

    public void SetSkillState(bool isLocked)
    {
        Text_Desc.Color = isLocked ? Gains.None : Color.White;
        ShaderManager.SetEffect(Rect_Level, isLocked ? ShaderType.ImageGray : ShaderType.None);
    }

    /// <summary>False when there is nothing to show; the row is hidden then.</summary>
    protected bool UpdateView(int index, ArtifactData? artifact, ConfArtifacts? row, int skillId)
    {
        var skill = artifact == null || row == null ? null : ConfArtifactSkill.Get(skillId);
        SceneObject.SetActive(skill != null);
        if (skill == null)
            return false;
        Text_Index.Content = $"{index}";
        Text_Desc.Content = GetSkillDesc(skill);
        SetSkillState(artifact!.Rank < index);
        return true;
    }
}
