using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>How far a player has come with the battle pass. Nothing they have earned is lost when a day or a round ends.</summary>
[ProtoContract]
[SavedAs("PassBook")]
sealed class PassState
{
    public static readonly Activity Rounds = new(FirstKey: 200_000, 4 * Time.Week);

    [ProtoMember(1)]
    public int Round { get; set; }

    /// <summary>The day of the daily quests, since 1970.</summary>
    [ProtoMember(2)]
    public long Day { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public DActivityBattlepass Pass { get; set; } = new();

    /// <summary>The pass of the season after this one is bought already.</summary>
    [ProtoMember(4)]
    public bool IsNextPaid { get; set; }

    public PassRoad Road => new(Round);

    public bool IsBought => Pass.payFlag == 1;

    /// <summary>A season ends a day before the next begins. On that day nothing counts or is sold, but rewards are still paid.</summary>
    public static long EndAt(long now) => Rounds.At(now).End - Time.Day;

    public static bool IsRunning(Player player) => PassRoad.Exists && player.World.Now < EndAt(player.World.Now);

    /// <summary>The player's book, brought up to today.</summary>
    public static PassState Of(Player player)
    {
        var book = player.Get<PassState>();
        var now = player.World.Now;
        if (!PassRoad.Exists)
            return book;
        if (book.Day != now / Time.Day)
        {
            if (book.Round != Rounds.At(now).Number)
                book.BeginRound(player, Rounds.At(now).Number);
            book.Day = now / Time.Day;
            book.EndQuests(PassRoad.IsDaily);
            book.BeginQuests(PassRoad.DailyQuests(book.Day));
        }
        // At the top there is nothing left to ask for until the next season.
        if (book.Road.Level(book.Pass.level + 1) == null)
            book.EndQuests(_ => true);
        return book;
    }

    /// <summary>The quest's row while it is finished and its experience has not been taken.</summary>
    public static ConfBattlepassQuest? Due(DActivityBattlepassQuestInfo quest) =>
        quest.flag == 0 && ConfBattlepassQuest.Get(quest.questSn) is { } row && quest.process >= row.objectiveValue ? row : null;

    /// <summary>The road as this player will be paid for it.</summary>
    public DActivityBattlepassConf DescribeRoad(Player player)
    {
        var road = Road.Describe(Pass.questInfo.Select(quest => quest.questSn));
        foreach (var level in road.levelConfs.Where(level => (Taken(level.level) & PassReward.Paid) == 0))
        {
            if (level.battlePassRewardType != BonusType.Avatar || !player.Get<HistoryState>().Owns(level.battlePassRewardId))
                continue;
            level.battlePassRewardCount = AvatarShop.PriceOf(level.battlePassRewardId);
            (level.battlePassRewardType, level.battlePassRewardId) = (BonusType.Resource, GameResourceID.GEM);
        }
        return road;
    }

    public void BeginQuests(IEnumerable<int> quests) =>
        Pass.questInfo.AddRange(quests.Select(quest => new DActivityBattlepassQuestInfo { questSn = quest }));

    public void AddExperience(int amount)
    {
        Pass.exp += amount;
        while (Road.Level(Pass.level + 1) is { } next)
        {
            if (Pass.exp < next.reqExp)
                return;
            Pass.exp -= next.reqExp;
            Pass.level++;
        }
        // The next season takes what goes beyond the top.
        Pass.storeExp += Pass.exp;
        Pass.exp = 0;
    }

    /// <summary>Marks as taken what the level holds for the player, and answers it. Null when that is nothing.</summary>
    public DDropInfo? TakeRewards(int level)
    {
        if (level > Pass.level || Road.Level(level) is not { } row)
            return null;
        var open = ((row.freePassRewardType != 0 ? PassReward.Free : 0) | (IsBought ? PassReward.Paid : 0)) & ~Taken(level);
        if (open == 0)
            return null;
        var reward = new DDropInfo();
        if ((open & PassReward.Free) != 0)
            reward.Join(Rewards.Of(row.freePassRewardType, row.freePassRewardId, row.freePassRewardCount));
        if ((open & PassReward.Paid) != 0)
            reward.Join(Rewards.Of(row.battlePassRewardType, row.battlePassRewardId, row.battlePassRewardCount));

        var taken = Taken(level) | open;
        Pass.rewardInfo.RemoveAll(info => info.level == level);
        Pass.rewardInfo.Add(new() { level = level, flag = taken });
        return reward;
    }

    int Taken(int level) => Pass.rewardInfo.Find(info => info.level == level)?.flag ?? 0;

    void BeginRound(Player player, int round)
    {
        var left = Enumerable.Range(1, Pass.level).Select(TakeRewards).OfType<DDropInfo>().ToList();
        if (left.Count > 0)
        {
            var parcel = new DDropInfo();
            left.ForEach(parcel.Join);
            MailState.Deliver(player, "letter_pass_title", "letter_pass_text", parcel);
        }
        EndQuests(_ => true);
        Round = round;
        Pass = new()
        {
            payFlag = IsNextPaid ? 1 : 0,
            level = 0,
            exp = 0,
            storeExp = Pass.storeExp,
        };
        IsNextPaid = false;
        BeginQuests(Road.FirstQuests);
    }

    /// <summary>The experience of finished ones goes into the store, and that of the next steps that were done with them.</summary>
    void EndQuests(Predicate<int> which)
    {
        foreach (var quest in Pass.questInfo.FindAll(quest => which(quest.questSn)))
        {
            Pass.questInfo.Remove(quest);
            for (; Due(quest) is { } row; (quest.questSn, quest.process) = (row.nextQuestId, quest.process - row.objectiveValue))
                Pass.storeExp += row.rewardExpCount;
        }
    }
}
