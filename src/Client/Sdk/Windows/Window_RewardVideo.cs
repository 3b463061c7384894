/*
 * Shows how many videos the player has watched today, what the chest holds, and either a watch
 * button or the time left until the next video. The number of videos needed comes from AdvertRules
 * in initUI; the number watched is read from PlayerModel at each use. Look, which the base class
 * repeats while the window is open, swaps the two buttons. The chest sends its request once enough
 * videos are watched and otherwise explains itself.
 */
using Orvex.Net;

/// <summary>The daily videos: a reward for each of them, and a chest for many.</summary>
public class Window_RewardVideo : AdvertWindow
{
    const string ShownSetting = "RewardVideoShow";
    const int SwitchedEvent = 440008;

    /// <summary>Videos a day that open the chest.</summary>
    float baseAdTimes;
    Slider progress = null!;
    Text progressText = null!;
    Text subtitle = null!;
    Text rules = null!;
    Text waitText = null!;
    GameButton box = null!;
    GameButton ok = null!;
    GameButton wait = null!;
    SceneObject light = null!;
    SceneObject cell = null!;
    Transform content = null!;
    Toggle checkToggle = null!;

    protected override AdType Kind => AdType.AdTower;

    static int Watched => PlayerModel.Instance.videoAdverBoxDay;

    /// <summary>
    /// Means something only after initUI has read baseAdTimes; before that the limit is 0 and the
    /// chest would count as ready.
    /// </summary>
    bool IsBoxReady => Watched >= baseAdTimes;

    protected override void bindingData()
    {
        progress = Bind<Slider>("Image_RaidEnergyBg");
        progressText = Bind<Text>("Image_RaidEnergyBg/Text_RaidEnergy");
        subtitle = Bind<Text>("Rect_Top/Text");
        rules = Bind<Text>("Layout_Tip/Text");
        wait = Bind<GameButton>("GameButton_Wait");
        waitText = Bind<Text>("GameButton_Wait/Text");
        light = Bind<SceneObject>("box_effect_reward_light");
        content = Bind<Transform>("Rect_Rewards/Content");
        cell = Bind<SceneObject>("RewardItem");
        checkToggle = Bind<Toggle>("Spam");
        // A missing setting counts as on. The saved state is set before SetShown is attached, so
        // that restoring it isn't stored and reported as the player's own switch.
        checkToggle.IsOn = SettingsStore.GetInt(ShownSetting, 1) == 1;
        checkToggle.OnValueChanged.Add(SetShown);
        ok = BindWatchButton("GameButton_Ok");
        box = BindButton("box", OpenBox);
        BindButton("Layout_Tip/Image_Icon", () => ShowTipAbove(box, 1.5f, "", "ad_video_rules_txt"));
        BindButton("Rect_Top/GameButton_Close", () =>
        {
            SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
            closeUI();
        });
        // Both stay hidden until Look has read the countdown and shows one of them.
        ok.SceneObject.SetActive(false);
        wait.SceneObject.SetActive(false);
    }

    protected override void initUI()
    {
        baseAdTimes = AdvertRules.VideosToBox;
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Win);
        // Without the chest's row the rewards, the bar and the texts aren't filled, but
        // baseAdTimes is already set, so the chest button still compares with the right number.
        if (ConfDrops.Get(AdvertRules.ChestDrop) is not { } drop)
            return;
        ShowRewards(drop);
        // baseAdTimes is a float to keep the fraction: 3 videos of 10 give 0.3, where whole
        // numbers would give 0.
        progress.Value = Watched / baseAdTimes;
        progressText.SetI18N("raids_rank_panel_desc_002", Watched, baseAdTimes);
        subtitle.SetI18N("video_addition_gettip", baseAdTimes);
        light.SetActive(IsBoxReady);
        rules.SetI18N("video_eachclick_tip");
    }

    protected override void OnClose()
    {
        base.OnClose();
        LogHub.Info("Window_RewardVideo====OnClose");
    }

    protected override void Look()
    {
        var seconds = CommonUtil.GetRewardVideoEndTime();
        wait.SceneObject.SetActive(seconds > 0);
        ok.SceneObject.SetActive(seconds <= 0);
        // The base class only turns the spinner on the watch button, which is hidden during the
        // countdown, so its check waits until the time is up.
        if (seconds > 0)
            waitText.Content = TimeHelper.ToTimeText4(seconds);
        else
            base.Look();
    }

    protected override void Watch()
    {
        base.Watch();
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Click);
    }

    void ShowRewards(ConfDrops drop)
    {
        // Cells of an earlier filling go first, or the rewards would show twice. The copy is
        // needed because destroying changes the list.
        foreach (var old in content.Children.ToArray())
            EngineObject.DestroyNow(old.SceneObject);
        foreach (var (resource, _) in DropHelper.Resources(drop))
            AddCell(BonusType.Resource, resource);
        foreach (var item in drop.sureItem)
            AddCell(BonusType.Item, item);
        foreach (var hero in drop.sureHero)
            AddCell(BonusType.Hero, hero);
        foreach (var troop in drop.sureTroop)
            AddCell(BonusType.Troop, troop);
    }

    void AddCell(int kind, int id)
    {
        var item = new RewardUIItem();
        item.Init(content, cell);
        item.FillData(kind, id);
    }

    void OpenBox()
    {
        if (IsBoxReady)
            Net.Send(new CSObtainVideoAdverBoxReward(), false);
        else
            ShowTipAbove(box, 1, "video_addition_chest_name", "video_addition_chest_tips");
    }

    static void SetShown(bool isOn)
    {
        SettingsStore.SetInt(ShownSetting, isOn ? 1 : 0);
        DataCollectionManager.Instance.LoadFbAdCollection(SwitchedEvent, isOn ? "1" : "0");
    }

    static void ShowTipAbove(GameButton button, float height, string title, string text)
    {
        var position = button.Transform.Position;
        // The height also decides the place across: the rules icon passes 1.5 and gets its tip at
        // X 0, while the chest passes 1 and keeps the button's own X.
        TipManager.ShowCommonTip(TextOf(title), TextOf(text), new(height > 1 ? 0 : position.X, position.Y + height), 0.5f);
    }
}
