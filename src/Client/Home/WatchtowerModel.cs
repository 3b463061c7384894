/// <summary>The watchtower. It opens the battles against other players.</summary>
public class WatchtowerModel : Singleton<WatchtowerModel>
{
    /// <summary>It stands.</summary>
    public static bool WatchtowerValid =>
        HomeModel.Instance.GetBuildings(eBuildingType.Watchtower).Exists(static tower => tower.State != eBuildingState.Construct);
}
