namespace Kettlehelm.Servers.Game;

/// <summary>The videos that a player watches for a reward.</summary>
sealed class Adverts : Domain
{
    public const int TarotKey = 5;
    public const int MineEnergy = 6;

    const int Tower = 0;
    const int Watchtower = 1;
    const int LostBattle = 2;
    const int OutOfEnergy = 3;
    const int PassQuest = 4;
    const int DoubleLoot = 7;

    const int TowerGems = 3;
    const int ChestDrop = 99;
    const int Refused = -1;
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

    static int BoxVideos => ConfConstants.Int("AD_WATCHER_BOX_COUNT", 20);

    public override void Enter(Player player) => player.Send(new SCHumanAdinfoUpdate { adinfo = Used(player) });

    public override void NewDay(Player player) => Enter(player);

    /// <summary>Whether the player may watch one of that kind now.</summary>
    public static bool IsOffered(Player player, int kind)
    {
        var watched = Today(player).Today.Find(tally => tally.Key == kind)?.Count ?? 0;
        var record = player.Get<HistoryState>().Record;
        return kind switch
        {
            Tower => watched < record.rewardVideoDailyLimit
                && player.World.Now >= record.lastVideoAdverTime + record.rewardVideoIntervalTime * Time.Second - ClockSlack,
            Watchtower => watched < ConfConstants.Int("AD_WATCHTOWER_RBDAILYLIMIT", 10),
            LostBattle => watched < ConfConstants.Int("AD_RETURN_ENERGY_DAILYLIMIT", 10) && player.Get<AdvertState>().LostEnergy > 0,
            OutOfEnergy => watched < ConfConstants.Int("AD_REWARD_ENERGY_DAILYLIMIT", 3),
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
        if (
            level < ConfConstants.Int("LEVEL_FIRST_PASS_AD_BONUS_START", 10201)
            || level > ConfConstants.Int("LEVEL_FIRST_PASS_AD_BONUS_END", 99999)
        )
            return false;
        var times = ConfConstants.Int("LEVEL_FIRST_PASS_AD_BONUS_PARAM", 1) - 1;
        player.Get<AdvertState>().ExtraLoot = new() { food = paid.food * times, iron = paid.iron * times };
        return IsOffered(player, DoubleLoot);
    }

    static int Announce(Player player, int kind)
    {
        var state = Today(player);
        if (!IsOffered(player, kind))
            return Refused;
        if (!state.Announced.Contains(kind))
            state.Announced.Add(kind);
        return 0;
    }

    /// <summary>Whether the advert was announced and has not been paid yet.</summary>
    public static bool Take(Player player, int kind)
    {
        var state = Today(player);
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
            player.Send(new SCWatchVideoAdver { errorCode = Refused });
            return;
        }
        var record = player.Get<HistoryState>().Record;
        record.lastVideoAdverTime = player.World.Now;
        record.rewardVideoNumDay++;
        record.videoAdverBoxDay++;
        var reward = new DDropInfo { diamond = TowerGems };
        Rewards.Grant(player, reward, RewardSource.Other);
        player.Send(new SCWatchVideoAdver { errorCode = 0, dropInfo = reward });
    }

    static void Pay(Player player, int kind)
    {
        if (kind == Tower || !Take(player, kind))
        {
            player.Send(new SCWatchAdverReward { errorCode = Refused, adType = kind });
            return;
        }
        var answer = new SCWatchAdverReward { errorCode = 0, adType = kind };
        if (kind == Watchtower)
        {
            var (food, iron) = Gathering.CollectTowerWithBonus(player);
            answer.dropInfo = new DDropInfo { food = food, iron = iron };
            Rewards.Grant(player, answer.dropInfo, RewardSource.Unlisted);
        }
        else if (kind == DoubleLoot && player.Get<AdvertState>() is { ExtraLoot: { } extra } offer)
        {
            offer.ExtraLoot = null;
            Rewards.Grant(player, extra, RewardSource.Campaign);
        }
        else if (kind is LostBattle or OutOfEnergy)
        {
            var state = player.Get<AdvertState>();
            answer.changeEnergy = kind == LostBattle ? state.LostEnergy : ConfConstants.Int("AD_REWARD_ENERGY", 6);
            player.Human.pveEnergy += answer.changeEnergy;
            if (kind == LostBattle)
                state.LostEnergy = 0;
        }
        player.Send(answer);
        player.Send(new SCHumanAdinfoUpdate { adinfo = Used(player) });
    }

    static void OpenBox(Player player, CSObtainVideoAdverBoxReward request)
    {
        var record = player.Get<HistoryState>().Record;
        if (record.videoAdverBoxDay < BoxVideos)
        {
            player.Send(new SCObtainVideoAdverBoxReward { errorCode = 1 });
            return;
        }
        record.videoAdverBoxDay = 0;
        player.Send(
            new SCObtainVideoAdverBoxReward { errorCode = 0, dropInfo = Rewards.RollAndGrant(player, ChestDrop, RewardSource.Other) }
        );
    }

    static AdvertState Today(Player player)
    {
        var state = player.Get<AdvertState>();
        var day = player.World.Now / Time.Day;
        if (state.Day != day)
        {
            state.Day = day;
            // The client keeps a number until it is told another.
            state.Today.ForEach(static tally => tally.Count = 0);
            var record = player.Get<HistoryState>().Record;
            record.rewardVideoNumDay = 0;
            // A chest that has filled waits for the player.
            if (record.videoAdverBoxDay < BoxVideos)
                record.videoAdverBoxDay = 0;
        }
        return state;
    }

    static List<DAdinfo> Used(Player player) =>
        Today(player).Today.ConvertAll(tally => new DAdinfo { adType = tally.Key, useNum = tally.Count });
}
