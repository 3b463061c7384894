/// <summary>The guard rails. A further one stands for each area that is open and free, counted without a gap from the first.</summary>
public class HomeRailMgr(Transform container) : IHomePart
{
    Dictionary<string, SceneObject>? _allRailDict;

    public void OnOpen(Subscriptions whileOpen)
    {
        whileOpen.Add(ApplicationCMD.SET_GRID_LOCK, SetGridRailShow);
        SetGridRailShow();
    }

    public void OnClose() => Show([]);

    public void SetGridRailShow()
    {
        var stage = Enumerable
            .Range(1, HomeGridLockModel.Instance.UnlockArea)
            .TakeWhile(static area => HomeGridMonsterModel.Instance.GetZombieTimes(area) != 0)
            .Count();
        Show(ConfRailShow.Get(stage)?.railId ?? []);
    }

    Dictionary<string, SceneObject> GetAllRailItem() =>
        container.Children.ToDictionary(static rail => rail.Name, static rail => rail.SceneObject);

    void Show(string[] names)
    {
        foreach (var (name, rail) in _allRailDict ??= GetAllRailItem())
            rail.SetActive(names.Contains(name));
    }
}
