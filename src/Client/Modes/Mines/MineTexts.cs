using System.Globalization;

/// <summary>What several windows of the mine war say alike.</summary>
public static class MineTexts
{
    public static string PerHour(double perMinute) => (perMinute * 60).ToString("0.##'/h'", CultureInfo.InvariantCulture);

    public static string EnergyOf(int teamId) =>
        TextOf(
            "raids_rank_panel_desc_002",
            MineBattleModel.Instance.GetEnergyByTeamId(teamId),
            ConfConstants.Int("MINEWAR_ENERGY_MAX_COUNT")
        );

    /// <summary>The level and the kind of a mine.</summary>
    public static string PlaceOf(ConfMineTemplate kind) => $"{TextOf("minewar_mining_area_name", kind.level)} {TextOf(kind.name)}";

    /// <summary>Tells which level of the furnace opens a level of mines.</summary>
    public static void TellLocked(int mineLevel) =>
        Dialogs.Toast("UI_Window_Minewar_msghint_area_lock", GetBuildingLevel(mineLevel), mineLevel);

    static int GetBuildingLevel(int mineLevel) =>
        ConfBuilding.array.Find(row => row.buildingClass == (int)eBuildingType.ArtifactFurnace && row.maxMinWarLevel == mineLevel)?.level
        ?? 0;
}
