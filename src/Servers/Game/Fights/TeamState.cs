using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The teams that a player has saved.</summary>
[ProtoContract]
[SavedAs("TeamBook")]
sealed class TeamState
{
    [ProtoMember(1)]
    public List<DTeam> Teams { get; } = [];

    /// <summary>Extra normal teams that the player has bought.</summary>
    [ProtoMember(2)]
    public List<int> Bought { get; } = [];

    [ProtoMember(3, IsRequired = true)]
    public SCLastbattleTeam LastUsed { get; set; } =
        new()
        {
            lastStageBattleTeam = Game.Teams.FirstTeam,
            lastPvpBattleTeam = Game.Teams.FirstTeam,
            lastBossBattleTeam = Game.Teams.FirstTeam,
        };

    public DTeam? Find(int team) => Teams.Find(candidate => candidate.teamType == team);

    /// <summary>
    /// The places whose hero, troop and artifact must not be used up: those of the normal teams, and of the war's defence while its
    /// battles run.
    /// </summary>
    public static List<DTeamItem> Needed(Player player)
    {
        var isAtWar = Alliances.Of(player) is { } alliance && Wars.Of(alliance) is { Stage: AllianceWarStage.BattleBegan };
        return
        [
            .. player
                .Get<TeamState>()
                .Teams.Where(team => Game.Teams.IsNormal(team.teamType) || isAtWar && team.teamType == WarPairing.DefenceTeam)
                .SelectMany(team => team.items),
        ];
    }

    /// <summary>Takes out of every team what the player no longer has, and tells the client.</summary>
    public static void Tidy(Player player)
    {
        var heroes = player.Get<HeroState>();
        var troops = player.Get<TroopState>();
        var artifacts = player.Get<ArtifactState>();
        var changed = new List<DTeam>();
        foreach (var team in player.Get<TeamState>().Teams)
        {
            var count = team.items.RemoveAll(slot => heroes.Find(slot.heroId) == null);
            foreach (var slot in team.items.Where(slot => slot.troopId != 0 && troops.Find(slot.troopId) == null))
            {
                slot.troopId = 0;
                count++;
            }
            foreach (var slot in team.items.Where(slot => slot.equipmentId != 0 && artifacts.Find(slot.equipmentId) == null))
            {
                slot.equipmentId = 0;
                count++;
            }
            if (count > 0)
                changed.Add(team);
        }
        if (changed.Count > 0)
            player.Send(new SCTeamUpdate { teams = changed });
    }
}
