using Kettlehelm.Servers.Tables;

namespace Kettlehelm.Servers.Game;

/// <summary>Sending idle heroes away for rewards.</summary>
sealed class Dispatch : Domain
{
    const int ExperienceGift = 3;

    public Dispatch()
    {
        On<CSHeroDispatch>((player, _) => Enter(player));
        On<CSRefreshTask>(Refresh);
        On<CSDispatchHeroForTask>(Send);
        On<CSTakeDispatchReward>(TakeReward);
    }

    public override void Enter(Player player)
    {
        var board = player.Get<DispatchBoard>();
        if (board.Renewal <= player.World.Now)
        {
            Offer(board);
            board.Renewal = Time.NextMidnight(player.World.Now);
        }
        player.Send(
            new SCHeroDispatch
            {
                taskResetTime = board.Renewal,
                canTakeTask = board.Offered,
                doingTaskInfo = board.Running,
                currLevel = board.Level,
                currExp = board.Experience,
            }
        );
    }

    static void Offer(DispatchBoard board)
    {
        board.Offered = [];
        if (ConfTaskRefresh.Get(board.Level) is not { } row)
            return;
        for (var i = 0; i < row.higherTask + row.lowerTask; i++)
        {
            var level = i < row.higherTask ? Dice.Pick(row.higherLevel, row.higherWeight) : Dice.Pick(row.lowerLevel, row.lowerWeight);
            if (Dice.Pick(ConfDispatchTask.array.FindAll(task => task.level == level), _ => 1) is { } task)
                board.Offered.Add(Make(task, ++board.LastId));
        }
    }

    static DTaskConfigInfo Make(ConfDispatchTask task, int id)
    {
        var offer = new DTaskConfigInfo { taskId = id, taskSn = task.sn };
        foreach (
            var (count, key) in new[]
            {
                (task.conditionsNum_01, task.conditions_01),
                (task.conditionsNum_02, task.conditions_02),
                (task.conditionsNum_03, task.conditions_03),
            }
        )
        {
            for (var i = 0; i < count && ConfTaskConditions.Get(key) is { } condition; i++)
            {
                offer.taskType.Add(condition.type);
                offer.value.Add(Dice.Pick(condition.value, condition.rate));
            }
        }

        var reward = Rewards.Roll(task.rewardDrop);
        var (kind, thing, amount) = reward switch
        {
            { diamond: > 0 } => (Rewards.ResourceKind, (int)Resource.Gems, reward.diamond),
            { food: > 0 } => (Rewards.ResourceKind, (int)Resource.Food, reward.food),
            { iron: > 0 } => (Rewards.ResourceKind, (int)Resource.Iron, reward.iron),
            { bonus: [var first, ..] } => (Rewards.ItemKind, first.amountType, first.amount),
            _ => (ExperienceGift, 0, 1),
        };
        offer.giftType = kind;
        offer.itemSn = [thing];
        offer.itemCnt = [amount];
        return offer;
    }

    void Refresh(Player player, CSRefreshTask request)
    {
        if (new Bill().Add(Resource.Gems, Constants.Number("DISPATCH_REFRESH_COST", 20)).Pay(player))
            Offer(player.Get<DispatchBoard>());
        Enter(player);
    }

    void Send(Player player, CSDispatchHeroForTask request)
    {
        var board = player.Get<DispatchBoard>();
        var offer = board.Offered.Find(task => task.taskId == request.taskId);
        var row = offer == null ? null : ConfDispatchTask.Get(offer.taskSn);
        var heroes = request.heroId.Distinct().Select(player.Get<HeroBag>().Find).OfType<DHero>().ToList();
        if (
            row == null
            || heroes.Count != row.heronum
            || request.heroId.Count != row.heronum
            || heroes.Exists(hero => board.IsAway(hero.id))
            || !Meets(heroes, offer!)
        )
        {
            // The answer has no word for a refusal, and the client waits for one.
            Enter(player);
            return;
        }
        var task = new DDispatchTaskInfo
        {
            finishTime = player.World.Now + row.time * 1000L,
            taskId = offer!.taskId,
            taskSn = offer.taskSn,
            heroId = request.heroId,
            taskType = offer.taskType,
            value = offer.value,
            giftType = offer.giftType,
            itemSn = offer.itemSn,
            itemCnt = offer.itemCnt,
        };
        board.Offered.Remove(offer);
        board.Running.Add(task);
        player.Send(new SCDispatchHeroForTask { taskId = task.taskId, taskInfo = task });
    }

    /// <summary>Every condition needs a hero who meets it.</summary>
    static bool Meets(List<DHero> heroes, DTaskConfigInfo task) =>
        task
            .taskType.Zip(task.value)
            .All(condition =>
                heroes.Exists(hero =>
                    ConfHero.Get(hero.confId) is { } kind
                    && condition switch
                    {
                        (1, var element) => kind.relation == element,
                        (2, var heroClass) => kind.heroClass == heroClass,
                        (3, var star) => kind.star >= star,
                        (4, var rank) => hero.rank >= rank,
                        _ => true,
                    }
                )
            );

    static void TakeReward(Player player, CSTakeDispatchReward request)
    {
        var board = player.Get<DispatchBoard>();
        var task = board.Running.Find(candidate => candidate.taskId == request.taskId && candidate.finishTime <= player.World.Now);
        player.Send(new SCTakeDispatchReward { result = task != null, taskId = request.taskId });
        if (task == null)
            return;
        board.Running.Remove(task);
        if (task.giftType != ExperienceGift)
        {
            var reward = new DDropInfo();
            reward.Add(task.giftType, task.itemSn[0], task.itemCnt[0]);
            Rewards.Grant(player, reward, RewardSource.Other);
        }
        Grow(player, board, ExperienceOf(player, task));
        Progress.Count(player, Deed.DispatchDone);
    }

    static int ExperienceOf(Player player, DDispatchTaskInfo task)
    {
        var row = ConfDispatchTask.Get(task.taskSn);
        var power = task.heroId.Select(player.Get<HeroBag>().Find).OfType<DHero>().Sum(HeroPower.Of);
        var tier = Array.FindLastIndex(row?.power ?? [], threshold => power >= threshold);
        return row?.exp.ElementAtOrDefault(Math.Max(0, tier)) ?? 0;
    }

    static void Grow(Player player, DispatchBoard board, int experience)
    {
        board.Experience += experience;
        while (
            ConfTaskRefresh.Get(board.Level) is { exp: > 0 } row
            && board.Experience >= row.exp
            && ConfTaskRefresh.Get(board.Level + 1) != null
        )
        {
            board.Level = board.Level + 1;
            board.Experience = board.Experience - row.exp;
        }
        player.Send(new SCChangeDispatchLevel { currLevel = board.Level, currExp = board.Experience });
    }
}
