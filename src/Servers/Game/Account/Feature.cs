namespace Kettlehelm.Servers.Game;

/// <summary>
/// A part of the game that operators can close for everybody while something is wrong with it, also while the servers run.
/// What has begun still ends, and what was won can still be taken.
/// </summary>
/// <param name="Switch">By which clients know that it is closed; null if they only hear it when they ask for something.</param>
/// <param name="Requests">What nobody may begin meanwhile.</param>
sealed record Feature(string Name, string? Switch, params msg_base[] Requests)
{
    public static readonly Feature[] All =
    [
        new("arena", null, new CSPvpMatch(), new CSPvpRematch(), new CSPvpBattleNew()),
        new("titans", null, new CSLeagueBossBattleNew()),
        new("war", "league_war_close", new CSLeagueWarBattle()),
        new("events", "activity_stage_function_close", new CSStageLevelActivityBattle()),
        new("race", "month_quest_close", new CSMonthBattle()),
        new("tower", "babel_tower_close", new CSBabelBattleStart()),
        new("mines", "mine_war_special_control", new CSMineMatch(), new CSMineBattle()),
        new("errands", "hero_dispatch_close", new CSDispatchHeroForTask(), new CSRefreshTask()),
        new("tarot", "activity_tarot_function_close", new CSActivityTarotStart(), new CSActivityTarotOpen()),
        new("codes", "giftcode_func_special_control", new CSUseGiftCode()),
    ];

    static readonly Dictionary<int, Feature> ByRequest = All.SelectMany(feature =>
            feature.Requests.Select(request => (request._msgid(), feature))
        )
        .ToDictionary();

    public static Feature? Find(string name) => Array.Find(All, feature => feature.Name == name);

    /// <summary>The names of the closed ones.</summary>
    public static List<string> Closed(World world) => world.Database.Read("SELECT feature FROM closed", row => row.GetString(0));

    /// <summary>Whether the request would begin something in a closed one.</summary>
    public static bool Refuses(World world, msg_base request) =>
        ByRequest.TryGetValue(request._msgid(), out var feature) && Closed(world).Contains(feature.Name);

    public void Close(World world) => world.Database.Execute("INSERT OR IGNORE INTO closed (feature) VALUES ($0)", Name);

    public void Open(World world) => world.Database.Execute("DELETE FROM closed WHERE feature = $0", Name);

    /// <summary>What its switch must say.</summary>
    public string ValueOf(bool isClosed) =>
        // A switch for chosen versions of the client lists them; an entry without a version means all.
        Switch!.EndsWith("special_control", StringComparison.Ordinal)
            ? isClosed
                ? "[{}]"
                : "[]"
            : isClosed
                ? "1"
                : "0";
}
