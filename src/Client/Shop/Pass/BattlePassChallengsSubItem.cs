/// <summary>The card of one task.</summary>
public class BattlePassChallengsSubItem : Follower
{
    const float AdvertLookSeconds = 0.5f;

    // The template sets these.
    public Text Text_Name = null!;
    public Image Image_Icon = null!;
    public SceneObject Rect_None = null!;
    public Text Text_Progress = null!;
    public Slider Slider_Progress = null!;
    public Text Text_Desc = null!;
    public Text Text_Exp = null!;
    public GameButton GameButton_Watch = null!;
    public SceneObject Rect_WatchRotator = null!;
    public GameButton GameButton_Complete = null!;
    public SceneObject Rect_Complete = null!;
    public GameButton GameButton_Help4 = null!;

    /// <summary>
    /// This and the two fields below are set by SetData, which must run before a button is tapped,
    /// as the handlers use them without a check.
    /// </summary>
    BattlepassQuestInfo m_BattlepassQuestInfo = null!;
    AdvertSteps advert = null!;
    Action m_Complete = null!;

    public void SetData(AdvertSteps steps, BattlepassQuestInfo quest, Action onComplete)
    {
        advert = steps;
        m_BattlepassQuestInfo = quest;
        m_Complete = onComplete;
        var conf = quest.Conf;
        // Capped for display: a process of 12 towards 10 reads 10/10.
        var progress = Math.Min(quest.Process, conf.objectiveValue);
        // A task is unreached, claimable or claimed. The last has no flag of its own: it is
        // reached but can no longer be claimed.
        var isClaimed = quest.IsReached && !quest.CanClaim;
        var isAdvert = conf.objectiveType == (int)Deed.AdvertWatched;
        Text_Name.Content = TextOf(conf.name);
        // Looks among the pass's own icons first and falls back to the item icons when there is
        // none by that name.
        Image_Icon.Sprite = AssetManager.Instance.LoadSpriteItem(IconType.BattlePassIcon, conf.icon)
            ?? AssetManager.Instance.LoadSpriteItem(IconType.Item, conf.icon);
        Text_Progress.Content = isClaimed ? TextOf("ui_battlepass_challenges_task_completed") : $"{progress}/{conf.objectiveValue}";
        // A reached task fills the bar without a division. Otherwise 3 of 4 gives 0.75; the cast
        // keeps the fraction.
        Slider_Progress.Value = quest.IsReached ? 1 : (float)progress / conf.objectiveValue;
        Text_Desc.Content = TextOf(conf.description);
        Text_Exp.Content = $"{conf.rewardExpCount}";
        // The description gives way while the reward can be claimed.
        Text_Desc.SceneObject.SetActive(!quest.CanClaim);
        // An advert task shows the watch button until it is reached, then the complete button, and
        // Rect_None only once it is claimed. Other tasks show Rect_None throughout.
        Rect_None.SetActive(!isAdvert || isClaimed);
        GameButton_Watch.SceneObject.SetActive(isAdvert && !quest.IsReached);
        GameButton_Complete.SceneObject.SetActive(quest.CanClaim);
        Rect_Complete.SetActive(isClaimed);
        // Must follow the switching of the watch button, whose active state it reads. Calling it
        // here spares a new card the wait for the next timed look.
        ShowReadiness();
    }

    public Vector3 GetExpIconPos() => Text_Exp.Transform.Position;

    protected override void OnCreate()
    {
        // The handlers are added once and read the fields when tapped, so a card given another
        // task by SetData uses the new callback without being wired again.
        GameButton_Complete.onEnableClick.Add(() => m_Complete());
        GameButton_Watch.onEnableClick.Add(() => advert.Watch());
        GameButton_Help4.onEnableClick.Add(OnHelp4Click);
    }

    /// <summary>
    /// Whether an advert is ready can change while the card is on view, so it is asked again every
    /// half second.
    /// </summary>
    protected override void Follow(Subscriptions whileShown) => whileShown.Every(AdvertLookSeconds, ShowReadiness);

    void ShowReadiness()
    {
        // Cards without a watch button skip the question, so the rotator changes only for an
        // advert task still to be done. It shows as long as no advert is ready.
        if (GameButton_Watch.SceneObject.ActiveSelf)
            Rect_WatchRotator.SetActive(!AdManager.IsReadyFor(AdType.BattlePass));
    }

    void OnHelp4Click()
    {
        // Reads the task at the time of the tap, so the points named are those of the task now on
        // the card.
        TipManager.ShowCommonTip(
            TextOf("ui_battlepass_tip_points_title"),
            TextOf("ui_battlepass_tip_task_desc", m_BattlepassQuestInfo.Conf.rewardExpCount),
            GameButton_Help4.Beside(new(0, 1)),
            0.5f
        );
    }
}
