namespace Kettlehelm.Servers.Game;

/// <summary>An alliance. Its id lies far above all players' ids.</summary>
sealed class Alliance(long id, World world) : Entity(id, world)
{
    public AllianceState Record => Get<AllianceState>();

    public DLeagueMember? Member(long player) => Record.Members.Find(member => member.humanId == player);

    public DLeagueRequest? LetterOf(long player) => Record.Letters.Find(letter => letter.humanId == player);

    /// <summary>Whether the player may do this. Without a rank they may do nothing.</summary>
    public bool Allows(long player, AllianceJurisdiction right) =>
        Member(player) is { } member && (ConfAllianceRank.Get(member.rank)?.Permission & (long)right) > 0;

    /// <summary>The members who must hear of changes.</summary>
    public IEnumerable<Player> Listeners => Record.Members.Select(member => World.Listener(member.humanId)).OfType<Player>();

    /// <summary>The members who are made up and still play.</summary>
    public List<DLeagueMember> Wardens => Record.Members.FindAll(member => Presence.IsActive(member.humanId));

    /// <summary>The members who aren't made up.</summary>
    public IEnumerable<Player> Players =>
        Record.Members.Where(member => !Population.Has(member.humanId)).Select(member => World.Player(member.humanId));

    public bool IsLedByWarden => Record.Members.Exists(member => member.rank == AllianceState.Leader && Population.Has(member.humanId));

    public bool HasPlaceFor(int rank) => Record.Members.Count(member => member.rank == rank) < ConfAllianceRank.Get(rank)?.number;

    /// <summary>Brings the members' entries and who is on line up to date, and tells what has changed.</summary>
    public void UpdateMembers()
    {
        var changed = Record.Members.FindAll(Update);
        var online = Record.Members.Select(member => member.humanId).Where(id => Presence.IsOnline(World, id)).ToList();
        if (changed.Count == 0 && online.SequenceEqual(Record.Online))
            return;
        Record.Online = online;
        Tell(
            new DLeagueUpdateInfo
            {
                memberMod = changed,
                needUpdateOnline = true,
                onlineMember = online,
            }
        );
    }

    /// <summary>Brings a member's entry up to date, and answers whether it wasn't.</summary>
    public bool Update(DLeagueMember member)
    {
        var human = World.Player(member.humanId).Human;
        var isCurrent =
            member.name == human.name
            && member.level == human.level
            && member.medal == human.medal
            && member.imageId == human.imageId
            && member.avatarInfo == human.avatarInfo;
        member.name = human.name;
        member.level = human.level;
        member.medal = human.medal;
        member.imageId = human.imageId;
        member.avatarInfo = human.avatarInfo;
        return !isCurrent;
    }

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

    public override bool FindChanges()
    {
        Record.Describe(Id);
        return base.FindChanges();
    }

    public override List<msg_base> Save()
    {
        var info = Record.Settings;
        if (Record.Members.Count == 0)
            World.Database.Execute("DELETE FROM alliance WHERE id = $0", Id);
        else
        {
            World.Database.Execute(
                "INSERT INTO alliance (id, name, score) VALUES ($0, $1, $2) ON CONFLICT (id) DO UPDATE SET name = $1, score = $2",
                Id,
                info.name,
                info.totalMedals + info.titanScore + info.warScore
            );
        }
        return base.Save();
    }
}
