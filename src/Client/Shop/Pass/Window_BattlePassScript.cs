/*
 * Shows a season's level bar, countdown and two tabs, and keeps them in step with the model.
 * initUI draws everything from the present season, while OnOpen subscribes to the messages and the
 * clock. Changes pass through UpdateData, which takes the levels and settles the offer, and then
 * UpdateView, which picks the tab and refreshes its list; that order matters because the rewards
 * list is sized from the data taken first. An update also ends in UpdateLevel, which animates the
 * bar. The countdown closes the season on screen when time runs out.
 */
using Orvex.Net;

/// <summary>A season of the pass: its level and its time above, its tasks or its rewards below.</summary>
public partial class Window_BattlePassScript : BoundWindow
{
    public enum MenuType
    {
        MT_Challengs,
        MT_Rewards,
    }

    /// <param name="IsMovePanel">The list scrolls to where the player stands.</param>
    public readonly record struct Param(MenuType MenuType, bool IsMovePanel = false);

    /// <summary>The bar makes room for the button that offers the pass.</summary>
    const float LevelBesideOffer = -160;

    Param m_Param;
    MenuType m_MenuType;
    /// <summary>
    /// Marks that the end of the season has been handled, so the countdown does so once and the
    /// offer stays hidden.
    /// </summary>
    bool m_IsFinish;
    /// <summary>
    /// The sn of the season last drawn; an init with the same sn doesn't redraw the window.
    /// </summary>
    int shownSeason;

    /// <summary>The level in progress when the bar was last drawn.</summary>
    int m_NextLevel;

    SliderProgress SliderProgress_Exp = null!;
    Text Text_Time = null!;
    SceneObject Rect_Activate = null!;

    protected override bool IsFullScreen => true;

    protected override bool MakesWayForPopUps => true;

    static BattlePassModel Model => BattlePassModel.Instance;

