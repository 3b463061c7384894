namespace Kettlehelm.Servers.Game;

/// <summary>An alliance. Its id lies far above all players' ids.</summary>
sealed class Alliance(long id, World world) : Entity(id, world)
{
    public const int MostMembers = 30;

    public AllianceRecord Record => Get<AllianceRecord>();

    public DLeagueMember? Member(long player) => Record.Members.Find(member => member.humanId == player);

    /// <summary>Whether the player may do this. Without a rank he may do nothing.</summary>
    public bool Allows(long player, AllianceRight right) =>
        Member(player) is { } member && (ConfAllianceRank.Get(member.rank)?.Permission & (long)right) > 0;

    /// <summary>The members who must hear of changes.</summary>
    public IEnumerable<Player> Listeners => Record.Members.Select(member => World.Listener(member.humanId)).OfType<Player>();

    public void Send(msg_base message)
    {
        foreach (var member in Listeners)
            member.Send(message);
    }

    /// <summary>Sends a change to every member who is on line.</summary>
    public void Tell(DLeagueUpdateInfo change)
    {
        change.hasLeague = true;
        change.leagueInfo = Record.Describe(Id);
        Send(new SCLeagueUpdate { updateInfo = change });
    }

    public override List<msg_base> Save()
    {
        var info = Record.Describe(Id);
        if (Record.Members.Count == 0)
            World.Database.Execute("DELETE FROM alliance WHERE id = $0", Id);
        else
        {
            World.Database.Execute(
                "INSERT INTO alliance VALUES ($0, $1, $2) ON CONFLICT (id) DO UPDATE SET name = excluded.name, score = excluded.score",
                Id,
                info.name,
                info.totalMedals + info.titanScore + info.warScore
            );
        }
        return base.Save();
    }
}
