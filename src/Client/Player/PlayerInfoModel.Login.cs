public partial class PlayerInfoModel
{
    /// <summary>Takes over the whole player record of a login. A field that it lacks counts as zero.</summary>
    public void InitFromLoginData(DHuman human)
    {
        // The clock is set before anything else, since CurrentTimestamp and the countdowns go by
        // it. The login date, in server milliseconds, serves as the present time.
        LoadServerTime(human.lastLoginDate);
        LoginTimestamp = CurrentTimestamp;

        // Another game on this machine may have told the player more than this one knows.
        SettingsStore.Refresh();
        var player = PlayerModel.Instance;
        player.SetUserID(human.id);
        player.PlayerShrotId = human.shrotId;
        player.SetUserName(human.name);
        player.SetUserImage(human.imageId);
        player.SetLevel(human.level);
        player.SetGem(human.diamond);
        player.SetFood(human.food);
        player.SetMineral(human.iron);
        player.SetRecruitNum(human.recruit);
        player.SetMedal(human.medal);
        player.SetPveEnergy(human.pveEnergy);
        // The record carries no cap. It comes from the table row of the level, and is 0 when the
        // level has no row.
        player.SetMaxPveEnergy(ConfHuman.Get(human.level)?.pveEnergy ?? 0);
        player.SetRaidEnergy(human.raidEnergy);
        // Unlike the cap above, those for raid and boss energy are constants that don't depend on
        // the level.
        player.SetMaxRaidEnergy(ConfConstants.Int("INIT_TOKEN_PVP_PRE"));
        player.SetBossEnergy(human.bossEnergy);
        player.SetMaxBossEnergy(ConfConstants.Int("INIT_TOKEN_ALLIANCE_BOSS_PRE"));
        player.SetExp(human.exp);
        player.SetIsNewUser(human.isNewUser);
        // Starts from the level just received, before IsLevelUp is asked whether a level-up
        // message is due.
        PlayerModel.ToldLevel.Begin(human.level);
        if (player.IsLevelUp)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.LevelUp);
        player.SetLocaleLanguage(human.locale);
        player.SetLastLoginDate(human.lastLoginDate);
        player.SetLastLogoutDate(human.lastLogoutDate);
        // A record without settings leaves those in use as they are.
        if (human.settings is { } settings)
        {
            // These setters do more than store: the language is chosen at once, music that is on
            // starts the soundtrack, and colour blindness notifies its listeners.
            player.SetLanguageSetting(settings.lang);
            player.SetMusicSetting(settings.music);
            player.SetSoundSetting(settings.sound);
            player.SetPushSetting(settings.push);
            player.SetColorBlindness(settings.colormode);
        }
        // Must come before SetMaxExp below, which reads its number from this row and falls back to
        // 0 without one.
        player.SetConfHuman(ConfHuman.Get(human.level));
        player.SetLastPveEnergyTime(human.addPveEnergyTime);
        player.SetLastRaidEnergyTime(human.addRaidEnergyTime);
        player.SetLastBossEnergyTime(human.addBossEnergyTime);
        player.SetMaxExp(player.ConfHuman?.exp ?? 0);
        // Clears both price lists before filling them, so a second login doesn't double their
        // rows.
        player.InitDiamondPairs();
        player.SetHeroBagAmount(human.buyHeroBagAmount);
        player.SetFreeCnTimes(human.freeCnTimes);
        player.SetCreateTime(human.timeCreate);
        player.SetVipExpireTime(human.vipExpireTime);
        player.SetLastVipRewardTime(human.lastVipRewardTime);
        player.SetVipSn(human.vipSn);
        player.SetOreNum(human.ore);
        player.SetTotalCost(human.totalPay);
        // No cap is stored for the tower's energy; LimitOf asks CommonUtil for it when needed.
        player.SetBTEnergy(human.babelEnergy);
        player.SetLastBTEnergyTime(human.addBabelEnergyTime);
        PlayerAvatarModel.Instance.SetAvatarInfo(human.avatarInfo);
        EditTeamNewModel.Instance.DefendTeamId = human.defendTeamId;
        GuideManager.Instance.HandleClientSet(human.clientSet);

        var config = GameConfigManager.Instance;
        // With the SDK login hidden, neither the crash reports' player nor the log switch is
        // touched.
        if (config.HideSDKLogin)
            return;
        CrashReports.Player = human.shrotId;
        // Ids are compared whole and untrimmed: "A1,B2" matches B2, but "A1, B2" doesn't. A match
        // turns the log on; no match leaves it as it was.
        if (config.DebugPlayers.Split(',').Contains(human.shrotId) && human.shrotId != "")
            Log.ShowLog = true;
    }
}
