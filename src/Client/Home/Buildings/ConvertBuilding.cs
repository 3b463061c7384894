/// <summary>Something that a building can be converted into.</summary>
public struct ConvertBuilding
{
    /// <summary>The building put aside that comes back; null for a new one.</summary>
    public HomeBuildingData? backUpBuildingData;

    /// <summary>The row that the building becomes.</summary>
    public ConfBuilding? buildingConfig;
    public ConfConvertBuilding? confConvertBuilding;
}
