/// <summary>How the window before an arena fight was reached.</summary>
public enum OpenRaidReadyToBattleType
{
    /// <summary>It looks for an opponent.</summary>
    FromRaids,

    /// <summary>It shows the one that it had.</summary>
    FromEditTeam,

    /// <summary>It asks for the last one again.</summary>
    FromPvpBattleResult,

    /// <summary>The outpost's window has found the opponent already.</summary>
    FromPvpStageLevel,

    /// <summary>A revenge, from the report of raids.</summary>
    FromRaidEnemy,

    /// <summary>A revenge, from the watchtower's log.</summary>
    FromWatchTower,
}
