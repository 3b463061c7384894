/*
 * Runs the rewards tab: a list of two head rows and a row per level, and a bar that previews the
 * paid reward of a coming milestone. UpdateRewardsData fetches the levels and must run before
 * RefreshRewards, which sizes the list from them. Scrolling moves the preview through
 * OnRewardsSnapNearestChanged and FollowList. Buying goes from BuyLevel through a confirmation to
 * the server, and the reply starts a timed chain of MoveOn, PlayLuckEffect and EndCelebration,
 * during which a blocker is active.
 */
using Orvex.Net;

// The track of levels, the bar below it that shows off what is to come, and the buying of a level.
public partial class Window_BattlePassScript
{
    /// <summary>
    /// Levels start at row 2. With levels numbered from 1 without gaps, level n is on row n + 1,
    /// which the scrolling sums below rely on.
    /// </summary>
    const int HeadRows = 2;
    const int FirstScrolledLevel = 4;
    const int FirstReviewRow = 5;
    const float CelebrationSeconds = 2;
    const float SnapSeconds = 0.35f;
    const float LuckDelay = 0.15f;
    const float LuckSeconds = 0.25f;

    ListView ListView_Rewards = null!;
    SceneObject Rect_RewardsUnlockEffect = null!;
    SceneObject Rect_ModalBlocker = null!;
    List<BattlepassLevelInfo> m_BattlepassLevelInfos = [];
    /// <summary>
    /// Can run ahead of m_CurReviewLevel: a click on the bar advances this index and leaves the
    /// level alone until the list moves or refreshes.
    /// </summary>
    int m_ReviewLevelsIndex;
    int m_CurReviewLevel;
    int m_ReceivedLevel;
    bool m_IsLuckEffect;

    /// <summary>The row whose button bought a level. Its object may show another level by the time the answer comes.</summary>
    int buyingRow;

    static List<int> ReviewLevels => Pass?.ReviewLevels ?? [];

    /// <summary>
    /// An index beyond the end falls back to the first milestone, and an empty list gives level 0.
    /// </summary>
    static int GetCurReviewLevel(int index) => ReviewLevels.ElementAtOrDefault(index < ReviewLevels.Count ? index : 0);

    void InitRewardsData()
    {
        Rect_RewardsUnlockEffect = Bind<Transform>("effect_UI_unlock_2").SceneObject;
        Rect_ModalBlocker = Bind<Transform>("Rect_ModalBlocker").SceneObject;
        BindButton("Rect_ListView/Rect_Rewards/Rect_Bottom/Rect_Content", OnRewardsBottomClick);
        ListView_Rewards = Bind<ListView>("Rect_ListView/Rect_Rewards/ListView");
        ListView_Rewards.Begin(0, OnRewardsItemByIndex);
        ListView_Rewards.NearestChanged = (_, row) => OnRewardsSnapNearestChanged(row.Index);
    }

    void FollowRewards()
    {
        WhileOpen.Add(ApplicationCMD.SCActivityBattlepassGainLevelReward, OnSCActivityBattlepassGainLevelReward);
        WhileOpen.Add(ApplicationCMD.SCActivityBattlepassBuyLevelExp, OnSCActivityBattlepassBuyLevelExp);
        WhileOpen.Add(ApplicationCMD.SCActivityBattlepassGainStoreExp, () => RefreshRewards(isMovePanel: true));
        WhileOpen.EachFrame(ListView_Rewards.UpdateDistances);
    }

    void UpdateRewardsData()
    {
        m_BattlepassLevelInfos = Model.GetBattlepassLevelInfos();
        // Starts the preview from the player's own level; RefreshRewards then moves it to the row
        // in view unless it scrolls.
        m_ReviewLevelsIndex = Pass?.GetReviewLevelsIndex(Pass.Level) ?? 0;
        m_CurReviewLevel = GetCurReviewLevel(m_ReviewLevelsIndex);
    }

