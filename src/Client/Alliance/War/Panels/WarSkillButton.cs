/// <summary>What helps the defenders of this war. Its style is "war-skill".</summary>
public class WarSkillButton : Follower
{
    static readonly Vector2 tip = new(-1, -1.7f);

    public Image icon = null!;

    static AllianceWarData War => AllianceModel.Instance.War;

    protected override void OnCreate() =>
        GetComponent<GameButton>()!
            .onEnableClick.Add(() =>
            {
                if (ConfSkill.Get(War.SkillId) is { } skill)
                    TipManager.ShowCommonTip(TextOf(skill.name), War.SkillDesc, this.Beside(tip));
            });

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.AllianceWarUpdate, Refresh);
        Refresh();
    }

    void Refresh() => icon.ShowSprite(IconType.Alliance, ConfAllianceWarSkill.Get(War.SkillId)?.skillImage);
}
