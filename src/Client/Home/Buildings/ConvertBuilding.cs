/// <summary>Something that a building can be converted into.</summary>
public struct ConvertBuilding
{
    /// <summary>The building put aside that comes back; null for a new one.</summary>
    public HomeBuildingData? backUpBuildingData;

    /// <summary>The row that the building becomes.</summary>
    public ConfBuilding? buildingConfig;
    public ConfConvertBuilding? confConvertBuilding;

    /// <summary>Bringing a backup back has a price of its own. Null without a rule.</summary>
    public readonly (int Resource, int Cost, int Seconds)? Price =>
        confConvertBuilding switch
        {
            null => null,
            var rule when backUpBuildingData == null => (rule.convertResource, rule.convertCost, rule.convertTime),
            var rule => (rule.convertResource2, rule.convertCost2, rule.convertTime2),
        };
}
