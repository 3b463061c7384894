/*
 * Pays for videos in two steps. The client first announces a kind, which Announce notes in
 * AdvertState if IsOffered allows it; when the video is over, Take strikes the note out and counts
 * it, and only then is anything granted. The tower's video has its own messages and also fills a
 * chest, while the other kinds share one pair of messages. OfferRefund and OfferExtraLoot leave an
 * offer in the same state, which Pay later uses up. Daily counts are reached through Today, which
 * clears them first when the day has changed.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>The videos that a player watches for a reward.</summary>
sealed class Adverts : Domain
{
    public const int TarotKey = (int)AdType.Tarot;
    public const int MineEnergy = (int)AdType.MineWar;

    const int Tower = (int)AdType.AdTower;
    const int Watchtower = (int)AdType.WatchTower;
    const int LostBattle = (int)AdType.Pve;
    const int OutOfEnergy = (int)AdType.OutOfEnergy;
    const int PassQuest = (int)AdType.BattlePass;
    const int DoubleLoot = (int)AdType.PveResDouble;

    const int TowerGems = 3;
    const int UsualLimit = 10;

    /// <summary>The client counts the pause in whole seconds, by its own idea of the servers' time.</summary>
    const long ClockSlack = 2 * Time.Second;

    public Adverts()
    {
        On<CSWatchVideoAdverStart>((player, _) => player.Send(new SCWatchVideoAdverStart { errorCode = Announce(player, Tower) }));
        On<CSWatchAdverRewardStart>(
            (player, request) => player.Send(new SCWatchAdverRewardStart { errorCode = Announce(player, request.adType) })
        );
        On<CSWatchVideoAdver>(PayTower);
        On<CSWatchAdverReward>((player, request) => Pay(player, request.adType));
        On<CSObtainVideoAdverBoxReward>(OpenBox);
    }

    public override void Enter(Player player) => player.Send(new SCHumanAdinfoUpdate { adinfo = Used(player) });

    /// <summary>
    /// Used goes through Today, so this both resets the counts and tells the client the zeros.
    /// </summary>
    public override void NewDay(Player player) => Enter(player);

    /// <summary>Whether the player may watch one of that kind now.</summary>
    public static bool IsOffered(Player player, int kind)
    {
        // A kind without a tally has not been watched yet. Only paid videos count, and the limits
        // are exclusive: with a limit of 10, the tenth is still offered at a count of 9.
        var watched = Today(player).Today.Find(tally => tally.Key == kind)?.Count ?? 0;
        var record = player.Get<HistoryState>().Record;
        // The tower also needs its pause to be over, less the slack: a pause of 60 seconds ends
        // here after 58. Two other kinds need an open offer as well as a free place under their
        // limit.
        return kind switch
        {
            Tower => watched < record.rewardVideoDailyLimit
                && player.World.Now >= record.lastVideoAdverTime + record.rewardVideoIntervalTime * Time.Second - ClockSlack,
            Watchtower => watched < ConfConstants.Int("AD_WATCHTOWER_RBDAILYLIMIT"),
            LostBattle => watched < ConfConstants.Int("AD_RETURN_ENERGY_DAILYLIMIT") && player.Get<AdvertState>().LostEnergy > 0,
            OutOfEnergy => watched < ConfConstants.Int("AD_REWARD_ENERGY_DAILYLIMIT"),
            TarotKey => watched < UsualLimit && Tarot.OffersAdvert(player),
            DoubleLoot => watched < UsualLimit && player.Get<AdvertState>().ExtraLoot != null,
            PassQuest or MineEnergy => watched < UsualLimit,
            _ => false,
        };
    }

    /// <summary>A video gives back the energy of the level that was lost last, once.</summary>
    public static void OfferRefund(Player player, int energy) => player.Get<AdvertState>().LostEnergy = energy;

    /// <summary>A video multiplies the food and iron of a first victory, once. False when there is none to offer.</summary>
    public static bool OfferExtraLoot(Player player, int level, DDropInfo paid)
    {
        if (!AdvertRules.MultipliesLootOf(level))
            return false;
        // The loot itself has been paid, so only the surplus is kept: if 100 food is multiplied to
        // 200, the offer holds 100. It must be stored before the next line, as IsOffered refuses
        // this kind while ExtraLoot is null.
        player.Get<AdvertState>().ExtraLoot = new() { food = Extra(paid.food), iron = Extra(paid.iron) };
        return IsOffered(player, DoubleLoot);

        static int Extra(int loot) => AdvertRules.Multiplied(loot, AdvertRules.LootFactor) - loot;
    }

    static int Announce(Player player, int kind)
    {
        var state = Today(player);
        // The limits are checked here and not again in Take, so a video that was announced before
        // midnight still pays afterwards and counts for the new day.
        if (!IsOffered(player, kind))
            return VideoAnswer.TooEarly;
        // A kind is noted at most once, so announcing it twice before watching still pays once.
        if (!state.Announced.Contains(kind))
            state.Announced.Add(kind);
        return 0;
    }

    /// <summary>Whether the advert was announced and has not been paid yet.</summary>
    public static bool Take(Player player, int kind)
    {
        var state = Today(player);
        // Removing the note is what makes a second claim fail; callers must grant nothing when
        // this returns false.
        if (!state.Announced.Remove(kind))
            return false;
        var tally = state.Today.Find(candidate => candidate.Key == kind);
        if (tally == null)
            state.Today.Add(tally = new Tally { Key = kind });
        tally.Count++;
        Progress.Count(player, Deed.AdvertWatched, kind);
        return true;
    }

    static void PayTower(Player player, CSWatchVideoAdver request)
    {
        if (!Take(player, Tower))
        {
            player.Send(new SCWatchVideoAdver { errorCode = VideoAnswer.TooEarly });
            return;
        }
        var record = player.Get<HistoryState>().Record;
        // The pause runs from the payment, not from the announcement. Of the two counters below,
        // the first starts again each day, and the second lasts until the chest is opened if it is
        // full.
        record.lastVideoAdverTime = player.World.Now;
        record.rewardVideoNumDay++;
        record.videoAdverBoxDay++;
        var reward = new DDropInfo { diamond = TowerGems };
        Rewards.Grant(player, reward, RewardSource.Other);
        player.Send(new SCWatchVideoAdver { errorCode = 0, dropInfo = reward });
    }

    static void Pay(Player player, int kind)
    {
        // The tower is turned away before Take is called, so its note stays for PayTower, which
        // alone keeps the pause and the chest.
        if (kind == Tower || !Take(player, kind))
        {
            player.Send(new SCWatchAdverReward { errorCode = VideoAnswer.TooEarly, adType = kind });
            return;
        }
        var answer = new SCWatchAdverReward { errorCode = 0, adType = kind };
        // Kinds that match no branch, such as PassQuest, are counted by Take and answered without
        // loot or energy.
        if (kind == Watchtower)
        {
            var (food, iron) = Gathering.CollectTowerWithBonus(player);
            answer.dropInfo = new DDropInfo { food = food, iron = iron };
            Rewards.Grant(player, answer.dropInfo, RewardSource.Unlisted);
        }
        else if (kind == DoubleLoot && player.Get<AdvertState>() is { ExtraLoot: { } extra } offer)
        {
            // Cleared before the grant, so that one victory pays its surplus once.
            offer.ExtraLoot = null;
            Rewards.Grant(player, extra, RewardSource.Campaign);
        }
        else if (kind is LostBattle or OutOfEnergy)
        {
            var state = player.Get<AdvertState>();
            answer.changeEnergy = kind == LostBattle ? state.LostEnergy : ConfConstants.Int("AD_REWARD_ENERGY");
            // Added without regard to the cap. Energies.Recover leaves an energy above its cap
            // alone and only stops its timer.
            player.Human.pveEnergy += answer.changeEnergy;
            if (kind == LostBattle)
                state.LostEnergy = 0;
        }
        player.Send(answer);
        player.Send(new SCHumanAdinfoUpdate { adinfo = Used(player) });
    }

    static void OpenBox(Player player, CSObtainVideoAdverBoxReward request)
    {
        // Today need not run first: only a full chest opens, and a new day leaves a full one as it
        // is.
        var record = player.Get<HistoryState>().Record;
        if (record.videoAdverBoxDay < AdvertRules.VideosToBox)
        {
            player.Send(new SCObtainVideoAdverBoxReward { errorCode = 1 });
            return;
        }
        record.videoAdverBoxDay = 0;
        player.Send(
            new SCObtainVideoAdverBoxReward
            {
                errorCode = 0,
                dropInfo = Rewards.RollAndGrant(player, AdvertRules.ChestDrop, RewardSource.Other),
            }
        );
    }

    /// <summary>
    /// Starts a new day on first use, by comparing whole days of the world's clock. Notes of
    /// announced videos, lost energy and extra loot outlive the change.
    /// </summary>
    static AdvertState Today(Player player)
    {
        var state = player.Get<AdvertState>();
        var day = player.World.Now / Time.Day;
        if (state.Day != day)
        {
            // Tallies are set to zero and not removed, because Used lists only kinds that have
            // one.
            state.Day = day;
            // The client keeps a number until it is told another.
            state.Today.ForEach(static tally => tally.Count = 0);
            var record = player.Get<HistoryState>().Record;
            record.rewardVideoNumDay = 0;
            // A chest that has filled waits for the player.
            if (record.videoAdverBoxDay < AdvertRules.VideosToBox)
                record.videoAdverBoxDay = 0;
        }
        return state;
    }

    static List<DAdinfo> Used(Player player) =>
        Today(player).Today.ConvertAll(tally => new DAdinfo { adType = tally.Key, useNum = tally.Count });
}
