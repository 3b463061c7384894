/// <summary>What the client knows of alliances.</summary>
public class AllianceModel : Singleton<AllianceModel>
{
    /// <summary>The player belongs to one.</summary>
    public bool HasLeague { get; set; }

    /// <summary>The player's own alliance, or none.</summary>
    public AllianceInfo? MyAllianceInfo { get; set; }

    /// <summary>Harpoons count for a player with a hunter's lodge, be it built or put away.</summary>
    public bool AllianceBossShowHarpoonHit =>
        ApplicationModel.Instance.TitanExtDropSwitch
        && HomeModel.Instance.GetBuildingCount(eBuildingType.HunterLodge)
            + HomeModel.Instance.GetBackupBuildingCount(eBuildingType.HunterLodge)
            > 0;

    /// <summary>The screen from which the titan hunt was opened, and to which its battle leads back.</summary>
    public int TitanBackScreenId { get; set; }

    /// <summary>The screen from which the war's map was opened.</summary>
    public int WarBackScreenId { get; set; }

    /// <summary>The defender whom the player is about to attack in the war.</summary>
    public string? CurAtkWarMemberName { get; set; }

    /// <summary>What the player's last attack on the titan has done.</summary>
    public SCBattleResult? TitanBattleResult { get; private set; }

    public void SetAllianceTitanBattleResult(SCBattleResult result) => TitanBattleResult = result;

    /// <summary>The player's level allows alliances.</summary>
    public bool IsOpenAlliance => PlayerModel.Instance.Level >= GetOpenAllianceNeedLevel();

    /// <summary>How far the war of the player's alliance has come.</summary>
    public AllianceWarStage WarStage { get; set; }

    public int GetOpenAllianceNeedLevel() => ConfGameFunction.Get("alliance")?.needLevel ?? 1;
}
