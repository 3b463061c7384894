/// <summary>Fills with the power of an alliance war's skill.</summary>
public class AllianceSkillSlider : SkillGauge
{
    public Image AllianceSkillIconImage = null!;

    public void Init(int skillId)
    {
        if (ConfAllianceWarSkill.Get(skillId) is not { } skill)
            return;
        SceneObject.SetActive(true);
        AllianceSkillIconImage.SetSprite(IconType.Alliance, skill.skillImage);
        Gauge.onEnableClick.Add(() => SkillTip.Show(TextOf(skill.ruleDesc2)));
        ClearPower();
    }

    public void ClearPower()
    {
        SliderValueImgAnim.SetActive(false);
        SetBoth(0);
    }

    public void UpdatePower(int curPower, int maxPower)
    {
        // Once the black bar stands at Steps or beyond, later updates are ignored, so the slide to
        // full and its ShowFull aren't started again; ClearPower sets it to 0 and opens the gauge
        // anew.
        if (FighterBar.ShareOf(SliderValueBlackImg) >= Steps)
            return;
        // Power 50 of 100 gives 216/285 * 0.5, about 0.38 of the track; power over the maximum
        // counts as 1.
        var share = Steps * Math.Min((float)curPower / maxPower, 1);
        Tween.StopOf(this);
        FighterBar.SetShare(SliderValueBlackImg, share);
        Slide(SliderValueImg, share).OnComplete(curPower >= maxPower ? ShowFull : static () => { });
    }

    void ShowFull()
    {
        SetBoth(1);
        SliderValueImgAnim.SetActive(true);
    }
}
