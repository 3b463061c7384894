/// <summary>What the race pays a band of ranks, or everybody who wins all levels of a difficulty.</summary>
public class QuestMonthRaceAwardItemScript : ContestAwardRow
{
    public void SetData(MonthRewardInfo reward, int curRank)
    {
        // A prize for all levels has no band of ranks, so it takes a fixed title and a help text
        // instead of ShowBand.
        if (reward.RewardType == RacePrize.ForAllLevels)
        {
            Text_Title.SetI18N("event_quest_tier_reward_tips_title_001");
            Image_Bg.SetSprite(IconType.Monthly, "Ui_Monthly-contest_frame_014");
            OfferHelp(true, "event_quest_tier_reward_tips_desc_001");
        }
        else
            ShowBand(reward.RankMax, reward.RankMin, curRank);
        // A drop id without a row still calls SetAwardItems, with an empty list.
        SetAwardItems(ConfDrops.Get(reward.DropId) is { } drop ? PrizesOf(drop) : []);
    }

    /// <summary>
    /// The tuples are type, id and amount. Avatars are listed without amounts, so each counts as 1.
    /// </summary>
    static IEnumerable<(int, int, int)> PrizesOf(ConfDrops drop) =>
        [
            .. Things(BonusType.Hero, drop.sureHero, drop.sureHeroNum),
            .. Things(BonusType.Troop, drop.sureTroop, drop.sureTroopNum),
            .. drop.avatarDrop.Select(static avatar => (BonusType.Avatar, avatar, 1)),
            .. Prizes(DropHelper.Resources(drop)),
            .. Things(BonusType.Item, drop.sureItem, drop.itemNum),
        ];

    /// <summary>
    /// Zip pairs by position and stops at the shorter array: ids 7 and 8 with the single amount 2
    /// give only 7, twice.
    /// </summary>
    static IEnumerable<(int, int, int)> Things(int type, int[] ids, int[] amounts) => ids.Zip(amounts, (id, amount) => (type, id, amount));
}
