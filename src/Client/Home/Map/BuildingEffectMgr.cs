/// <summary>The dust of a building site, and the flash when the work is done.</summary>
public class BuildingEffectMgr(Transform building, Transform buildingIcon)
{
    readonly MapEffect work = new("building_effect_build_upgrade_001", building);
    readonly MapEffect done = new("building_effect_build_done_001", building, endsByItself: true);

    /// <summary>The middle of the picture, which stands on its plot.</summary>
    Vector3 Place => new(0, buildingIcon.Size.Y * (0.5f - buildingIcon.Pivot.Y), 0);

    public void CheckBuilding(bool isAtWork)
    {
        if (isAtWork)
            work.Show(Place);
        else
            work.RemoveTemplate();
    }

    public void SetBuildDoneEffect() => done.Show(Place);

    public void RemoveBuildingEffect() => done.RemoveTemplate();

    public void Dispose()
    {
        work.RemoveTemplate();
        done.RemoveTemplate();
    }
}
