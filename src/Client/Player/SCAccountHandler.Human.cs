// The player's own record: only the fields that a message carries have changed.
public partial class SCAccountHandler
{
    /// <summary>
    /// The Specified flag decides, not the value: a field sent as 0 is written as 0, and one that
    /// was not sent leaves the player's value alone. The amounts are written first, and the general
    /// notification goes out last.
    /// </summary>
    public static void OnSCHumanUpdate(object message)
    {
        var human = ((SCHumanUpdate)message).human;
        var player = PlayerModel.Instance;
        UpdateAmounts(human, player);
        if (human.addPveEnergyTimeSpecified)
            player.SetLastPveEnergyTime(human.addPveEnergyTime);
        if (human.addRaidEnergyTimeSpecified)
            player.SetLastRaidEnergyTime(human.addRaidEnergyTime);
        if (human.addBossEnergyTimeSpecified)
            player.SetLastBossEnergyTime(human.addBossEnergyTime);
        // The presence of a level counts as a level-up; it is not compared with the old one. The
        // new level is stored before LevelUp runs and before the message is queued, so both come
        // after the change.
        if (human.levelSpecified)
        {
            player.SetLevel(human.level);
            player.LevelUp();
            player.IsLevelUp = true;
            MessageQueueManager.Instance.AddMessage(MessageQueueType.LevelUp);
            // Hands the current bought amount back to its setter now that the level has changed.
            // If the message also carries a new amount, the write further down replaces this one.
            player.SetHeroBagAmount(player.BuyHeroBagAmount);
            SDKManager.Instance!.SubmitData(SDKConstants.EVENT_LEVEL_UP, "", "", "", "");
        }
        if (human.nameSpecified)
            player.SetUserName(human.name);
        if (human.medalSpecified)
            player.SetMedal(human.medal);
        if (human.defendTeamIdSpecified)
            EditTeamNewModel.Instance.DefendTeamId = human.defendTeamId;
        if (human.buyHeroBagAmountSpecified)
            player.SetHeroBagAmount(human.buyHeroBagAmount);
        if (human.freeCnTimesSpecified)
            player.SetFreeCnTimes(human.freeCnTimes);
        if (human.imageIdSpecified)
            player.SetUserImage(human.imageId);
        UpdateVip(human, player);
        if (human.avatarInfoSpecified)
            PlayerAvatarModel.Instance.SetAvatarInfo(human.avatarInfo);
        if (human.totalPaySpecified)
            player.SetTotalCost(human.totalPay);
        // This energy is not among those in UpdateAmounts, so it is written only after the level
        // and the VIP fields.
        if (human.babelEnergySpecified)
            player.UpDateTokNum(TokenType.BT, human.babelEnergy);
        if (human.addBabelEnergyTimeSpecified)
            player.SetLastBTEnergyTime(human.addBabelEnergyTime);
        // Sent once for each message, whichever fields it held. It must stay behind the last
        // write, or listeners would read a half-updated player.
        NotificationManager.Instance.Notify(ApplicationCMD.SCHumanUpdate);
    }

    /// <summary>
    /// Starts the record afresh and then fills it through the same method as a later update. Unlike
    /// that update, it sends no notification itself.
    /// </summary>
    public void OnSCHumanRecordInit(object message)
    {
        var record = ((SCHumanRecordInit)message).humanRecord;
        // Both clears have to come before UpdateRecord, which would otherwise have its new values
        // wiped.
        PlayerAvatarModel.Instance.ClearAcatarInfoList();
        PlayerModel.Instance.ClearRecords();
        UpdateRecord(record, PlayerModel.Instance);
    }

    /// <summary>
    /// Clears nothing first: a flagged field that is missing from the message keeps its earlier
    /// value. Listeners are told after the whole record is written.
    /// </summary>
    public void OnSCHumanRecordUpdate(object message)
    {
        UpdateRecord(((SCHumanRecordUpdate)message).humanRecord, PlayerModel.Instance);
        NotificationManager.Instance.Notify(ApplicationCMD.SCHumanRecordUpdate);
    }

