/// <summary>A floor of the tower with its spells, its box, and the last score on it or, while it is locked, its power.</summary>
public class BabylonTowerLevelItemScript : ContestLevelRow
{
    const float PassedAlpha = 0.34f;
    const float WaitingBoxAlpha = 0.5f;

    public Image bgImg = null!;
    public Text Text_Name = null!;
    public SceneObject Rect_Power = null!;
    public Text Text_Power = null!;

    /// <summary>Each is a button, too.</summary>
    public Image[] Image_Skills = [];
    public Image Image_BlessBox = null!;
    public GameButton GameButton_BlessBox = null!;
    public SceneObject EffectObj = null!;

    QuestInfo m_QuestInfo = null!;

    public bool isContainBless => Floor.choseBuff.Length > 0;

    protected ConfActiveInfo Floor => m_QuestLevelInfo.ConfActiveInfo;

    static BabylonTowerModel Tower => BabylonTowerModel.Instance;

    /// <summary>Those that are cast when the battle begins.</summary>
    int[] Spells => [Floor.battleSkill, Floor.battleSkill3, Floor.battleSkill4];

    bool IsPassed => m_QuestLevelState == QuestLevelState.Pass;

    public virtual void SetData(QuestInfo questInfo, QuestLevelInfo questLevelInfo, Action? callback)
    {
        m_QuestInfo = questInfo;
        Show(questLevelInfo, Tower.GetLevelState(questLevelInfo), Tower.GetBTLevelPassScore(questLevelInfo.Id)?.CurScore ?? 0, callback);
        Text_Name.SetI18N("babylon_tower_floor_txt", questLevelInfo.Index);
        Rect_Power.SetActive(m_QuestLevelState == QuestLevelState.Lock);
        Text_Power.Content = ScoreText.Of(questLevelInfo.Power);
        bgImg.Color = Color.White.WithAlpha(IsPassed ? PassedAlpha : 1);
        foreach (var (icon, spell) in Image_Skills.Zip(Spells))
            icon.ShowSprite(IconType.Buff, ConfSkill.Get(spell)?.icon);
        SetBlessBox();
    }

    public virtual void SetGudieObj() => GuideManager.Instance.Add(GuideId.Guide_1160002, GameButton_BlessBox.Transform);

    protected override void OnCreate()
    {
        base.OnCreate();
        GameButton_BlessBox.onEnableClick.Add(OnBlessBoxClick);
        foreach (var (index, icon) in Image_Skills.Index())
            icon.GetComponent<GameButton>()!.onEnableClick.Add(() => OnSkillClick(icon, Spells[index]));
    }

    protected override void Follow(Subscriptions whileShown)
    {
        base.Follow(whileShown);
        whileShown.Add(ApplicationCMD.UpdateBTBlessBox, SetBlessBox);
    }

    void SetBlessBox()
    {
        var hasBox = isContainBless && !Tower.openedBoxList.Contains(Floor.sn);
        Image_BlessBox.SceneObject.SetActive(hasBox);
        Image_BlessBox.Color = Color.White.WithAlpha(IsPassed ? 1 : WaitingBoxAlpha);
        EffectObj.SetActive(hasBox && IsPassed);
    }

    static void OnSkillClick(Image icon, int spell) =>
        TipManager.ShowCommonTip(TextOf("season2_special_stage_txt"), Tower.GetSkillTip(spell), icon.Beside(TipAbove));

    void OnBlessBoxClick()
    {
        if (IsPassed)
            Window_BabylonChooseBlessScript.Open(new(Floor.choseBuff, m_QuestInfo.Id, Floor.sn));
        else
            TipManager.ShowCommonTip(TextOf("new_blessing_tips_title"), TextOf("new_blessing_tips_desc"), Image_BlessBox.Beside(TipAbove));
    }
}
