using Kettlehelm.Servers.Tables;

namespace Kettlehelm.Servers.Game;

/// <summary>Founding, finding, joining and leaving alliances.</summary>
sealed class Alliances : Domain
{
    const int ShownAlliances = 30;
    const int Joined = 1;

    // why a player can't join
    const int HasOne = 1;
    const int LetterIsThere = 2;
    const int IsGone = 4;
    const int IsFull = 5;
    const int NeedsMoreMedals = 6;

    public Alliances()
    {
        On<CSCreateLeague>(
            (player, request) =>
            {
                var error = Create(player, request);
                player.Send(new SCCreateLeague { result = error == 0, errorCode = error });
            }
        );
        On<CSLeagueSearch>((player, request) => player.Send(new SCLeagueSearch { leagueInfo = Search(player.World, request.name ?? "") }));
        On<CSGetLeagueInfo>(Show);
        On<CSCanRequest>(
            (player, request) =>
            {
                var error = WhyNot(player, player.World.Alliance(request.leagueId));
                player.Send(new SCCanRequest { result = error == 0, errorCode = error });
            }
        );
        On<CSLeagueRequest>(
            (player, request) =>
            {
                var error = Ask(player, request.leagueId, request.content ?? "");
                player.Send(new SCLeagueRequest { result = error == 0, errorCode = error });
            }
        );
        On<CSLeagueLeave>(
            (player, _) =>
            {
                var error = Leave(player);
                player.Send(new SCLeagueLeave { result = error == 0, errorCode = error });
            }
        );
    }

    public override void Enter(Player player)
    {
        var alliance = Of(player);
        if (alliance?.Member(player.Id) is not { } member)
        {
            player.Send(new SCLeagueInit { hasLeague = false });
            return;
        }
        Describe(player, member);
        player.Send(
            new SCLeagueInit
            {
                hasLeague = true,
                leagueInfo = alliance.Record.Describe(alliance.Id),
                members = alliance.Record.Members,
                requests = alliance.Record.Letters,
                bossInfo = Titans.Of(alliance).Titan,
            }
        );
        var online = new DLeagueUpdateInfo { needUpdateOnline = true, memberMod = { member } };
        online.onlineMember.AddRange(alliance.Record.Members.Select(other => other.humanId).Where(id => player.World.Online(id) != null));
        alliance.Tell(online);
        player.Send(new SCLeagueUpdate { updateInfo = online });
    }

    /// <summary>The player's alliance, or null.</summary>
    public static Alliance? Of(Player player) => player.World.Alliance(player.Get<Membership>().Alliance);

    /// <summary>Takes somebody in. He and the others are told.</summary>
    public static void Add(Player player, Alliance alliance, int rank)
    {
        var member = new DLeagueMember
        {
            humanId = player.Id,
            rank = rank,
            joinTime = player.World.Now,
        };
        Describe(player, member);
        var titan = Titans.Of(alliance).Titan;
        player.Get<Membership>().Alliance = alliance.Id;
        alliance.Record.Letters.RemoveAll(letter => letter.humanId == player.Id);
        alliance.Tell(new DLeagueUpdateInfo { memberAdd = { member }, requestDel = [player.Id] });
        alliance.Record.Members.Add(member);
        // everything at once for him who has seen nothing of it yet
        player.Send(
            new SCLeagueUpdate
            {
                updateInfo = new DLeagueUpdateInfo
                {
                    hasLeague = true,
                    leagueInfo = alliance.Record.Describe(alliance.Id),
                    memberAdd = alliance.Record.Members,
                    requestAdd = alliance.Record.Letters,
                    bossInfo = titan,
                },
            }
        );
        player.Send(new SCLeagueNotice { type = Joined, @params = { alliance.Record.Settings.name } });
        WarNews.Show(player, alliance, Wars.Of(alliance));
    }

    /// <summary>Ends a membership. Both sides are told.</summary>
    public static void Remove(Player player, Alliance alliance)
    {
        Wars.Leave(player, alliance);
        alliance.Record.Members.RemoveAll(member => member.humanId == player.Id);
        player.Get<Membership>().Alliance = 0;
        player.Send(new SCLeagueUpdate { updateInfo = new DLeagueUpdateInfo { hasLeague = false } });
        alliance.Tell(new DLeagueUpdateInfo { memberDel = [player.Id] });
    }

