/// <summary>The zombies of the open areas that they still hold, their dead ground, and the sign that leads into the battle.</summary>
/// <param name="container">Holds the sign.</param>
/// <param name="land">Has a child for each area that can be dead ground.</param>
/// <param name="stage">Where the figures walk.</param>
public class HomeZombieMgr(Transform container, Transform land, Transform stage) : IHomePart
{
    readonly Dictionary<int, List<HomeZombie>> homeZombieDict = [];
    readonly ActorClock clock = new();
    HomeZombieSign? sign;

    static HomeGridMonsterModel Areas => HomeGridMonsterModel.Instance;

    public void OnOpen(Subscriptions whileOpen)
    {
        whileOpen.EachFrame(OnUpdate);
        whileOpen.Add(ApplicationCMD.SET_GRID_LOCK, SetGridLockShow);
        SetGridLockShow();
    }

    public void OnClose()
    {
        foreach (var area in homeZombieDict.Keys.ToList())
            DestoryZombie(area);
        clock.Close();
    }

    /// <summary>The guide hides them all for a while.</summary>
    public void SetVisible(bool isVisible)
    {
        container.SceneObject.SetActive(isVisible);
        foreach (var zombie in homeZombieDict.Values.SelectMany(static group => group))
            zombie.Body.SceneObject.SetActive(isVisible);
    }

    public void SetGridLockShow()
    {
        var last = HomeGridLockModel.Instance.UnlockArea;
        // The road to the stronghold is freed before the ground around it.
        if (last == 1 && ConfBuildingZombies.Get(0) is { } road && Areas.GetZombieTimes(0) < road.fightNumber)
            last = 0;
        for (var area = 0; area <= last; area++)
            CreateZombie(area);
        foreach (var area in ConfBuildingZombies.array)
            land.Find($"Area{area.sn}")?.SceneObject.SetActive(homeZombieDict.ContainsKey(area.sn));
    }

    public void CreateZombie(int areaId)
    {
        if (Areas.GetZombieTimes(areaId) != 0)
        {
            DestoryZombie(areaId);
            return;
        }
        if (homeZombieDict.ContainsKey(areaId) || ConfBuildingZombies.Get(areaId) is not { fightNumber: 1, monsterId.Length: > 0 } area)
            return;
        if (homeZombieDict.Count == 0)
            sign = new(container, areaId, area.battlePos);
        var group = homeZombieDict[areaId] = [];
        foreach (var (index, name) in area.monsterId.Split(',').Index())
            if (ConfZombiesPosDic.Get(area.monsterRoute[index]) is { } path)
                group.Add(new(stage, path, areaId, name, index, area.monsterSize[index]));
        SetVisible(container.SceneObject.ActiveSelf);
    }

    public void DestoryZombie(int areaId)
    {
        if (!homeZombieDict.Remove(areaId, out var group))
            return;
        group.ForEach(static zombie => zombie.Dispose());
        if (sign?.mAreaId != areaId)
            return;
        sign.Dispose();
        sign = null;
    }

    void OnUpdate()
    {
        foreach (var group in homeZombieDict.Values)
        foreach (var zombie in group)
            zombie.OnUpdate(clock.Take());
    }
}
