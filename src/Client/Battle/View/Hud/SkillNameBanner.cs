/// <summary>Names the skill that is being cast. A new name starts it anew.</summary>
public class SkillNameBanner : Component
{
    public Text BattleSkillNameText = null!;
    public ClipPlayer BattleSkillNameAnim = null!;

    public void Show(string textKey)
    {
        BattleSkillNameText.SetI18N(textKey);
        SceneObject.SetActive(true);
        BattleSkillNameAnim.Play("show");
    }

    /// <summary>The clip ends with it.</summary>
    public void Hide() => SceneObject.SetActive(false);
}
