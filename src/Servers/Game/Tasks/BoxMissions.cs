/*
 * Keeps one box for each group of the task table and takes it through a cycle: counting, opened
 * and waiting, filled anew. Count raises the progress, Open gives the reward and starts the wait
 * in CDTime, and CatchUp or a paid Refresh ends the wait by way of Fill. Enter fits the saved
 * boxes to the table first, because the table may have changed since they were saved. All of this
 * is kept in the player's BoxState, and the client is sent the whole list of boxes after a change.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>
/// Boxes that a task opens. After a while another one takes the place of an opened box, or at once for gems and a refresh.
/// </summary>
sealed class BoxMissions : Domain
{
    const long Closed = 0;

    static int MostRefreshes => ConfConstants.Int("BOX_TASK_REFRESH_MAX");

    static long RefreshTime => ConfConstants.Int("BOX_TASK_REFRESH_TIME") * Time.Second;

    public BoxMissions()
    {
        On<CSBoxMissionComplete>(Open);
        On<CSBoxMissionRefreshNow>(Refresh);
    }

    public override void Enter(Player player)
    {
        var book = player.Get<BoxState>();
        // Drops a box whose task is no longer in the table or now belongs to another group. The
        // loop below then fills a new box for each group that has none.
        book.Boxes.RemoveAll(box => ConfBoxTask.Get(box.missionSn)?.group != box.type);
        foreach (var group in ConfBoxTask.array.Select(row => row.group).Except(book.Boxes.ConvertAll(box => box.type)))
            book.Boxes.Add(Fill(new DBoxMission { type = group }, player.World.Now));
        CatchUp(book, player.World.Now);
        player.Send(
            new SCBoxMissionInit
            {
                missions = book.Boxes,
                refreshAmount = MostRefreshes - book.Used,
                nextAddTime = book.NextRefresh,
            }
        );
    }

    public override void Tick(Player player)
    {
        if (CatchUp(player.Get<BoxState>(), player.World.Now))
            Show(player);
    }

    public static void Count(Player player, Deeds done)
    {
        // An opened box keeps its full progress until Fill resets it, so the progress test also
        // stops deeds from counting during the wait.
        foreach (var box in player.Get<BoxState>().Boxes)
        {
            if (
                ConfBoxTask.Get(box.missionSn) is not { } row
                || box.progress >= row.targetNum
                || !done.CountFor(row.taskType, row.taskPara1)
            )
                continue;
            // What goes beyond the target is lost: 8 of 10 and 5 more make 10.
            box.progress = Math.Min(row.targetNum, box.progress + done.Amount);
            Show(player);
        }
    }

    static void Open(Player player, CSBoxMissionComplete request)
    {
        var box = player.Get<BoxState>().Boxes.Find(candidate => candidate.type == request.boxMissionType);
        // Opening sets CDTime, so a second request for the same box fails here and can't take the
        // reward twice.
        if (box is not { CDTime: Closed } || ConfBoxTask.Get(box.missionSn) is not { } row || box.progress < row.targetNum)
        {
            player.Send(new SCBoxMissionComplete { result = false });
            return;
        }
        box.CDTime = player.World.Now + row.time * Time.Second;
        var reward = new DDropInfo();
        foreach (var drop in row.dropID)
            reward.Join(Rewards.Roll(drop));
        Rewards.Grant(player, reward, RewardSource.Other);
        player.Send(
            new SCBoxMissionComplete
            {
                result = true,
                missionSn = row.sn,
                dropInfo = reward,
            }
        );
        Show(player);
    }

    void Refresh(Player player, CSBoxMissionRefreshNow request)
    {
        // Nobody pays for a wait that is over.
        Tick(player);
        var book = player.Get<BoxState>();
        var now = player.World.Now;
        var box = book.Boxes.Find(candidate => candidate.type == request.boxMissionType);
        // Pay has to stay last: the chain stops at the first condition that fails, so a box that
        // isn't waiting or a used-up allowance costs no gems.
        var isAllowed =
            box is { CDTime: not Closed }
            && book.Used < MostRefreshes
            && new Bill().Add(GameResourceID.GEM, ConfBoxTask.Get(box.missionSn)!.skipCost).Pay(player);
        if (isAllowed)
        {
            // Only the first refresh used starts the clock; later ones leave it running. With a
            // RefreshTime of 100, refreshes used at 0 and 30 come back at 100 and 200.
            if (book.Used++ == 0)
                book.NextRefresh = now + RefreshTime;
            Fill(box!, now);
            Show(player);
        }
        // The client takes the box out of the answer without looking at the result.
        player.Send(new SCBoxMissionRefreshNow { result = isAllowed, mission = box });
    }

    /// <summary>Brings back the boxes and refreshes whose time has come. False when there were none.</summary>
    static bool CatchUp(BoxState book, long now)
    {
        var due = book.Boxes.FindAll(box => box.CDTime != Closed && box.CDTime <= now);
        due.ForEach(box => Fill(box, now));
        var used = book.Used;
        // Several may be due after a long absence. With 3 used, the next due at 100, a RefreshTime
        // of 50 and now 160, two come back, one stays used and NextRefresh is 200. When the last
        // is back it becomes 0.
        while (book.Used > 0 && book.NextRefresh <= now)
            book.NextRefresh = --book.Used > 0 ? book.NextRefresh + RefreshTime : 0;
        return due.Count > 0 || book.Used != used;
    }

    static DBoxMission Fill(DBoxMission box, long now)
    {
        // Only rows of the box's own group get a weight above 0, and there at least 1, even where
        // the rate is lower.
        var task = Dice.Pick(ConfBoxTask.array, row => row.group == box.type ? Math.Max(1, row.rate) : 0)!;
        box.missionSn = task.sn;
        box.progress = 0;
        box.triggerTime = now;
        box.CDTime = Closed;
        return box;
    }

    /// <summary>Always with the refreshes: the client takes their absence for 0.</summary>
    static void Show(Player player)
    {
        var book = player.Get<BoxState>();
        player.Send(
            new SCBoxMissionUpdate
            {
                mod = book.Boxes,
                refreshAmount = MostRefreshes - book.Used,
                nextAddTime = book.NextRefresh,
            }
        );
    }
}
