using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The mines of all players: who holds which, where somebody is fighting, and who is looking on.</summary>
[ProtoContract]
[SavedAs("MineField")]
sealed class MineFieldState
{
    World world = null!;

    [ProtoMember(1)]
    public List<MineClaim> Holders { get; } = [];

    /// <summary>A mine that is attacked is locked for everybody else.</summary>
    [ProtoMember(2)]
    public List<MineClaim> Attackers { get; } = [];

    /// <summary>The players who have a list of mines before them, and its level.</summary>
    [ProtoMember(3)]
    public Dictionary<long, int> Watchers { get; } = [];

    /// <summary>Counts up whenever a mine changes hands, and with it the order of the lists.</summary>
    [ProtoMember(4)]
    public long Version { get; set; }

    /// <summary>Until when the mines were claimed. A warden's shift that would have begun before then doesn't take place.</summary>
    [ProtoMember(5)]
    Dictionary<long, long> ClaimedUntil { get; } = [];

    /// <summary>The field as it is now: the raids that were due have been made, and the claims whose time is over are gone.</summary>
    public static MineFieldState Of(World world)
    {
        var field = world.Common.Get<MineFieldState>();
        field.world = world;
        field.CatchUp(world.Now);
        return field;
    }

    public MineClaim? HolderOf(Mine mine) =>
        Holders.Find(claim => claim.Mine == mine.Id)
        ?? (
            WardenMiners.ShiftAt(world, mine, world.Now) is { } shift && shift.Start >= ClaimedUntil.GetValueOrDefault(mine.Id)
                ? shift
                : null
        );

    public bool IsAttackedByOther(Player player, Mine mine) =>
        Attackers.Exists(claim => claim.Mine == mine.Id && claim.Player != player.Id);

    public bool IsLockedFor(Player player, Mine mine) =>
        IsAttackedByOther(player, mine) || WardenMiners.IsContested(world, mine, world.Now) && Population.Has(HolderOf(mine)?.Player ?? 0);

    /// <summary>All mines of a kind.</summary>
    public IEnumerable<Mine> MinesOf(ConfMineTemplate kind) =>
        Enumerable.Range(0, Pages(kind.level) * kind.baseCount).Select(number => new Mine(kind, number));

    /// <summary>The kinds of mine on a page of a level; a page has <c>baseCount</c> of each.</summary>
    public List<ConfMineTemplate> Kinds(int level) =>
        ConfMineTemplate.array.FindAll(kind =>
            kind.level == level
            && kind.baseCount > 0
            && (kind.type != (int)MineType.Active || MineActivity.RunningAt(world.Now) is { IsTruce: false })
        );

    /// <summary>A level grows so that no player is on its last page.</summary>
    public int Pages(int level) =>
        Holders
            .Select(claim => Mine.Of(claim.Mine))
            .OfType<Mine>()
            .Where(mine => mine.Kind.level == level && mine.Kind.baseCount > 0)
            .Select(mine => mine.Number / mine.Kind.baseCount + 2)
            .Append(FirstPages(level))
            .Max();

    /// <summary>Those that are there when no player is.</summary>
    public static int FirstPages(int level) => ConfConstants.Ints("MINEWAR_PAGES").Take(level).Last();

    /// <summary>The mine of an id that a client has named, if the lists have it.</summary>
    public Mine? Find(long id) =>
        Mine.Of(id) is { Kind: var kind } mine && Kinds(kind.level).Contains(kind) && mine.Number < Pages(kind.level) * kind.baseCount
            ? mine
            : null;

    /// <summary>A player attacks one mine at a time.</summary>
    public void Lock(Mine mine, Player player, long until)
    {
        Unlock(player);
        Attackers.Add(
            new MineClaim
            {
                Mine = mine.Id,
                Player = player.Id,
                End = until,
            }
        );
        Tell(mine.Id);
    }

    public void Unlock(Player player)
    {
        if (Attackers.Find(claim => claim.Player == player.Id) is not { } attack)
            return;
        Attackers.Remove(attack);
        Tell(attack.Mine);
    }

    /// <summary>Gives a mine to a new holder, or to nobody.</summary>
    public void Hand(long mine, MineClaim? holder)
    {
        Holders.RemoveAll(claim => claim.Mine == mine);
        if (holder != null)
            Holders.Add(holder);
        ClaimedUntil[mine] = holder?.End ?? world.Now;
        Version++;
        Tell(mine);
    }

    public DMineInfo Describe(Mine mine, Player viewer)
    {
        var info = new DMineInfo
        {
            mineId = mine.Id,
            mineSn = mine.Kind.sn,
            isNpc = true,
            power = MineRivals.PowerOfGuards(mine.Kind),
            isLock = IsLockedFor(viewer, mine),
        };
        if (HolderOf(mine) is { } holder)
        {
            info.isNpc = false;
            info.targetId = holder.Player;
            info.targetName = holder.Name;
            info.power = holder.Power;
            info.startTime = holder.Start;
            info.endTime = holder.End;
        }
        return info;
    }

    /// <summary>Brings a player's list up to date about some mines of one level.</summary>
    public void Tell(Player viewer, params List<Mine> mines) =>
        viewer.Send(
            new SCMineInfoUpdate
            {
                refresh = [new DMineVersionInfo { level = mines[0].Kind.level, version = Version }],
                change = mines.ConvertAll(mine => Describe(mine, viewer)),
            }
        );

    /// <summary>Tells a watcher where wardens have come, gone or fought since they were told last.</summary>
    public void TellOfWardens(Player viewer, int level, long since)
    {
        var now = world.Now;
        var changed = Kinds(level)
            .SelectMany(MinesOf)
            .Where(mine =>
                WardenMiners.ShiftAt(world, mine, since)?.Start != WardenMiners.ShiftAt(world, mine, now)?.Start
                || WardenMiners.IsContested(world, mine, since) != WardenMiners.IsContested(world, mine, now)
            )
            .ToList();
        if (changed.Count == 0)
            return;
        Version++;
        Tell(viewer, changed);
    }

    void CatchUp(long now)
    {
        foreach (var claim in Holders.FindAll(claim => claim.RaidAt > 0 && claim.RaidAt <= now))
        {
            var time = claim.RaidAt;
            claim.RaidAt = 0;
            // They don't break into a player's battle.
            if (!Attackers.Exists(attack => attack.Mine == claim.Mine && attack.End > time))
                WardenMiners.Raid(world, this, claim, time);
        }
        var ended = Holders.Concat(Attackers).Where(claim => claim.End <= now).ToList();
        Version += Holders.RemoveAll(claim => claim.End <= now);
        Attackers.RemoveAll(claim => claim.End <= now);
        ended.ForEach(claim => Tell(claim.Mine));
        var forgotten = now - MineCrewState.Shift;
        foreach (var mine in ClaimedUntil.Where(entry => entry.Value < forgotten).ToList())
            ClaimedUntil.Remove(mine.Key);
    }

    void Tell(long id)
    {
        if (Mine.Of(id) is not { } mine)
            return;
        foreach (var (watcher, level) in Watchers.ToList())
        {
            if (world.Listener(watcher) is not { } viewer)
                Watchers.Remove(watcher);
            else if (level == mine.Kind.level)
                Tell(viewer, mine);
        }
    }
}