    void RefreshRewards(bool isMovePanel)
    {
        if (m_MenuType != MenuType.MT_Rewards)
            return;
        ListView_Rewards.FinishSnap();
        ListView_Rewards.SetCount(m_BattlepassLevelInfos.Count + HeadRows, keepPlace: true);
        // Scrolls so that a little of what has been passed stays visible: at level 10, on row 11,
        // the list starts from row 9, which is level 8. Below level 4 it starts from the head.
        if (isMovePanel)
            ListView_Rewards.ShowFrom(Pass is { Level: >= FirstScrolledLevel } pass ? pass.Level - 1 : 0);
        else if (ListView_Rewards.Nearest >= 0)
            FollowList(ListView_Rewards.Nearest);
        UpdateRewardsBottom(m_CurReviewLevel);
    }

    ListItem OnRewardsItemByIndex(ListView view, int index)
    {
        var row = view.Take(
            index == 0 ? "Item0"
            : index == 1 ? "Item1"
            : "Item2"
        );
        // The head row sells the first level. Both kinds of row pass on their index, not their
        // object, so that MoveOn can look the row up again later.
        if (index == 1)
            row.GetComponent<BattlePassRewardsItem1>()!.SetData(Pass, () => BuyLevel(index));
        else if (index >= HeadRows && Pass is { } pass)
        {
            var level = m_BattlepassLevelInfos[index - HeadRows];
            row.GetComponent<BattlePassRewardsItem2>()!
                .SetData(
                    pass,
                    level,
                    m_ReceivedLevel,
                    () => Net.Send(new CSActivityBattlepassGainLevelReward { level = level.Level }, true),
                    () => BuyLevel(index),
                    m_IsLuckEffect
                );
        }
        return row;
    }

    void UpdateRewardsBottom(int level)
    {
        if (Pass?.GetBattlepassLevelInfo(level).Conf is not { } row)
            return;
        var cell = Bind<AwardItemScript1>("Rect_ListView/Rect_Rewards/Rect_Bottom/Rect_Content/Item/AwardItem");
        cell.SetData(row.battlePassRewardType, row.battlePassRewardId, row.battlePassRewardCount, 0, 1.2f, 4);
        // An avatar is named from its own table. Other rewards take the name from the cell, so
        // SetData above has to come first.
        var name =
            row.battlePassRewardType == BonusType.Avatar && ConfHeadPhoto.Get(row.battlePassRewardId) is { } avatar
                ? TextOf(avatar.name)
                : cell.ItemName;
        Bind<Text>("Rect_ListView/Rect_Rewards/Rect_Bottom/Rect_Content/Text_Value")
            .SetI18N("ui_battlepass_rewards_levelreview", row.level, name, row.battlePassRewardCount);
        Bind<Transform>("Rect_ListView/Rect_Rewards/Rect_Bottom/Rect_Content/Item/effect_itemBG_R")
            .SceneObject.SetActive(row.battlePassUIFlag == 1);
    }

    void OnRewardsSnapNearestChanged(int row)
    {
        // The bar is redrawn even if the milestone is the same, because a click may have left
        // another level showing. The slide plays just for a change of milestone.
        var shown = m_CurReviewLevel;
        FollowList(row);
        UpdateRewardsBottom(m_CurReviewLevel);
        if (m_CurReviewLevel == shown)
            return;
        var slide = Bind<UTweenPosition>("Rect_ListView/Rect_Rewards/Rect_Bottom/Rect_Content");
        slide.ResetToBeginning();
        slide.PlayForward();
    }

    /// <summary>Shows off the next milestone after the row in view.</summary>
    void FollowList(int row)
    {
        // Row 12 holds level 11, so with milestones 10, 20 and 30 the bar shows 20. Rows below 5,
        // and rows without a level, count as level 0 and give the first milestone.
        var inView = row < FirstReviewRow ? null : m_BattlepassLevelInfos.ElementAtOrDefault(row - HeadRows);
        m_ReviewLevelsIndex = Pass?.GetReviewLevelsIndex(inView?.Level ?? 0) ?? 0;
        m_CurReviewLevel = GetCurReviewLevel(m_ReviewLevelsIndex);
    }

