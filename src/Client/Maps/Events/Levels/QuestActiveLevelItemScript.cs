/// <summary>A level in an event's list: its marker, and until it is passed what it costs, how hard it is and what it brings.</summary>
public class QuestActiveLevelItemScript : Follower
{
    /// <summary>
    /// How far SetSizeDelta pushes the content down inside a lowered row.
    /// </summary>
    const float Lowering = 140;
    const float AwardScale = 0.45f;
    const float OwnFrameScale = 0.9f;

    static readonly Vector2 tipAbove = new(0.2f, 0.9f);
    static readonly string[] usualFrames = ["UI_mission_normal_success", "UI_mission_normal_unlock"];

    public Transform Rect_Content = null!;
    public GameButton GameButton_Item = null!;
    public SceneObject Rect_Points = null!;
    public Image[] Image_Points = [];
    public SceneObject Rect_Working = null!;
    public SceneObject Rect_Pass = null!;
    public SceneObject Rect_Lock = null!;
    public SceneObject Image_Normal_Frame = null!;
    public SceneObject Image_Boss_Frame = null!;
    public Image Image_Pass_Frame = null!;
    public Image Image_Lock_Frame = null!;
    public Text Text_Index = null!;
    public SceneObject Rect_Consume = null!;
    public GameButton GameButton_Item1 = null!;
    public Text Text_ItemNum1 = null!;
    public GameButton GameButton_Item2 = null!;
    public Text Text_ItemNum2 = null!;
    public SceneObject Rect_Awards = null!;
    public AwardItemScript1[] AwardItemScripts = [];
    public Text Text_Difficulty = null!;
    public SceneObject Rect_Time = null!;
    public Text Text_Time = null!;
    public Image Image_Skill = null!;
    public Text Text_Tip = null!;

    QuestInfo m_QuestInfo = null!;
    /// <summary>
    /// Null until the first SetData. SetTime checks for that because the clock may tick before the
    /// row has data, while Level takes it as set.
    /// </summary>
    QuestLevelInfo? m_QuestLevelInfo;
    /// <summary>
    /// A snapshot from UpdateView. Taps and the pass, lock and working marks go by it until the
    /// next UpdateView.
    /// </summary>
    QuestLevelState m_QuestLevelState;
    Action? m_ItemClick;

    public QuestLevelInfo Level => m_QuestLevelInfo!;

    /// <summary>Until a level of the beginner quests opens.</summary>
    long SecondsToWait => Level.ActiveTime - PlayerInfoModel.Instance.CurrentTimestamp;

    /// <summary>
    /// Asked anew at each use, unlike the stored state, so a tap goes by the player's standing at
    /// that moment.
    /// </summary>
    bool IsAbovePlayer => !Level.isTalentClassQuestLevelCondition(m_QuestInfo);

    public void SetData(QuestInfo questInfo, QuestLevelInfo questLevelInfo, bool isLast, Action callback)
    {
        m_QuestInfo = questInfo;
        m_QuestLevelInfo = questLevelInfo;
        m_ItemClick = callback;
        Rect_Points.SetActive(!isLast);
        UpdateView();
    }

    /// <param name="isLowered">The row leaves room above what it shows.</param>
    public void SetSizeDelta(Vector2 size, bool isLowered)
    {
        Transform.Size = size;
        // Only the content moves, by 140 downwards; the row's own size is set apart from it above.
        Rect_Content.AnchoredPosition = new(0, isLowered ? -Lowering : 0);
    }

    /// <summary>How many dots lead on to the next row.</summary>
    public void SetPoint(int num)
    {
        // With num 2 the dots at index 0 and 1 show and the others hide. SetPoint works inside
        // Rect_Points, which SetData switches off for the last row.
        foreach (var (index, dot) in Image_Points.Index())
            dot.SceneObject.SetActive(index < num);
    }

    protected override void OnCreate()
    {
        GameButton_Item.onEnableClick.Add(OnItemClick);
        GameButton_Item1.Explains("ui_tips_title_WorldEnergy", "ui_tips_content_WorldEnergy", tipAbove);
        GameButton_Item2.Explains("quest_team_power_tips_title_001", "quest_team_power_tips_desc_001", tipAbove);
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Every(Countdown.Step, SetTime);
        // A change of the tokens can only alter the colour of the price, so the rest of the row is
        // left as it is.
        whileShown.Add(ApplicationCMD.REFRESH_TOKEN, ShowPrice);
    }

