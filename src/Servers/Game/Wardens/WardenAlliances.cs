namespace Kettlehelm.Servers.Game;

/// <summary>The alliances that the wardens have founded before any player came: one of every kind that a player may look for.</summary>
static class WardenAlliances
{
    /// <summary>Every fourth warden stays alone, to join an alliance that a player founds.</summary>
    const int Loners = 4;

    /// <summary>How many places of the population lie between the weakest and the strongest who end up side by side.</summary>
    const int Mix = 110;

    const int Deputies = 2;

    // rows of the table of languages
    const int AnyLanguage = 1;
    const int English = 2;
    const int German = 3;
    const int French = 4;
    const int Spanish = 6;

    /// <summary>The weakest first. The texts are "warden_alliance_" with the key, and that with "_notice".</summary>
    static readonly Plan[] Plans =
    [
        new("inn", "Wayside Inn", Size: 8, English, Labels: [5, 1]),
        new("kettle", "Kettle On", Size: 14, AnyLanguage, Labels: [5, 6, 4]),
        new("lanterns", "Les Lanternes", Size: 12, French, Labels: [2, 6]),
        new("hearth", "Quiet Hearth", Size: 6, English, Labels: [1]) { GoesToWar = false },
        new("mill", "Old Mill Watch", Size: 9, AnyLanguage, Labels: [1, 4]) { IsLeaderAway = true },
        new("milestones", "Die Meilensteine", Size: 10, German, Labels: [2, 3]) { IsByInvitation = true },
        new("convoy", "The Long Convoy", Size: 29, AnyLanguage, Labels: [2, 3, 5]),
        new("helmets", "Tin Helmets", Size: 30, English, Labels: [3, 4]),
        new("lamplighters", "Los Faroleros", Size: 16, Spanish, Labels: [4, 6]) { Trophies = 300 },
        new("tollgate", "Tollgate Guard", Size: 20, English, Labels: [3, 6]) { IsByInvitation = true },
        new("light", "First Light", Size: 22, AnyLanguage, Labels: [2, 3, 4]) { Trophies = 1500 },
    ];

    /// <summary>The members of each plan, the strongest first.</summary>
    static readonly Lazy<List<Warden>[]> Members = new(Cast);

    /// <summary>The warden who has led an alliance and stopped playing; 0 when there is none.</summary>
    public static long AbsentLeader { get; } = Members.Value[Array.FindIndex(Plans, plan => plan.IsLeaderAway)].FirstOrDefault()?.Id ?? 0;

    /// <returns>Their ids.</returns>
    public static List<long> Found(World world)
    {
        var founded = new List<long>();
        foreach (var (number, plan) in Plans.Index())
        {
            var members = Members.Value[number];
            if (members.Count == 0 || Alliances.IsTaken(world, plan.Name))
                continue;
            var alliance = world.NewAlliance();
            alliance.Record.Settings = Settings(plan, number, members, world.Now);
            foreach (var (place, warden) in members.Index())
            {
                var age = place == 0 ? 1 : Fate.Of("joined", warden.Id);
                world.Player(warden.Id).Get<MembershipState>().Alliance = alliance.Id;
                alliance.Record.Members.Add(
                    new DLeagueMember
                    {
                        humanId = warden.Id,
                        rank = RankAt(place, members.Count),
                        joinTime = world.Now - (long)(age * (world.Now - alliance.Record.Settings.createTime)),
                    }
                );
            }
            founded.Add(alliance.Id);
        }
        return founded;
    }

    static DLeagueInfo Settings(Plan plan, int number, List<Warden> members, long now)
    {
        var cloths = ConfAllianceFlag.array.FindAll(row => row.type == BannerPart.Cloth);
        var signs = ConfAllianceFlag.array.FindAll(row => row.type == BannerPart.Sign && row.value == 0);
        var language = ConfGameLanguage.array.Find(row => row.language == ConfAllianceLanguage.Get(plan.Language)?.language);
        var deeds = (long)members.Sum(warden => 200 * warden.Might);
        return new DLeagueInfo
        {
            name = plan.Name,
            description = Texts.In(language, $"warden_alliance_{plan.Key}"),
            leagueNotice = Texts.In(language, $"warden_alliance_{plan.Key}_notice"),
            bannerBackgroud = cloths.Count == 0 ? 0 : cloths[number % cloths.Count].sn,
            banner = signs.Count == 0 ? 0 : signs[number % signs.Count].sn,
            needRequest = plan.IsByInvitation,
            requiredTrophies = plan.Trophies,
            language = plan.Language,
            labels = [.. plan.Labels],
            warOpen = plan.GoesToWar,
            createTime = now - (40 + 15 * number) * Time.Day,
            titanScore = deeds / 10 * 10,
            warScore = plan.GoesToWar ? deeds / 20 * 10 : 0,
        };
    }

    /// <summary>Places stay free in every rank, for players to rise to.</summary>
    static int RankAt(int place, int size) =>
        place == 0 ? AllianceState.Leader
        : place <= Deputies ? AllianceState.Deputy
        : place <= Deputies + size / 5 ? AllianceState.Elder
        : AllianceState.Plain;

    static List<Warden>[] Cast()
    {
        var queue = new Queue<Warden>(
            Population
                .All.Index()
                .Where(entry => entry.Index % Loners != 0 && entry.Item.Level >= ConfConstants.Int("ALLIANCE_WAR_NEED_HUMAN_LEVEL"))
                .OrderBy(entry => entry.Index + Mix * Fate.Of("alliance", entry.Item.Id))
                .Select(entry => entry.Item)
        );
        return Array.ConvertAll(Plans, plan =>
            Enumerable
                .Range(0, Math.Min(plan.Size, queue.Count))
                .Select(_ => queue.Dequeue())
                .OrderByDescending(warden => warden.Might)
                .ToList()
        );
    }

    sealed record Plan(string Key, string Name, int Size, int Language, int[] Labels)
    {
        public bool IsByInvitation { get; init; }

        public int Trophies { get; init; }

        public bool GoesToWar { get; init; } = true;

        public bool IsLeaderAway { get; init; }
    }
}