    /// <summary>
    /// Read afresh on each use, because an init message replaces the object.
    /// </summary>
    static BattlePassData? Pass => Model.BattlePassData;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_BattlePass, param);

    protected override void bindingData()
    {
        SliderProgress_Exp = Bind<SliderProgress>("Rect_Top/Rect_Level");
        Text_Time = Bind<Text>("Rect_Top/Rect_Time/Image_Bg/Layout_Time/Text");
        Rect_Activate = Bind<Transform>("Rect_Activate").SceneObject;
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("Rect_Top/GameButton_Help", OnHelpClick);
        BindButton("Rect_Top/Toggle_Menu/Content/Item1/Background", () => OnTabClick(MenuType.MT_Challengs));
        BindButton("Rect_Top/Toggle_Menu/Content/Item2/Background", () => OnTabClick(MenuType.MT_Rewards));
        BindButton("Rect_Activate/aniPivot/GameButton_Activate", OnActivateClick);
        BindButton("Rect_Top/Rect_Level/GameButton_Exp", OnExpClick);
        BindButton("Rect_Top/Rect_Level/Image_Level", OnLevelClick);
        InitChallengsData();
        InitRewardsData();
    }

    /// <summary>
    /// Opened without a Param, the window starts on the tasks tab and doesn't scroll.
    /// </summary>
    protected override void TakeData(object? data) => m_Param = data as Param? ?? default;

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.ShowRedDot(RedDotType.BattlePass_Challengs, Bind<RedDot>("Rect_Top/Toggle_Menu/Content/Item1/RedDotItem"));
        WhileOpen.ShowRedDot(RedDotType.BattlePass_Rewards, Bind<RedDot>("Rect_Top/Toggle_Menu/Content/Item2/RedDotItem"));
        WhileOpen.Add(ApplicationCMD.SCActivityBattlepassInit, OnSCActivityBattlepassInit);
        WhileOpen.Add(ApplicationCMD.SCActivityBattlepassUpdate, OnSCActivityBattlepassUpdate);
        WhileOpen.CountDown(SetEndTime);
        FollowChallengs();
        FollowRewards();
    }

    protected override void initUI()
    {
        // Must come before UpdateData, which reads it to decide whether the pass is still offered.
        m_IsFinish = Pass is { IsOver: true };
        SliderProgress_Exp.Stop();
        EndCelebration();
        UpdateData();
        UpdateView(m_Param.MenuType, m_Param.IsMovePanel);
        if (Pass is { } pass)
            OpenView(pass);
    }

    /// <summary>Tells the player so, if the season is over.</summary>
    /// <param name="asked">The season of the question that the player has answered; null for the present one.</param>
    static bool IsFinish(int? asked = null)
    {
        // No season counts as finished too. An answer to a question about season 7 is refused once
        // season 8 is present, even though season 8 is running.
        if (Pass is { IsOver: false } pass && (asked ?? pass.Sn) == pass.Sn)
            return false;
        Dialogs.Toast("ui_battlepass_closed_title");
        return true;
    }

    static void OnActivateClick()
    {
        if (!IsFinish())
            WindowManager.ShowWindow(WindowType.Window_BattlePassGift);
    }

    static void ShowTip(Transform button, float below, string title, string text) =>
        TipManager.ShowCommonTip(title, text, button.Beside(new(0, -below)), 0.5f);

    static void ShowMissingPoints(Transform button, float below, [TextKey] string title, [TextKey] string text)
    {
        // At the top there is no next level to count towards, so both buttons give the same tip
        // there. Below it the missing points are held at 0 or more.
        if (Pass is { IsAtTop: true })
            ShowTip(button, 1.8f, TextOf("ui_battlepass_tip_points_desc_maxlevel"), TextOf("ui_battlepass_tip_level_desc_maxlevel"));
        else if (Pass is { } pass)
            ShowTip(button, below, TextOf(title), TextOf(text, Math.Max(0, pass.NextLevel.ReqExp - pass.Exp)));
    }

    void OpenView(BattlePassData pass)
    {
        shownSeason = pass.Sn;
        if (pass.BattlepassTemplate is { } template)
            Bind<Text>("Rect_Top/Title/Text").Content = TextOf(template.name);
        ShowLevel(pass);
        // What is left at the top is for the next season.
        if (pass.StoreExp > 0 && !pass.IsAtTop)
            Window_BattlePassTwiceNotarizeScript.Open(
                new(
                    TextOf("ui_battlepass_expired_point_title"),
                    TextOf("ui_battlepass_expired_point_content", pass.StoreExp),
                    pass.StoreExp,
                    static () => Net.Send(new CSActivityBattlepassGainStoreExp(), true)
                )
            );
    }

    /// <summary>
    /// Draws the bar without animation. With 4 levels reached and 30 of 100 points it reads 5,
    /// 30/100 and is filled to 0.3. At the top the required points are 0, so the bar is set full
    /// instead of dividing by them.
    /// </summary>
    void ShowLevel(BattlePassData pass)
    {
        var bar = SliderProgress_Exp;
        bar.Stop();
        m_NextLevel = pass.Level + 1;
        bar.Text_Level!.Content = $"{(pass.IsAtTop ? pass.Level : m_NextLevel)}";
        bar.Text_Value!.Content = pass.IsAtTop ? TextOf("ui_battlepass_expbar_txt_maxlevel") : $"{pass.Exp}/{pass.NextLevel.ReqExp}";
        bar.Slider!.Value = pass.IsAtTop ? 1 : (float)pass.Exp / pass.NextLevel.ReqExp;
    }

    /// <summary>Fills the bar once for each level that was completed since it was last drawn.</summary>
    void UpdateLevel(BattlePassData pass)
    {
        // If the bar stood at level 5 and the player now has 6 levels, this takes 5, 6 and 7: the
        // first two fill completely and 7 fills to Exp. The labels passed on are 6 and 7, as 5 is
        // already showing. At the top there is no level after the last, so the list ends with a
        // full one.
        var levels = pass.GetBattlepassLevelInfos().FindAll(level => level.Level >= m_NextLevel && level.Level <= pass.Level + 1);
        if (levels.Count == 0)
            return;
        // Moved on before the animation ends, so an update arriving meanwhile doesn't count the
        // same levels again.
        m_NextLevel = pass.Level + 1;
        SliderProgress_Exp.Play(
            levels.ConvertAll(level => level.Level > pass.Level ? pass.Exp : level.ReqExp),
            levels.ConvertAll(static level => level.ReqExp),
            [.. levels.Skip(1).Select(static level => level.Level)],
            () => ShowLevel(pass)
        );
    }

    void UpdateData()
    {
        Pass?.UpdateRedPoint();
        UpdateRewardsData();
        var isOffered = !Model.IsPayFlag && !m_IsFinish;
        Rect_Activate.SetActive(isOffered);
        var level = SliderProgress_Exp.Transform;
        level.AnchoredPosition = level.AnchoredPosition with { X = isOffered ? LevelBesideOffer : 0 };
    }

    void UpdateView(MenuType menu, bool isMovePanel)
    {
        // Set before the two refreshes below, which compare it with their own tab; the one that
        // doesn't match returns at once.
        m_MenuType = menu;
        var isRewards = menu == MenuType.MT_Rewards;
        Bind<Transform>("Rect_ListView/Rect_Challengs").SceneObject.SetActive(!isRewards);
        Bind<Transform>("Rect_ListView/Rect_Rewards").SceneObject.SetActive(isRewards);
        Bind<Toggle>("Rect_Top/Toggle_Menu/Content/Item1").SetQuietly(!isRewards);
        Bind<Toggle>("Rect_Top/Toggle_Menu/Content/Item2").SetQuietly(isRewards);
        RefreshChallengs(isMovePanel);
        RefreshRewards(isMovePanel);
    }

    void SetEndTime()
    {
        if (Pass is not { } pass)
            return;
        var seconds = (int)Countdown.SecondsUntil(pass.EndTime);
        Text_Time.Content =
            seconds > 0 ? TextOf("event_quest_end_time_001") + TimeHelper.ToTimeText4(seconds) : TextOf("event_quest_end_txt_001");
        // Passes once, when time runs out with the window open. UpdateData then withdraws the
        // offer, and a player on the tasks is moved to the rewards, which can be claimed after the
        // end.
        if (seconds > 0 || m_IsFinish)
            return;
        m_IsFinish = true;
        UpdateData();
        if (m_MenuType == MenuType.MT_Challengs)
            UpdateView(MenuType.MT_Rewards, isMovePanel: true);
    }

    void OnSCActivityBattlepassInit()
    {
        if (Pass?.Sn != shownSeason)
            initUI();
    }

    void OnSCActivityBattlepassUpdate()
    {
        // Fetches the new levels before the lists are redrawn. The scroll position is kept, since
        // an update can arrive while the player is reading.
        UpdateData();
        UpdateView(m_MenuType, isMovePanel: false);
        if (Pass is { } pass)
            UpdateLevel(pass);
    }

    void OnTabClick(MenuType menu)
    {
        // IsFinish shows a toast, so it is asked last, and just for the tasks tab. The rewards tab
        // stays open to the player after the season ends.
        if (menu != m_MenuType && (menu == MenuType.MT_Rewards || !IsFinish()))
            UpdateView(menu, isMovePanel: true);
    }

    void OnHelpClick() =>
        ShowTip(
            Bind<Transform>("Rect_Top/GameButton_Help"),
            3.5f,
            TextOf("ui_battlepass_tip_feature_title"),
            TextOf("ui_battlepass_tip_feature_desc")
        );

    void OnExpClick() =>
        ShowMissingPoints(
            Bind<Transform>("Rect_Top/Rect_Level/GameButton_Exp"),
            1.5f,
            "ui_battlepass_tip_points_title",
            "ui_battlepass_tip_points_desc"
        );

    void OnLevelClick() =>
        ShowMissingPoints(
            Bind<Transform>("Rect_Top/Rect_Level/Image_Level"),
            1.3f,
            "ui_battlepass_tip_level_title",
            "ui_battlepass_tip_level_desc"
        );
}
