/*
 * Checks that the wardens pass for a world of players: their names, teams, rankings, growth,
 * races, chat and letters. Some tests read Population and WardenTeams directly, others compare
 * what different requests tell about the same people. Time is moved by skipping, by watching in
 * small steps, or by StayAway, which also restarts the servers and so shows what was stored. Many
 * limits are ranges, because they describe the population as a whole.
 */
using ProtoBuf;

namespace Kettlehelm.Wardens.Tests;

public class PopulationTests : LonePlayerTest
{
    [Fact]
    public async Task The_rankings_are_full_of_people_whose_profiles_agree_with_them()
    {
        var ranking = await Ada.Ask<SCGainRanking>(new CSGainRanking { rankingType = 4 });

        Assert.Equal(100, ranking.rankings2.DistinctBy(line => line.name).Count());
        // The new player stands behind all the wardens, so their place is one more than the number
        // of wardens.
        Assert.Equal(Population.All.Count + 1, ranking.rankings1!.ranking);
        foreach (var line in ranking.rankings2)
        {
            var profile = await ProfileOf(line.id);
            Assert.Equal(
                (line.name, line.score, line.ranking, line.leagueId),
                (profile.name, profile.medal, profile.globalRank, profile.leagueId)
            );
            // The alliance details must be all there or not all there, in step with the alliance's
            // id. The check after the loop makes sure that someone without an alliance was among
            // those compared.
            Assert.Equal(line.leagueId != 0, profile is { rank: > 0, banner: > 0, bannerBack: > 0, joinTime: > 0 });
            Assert.InRange(profile.lastActiveTime, Now - 3 * Time.Day, Now);
        }
        Assert.Contains(ranking.rankings2, line => line.leagueId == 0);
        Assert.InRange(ranking.leagueRankings2.Count, 10, 12);
    }

    [Fact]
    public void Every_warden_has_a_name_that_a_player_could_have_and_a_team_that_the_tables_allow()
    {
        Assert.Equal(Population.All.Count, Population.All.DistinctBy(warden => warden.Name).Count());
        foreach (var warden in Population.All)
        {
            var team = WardenTeams.Of(warden);
            Assert.True(Profile.IsGoodName(warden.Name), warden.Name);
            // Below level 5 a team may have three to five heroes; from level 5 on it must have
            // exactly five.
            Assert.InRange(team.Count, warden.Level < 5 ? 3 : 5, 5);
            foreach (var member in team)
            {
                var kind = ConfHero.Get(member.hero.confId)!;
                Assert.InRange(member.hero.rank, kind.title, kind.maxTitle);
                // The level limits are listed from the kind's lowest rank on, so a hero of rank 3
                // whose kind begins at rank 1 is checked against titleLv[2].
                Assert.InRange(member.hero.level, 1, kind.titleLv[member.hero.rank - kind.title]);
                // A number without a row in the table gives a limit of 0, so a hero without troops
                // must have troop level 0. The same goes for artifacts below.
                Assert.InRange(member.troopLevel, 0, ConfTroops.Get(member.troopSn)?.maxLevel ?? 0);
                Assert.InRange(member.equipmentLevel, 0, ConfArtifacts.Get(member.equipmentSn)?.maxLevel ?? 0);
            }
        }
        Assert.All(WardenTeams.Of(Population.All[^1]), best => Assert.True(best is { hero.rank: > 1, troopSn: > 0, equipmentSn: > 0 }));
    }

    [Fact]
    public void At_every_strength_their_teams_differ_as_those_of_players_do()
    {
        // Neighbours in the list are compared in groups of 30. A last group of fewer than 25 could
        // not reach the number of line-ups demanded below, so mind this when changing the size of
        // the population.
        foreach (var peers in Population.All.Select(warden => WardenTeams.Of(warden)).Chunk(30))
        {
            var heroes = peers.Select(team => team.ConvertAll(member => ConfHero.Get(member.hero.confId)!)).ToList();
            // Sorting the heroes makes teams that differ only in their positions count as the same
            // line-up. It also puts duplicates side by side for the check that no team has a hero
            // twice.
            var lineUps = heroes.ConvertAll(team => string.Join(' ', team.Select(hero => hero.sn).Order()));
            Assert.InRange(lineUps.Distinct().Count(), 25, 30);
            Assert.All(lineUps, lineUp => Assert.Equal(lineUp.Split(' ').Distinct(), lineUp.Split(' ')));
            Assert.InRange(heroes.SelectMany(team => team).DistinctBy(hero => hero.star).Count(), 2, 5);
            Assert.Contains(heroes, team => team.DistinctBy(hero => hero.relation).Count() < team.Count);
            // The first team of each group is left out; among the others, the strongest may have
            // at most twice the power of the weakest.
            Assert.InRange(peers.Skip(1).Max(HeroPower.Of), 0, 2 * peers.Skip(1).Min(HeroPower.Of));
        }
    }

