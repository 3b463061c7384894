/// <summary>Which areas of the home the zombies still hold. All of them, until it hears otherwise.</summary>
public class HomeGridMonsterModel : Singleton<HomeGridMonsterModel>, IPlayerData
{
    /// <summary>By area: the level whose battle has freed it, or 0.</summary>
    readonly Dictionary<int, int> unLockBlockInfo = [];

    public bool IsZombieGrid(int gridId) => ConfBuildingDefaultSpace.Get(gridId) is not { } plot || GetZombieTimes(plot.areaId) < 1;

    /// <summary>1 when the area is freed, else 0.</summary>
    public int GetZombieTimes(int areaId) => unLockBlockInfo.GetValueOrDefault(areaId) > 0 ? 1 : 0;

    public void SetAreaZombie(int areaId, bool showZombie)
    {
        if (ConfBuildingZombies.Get(areaId) is not { } area)
            return;
        unLockBlockInfo[areaId] = showZombie ? 0 : area.levelId;
        NotificationManager.Instance.Notify(ApplicationCMD.SET_GRID_LOCK);
    }

    /// <summary>The server lists all areas that are free.</summary>
    public void ParseUnLockBlock(SCUnlockBlockInfo msg)
    {
        ClearUnLockBlock();
        foreach (var area in msg.info)
            unLockBlockInfo[area.blockId] = area.stageId;
        NotificationManager.Instance.Notify(ApplicationCMD.SET_GRID_LOCK);
    }

    public void ClearUnLockBlock() => unLockBlockInfo.Clear();

    void IPlayerData.ClearData() => ClearUnLockBlock();
}