    /// <summary>
    /// Two fields go by other names among the tokens: iron is kept as Mineral and diamond as Gem.
    /// Each amount is written by itself, so a message with food alone touches no other token.
    /// </summary>
    static void UpdateAmounts(DHuman human, PlayerModel player)
    {
        if (human.foodSpecified)
            player.UpDateTokNum(TokenType.Food, human.food);
        if (human.ironSpecified)
            player.UpDateTokNum(TokenType.Mineral, human.iron);
        if (human.recruitSpecified)
            player.UpDateTokNum(TokenType.Recruit, human.recruit);
        if (human.diamondSpecified)
            player.UpDateTokNum(TokenType.Gem, human.diamond);
        if (human.expSpecified)
            player.UpDateTokNum(TokenType.Exp, human.exp);
        if (human.pveEnergySpecified)
            player.UpDateTokNum(TokenType.PveEnergy, human.pveEnergy);
        if (human.raidEnergySpecified)
            player.UpDateTokNum(TokenType.RaidEnergy, human.raidEnergy);
        if (human.bossEnergySpecified)
            player.UpDateTokNum(TokenType.BossEnergy, human.bossEnergy);
        if (human.oreSpecified)
            player.UpDateTokNum(TokenType.Ore, human.ore);
    }

    static void UpdateVip(DHuman human, PlayerModel player)
    {
        if (human.vipExpireTimeSpecified)
        {
            // IsVip is read before the new expiry time is stored, so listeners learn what the
            // player was before this message. With the two lines swapped, the argument would be
            // read after the change.
            NotificationManager.Instance.Notify(ApplicationCMD.VIPBUYSUCCESS, player.IsVip);
            player.SetVipExpireTime(human.vipExpireTime);
        }
        if (human.lastVipRewardTimeSpecified)
            player.SetLastVipRewardTime(human.lastVipRewardTime);
        if (human.vipSnSpecified)
        {
            // Here the order is the other way round: the number is stored first, so a listener
            // finds the same value in the player as in the argument.
            player.SetVipSn(human.vipSn);
            NotificationManager.Instance.Notify(ApplicationCMD.VIPUPDATE, human.vipSn);
        }
    }

    /// <summary>
    /// Serves both the first record and later changes, so it must not assume that the old values
    /// were cleared.
    /// </summary>
    static void UpdateRecord(DHumanRecord record, PlayerModel player)
    {
        if (record.normalMissionIdSpecified)
            player.SetNormalMissionId(record.normalMissionId);
        if (record.hardMissionIdSpecified)
            player.SetHardMissionId(record.hardMissionId);
        if (record.highestTrophiesSpecified)
            player.SetHighestTrophies(record.highestTrophies);
        if (record.mostPowerfulHeroSpecified)
            player.SetMostPowerfulHero(record.mostPowerfulHero);
        if (record.highestComboSpecified)
            player.SetHighestCombo(record.highestCombo);
        if (record.raidWinsSpecified)
            player.SetRaidWins(record.raidWins);
        if (record.titansDefeatedSpecified)
            player.SetTitansDefeated(record.titansDefeated);
        if (record.strongestTitansDefeatedSpecified)
            player.SetStrongestTitansDefeated(record.strongestTitansDefeated);
        if (record.highestTitanDamageSpecified)
            player.SetHighestTitanDamage(record.highestTitanDamage);
        if (record.finishingTitanStrikesSpecified)
            player.SetFinishingTitanStrikes(record.finishingTitanStrikes);
        if (record.longestRaidWinStreakSpecified)
            player.SetLongestRaidWinStreak(record.longestRaidWinStreak);
        if (record.facebookRewardSpecified)
            player.SetFbReward(record.facebookReward);
        if (record.lastVideoAdverTimeSpecified)
            player.SetLastVideoAdTime(record.lastVideoAdverTime);
        // The bought avatars and the guide records have no flag to test, so both are handed over
        // with each message, whether or not anything in them is new.
        PlayerAvatarModel.Instance.SetAcatarInfoList(record.buyAvatar);
        player.SetGuideRecords(record.guideRecords);
        if (record.videoAdverBoxDaySpecified)
            player.SetVideoAdverBoxDay(record.videoAdverBoxDay);
        if (record.videoAdverBoxIndexSpecified)
            player.SetVideoAdverBoxIndex(record.videoAdverBoxIndex);
        if (record.finishOfflineGuideSpecified)
            player.SetFinishOfflineGuide(record.finishOfflineGuide);
        // The limit, the interval and the day's number are flagged separately: a message may bring
        // only the number, and the other two then stay as they were.
        if (record.rewardVideoDailyLimitSpecified)
            player.SetRewardVideoDailyLimit(record.rewardVideoDailyLimit);
        if (record.rewardVideoIntervalTimeSpecified)
            player.SetRewardVideoIntervalTime(record.rewardVideoIntervalTime);
        if (record.rewardVideoNumDaySpecified)
            player.SetRewardVideoNumDay(record.rewardVideoNumDay);
    }
}
