using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The mines of all players: who holds which, where somebody is fighting, and who is looking on.</summary>
[ProtoContract]
sealed class MineField
{
    const int FewestPages = 3;

    /// <summary>The kind of mine that is only found while an activity runs.</summary>
    const int ActivityMine = 4;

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

    /// <summary>The field as it is now, without the claims whose time is over.</summary>
    public static MineField Of(World world)
    {
        var field = world.Common.Get<MineField>();
        var now = world.Now;
        field.world = world;
        field.Version += field.Holders.RemoveAll(claim => claim.End <= now);
        field.Attackers.RemoveAll(claim => claim.End <= now);
        return field;
    }

    public MineClaim? HolderOf(Mine mine) => Holders.Find(claim => claim.Mine == mine.Id);

    public bool IsLockedFor(Player player, Mine mine) => Attackers.Exists(claim => claim.Mine == mine.Id && claim.Player != player.Id);

    /// <summary>The kinds of mine on a page of a level; a page has <c>baseCount</c> of each.</summary>
    public List<ConfMineTemplate> Kinds(int level) =>
        ConfMineTemplate.array.FindAll(kind =>
            kind.level == level
            && kind.baseCount > 0
            && (kind.type != ActivityMine || MineActivity.RunningAt(world.Now) is { IsTruce: false })
        );

    /// <summary>A level grows so that its last page is always free.</summary>
    public int Pages(int level) =>
        Holders
            .Select(claim => Mine.Of(claim.Mine))
            .OfType<Mine>()
            .Where(mine => mine.Kind.level == level && mine.Kind.baseCount > 0)
            .Select(mine => mine.Number / mine.Kind.baseCount + 2)
            .Append(FewestPages)
            .Max();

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

    /// <summary>Brings a player's list up to date about one mine.</summary>
    public void Tell(Player viewer, Mine mine) =>
        viewer.Send(
            new SCMineInfoUpdate
            {
                refresh =
                {
                    new DMineVersionInfo { level = mine.Kind.level, version = Version },
                },
                change = { Describe(mine, viewer) },
            }
        );

    void Tell(long id)
    {
        if (Mine.Of(id) is not { } mine)
            return;
        foreach (var (watcher, level) in Watchers.ToList())
        {
            if (world.Online(watcher) is not { } viewer)
                Watchers.Remove(watcher);
            else if (level == mine.Kind.level)
                Tell(viewer, mine);
        }
    }
}
