/// <summary>The skills of the level itself: a gauge that counts down to the one that returns, and an icon for each of the others.</summary>
public class S2SkillSlider : SkillGauge
{
    /// <summary>These tell only what they do for the heroes.</summary>
    static readonly int[] friendlySkills = [10015, 10016, 10017];

    public Text LeftAcount = null!;
    public Image RoundSkillIcon = null!;
    public Image[] StartSkillIcons = [];
    public GameButton S2_Special_Zhufu = null!;

    int maxAcount;

    /// <summary>Hides all that a level has not asked for.</summary>
    public void ResetUI()
    {
        Gauge.SceneObject.SetActive(false);
        S2_Special_Zhufu.SceneObject.SetActive(false);
        foreach (var icon in StartSkillIcons)
            icon.SceneObject.SetActive(false);
    }

    public void Init(int skillId, int maxAcount)
    {
        if (ConfSkill.Get(skillId) is not { } skill)
            return;
        // Must be set before ResetPower, which writes it as the count to start from.
        this.maxAcount = maxAcount;
        RoundSkillIcon.SetSprite(IconType.Buff, skill.icon);
        Offer(Gauge, skill);
        ResetPower();
    }

    public void InitStartSkill(params int[] skillIds)
    {
        // Ids and icons pair by place, and what the longer list has beyond the shorter is left
        // out. An unknown id uses up its icon, which stays as it was.
        foreach (var (id, icon) in skillIds.Zip(StartSkillIcons))
        {
            if (ConfSkill.Get(id) is not { } skill)
                continue;
            icon.SetSprite(IconType.Buff, skill.icon);
            Offer(icon.GetComponent<GameButton>()!, skill);
        }
    }

    public void InitStartSkillZhufu(IReadOnlyList<(int SkillId, int Level)> blessings)
    {
        S2_Special_Zhufu.SceneObject.SetActive(blessings.Count > 0);
        S2_Special_Zhufu.onEnableClick.Add(() => OnShowSkillTipStart_Zhufu(blessings));
    }

    public void ResetPower()
    {
        Tween.StopOf(this);
        SliderValueImgAnim.SetActive(false);
        LeftAcount.Content = $"{maxAcount}";
        // The black bar is filled only when this slide ends. After a countdown to 0 it stands at 0
        // till then, and UpdatePower does nothing meanwhile.
        Slide(SliderValueImg, 1).OnComplete(() => FighterBar.SetShare(SliderValueBlackImg, 1));
    }

    public void UpdatePower(int curPower, int maxPower)
    {
        if (FighterBar.ShareOf(SliderValueBlackImg) <= 0)
            return;
        // Steps is a float and comes first, so nothing is lost to whole-number division: 1 of 4
        // left gives 216/285 * 1 / 4, about 0.19. A count below 0 fills nothing.
        var share = Steps * Math.Max(curPower, 0) / maxPower;
        Tween.StopOf(this);
        LeftAcount.Content = $"{curPower}";
        FighterBar.SetShare(SliderValueImg, share);
        // The black bar trails the other by a slide, and the pulse begins only when it arrives at
        // 0.
        Slide(SliderValueBlackImg, share).OnComplete(() => SliderValueImgAnim.SetActive(share <= 0));
    }

    public static string GetSkillTip(ConfSkill skill)
    {
        // Skills outside friendlySkills list their friendly impacts first, then the hostile ones.
        var impacts = ImpactsOf(friendlySkills.Contains(skill.sn) ? skill.impactFriend : [.. skill.impactFriend, .. skill.impactEnemy]);
        return string.Join('\n', impacts.Where(static i => i.impactDes != "").Select(static i => Describe(i.impactDes, i, level: 1)));
    }

    static IEnumerable<ConfImpact> ImpactsOf(int[] ids) => ids.Select(ConfImpact.Get).OfType<ConfImpact>();

    /// <summary>
    /// A number of 0 means there is none to fill in, so the text is fetched without one.
    /// </summary>
    static string Describe(string key, ConfImpact impact, int level) =>
        ImpactNumbers.Bare(impact, level) is var value and not 0 ? TextOf(key, value) : TextOf(key);

    void OnShowSkillTipStart_Zhufu(IReadOnlyList<(int SkillId, int Level)> blessings)
    {
        SkillTip.Show(TextOf("battle_blessings_tips_desc"));
        // A blessing gives one line at most, from its first known friendly impact. An unknown
        // skill has an empty list, and so no line.
        foreach (var (skillId, level) in blessings)
            if (ImpactsOf(ConfSkill.Get(skillId)?.impactFriend ?? []).FirstOrDefault() is { impactDes: not "" } impact)
                SkillTip.AddLine(impact.buffIcon, Describe(impact.buffTip, impact, level));
    }

    void OnShowSkillTip(ConfSkill skill) => SkillTip.Show($"<b><color=#FFB72E>{TextOf(skill.name)}</color></b>\n{GetSkillTip(skill)}");

    void Offer(GameButton button, ConfSkill skill)
    {
        button.SceneObject.SetActive(true);
        button.onEnableClick.Add(() => OnShowSkillTip(skill));
    }
}
