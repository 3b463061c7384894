/*
 * Answers a player's requests to look at mines and keeps an open list current. List builds the
 * pages from MineFieldState and enters the player among its Watchers, through whom the field tells
 * of mines that change hands or are attacked. The comings and goings of wardens are found by
 * comparing two times, so Tick asks for them at intervals. Both ways hang on ListedAt in
 * MineState: zero means that no list is open, otherwise it is the time up to which wardens'
 * changes have been told. LookAway ends both.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>Looking around in the mine war: the pages of mines, who is in one, and who that is.</summary>
sealed class MineLists : Domain
{
    public const int ByPower = (int)MineInfoSortType.Power;
    public const int ByTime = (int)MineInfoSortType.Time;

    /// <summary>The client asks from ten pages before the one it shows.</summary>
    const int PagesAtOnce = 21;

    const long TimeBetweenLooks = 5 * Time.Second;

    public MineLists()
    {
        On<CSMineInfos>(List);
        On<CSLeaveMineSystem>((player, _) => LookAway(player));
        On<CSMineView>(
            (player, request) =>
                player.Send(
                    RivalIn(request.mineId, player) is { } rival
                        ? new SCMineView { result = true, opponentInfo = rival }
                        : new SCMineView { errorCode = (int)MineError.Gone }
                )
        );
        On<CSMineDetailView>(ShowProfile);
    }

    /// <summary>The client begins without a list, or asks for it anew.</summary>
    public override void Enter(Player player) => LookAway(player);

    public override void Tick(Player player)
    {
        var state = player.Get<MineState>();
        var now = player.World.Now;
        if (state.ListedAt == 0 || now < state.ListedAt + TimeBetweenLooks)
            return;
        // Needs the old ListedAt, since wardens' shifts then and now are compared; setting it
        // first would leave nothing to tell.
        MineFieldState.Of(player.World).TellOfWardens(player, state.ChosenLevel, state.ListedAt);
        state.ListedAt = now;
    }

    static void LookAway(Player player)
    {
        var state = player.Get<MineState>();
        // Without an open list there is no watcher to remove, so the field isn't opened.
        if (state.ListedAt != 0)
            MineFieldState.Of(player.World).Watchers.Remove(player.Id);
        state.ListedAt = 0;
    }

    static void List(Player player, CSMineInfos request)
    {
        var state = player.Get<MineState>();
        var field = MineFieldState.Of(player.World);
        // The inner Max keeps the upper bound at 1 or more, as Math.Clamp throws when it lies
        // below the lower.
        var level = Math.Clamp(request.level, 1, Math.Max(1, state.OpenLevel));
        state.ChosenLevel = level;
        state.SortsByTime = request.sortType == ByTime;
        state.ListedAt = player.World.Now;
        field.Watchers[player.Id] = level;

        var pages = field.Pages(level);
        // The reply runs from here to the last page at most: from page 15 of 30 it holds 16 pages,
        // not 21.
        var first = Math.Clamp(request.page, 1, pages);
        // Each kind is sorted as a whole and then cut, so a mine's page follows from its rank, not
        // its number. MinesOf gives pages × baseCount mines, hence one chunk for each page: 3
        // pages of 2 make 6 mines in 3 chunks, and page - 1 always finds one.
        var kinds = field.Kinds(level).ConvertAll(kind => Sorted(field, kind, player, state.SortsByTime).Chunk(kind.baseCount).ToList());
        player.Send(
            new SCMineInfos
            {
                level = level,
                page = first,
                maxPage = pages,
                sortType = state.SortsByTime ? ByTime : ByPower,
                version = field.Version,
                firstPage = request.firstPage,
                pages =
                [
                    .. Enumerable
                        .Range(first, Math.Min(PagesAtOnce, pages - first + 1))
                        .Select(page => new DMinePageInfo
                        {
                            level = level,
                            page = page,
                            mines = [.. kinds.SelectMany(kind => kind[page - 1])],
                        }),
                ],
            }
        );
    }

    /// <summary>The mines of a kind: first those of players, then by the weakest team or by the longest shift.</summary>
    static IEnumerable<DMineInfo> Sorted(MineFieldState field, ConfMineTemplate kind, Player viewer, bool byTime) =>
        field
            .MinesOf(kind)
            .Select(mine => field.Describe(mine, viewer))
            .OrderBy(mine => mine.isNpc || Population.Has(mine.targetId))
            .ThenBy(mine =>
                !byTime ? mine.power
                : mine.isNpc ? long.MaxValue
                : mine.startTime
            );

    static void ShowProfile(Player player, CSMineDetailView request)
    {
        // battleParam is a mine's id for an attack, otherwise the key of an entry in the player's
        // own log.
        var rival =
            request.pvpBattleType == MineWar.Attack ? RivalIn(request.battleParam, player)
            : player.Get<MineLogState>().Entry(request.battleParam) is { } entry ? MineRivals.Of(entry, player)
            : null;
        player.Send(
            rival != null
                ? new SCMineDetailView { result = true, opponentInfo = MineRivals.ProfileOf(player.World, rival) }
                : new SCMineDetailView { errorCode = (int)MineError.Gone }
        );
    }

    /// <summary>
    /// Find also turns down ids beyond the level's last page, which callers then report as Gone.
    /// </summary>
    static DMineMatchInfo? RivalIn(long id, Player viewer) =>
        MineFieldState.Of(viewer.World).Find(id) is { } mine ? MineRivals.In(mine, viewer) : null;
}