    /// <summary>Why the player can't join, or 0.</summary>
    public static int WhyNot(Player player, Alliance? alliance) =>
        Of(player) != null ? HasOne
        : alliance == null ? IsGone
        : alliance.Record.Letters.Exists(letter => letter.humanId == player.Id) ? LetterIsThere
        : alliance.Record.Members.Count >= Alliance.MostMembers ? IsFull
        : alliance.Record.Settings.requiredTrophies > player.Human.medal ? NeedsMoreMedals
        : 0;

    public static bool IsTaken(World world, string name) => world.Database.Find<long>("SELECT id FROM alliance WHERE name = $0", name) != 0;

    /// <summary>Brings a member's entry up to date.</summary>
    public static void Describe(Player player, DLeagueMember member)
    {
        var human = player.Human;
        member.name = human.name;
        member.level = human.level;
        member.medal = human.medal;
        member.imageId = human.imageId;
        member.avatarInfo = human.avatarInfo;
    }

    static int Create(Player player, CSCreateLeague request)
    {
        const int TooPoor = 2;
        const int BadName = 3;
        const int BadDescription = 4;
        const int NameIsTaken = 5;
        var name = request.name.Trim();
        var length = Constants.Numbers("ALLIANCE_NAME_CHARACTER_NUMBER", 3, 16);
        if (Of(player) != null)
            return HasOne;
        if (name.Length < length[0] || name.Length > length[1] || !WordFilter.Allows(name))
            return BadName;
        if (!WordFilter.Allows(request.description))
            return BadDescription;
        if (IsTaken(player.World, name))
            return NameIsTaken;
        if (!new Bill().Add(Resource.Gems, Constants.Number("ALLIANCE_CREATE_COST", 500)).Pay(player))
            return TooPoor;

        var alliance = player.World.NewAlliance();
        alliance.Record.Settings = new DLeagueInfo
        {
            name = name,
            description = request.description,
            banner = request.banner,
            bannerBackgroud = request.bannerBackgroud,
            needRequest = request.needRequest,
            requiredTrophies = request.requiredTrophies,
            language = request.language,
            createTime = player.World.Now,
            labels = request.labels,
            warOpen = true,
        };
        Add(player, alliance, AllianceRecord.Leader);
        return 0;
    }

    /// <summary>Those whose name holds the text, the strongest first.</summary>
    static List<DLeagueInfo> Search(World world, string text) =>
        world
            .Database.Read(
                "SELECT id FROM alliance WHERE instr(lower(name), lower($0)) > 0 OR $0 = '' ORDER BY score DESC LIMIT $1",
                static row => row.GetInt64(0),
                text.Trim(),
                ShownAlliances
            )
            .Select(id => world.Alliance(id)!.Record.Describe(id))
            .ToList();

    static void Show(Player player, CSGetLeagueInfo request)
    {
        var answer = new SCGetLeagueInfo();
        if (player.World.Alliance(request.leagueId) is { } alliance)
        {
            answer.leagueInfo = alliance.Record.Describe(alliance.Id);
            answer.members = alliance.Record.Members;
        }
        else if (Of(player) is { } own && Wars.Of(own)?.Sides.Find(side => side.Id == request.leagueId) is { } rival)
        {
            answer.leagueInfo = rival.Info;
            answer.members = rival.Fighters.ConvertAll(fighter => fighter.Member);
        }
        player.Send(answer);
    }

    static int Ask(Player player, long id, string content)
    {
        var alliance = player.World.Alliance(id);
        var error = WhyNot(player, alliance);
        if (error != 0)
            return error;
        if (!alliance!.Record.Settings.needRequest)
        {
            Add(player, alliance, AllianceRecord.Plain);
            return 0;
        }
        var human = player.Human;
        var letter = new DLeagueRequest
        {
            humanId = player.Id,
            requestTime = player.World.Now,
            requestContent = WordFilter.Allows(content) ? content : "",
            name = human.name,
            imageId = human.imageId,
            level = human.level,
            medals = human.medal,
            avatarInfo = human.avatarInfo,
        };
        alliance.Record.Letters.Add(letter);
        alliance.Tell(new DLeagueUpdateInfo { requestAdd = { letter } });
        return 0;
    }

    static int Leave(Player player)
    {
        const int LeadsOthers = 3;
        if (Of(player) is not { } alliance)
            return 1;
        if (alliance.Record.Members.Count > 1 && alliance.Member(player.Id)?.rank == AllianceRecord.Leader)
            return LeadsOthers;
        Remove(player, alliance);
        return 0;
    }
}
