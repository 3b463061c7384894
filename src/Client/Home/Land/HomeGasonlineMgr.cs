/// <summary>The can of fuel that gets the bus going in the first lesson. It shows only when the guide asks for it.</summary>
public class HomeGasonlineMgr(Transform place, Image bus) : IHomePart
{
    const int FlyingCans = 5;
    const int BusIsRepaired = GuideId.Guide_SchoolOld;

    readonly BuildingBalloonMgr m_BalloonMgr = new(place);

    public void OnOpen(Subscriptions whileOpen)
    {
        m_BalloonMgr.CheckGasonline(bus);
        SetGasVisible(false);
        var isBroken = GuideManager.Instance is { IsForceGuide: true, Id: < BusIsRepaired };
        HomeBuilding.SetPicture(bus, isBroken ? "building_bus_broken" : "building_bus_new");
    }

    public void OnClose() => m_BalloonMgr.Dispose();

    public void SetGasVisible(bool isVisible) => m_BalloonMgr.GetGasBall()?.SceneObject.SetActive(isVisible);

    public void HarvestRes() => ResourceHarvestManager.Instance.Play(eHarvestTarget.Gasonline, 0, place, Vector3.Zero, FlyingCans, () =>
        {
            LogHub.Info("HarvestRes=====gas====end");
            SetGasVisible(false);
        });

    /// <summary>The fuel is used up, and the bus runs.</summary>
    public void RepairBus()
    {
        if (m_BalloonMgr.GetGasBall() == null)
            return;
        SetGasVisible(false);
        HomeBuilding.SetPicture(bus, "building_bus_new");
    }
}
