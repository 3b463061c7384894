/*
 * Runs alliances through real requests from several clients and checks who may do what. The first
 * test follows one alliance from its founding to the departure of its last member, and each step
 * builds on the one before. The second sets up ranks directly in the server's state, sends
 * requests that must all be refused, and then compares that state instead of the answers.
 * Entering, founding and joining come from the base class.
 */
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;

namespace Kettlehelm.Servers.Tests;

public class AllianceTests : AllianceTest
{
    [Fact]
    public async Task Players_found_join_lead_and_leave_an_alliance()
    {
        var founder = await Enter("founder");
        var friend = await Enter("friend");
        var plan = new CSCreateLeague
        {
            name = "Läntern Road",
            description = "",
            needRequest = true,
        };
        // The founder lacks the gems at first. The same plan succeeds once the purchase below is
        // paid.
        Assert.Equal(2, (await founder.Ask<SCCreateLeague>(plan)).errorCode);
        // an id that was only asked for must not be taken for the last one given out
        Assert.Null((await friend.Ask<SCGetLeagueInfo>(new CSGetLeagueInfo { leagueId = long.MaxValue })).leagueInfo);
        await Servers.Pay((await founder.Ask<SCRequestOrderId>(new CSRequestOrderId { platform = 1, productSn = 101 })).orderId);
        Assert.True((await founder.Ask<SCCreateLeague>(plan)).result);
        // The name differs only in upper and lower case and counts as taken. The friend has bought
        // no gems either, yet the answer is 5 for the name and not 2.
        Assert.Equal(5, (await Rich(friend, "LÄNTERN road")).errorCode);

        // The search finds part of a name and ignores case and the dots of the ä.
        var found = (await friend.Ask<SCLeagueSearch>(new CSLeagueSearch { name = "LANTERN" })).leagueInfo.Single();
        Assert.Equal((1, founder.Human.name), (found.memberAmount, found.leaderName));
        Assert.True((await friend.Ask<SCLeagueRequest>(new CSLeagueRequest { leagueId = found.leagueId, content = "May I?" })).result);
        // A second request is refused while the first is waiting. When the alliance opens to
        // everyone below, the waiting letter no longer stands in the way.
        Assert.Equal(2, (await friend.Ask<SCCanRequest>(new CSCanRequest { leagueId = found.leagueId })).errorCode);
        Assert.True((await founder.Ask<SCLeagueChangeSetting>(new CSLeagueChangeSetting { needRequest = false })).result);
        Assert.True((await friend.Ask<SCCanRequest>(new CSCanRequest { leagueId = found.leagueId })).result);
        var terms = new CSLeagueChangeSetting { needRequest = true, requiredTrophies = 100 };
        Assert.True((await founder.Ask<SCLeagueChangeSetting>(terms)).result);
        var stranger = await Enter("stranger");
        // The stranger has written no letter, so this code is about the 100 trophies now required.
        Assert.Equal(6, (await stranger.Ask<SCCanRequest>(new CSCanRequest { leagueId = found.leagueId })).errorCode);
        var letter = await Update(founder, update => update.requestAdd.Count > 0);
        Assert.Equal((friend.Human.id, "May I?"), (letter.requestAdd.Single().humanId, letter.requestAdd.Single().requestContent));

        Assert.True((await founder.Ask<SCLeagueRequestAccept>(new CSLeagueRequestAccept { humanId = friend.Human.id })).result);
        // The new member is told about everyone, the founder and themselves, and not just about
        // the one who was added.
        Assert.Equal(2, (await Update(friend, update => update.memberAdd.Count > 0)).memberAdd.Count);
        Assert.Equal(4, (await friend.Ask<SCLeagueKick>(new CSLeagueKick { humanId = founder.Human.id })).errorCode);
        // A leader cannot leave while others remain. At the end the friend, by then alone, can.
        Assert.Equal(3, (await founder.Ask<SCLeagueLeave>(new CSLeagueLeave())).errorCode);
        // The request names the true leader, but it is the sender's rank that counts.
        Assert.Equal(7, (await friend.Ask<SCLeagueDismiss>(new CSLeagueDismiss { leaderId = founder.Human.id })).errorCode);

        // the rank that the friend has already, and one for which these tables have no place
        Assert.Equal((true, 0), await ChangeRank(rank: 4));
        Assert.Equal((false, 6), await ChangeRank(rank: 3));

        // the lead goes over, and with it the right to send the founder away
        Assert.True((await founder.Ask<SCLeagueChangeRank>(new CSLeagueChangeRank { humanId = friend.Human.id, rank = 1 })).result);
        Assert.True((await friend.Ask<SCLeagueKick>(new CSLeagueKick { humanId = founder.Human.id })).result);
        Assert.False((await Update(founder, update => !update.hasLeague)).hasLeague);
        var ranking = await founder.Ask<SCGainRanking>(new CSGainRanking { rankingType = 4 });
        Assert.Equal(("Läntern Road", friend.Human.name), (ranking.leagueRankings2.Single().name, ranking.leagueRankings2.Single().leader));
        Assert.True((await friend.Ask<SCLeagueLeave>(new CSLeagueLeave())).result);
        // An empty name would list every alliance, so this one is gone with its last member.
        Assert.Empty((await friend.Ask<SCLeagueSearch>(new CSLeagueSearch())).leagueInfo);

        async Task<(bool, int)> ChangeRank(int rank)
        {
            var answer = await founder.Ask<SCLeagueChangeRank>(new CSLeagueChangeRank { humanId = friend.Human.id, rank = rank });
            return (answer.result, answer.errorCode);
        }
    }

