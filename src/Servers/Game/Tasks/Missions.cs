/*
 * Gives each group of the task table one running mission and takes it through the group in the
 * order of taskGroupSort. FollowRoad hands out missions to groups that have none and moves main
 * missions past levels already passed, while Claim and Settle end a single mission, with and
 * without a reward. They go through MoveOn, which notes the finished place in Done, and NextOf
 * reads that place to find what follows. The state lies in the player's MissionState.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Missions: one of each group at a time, the next one when its reward is taken.</summary>
sealed class Missions : Domain
{
    public Missions() => On<CSMissionComplete>(Claim);

    public override void Create(Player player) => FollowRoad(player, withRewards: false);

    public override void Enter(Player player) => SendAll(player);

    public static void SendAll(Player player)
    {
        FollowRoad(player, withRewards: false);
        player.Send(new SCMissionInit { actived = true, missions = player.Get<MissionState>().Records });
    }

    /// <summary>Hands out the groups that have opened, and moves each main mission on to the first level that isn't passed.</summary>
    /// <returns>What the main missions that are done have given.</returns>
    public static DDropInfo FollowRoad(Player player, bool withRewards)
    {
        var given = new DDropInfo();
        var book = player.Get<MissionState>();
        var passed = player.Get<CampaignState>().Passed;
        foreach (var group in ConfTask.array.GroupBy(task => task.taskGroup).Where(group => !group.Any(task => book.Find(task.sn) != null)))
        {
            // A begun group without a mission is over. Where Done has no place for it, the group's
            // last one is entered, or NextOf would start it from the beginning; a place already
            // noted stays.
            if (book.Begun.Contains(group.Key))
                book.Done.TryAdd(group.Key, group.Max(task => task.taskGroupSort));
            // An update may have brought more to a group that was over.
            if (NextOf(book, group.Key) is not { } next || next.unlock != 0 && !passed.Contains(next.unlock))
                continue;
            book.Records.Add(new DMission { missionSn = next.sn });
            if (!book.Begun.Contains(group.Key))
                book.Begun.Add(group.Key);
        }
        // Searched afresh each round, because MoveOn changes the list and the mission that follows
        // may ask for a passed level too. With levels 1 and 2 passed, a group asking for 1, 2 and
        // 3 stops at 3. When none is left, FirstOrDefault gives nulls, which don't match the
        // pattern.
        while (Mains(book).FirstOrDefault(main => passed.Contains(main.Row.taskPara1)) is ({ } mission, { } row))
        {
            MoveOn(book, mission, row);
            if (withRewards)
                given.Join(Rewards.RollAndGrant(player, row.dropID, RewardSource.Other));
        }
        foreach (var (main, task) in Mains(book))
        {
            var chapter = ConfLevelInfo.Get(task.taskPara1)?.chapter;
            // Set from the passed levels, not added to, so repeated calls give the same number.
            main.progress = passed.Count(level =>
                ConfLevelInfo.Get(level) is { difficult: Campaign.Normal } stage && stage.chapter == chapter
            );
        }
        return given;
    }

    /// <summary>Ends a mission whose reward has been given another way.</summary>
    public static void Settle(Player player, int sn)
    {
        var book = player.Get<MissionState>();
        if (book.Find(sn) is { } mission && ConfTask.Get(sn) is { } row)
            MoveOn(book, mission, row);
    }

    static IEnumerable<(DMission Mission, ConfTask Row)> Mains(MissionState book) =>
        from mission in book.Records
        let row = ConfTask.Get(mission.missionSn)
        where row?.isFixed == MissionKind.Main
        select (mission, row);

    static ConfTask? NextOf(MissionState book, int group)
    {
        // With nothing done yet, the lowest place comes first. With places 1, 3 and 7 and 3 done,
        // the answer is 7.
        var done = book.Done.GetValueOrDefault(group, int.MinValue);
        return ConfTask.array.Where(task => task.taskGroup == group && task.taskGroupSort > done).MinBy(task => task.taskGroupSort);
    }

    static void MoveOn(MissionState book, DMission mission, ConfTask row)
    {
        book.Records.Remove(mission);
        book.Done[row.taskGroup] = row.taskGroupSort;
        // Removed whether or not it can be used, so a surplus doesn't wait for some later,
        // different mission.
        book.Beyond.Remove(row.taskGroup, out var beyond);
        if (NextOf(book, row.taskGroup) is not { } next)
            return;
        var following = new DMission { missionSn = next.sn };
        book.Records.Add(following);
        // A surplus carries over only to a mission that counts the same thing. Of 7 beyond, a next
        // target of 5 takes 5, and Count puts 2 back into Beyond.
        if ((next.taskConditon, next.taskPara1) == (row.taskConditon, row.taskPara1))
            book.Count(following, next, beyond);
    }

    static void Claim(Player player, CSMissionComplete request)
    {
        var book = player.Get<MissionState>();
        var mission = book.Find(request.missionSn);
        var row = mission == null ? null : ConfTask.Get(mission.missionSn);
        if (row == null || !IsDone(player, mission!, row))
        {
            player.Send(new SCMissionComplete { result = false, missionSn = request.missionSn });
            return;
        }
        MoveOn(book, mission!, row);
        player.Send(
            new SCMissionComplete
            {
                result = true,
                missionSn = row.sn,
                dropInfo = Rewards.RollAndGrant(player, row.dropID, RewardSource.Other),
            }
        );
    }

    /// <summary>
    /// A main mission's progress counts the passed levels of its chapter, which doesn't tell
    /// whether the wanted level is among them, so the campaign is asked.
    /// </summary>
    static bool IsDone(Player player, DMission mission, ConfTask row) =>
        row.taskConditon == (int)Deed.LevelPassed
            ? player.Get<CampaignState>().Passed.Contains(row.taskPara1)
            : mission.progress >= row.targetNum;
}
