/// <summary>The round mark of an event that is a row of levels. It goes when its time is up.</summary>
public class QuestMapActiveLevelItemScript : QuestMapItemScript
{
    public Image Image_Icon = null!;
    public Image Image_BtnBg = null!;
    public Image Image_Hard = null!;
    public Text Text_Level = null!;
    public SceneObject Rect_New = null!;
    public SceneObject Rect_Completed = null!;
    public SceneObject Rect_Effect = null!;

    /// <summary>
    /// Kept so that repeated updates do not stack copies. It stays null when the quest names no
    /// effect or the prefab fails to load, and the next UpdateView then tries again.
    /// </summary>
    SceneObject? m_ButtonEffect;

    QuestInfo Quest => m_QuestInfo!;

    public override void CrossFadeAlpha(float value, bool play, float duration)
    {
        base.CrossFadeAlpha(value, play, duration);
        // Goes by the target of the fade and not by the current alpha: the effect comes on as soon
        // as a fade to 1 starts and goes off as soon as any other begins.
        Rect_Effect.SetActive(value == 1);
    }

    protected override void UpdateView()
    {
        CommonUtil.ShowOrHide(Image_Icon, Quest.IconSprite);
        CommonUtil.ShowOrHide(Image_BtnBg, Quest.IconBgSprite);
        CommonUtil.ShowOrHide(Image_Hard, Quest.IconBtnBgSprite);
        Rect_New.SetActive(Quest.IsNew);
        Rect_Completed.SetActive(Quest.IsCompleted(0));
        if (m_ButtonEffect == null && Quest.ButtonEffect != "")
            MakeButtonEffect();
        SetName();
        SetQuality();
        // Stays last because it may hide the mark. SetData has switched the mark on just before,
        // so an event already over is hidden again within the same call.
        SetEndTime();
    }

    protected override void FollowClock() => SetEndTime();

    void MakeButtonEffect()
    {
        var path = ResourcePath.GetEffectForBattlePath(Quest.ButtonEffect);
        if (AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(path, ".prefab") is not { } template)
            return;
        m_ButtonEffect = CanvasHelper.AddChild(Rect_Effect, template);
        // Only the width is stretched, by a fifth, for class trials; height and depth stay at 1.
        m_ButtonEffect.Transform.LocalScale = new(Quest.Level == EventRarity.ClassTrial ? 1.2f : 1, 1, 1);
    }

    void SetName() => Text_Name.Content = Quest.Name;

    /// <summary>
    /// A level without a case here leaves the label empty.
    /// </summary>
    void SetQuality() =>
        Text_Level.Content = Quest.Level switch
        {
            1 => TextOf("hero_quality_common_txt"),
            2 => TextOf("hero_quality_uncommon_txt"),
            EventRarity.Rare => TextOf("hero_quality_rare_txt"),
            EventRarity.Talent => TextOf("quest_type_talent"),
            EventRarity.Seasonal => TextOf("quest_mission_seasonal_txt_001"),
            EventRarity.Champion => TextOf("quest_mission_name_rank_summon_type"),
            EventRarity.ClassTrial => TextOf("quest_mission_class_txt_001"),
            _ => "",
        };

    void SetEndTime()
    {
        // The clock calls this through FollowClock, so the mark disappears while the player
        // watches. Hiding disables the object, which ends its clock too; a later SetData shows it
        // again.
        if (Quest.SecondsLeft > 0)
            Text_Time.Content = Countdown.Text(Quest.SecondsLeft);
        else
            Hide();
    }
}
