namespace Kettlehelm.Servers.Game;

/// <summary>Zombies hold each area of the home until its level is won. The client's first lesson frees the first three.</summary>
static class HomeAreas
{
    const int FirstDisputed = 3;

    public static bool IsFree(Player player, int area) =>
        area < FirstDisputed || ConfBuildingZombies.Get(area) is not { } row || player.Get<CampaignState>().Passed.Contains(row.levelId);

    public static SCUnlockBlockInfo Free(Player player) =>
        new()
        {
            info =
            [
                .. from area in ConfBuildingZombies.array
                where IsFree(player, area.sn)
                select new DUnlockBlock { blockId = area.sn, stageId = area.levelId },
            ],
        };

    public static void OnLevelPassed(Player player, int level)
    {
        if (ConfBuildingZombies.array.Exists(area => area.sn >= FirstDisputed && area.levelId == level))
            player.Send(Free(player));
    }
}
