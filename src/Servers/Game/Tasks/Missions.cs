namespace Kettlehelm.Servers.Game;

/// <summary>Missions: one of each group at a time, the next one when its reward is taken.</summary>
sealed class Missions : Domain
{
    public Missions() => On<CSMissionComplete>(Claim);

    public override void Create(Player player)
    {
        foreach (var group in ConfTask.array.GroupBy(task => task.taskGroup))
            player.Get<MissionBook>().Records.Add(new DMission { missionSn = group.MinBy(task => task.taskGroupSort)!.sn });
    }

    public override void Enter(Player player) =>
        player.Send(new SCMissionInit { actived = true, missions = player.Get<MissionBook>().Records });

    static void Claim(Player player, CSMissionComplete request)
    {
        var book = player.Get<MissionBook>();
        var mission = book.Find(request.missionSn);
        var row = mission == null ? null : ConfTask.Get(mission.missionSn);
        if (row == null || !IsDone(player, mission!, row))
        {
            player.Send(new SCMissionComplete { result = false, missionSn = request.missionSn });
            return;
        }
        book.Records.Remove(mission!);
        var next = ConfTask
            .array.Where(task => task.taskGroup == row.taskGroup && task.taskGroupSort > row.taskGroupSort)
            .MinBy(task => task.taskGroupSort);
        if (next != null)
            book.Records.Add(new DMission { missionSn = next.sn });
        player.Send(
            new SCMissionComplete
            {
                result = true,
                missionSn = row.sn,
                dropInfo = Rewards.RollAndGrant(player, row.dropID, RewardSource.Other),
            }
        );
    }

    static bool IsDone(Player player, DMission mission, ConfTask row) =>
        row.taskConditon == (int)Deed.LevelPassed
            ? player.Get<CampaignState>().Passed.Contains(row.taskPara1)
            : mission.progress >= row.targetNum;
}