    [Fact]
    public async Task They_grow_with_the_world_and_an_older_world_goes_on_with_those_whom_its_player_knows()
    {
        var first = Powers();
        await StayAway(TimeSpan.FromDays(30));
        var later = Powers();

        Assert.Equal(Population.All.Select(warden => warden.Power), first);
        // A warden of power 1000 may not drop below 950 in the month, while 60 to 200 wardens must
        // rise above 1300.
        Assert.All(first.Zip(later), pair => Assert.True(pair.Second >= 0.95 * pair.First, $"{pair}"));
        Assert.InRange(first.Zip(later).Count(pair => pair.Second > 1.3 * pair.First), 60, 200);

        Servers.Change(Ada, player =>
        {
            using var census = new MemoryStream();
            // Reading into OldCensus and writing it again keeps only fields 1 and 2, which turns
            // the stored census into one from before the growth. The wardens must then have their
            // first powers, now and after a restart a day later.
            Serializer.Serialize(census, Serializer.Deserialize<OldCensus>(new MemoryStream(player.World.Load(0, "Census")!)));
            player.World.Store(0, "Census", census.ToArray());
        });
        Assert.Equal(first, Powers());
        await StayAway(TimeSpan.FromDays(1));
        Assert.Equal(first, Powers());

        List<int> Powers()
        {
            var powers = new List<int>();
            // Follows the order of Population.All, so that Zip pairs each warden with themselves.
            Servers.Change(Ada, player => powers.AddRange(Population.All.Select(warden => HeroPower.Of(player.World.Player(warden.Id)))));
            return powers;
        }
    }

    [Fact]
    public async Task A_banned_player_stands_in_no_ranking_and_those_behind_them_move_up()
    {
        // The high count of medals puts the player first, so the ban leaves a gap at the very top
        // for the second to fill.
        Servers.Change(Ada, player => player.Human.medal = 9999);
        var before = await Ada.Ask<SCGainRanking>(new CSGainRanking { rankingType = 1 });
        Servers.Change(Ada, player => Bans.Set(player.World.Database, player.Id, BanKind.Rankings, BanRules.Forever, "too good"));

        var after = await Ada.Ask<SCGainRanking>(new CSGainRanking { rankingType = 1 });

        Assert.Equal((1, 0), (before.rankings1!.ranking, after.rankings1!.ranking));
        Assert.Equal(before.rankings2[1].id, after.rankings2[0].id);
        Assert.Equal(1, (await ProfileOf(after.rankings2[0].id)).globalRank);
    }

    [Fact]
    public async Task The_runners_of_a_race_have_medals_and_teams_within_its_limits()
    {
        var level = ConfActiveInfo.array.First(row => (QuestMainType)row.activeMainType == QuestMainType.MonthRace && row.difficult == 1);
        GrowTo(20);
        var runners = new List<DHumanMonthRankingInfo>();
        // Moves on day by day, for at most 40 days, until one of the races of this type shows
        // runners.
        for (var day = 0; day < 40 && runners.Count == 0; day++)
        {
            Servers.Skip(TimeSpan.FromDays(1));
            foreach (var race in ConfActiveRefresh.array.Where(row => row.activeType == level.activeType).ToList())
                runners.AddRange((await Ada.Ask<SCMonthRanking>(new CSMonthRanking { activitySN = race.sn, difficultType = 1 })).rankings);
        }
        Assert.InRange(runners.Count(runner => runner.medal > 0), 20, 100);
        // Naming the race's team asks for the heroes used there, whose stars the race limits.
        var shown = await Ada.Ask<SCGetPlayerInfo>(new CSGetPlayerInfo { humanId = runners[0].id, teamId = level.teamId });
        var mostStars = ConfSpecialAttack.Get(level.specialAttackId)!.par1[0];
        Assert.All(shown.result!.heros, member => Assert.InRange(ConfHero.Get(member.hero.confId)!.star, 1, mostStars));
    }

    [Fact]
    public async Task The_open_room_greets_who_speaks_first_and_talks_now_and_then()
    {
        using var chat = await Listen();
        await chat.Ask<SCZChatSendMessage>(new CSZChatSendMessage { roomType = 1, content = "Hello everybody!" });
        // The minute leaves time for a greeting before the player speaks again. Just one answer in
        // the whole hour may contain their name, so the second line must not be greeted.
        Watch(TimeSpan.FromMinutes(1));
        await chat.Ask<SCZChatSendMessage>(new CSZChatSendMessage { roomType = 1, content = "What a night." });
        Watch(TimeSpan.FromHours(1));

        var lines = (await chat.All<SCZChatSendMessage>()).SelectMany(push => push.chatMessage);
        var answers = lines.Where(line => (long)line.uidInfo.uid != Ada.Human.id).ToList();
        Assert.Single(answers, line => line.content.Contains(Ada.Human.name));
        Assert.InRange(answers.DistinctBy(line => line.content).Count(), 3, 8);
        Assert.All(answers, line => Assert.True(Population.Has((long)line.uidInfo.uid)));
    }

    [Fact]
    public async Task A_warden_writes_once_when_alliances_open()
    {
        GrowTo(8);
        await StayAway(TimeSpan.FromHours(1));

        // The letter is told from other mail by having no reward, and Single fails if there are
        // two such letters.
        var letter = Ada.Received.OfType<SCGainMailMessage>().Single().mailMessage.Single(mail => mail.content.reward.Count == 0).content;
        using var browser = new HttpClient();
        Assert.NotEmpty(letter.sender);
        // The link's fragment without its leading # must be the id of an element on the help page,
        // so that the link leads somewhere.
        Assert.Contains(
            $"id=\"{new Uri(letter.url).Fragment[1..]}\"",
            await browser.GetStringAsync($"http://127.0.0.1:{Servers.Host.LobbyPort}/help")
        );
    }

    /// <summary>As it was saved before the wardens grew.</summary>
    [ProtoContract]
    sealed class OldCensus
    {
        /// <summary>
        /// The member numbers identify the fields in the stored bytes and must stay as they are;
        /// the names do not matter for reading.
        /// </summary>
        [ProtoMember(1)]
        public long Day { get; set; }

        [ProtoMember(2)]
        public List<long> Alliances { get; } = [];
    }
}
