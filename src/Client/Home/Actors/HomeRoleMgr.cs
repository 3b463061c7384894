/// <summary>The groups of heroes that somebody has put on the home map. They are gone when it closes.</summary>
/// <param name="container">Holds their signs.</param>
/// <param name="stage">Where the figures walk.</param>
public class HomeRoleMgr(Transform container, Transform stage) : IHomePart
{
    readonly Dictionary<int, List<HomeRole>> homeRoleDict = [];
    readonly Dictionary<int, HomeRoleSign> homeRoleSignDict = [];
    readonly ActorClock clock = new();

    public void OnOpen(Subscriptions whileOpen) => whileOpen.EachFrame(OnUpdate);

    public void OnClose()
    {
        foreach (var group in homeRoleDict.Keys.ToList())
            DestoryHomeRole(group);
        clock.Close();
    }

    public void CreateRole(int index)
    {
        if (homeRoleDict.ContainsKey(index) || ConfHeroCityMove.Get(index) is not { } group)
            return;
        if (group.levelId > 0)
            homeRoleSignDict[index] = new(container, index, group.battlePos);
        homeRoleDict[index] = [.. group.heroId.Select(Make)];

        HomeRole Make(string hero, int i) =>
            new(stage, ConfHeroPath.Get(group.routePosDic[i])!, hero, i, group.heroSize[i], group.heroFace[i], index);
    }

    public void DestoryHomeRole(int groupId)
    {
        if (homeRoleDict.Remove(groupId, out var heroes))
            heroes.ForEach(static hero => hero.Dispose());
        if (homeRoleSignDict.Remove(groupId, out var sign))
            sign.Dispose();
    }

    /// <param name="status">1 lets them stand at the point <paramref name="index"/>; anything else lets them walk.</param>
    public void SetRoleStatus(int roleId, int status, int index)
    {
        foreach (var hero in homeRoleDict.GetValueOrDefault(roleId, []))
            hero.SetRoleStatue(status == (int)RoleStatus.Idle ? RoleStatus.Idle : RoleStatus.Walk, index);
    }

    void OnUpdate()
    {
        if (!stage.SceneObject.ActiveInScene)
            return;
        foreach (var group in homeRoleDict.Values)
        foreach (var hero in group)
            hero.OnUpdate(clock.Take());
    }
}