    void UpdateView()
    {
        // Comes first, since the dots below and SetState both read the stored state.
        m_QuestLevelState = Level.GetLevelState(m_QuestInfo);
        foreach (var dot in Image_Points)
            dot.SetSprite(IconType.WorldMap, m_QuestLevelState == QuestLevelState.Pass ? "UI_mission_005" : "UI_mission_004");
        SetState();
        SetIconFrame();
        SetAwardItems();
        Text_Index.Content = $"{Level.Index}";
        Text_Difficulty.Content = Level.Name;
        GameButton_Item1.SceneObject.SetActive(Level.Energy > 0);
        ShowPrice();
        Text_ItemNum2.Content = $"{Level.Power}";
        // A level whose battle skill has no entry hands a null icon to ShowSprite.
        Image_Skill.ShowSprite(IconType.Buff, ConfSkill.Get(Level.BattleSkill)?.icon);
        Text_Tip.SceneObject.SetActive(IsAbovePlayer);
        Text_Tip.SetI18N("quest_mission_need_level_txt_001", Level.ConfActiveInfo.needLevel);
        // Must precede SetTime, which returns at once while this object is off. It also ends the
        // round trip between the two: when the wait is over SetTime calls UpdateView, this line
        // switches the clock off, and the inner SetTime stops.
        Rect_Time.SetActive(SecondsToWait > 0);
        SetTime();
    }

    /// <summary>
    /// Red only when the energy falls short: for a price of 10, a player with 9 sees red and one
    /// with exactly 10 sees white.
    /// </summary>
    void ShowPrice() =>
        Text_ItemNum1.Content = $"<color=#{(PlayerModel.Instance.PveEnergy < Level.Energy ? "F65356" : "FFFFFF")}>{Level.Energy}</color>";

    void SetState()
    {
        var isPassed = m_QuestLevelState == QuestLevelState.Pass;
        Rect_Working.SetActive(m_QuestLevelState == QuestLevelState.Unlock);
        Rect_Pass.SetActive(isPassed);
        Rect_Lock.SetActive(m_QuestLevelState == QuestLevelState.Lock);
        Rect_Consume.SetActive(!isPassed);
        Rect_Awards.SetActive(!isPassed);
        Text_Difficulty.SceneObject.SetActive(!isPassed);
        // Grey marks a lock that time will open. Once no wait is left, a lock keeps its normal
        // colours.
        ShaderManager.SetEffect(Rect_Lock, SecondsToWait > 0 ? ShaderType.Gray : ShaderType.None);
    }

    void SetIconFrame()
    {
        // Own frames need at least two entries, one for the passed and one for the locked image. A
        // shorter list falls back to the usual pair, because Zip would otherwise stop early and
        // leave an image with its old sprite.
        var isBoss = m_QuestInfo.IsNewbieQuest && Level.IconFrame.Length >= usualFrames.Length;
        var frames = isBoss ? Level.IconFrame : usualFrames;
        // Pairs by position: the first frame goes to the pass image, the second to the lock image,
        // and further entries are ignored.
        foreach (var (image, frame) in new[] { Image_Pass_Frame, Image_Lock_Frame }.Zip(frames))
        {
            image.SetSprite(IconType.WorldMap, frame);
            image.Transform.LocalScale = new(isBoss ? OwnFrameScale : 1);
        }
        Image_Normal_Frame.SetActive(!isBoss);
        Image_Boss_Frame.SetActive(isBoss);
    }

    void SetAwardItems()
    {
        foreach (var (i, cell) in AwardItemScripts.Index())
        {
            // The level's three lists are read by the same index. A cell beyond the end of a list
            // gets the default value: with two awards and three cells, the third receives defaults
            // and not the award of an earlier level.
            var id = Level.ItemIds.ElementAtOrDefault(i);
            cell.SetData(Level.ItemTypes.ElementAtOrDefault(i), id, Level.ItemNums.ElementAtOrDefault(i), 1000, AwardScale, 1);
        }
    }

    /// <summary>A level whose day comes while the player looks at it opens at once.</summary>
    void SetTime()
    {
        // Covers ticks before SetData and rows that have nothing to wait for.
        if (m_QuestLevelInfo == null || !Rect_Time.ActiveSelf)
            return;
        if (SecondsToWait > 0)
            Text_Time.Content = Countdown.Text(SecondsToWait);
        else
            UpdateView();
    }

    void OnItemClick()
    {
        // A level above the player also goes to the callback, because the window's OnLevelClick is
        // what names the needed level.
        if (m_QuestLevelState == QuestLevelState.Unlock || IsAbovePlayer)
            m_ItemClick?.Invoke();
        else if (SecondsToWait > 0)
            Dialogs.Toast("new_quest_UI_2", Countdown.Text(SecondsToWait));
        else if (m_QuestLevelState == QuestLevelState.Lock)
            Dialogs.Toast("level_locked");
    }
}
