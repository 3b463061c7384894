[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Kettlehelm.Wardens.Tests;

/// <summary>One player on servers of their own, with nobody but the wardens. It begins as the sign-up for a war does.</summary>
public abstract class LonePlayerTest() : OwnServersTest(hasShippedTables: true)
{
    /// <summary>The player's client since the last login.</summary>
    protected GameClient Ada { get; private set; } = null!;

    protected long Now => Servers.Host.World.Now;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        SkipTo(WarRound.At(Now).End);
        Ada = await Enter("ada");
    }

    /// <summary>The player ends the game, the servers stop, and later the player comes back.</summary>
    protected async Task StayAway(TimeSpan time)
    {
        await Servers.Restart();
        Servers.Skip(time);
        Ada = await Enter("ada");
    }

    protected void SkipTo(long time) => Servers.Skip(TimeSpan.FromMilliseconds(time - Now));

    /// <summary>Lets time pass while the player looks on.</summary>
    protected void Watch(TimeSpan time)
    {
        for (var end = Now + time.TotalMilliseconds; Now < end; )
            Servers.Skip(TimeSpan.FromSeconds(10));
    }

    /// <summary>Gives the player a level, gems, and a team and some more heroes such as a warden of that level has.</summary>
    protected void GrowTo(int level) => Servers.Change(Ada, player =>
        {
            player.Human.level = level;
            player.Human.diamond = 5000;
            var bag = player.Get<HeroState>();
            foreach (
                var model in Population.All.Where(warden => warden.Level >= level).Take(2).SelectMany(warden => WardenTeams.Of(warden))
            )
            {
                var hero = bag.Add(model.hero.confId)!;
                hero.rank = model.hero.rank;
                hero.level = model.hero.level;
            }
        });

    protected async Task<DLeagueInfo> Find(string alliance) =>
        (await Ada.Ask<SCLeagueSearch>(new CSLeagueSearch { name = alliance })).leagueInfo.Single();

    protected async Task Join(string alliance) =>
        Assert.True((await Ada.Ask<SCLeagueRequest>(new CSLeagueRequest { leagueId = (await Find(alliance)).leagueId })).result);

    protected async Task Found(bool isByInvitation = false) =>
        Assert.True((await Ada.Ask<SCCreateLeague>(new CSCreateLeague { name = "Ada's Own", needRequest = isByInvitation })).result);

    protected async Task<DPlayerInfo> ProfileOf(long id) => (await Ada.Ask<SCGetPlayerInfo>(new CSGetPlayerInfo { humanId = id })).result!;

    protected Task<SCBattleResult> End(string token, bool isWin, int damage = 0) =>
        Ada.Ask<SCBattleResult>(
            Ada.ResultOf(
                new DBattleResult
                {
                    token = token,
                    isWin = isWin,
                    bossDamage = damage,
                }
            )
        );

    /// <summary>The lines of the alliance's channel, the oldest first.</summary>
    protected async Task<List<DZChatMessageInfo>> ReadChat()
    {
        using var chat = await Listen();
        return [.. (await chat.Ask<SCZChatGainMessage>(new CSZChatGainMessage { roomType = 2 })).chatMessage.OrderBy(line => line.order)];
    }

    protected async Task<GameClient> Listen()
    {
        var chat = await GameClient.Connect(Servers.Host.ChatPort);
        await chat.Ask<SCZChatLoginResult>(new CSZChatLogin { token = Ada.LoginToken, humanId = Ada.Human.id });
        return chat;
    }
}
