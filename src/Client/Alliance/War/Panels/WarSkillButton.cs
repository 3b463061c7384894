/// <summary>What helps the defenders of this war. Its style is "war-skill".</summary>
public class WarSkillButton : Follower
{
    public Image Image_Skill = null!;

    /// <summary>The tip stands by its bar.</summary>
    public WarTug tug = null!;
    public Vector2 tip = new(1, -1.7f);

    static AllianceWarInfo War => AllianceModel.Instance.War;

    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(OnSkillClick);

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.AllianceWarUpdate, Refresh);
        Refresh();
    }

    void Refresh() => CommonUtil.ShowOrHide(Image_Skill, War.SkillSprite);

    void OnSkillClick()
    {
        if (ConfSkill.Get(War.SkillId) is { } skill)
            TipManager.ShowCommonTip(TextOf(skill.name), War.SkillDesc, tug.GameButton_Partition.Beside(tip));
    }
}
