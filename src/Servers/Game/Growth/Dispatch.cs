/*
 * Runs a board of timed tasks, from offer to reward. Offer draws tasks, and Make fixes the
 * conditions and the gift of each; Send checks the heroes and moves the task from Offered to
 * Running; TakeReward pays it once its time is up and raises the board's level, which in turn
 * decides what Offer draws. All of it lives in the player's DispatchState, where a task keeps one
 * taskId from offer to reward. Enter sends the whole board and also serves as the answer to a
 * refresh or a refusal.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Sending idle heroes away for rewards.</summary>
sealed class Dispatch : Domain
{
    public Dispatch()
    {
        On<CSHeroDispatch>((player, _) => Enter(player));
        On<CSRefreshTask>(Refresh);
        On<CSDispatchHeroForTask>(Send);
        On<CSTakeDispatchReward>(TakeReward);
    }

    public override void Enter(Player player)
    {
        var board = player.Get<DispatchState>();
        // Renewal starts at 0, so a new player gets offers on first entry. Renewing replaces the
        // offers and leaves running tasks alone.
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

    static void Offer(DispatchState board)
    {
        board.Offered = [];
        // The old offers are already gone here, so a level without a row leaves an empty board.
        if (ConfTaskRefresh.Get(board.Level) is not { } row)
            return;
        for (var i = 0; i < row.higherTask + row.lowerTask; i++)
        {
            // The first places draw from the higher table and the rest from the lower. With
            // higherTask 2 and lowerTask 3, places 0 and 1 are higher and 2 to 4 lower.
            var level = i < row.higherTask ? Dice.Pick(row.higherLevel, row.higherWeight) : Dice.Pick(row.lowerLevel, row.lowerWeight);
            var ofLevel = ConfDispatchTask.array.FindAll(task => task.level == level);
            // Prefers tasks not yet offered in this round; when a level has run out of them,
            // repeats are allowed so that the place is still filled.
            var fresh = ofLevel.FindAll(task => !board.Offered.Exists(offer => offer.taskSn == task.sn));
            // The weight of 1 gives every candidate the same chance. A level without tasks leaves
            // the place empty and uses up no id.
            if (Dice.Pick(fresh.Count > 0 ? fresh : ofLevel, _ => 1) is { } task)
                board.Offered.Add(Make(task, ++board.LastId));
        }
    }

    /// <summary>
    /// Conditions and gift are rolled now and stored in the offer, so what the player sees on the
    /// board is what the task later asks and pays.
    /// </summary>
    static DTaskConfigInfo Make(ConfDispatchTask task, int id)
    {
        var asked = new List<(int Type, int Value)>();
        foreach (
            var (count, key) in new[]
            {
                (task.conditionsNum_01, task.conditions_01),
                (task.conditionsNum_02, task.conditions_02),
                (task.conditionsNum_03, task.conditions_03),
            }
        )
        {
            // Draws count values from one condition row, so the same condition may come up twice
            // and then needs two heroes. A missing row ends the loop without adding any.
            for (var i = 0; i < count && ConfTaskConditions.Get(key) is { } condition; i++)
                asked.Add((condition.type, Dice.Pick(condition.value, condition.rate)));
        }
        // Heroes take the conditions in this order, so the hardest of a type comes first.
        asked = [.. asked.OrderDescending()];
        // The lists taskType and value run in parallel: the same index in both makes one
        // condition, and Meets zips them together again.
        var offer = new DTaskConfigInfo
        {
            taskId = id,
            taskSn = task.sn,
            taskType = asked.ConvertAll(condition => condition.Type),
            value = asked.ConvertAll(condition => condition.Value),
        };

        var reward = Rewards.Roll(task.rewardDrop);
        // An offer carries one gift, so the first case that fits wins: a roll of 20 gems and 500
        // food is offered as 20 gems. A roll of nothing becomes the Experience kind, for which
        // TakeReward pays no gift beyond the board's experience.
        var (kind, thing, amount) = reward switch
        {
            { diamond: > 0 } => (BonusType.Resource, GameResourceID.GEM, reward.diamond),
            { food: > 0 } => (BonusType.Resource, GameResourceID.FOOD, reward.food),
            { iron: > 0 } => (BonusType.Resource, GameResourceID.IRON, reward.iron),
            { farmer: > 0 } => (BonusType.Resource, GameResourceID.HUMAN, reward.farmer),
            { mine: > 0 } => (BonusType.Resource, GameResourceID.ORE, reward.mine),
            { bonus: [var first, ..] } => (first.type, first.amountType, first.amount),
            _ => (ErrandRules.Experience, 0, 1),
        };
        offer.giftType = kind;
        offer.itemSn = [thing];
        offer.itemCnt = [amount];
        return offer;
    }

    void Refresh(Player player, CSRefreshTask request)
    {
        if (new Bill().Add(GameResourceID.GEM, ConfConstants.Int("DISPATCH_REFRESH_COST")).Pay(player))
            Offer(player.Get<DispatchState>());
        // Answers with the board whether or not the gems could be paid; Renewal isn't moved by a
        // refresh.
        Enter(player);
    }

    void Send(Player player, CSDispatchHeroForTask request)
    {
        var board = player.Get<DispatchState>();
        var offer = board.Offered.Find(task => task.taskId == request.taskId);
        var row = offer == null ? null : ConfDispatchTask.Get(offer.taskSn);
        // Repeated ids merge and unknown ones fall out, so the list may be shorter than the
        // request. The order of the request is kept, which matters to Meets.
        var heroes = request.heroId.Distinct().Select(player.Get<HeroState>().Find).OfType<DHero>().ToList();
        // Both counts must match, as the raw ids are stored with the task. For three heroes, the
        // ids 7, 7, 9 give two heroes and fail, and 7, 8, 9, 9 give three but fail on the length
        // of the request. Heroes must also differ in confId, be at home and be no experience
        // cards.
        if (
            row == null
            || heroes.Count != row.heronum
            || request.heroId.Count != row.heronum
            || heroes.DistinctBy(hero => hero.confId).Count() != row.heronum
            || heroes.Exists(hero => board.IsAway(hero.id) || ConfHero.Get(hero.confId)?.IsExpCard == true)
            || !Meets(heroes, offer!)
        )
        {
            // The answer has no word for a refusal, and the client waits for one.
            Enter(player);
            return;
        }
        // The time is multiplied as a long, so that large values don't overflow: 7200 adds
        // 7,200,000 to the clock. The rest is copied from the offer, which a refresh may throw
        // away.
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
        // Taking the offer off the board keeps it from being started twice; its entry in Running
        // makes IsAway true for its heroes.
        board.Offered.Remove(offer);
        board.Running.Add(task);
        // Worked out from the heroes' power at departure, so growth while they are away doesn't
        // change it.
        board.Promised[task.taskId] = ExperienceOf(row, heroes);
        player.Send(new SCDispatchHeroForTask { taskId = task.taskId, taskInfo = task });
    }

    /// <summary>In turn, each hero takes the first free condition of every type that he meets; none may be left.</summary>
    static bool Meets(List<DHero> heroes, DTaskConfigInfo task)
    {
        // With (2,1), (1,5) and (1,3) open, a hero who meets both conditions of type 1 takes
        // (1,5), and another hero must take (1,3). The ToList inside the loop is needed because
        // open shrinks while the taken ones are walked.
        var open = task.taskType.Zip(task.value).ToList();
        foreach (var hero in heroes)
        foreach (var taken in open.Where(condition => Meets(hero, condition)).DistinctBy(condition => condition.First).ToList())
            open.Remove(taken);
        return open.Count == 0;
    }

    /// <summary>
    /// A hero whose confId has no row meets no condition.
    /// </summary>
    static bool Meets(DHero hero, (int Type, int Value) condition) =>
        ConfHero.Get(hero.confId) is { } kind && ErrandRules.Meets(kind, hero.rank, (DispatchConditionType)condition.Type, condition.Value);

    static void TakeReward(Player player, CSTakeDispatchReward request)
    {
        var board = player.Get<DispatchState>();
        // A task that is unknown or still running isn't found, and the answer then says false.
        var task = board.Running.Find(candidate => candidate.taskId == request.taskId && candidate.finishTime <= player.World.Now);
        player.Send(new SCTakeDispatchReward { result = task != null, taskId = request.taskId });
        if (task == null)
            return;
        // Frees the heroes, as IsAway looks through Running, and keeps the reward from being taken
        // again.
        board.Running.Remove(task);
        if (task.giftType != ErrandRules.Experience)
        {
            var reward = new DDropInfo();
            // Make puts exactly one thing and one amount into these lists, so index 0 is the whole
            // gift.
            reward.Add(task.giftType, task.itemSn[0], task.itemCnt[0]);
            Rewards.Grant(player, reward, RewardSource.Other);
        }
        // Without a stored entry the experience comes out as 0, and Grow still sends the current
        // level.
        board.Promised.Remove(task.taskId, out var experience);
        Grow(player, board, experience);
        Progress.Count(player, Deed.DispatchDone);
    }

    /// <summary>
    /// The summed power picks the step, and the step is the index into row.exp. An index outside
    /// the array gives 0.
    /// </summary>
    static int ExperienceOf(ConfDispatchTask row, List<DHero> heroes) =>
        row.exp.ElementAtOrDefault(ErrandRules.Step(row, heroes.Sum(HeroPower.Of)));

    static void Grow(Player player, DispatchState board, int experience)
    {
        board.Experience += experience;
        // One reward can raise several levels. If level 1 needs 100 and level 2 needs 150, then
        // 270 points lead to level 3 with 20 left. The climb stops where the next level has no
        // row, and points gathered there are kept.
        while (
            ConfTaskRefresh.Get(board.Level) is { exp: > 0 } row
            && board.Experience >= row.exp
            && ConfTaskRefresh.Get(board.Level + 1) != null
        )
        {
            board.Level++;
            board.Experience -= row.exp;
        }
        player.Send(new SCChangeDispatchLevel { currLevel = board.Level, currExp = board.Experience });
    }
}