    [Fact]
    public async Task Officers_decide_only_about_lower_ranks_and_plain_members_about_nothing()
    {
        var leader = await Found("leader");
        var deputy = await Enter("deputy");
        var otherDeputy = await Enter("other deputy");
        var elder = await Enter("elder");
        var plain = await Enter("plain");
        // The order of joining matters: it fixes the places in the member list that are given
        // ranks below, with the leader at 0 and the plain member at 4.
        foreach (var member in new[] { deputy, otherDeputy, elder, plain })
            await Join(member, leader);
        // Only the id is needed, as the writer of a letter that nobody here may decide about.
        var writer = (await Enter("writer")).Human.id;
        Servers.Change(leader, player =>
        {
            var alliance = Alliances.Of(player)!;
            (alliance.Record.Members[1].rank, alliance.Record.Members[2].rank, alliance.Record.Members[3].rank) = (2, 2, 3);
            // With a label set, the empty label request below would leave a trace if it were
            // obeyed.
            alliance.Record.Settings.labels = [1];
            Alliances.Write(player.World.Player(writer), alliance, "May I?");
        });

        // A deputy may neither remove nor demote someone of the same rank, nor give away the lead,
        // which is not theirs.
        deputy.Send(new CSLeagueKick { humanId = otherDeputy.Human.id });
        deputy.Send(new CSLeagueChangeRank { humanId = otherDeputy.Human.id, rank = 4 });
        deputy.Send(new CSLeagueChangeRank { humanId = plain.Human.id, rank = 1 });
        // A higher rank alone is not enough: the elder stands above the plain member and still may
        // not send them away.
        elder.Send(new CSLeagueKick { humanId = plain.Human.id });
        // Accepting would add a sixth member and rejecting would remove the letter, so the checks
        // below notice either.
        plain.Send(new CSLeagueRequestAccept { humanId = writer });
        plain.Send(new CSLeagueRequestReject { humanId = writer });
        plain.Send(new CSLeagueChangeSetting { description = "Mine now" });
        plain.Send(new CSLeagueChangeLabel());
        foreach (var member in new[] { deputy, elder, plain })
            await Servers.Handle(member);

        Servers.Change(leader, player =>
        {
            var record = Alliances.Of(player)!.Record;
            // Five members with the ranks set above: nobody was removed, added, promoted or
            // demoted.
            Assert.Equal([1, 2, 2, 3, 4], record.Members.Select(member => member.rank));
            Assert.Equal(writer, record.Letters.Single().humanId);
            Assert.Equal(("", 1), (record.Settings.description, record.Settings.labels.Single()));
        });
    }

    static Task<SCCreateLeague> Rich(GameClient client, string name) =>
        client.Ask<SCCreateLeague>(new CSCreateLeague { name = name, description = "" });

    static async Task<DLeagueUpdateInfo> Update(GameClient client, Func<DLeagueUpdateInfo, bool> wanted)
    {
        // Updates are pushed, so a ping makes sure that those caused by earlier requests have
        // arrived. The newest one that fits is taken, and it throws if none does.
        await client.Ask<SCPing>(new CSPing());
        return client.Received.OfType<SCLeagueUpdate>().Last(message => wanted(message.updateInfo)).updateInfo;
    }
}