    void OnRewardsBottomClick()
    {
        var level = GetCurReviewLevel(m_ReviewLevelsIndex);
        // Level + 3 is two rows past the milestone's own, where FollowList already picks the
        // following one. The cap is the last milestone's row: with 10, 20 and 30, a click on 10
        // goes to row 13 and one on 30 to row 31.
        ListView_Rewards.SnapTo(Math.Min(ReviewLevels.LastOrDefault() + 1, level + 3));
        UpdateRewardsBottom(level);
        // Advancing here lets repeated clicks walk through the milestones; at the last one the
        // index stays.
        if (m_ReviewLevelsIndex + 1 < ReviewLevels.Count)
            m_ReviewLevelsIndex++;
    }

    void OnSCActivityBattlepassGainLevelReward(object? reply)
    {
        // Set around this one refresh, so that rows filled later by scrolling don't present the
        // reward as new again.
        m_ReceivedLevel = (reply as SCActivityBattlepassGainLevelReward)?.level ?? 0;
        RefreshRewards(isMovePanel: false);
        m_ReceivedLevel = 0;
    }

    void BuyLevel(int row)
    {
        if (Pass is not { } pass || IsFinish())
            return;
        buyingRow = row;
        var next = pass.NextLevel;
        // Pays for the points still missing: with 30 of 100 points, the price is for 70. The
        // amount is fixed when the question opens.
        var cost = next.PriceFrom(pass.Exp);
        WindowManager.ShowWindow(
            WindowType.Window_TwiceTokenConfirm1,
            new Window_TwiceTokenConfirm1Script.Param
            {
                TitleText = TextOf("pay_confirm_title_001"),
                DescText = TextOf("ui_battlepass_buylevel_desc", next.ReqExp - pass.Exp, next.Level),
                NeedGemNum = cost,
                Action_Confirm = () =>
                {
                    // The season may have ended or been replaced while the question was open, so
                    // its sn is checked again before gems are spent.
                    if (!IsFinish(pass.Sn))
                        Prices.PayGems(
                            cost,
                            static () => Net.Send(new CSActivityBattlepassBuyLevelExp(), true),
                            static () => Open(new(MenuType.MT_Rewards))
                        );
                },
            }
        );
    }

    void OnSCActivityBattlepassBuyLevelExp()
    {
        // Switched off and on again so that the effect restarts if it is still active from an
        // earlier purchase.
        Rect_RewardsUnlockEffect.SetActive(false);
        Rect_RewardsUnlockEffect.SetActive(true);
        Rect_ModalBlocker.SetActive(true);
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Hero_Level_Up_Fanfares);
        WhileOpen.After(CelebrationSeconds, MoveOn);
    }

    void MoveOn()
    {
        Rect_RewardsUnlockEffect.SetActive(false);
        // Looks among the rows now shown; if the bought one has scrolled out of sight, its unlock
        // animation is skipped.
        if (ListView_Rewards.Shown.FirstOrDefault(row => row.Index == buyingRow) is { } bought)
            bought.Transform.Find("Rect_Bottom")!.GetComponent<BattlePassBuyBar>()!.PlayUnlock();
        var snaps = Pass is { Level: > 2 };
        // Moves one row on, but no further than the last: with 50 levels the rows run from 0 to
        // 51, which is Count + 1.
        if (snaps)
            ListView_Rewards.SnapTo(Math.Min(ListView_Rewards.Nearest + 1, m_BattlepassLevelInfos.Count + 1));
        WhileOpen.After(snaps ? SnapSeconds : LuckDelay, PlayLuckEffect);
    }

    void PlayLuckEffect()
    {
        // Raised for this refresh alone. Of the rows filled by it, the one that now sells the next
        // level plays the effect.
        m_IsLuckEffect = true;
        RefreshRewards(isMovePanel: false);
        m_IsLuckEffect = false;
        WhileOpen.After(LuckSeconds, EndCelebration);
    }

    /// <summary>
    /// Also called by initUI, so that a celebration cut short doesn't leave the blocker over the
    /// window.
    /// </summary>
    void EndCelebration()
    {
        Rect_RewardsUnlockEffect.SetActive(false);
        Rect_ModalBlocker.SetActive(false);
    }
}
