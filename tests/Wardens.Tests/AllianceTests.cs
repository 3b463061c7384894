/*
 * Plays alliances from the side of one player, Ada, while wardens, the humans that Population
 * knows, join, write letters, chat and lead. A test sends CS requests, checks the SC answers, and
 * reads what was pushed to her from Ada.Received or Ada.All. Time passes only in steps, through
 * Watch, StayAway or Servers.Skip, and the expected counts depend on how much of it has gone by.
 * Ranks run from 1, the leader, to 4, so a smaller number is a higher rank.
 */
namespace Kettlehelm.Wardens.Tests;

public class AllianceTests : LonePlayerTest
{
    /// <summary>
    /// The type of the notice that tells a player she was taken in; its params carry the alliance's
    /// name.
    /// </summary>
    const int Joined = 1;

    [Fact]
    public async Task There_is_an_alliance_of_every_kind()
    {
        var all = (await Ada.Ask<SCLeagueSearch>(new CSLeagueSearch())).leagueInfo;

        // These are the alliances a new player can enter at once: no letter, no trophies, and a
        // place left below the full 30.
        Assert.InRange(all.Count(alliance => alliance is { needRequest: false, requiredTrophies: 0, memberAmount: < 30 }), 3, 10);
        Assert.Contains(all, alliance => alliance.needRequest);
        Assert.Contains(all, alliance => alliance.requiredTrophies > 1000);
        Assert.Contains(all, alliance => alliance.memberAmount == 30);
        Assert.Contains(all, alliance => !alliance.warOpen);
        // No two alliances may share both banner and background; sharing one of them is allowed.
        Assert.Equal(all.Count, all.DistinctBy(alliance => (alliance.banner, alliance.bannerBackgroud)).Count());
        foreach (var alliance in all)
        {
            // needRequest plays no part in the expected answer: a newcomer may also write to an
            // alliance that wants letters, if it asks no trophies and has room.
            Assert.Equal(
                alliance is { requiredTrophies: 0, memberAmount: < 30 },
                (await Ada.Ask<SCCanRequest>(new CSCanRequest { leagueId = alliance.leagueId })).result
            );
            var members = (await Ada.Ask<SCGetLeagueInfo>(new CSGetLeagueInfo { leagueId = alliance.leagueId })).members;
            Assert.Equal([1, 2, 3, 4], members.Select(member => member.rank).Distinct().Order());
            Assert.True(AllianceForm.IsName(alliance.name) && Limits.AreLabels(alliance.labels), alliance.name);
            Assert.True(AllianceForm.IsDescription(alliance.description) && AllianceForm.IsNotice(alliance.leagueNotice), alliance.name);
            Assert.DoesNotContain("warden_", alliance.description + alliance.leagueNotice);
        }
    }

    [Fact]
    public async Task A_newcomer_is_greeted_talked_to_and_promoted()
    {
        // Listening starts before the join, so that the line about it is caught as the first one.
        using var chat = await Listen();
        await Join("Kettle On");
        Watch(TimeSpan.FromMinutes(30));

        var lines = (await chat.All<SCZChatSendMessage>()).SelectMany(push => push.chatMessage).ToList();
        // The raw string has two dollar signs, so double braces insert the name and single ones
        // stay part of the JSON.
        Assert.Equal((2u, $$"""{"type":"Join","params":["{{Ada.Human.name}}"]}"""), (lines[0].contentType, lines[0].content));
        Assert.Contains(Ada.Human.name, lines[1].content);
        // This also guards the next check, which reports the third line and needs it to exist.
        Assert.InRange(lines.Count, 3, 6);
        Assert.Equal(0, (await Ada.Ask<SCReportChat>(new CSReportChat { targetId = (long)lines[2].uidInfo.uid, reportType = 1 })).ret);
        Assert.Contains(Ada.Received.OfType<SCLeagueUpdate>(), news => news.updateInfo.onlineMember.Contains(Ada.Human.id));

        var ranks = new List<int>();
        for (var day = 0; day < 3; day++)
        {
            Servers.Skip(TimeSpan.FromDays(1));
            ranks.Add((await ProfileOf(Ada.Human.id)).rank);
        }
        // The rank is read once a day: still 3 after the first and second day, and 2 after the
        // third.
        Assert.Equal([3, 3, 2], ranks);

        // This rank lets the player raise others as high.
        var elder = Ada.Received.OfType<SCLeagueUpdate>().SelectMany(news => news.updateInfo.memberAdd).First(member => member.rank == 3);
        Assert.True((await Ada.Ask<SCLeagueChangeRank>(new CSLeagueChangeRank { humanId = elder.humanId, rank = 2 })).result);
    }

    [Fact]
    public async Task The_first_letter_is_answered_within_a_minute_also_while_the_player_is_away()
    {
        // Ada writes to two alliances, and a leagueId of 0 shows that neither has taken her in
        // yet.
        await Join("Tollgate Guard");
        await Join("Die Meilensteine");
        Assert.Equal(0, (await ProfileOf(Ada.Human.id)).leagueId);

        await StayAway(TimeSpan.FromMinutes(1));

        // Single also proves that only one alliance took her in, although two letters were
        // waiting.
        Assert.Equal("Tollgate Guard", Ada.Received.OfType<SCLeagueInit>().Single().leagueInfo!.name);
        Assert.True(Ada.Received.OfType<SCLeagueNotice>().Single() is { type: Joined, @params: ["Tollgate Guard"] });
        await Ada.Ask<SCLeagueLeave>(new CSLeagueLeave());
        await Join("Die Meilensteine");
    }

    [Fact]
    public async Task The_leader_who_is_away_can_be_recalled_after_three_days()
    {
        await Join("Old Mill Watch");
        var leader = Ada.Received.OfType<SCLeagueUpdate>().SelectMany(news => news.updateInfo.memberAdd).Single(member => member.rank == 1);
        var recall = new CSLeagueDismiss { leaderId = leader.humanId };
        // The leader can't be recalled yet, and 5 is the code of that refusal.
        Assert.Equal(5, (await Ada.Ask<SCLeagueDismiss>(recall)).errorCode);

        Servers.Skip(TimeSpan.FromDays(3));

        // The lower bound of 1 keeps a time of 0 from passing as long ago.
        Assert.InRange((await ProfileOf(leader.humanId)).lastActiveTime, 1, Now - 14 * Time.Day);
        Assert.True((await Ada.Ask<SCLeagueDismiss>(recall)).result);
        // Whoever recalls the leader takes the lead herself.
        Assert.Equal(1, (await ProfileOf(Ada.Human.id)).rank);
    }

    [Fact]
    public async Task Wardens_join_an_open_alliance_within_minutes_and_leave_room()
    {
        GrowTo(10);
        await Found();
        Assert.Empty(await Ada.All<SCLeagueNotice>());

        Watch(TimeSpan.FromMinutes(10));
        // Ada and five who joined. After thirty days the number rests at 20, ten short of a full
        // alliance, which leaves places for players.
        Assert.Equal(6, (await Find("Ada's Own")).memberAmount);

        Servers.Skip(TimeSpan.FromDays(30));
        Assert.Equal(20, (await Find("Ada's Own")).memberAmount);
    }

    [Fact]
    public async Task Wardens_write_to_an_alliance_by_invitation_and_take_no_for_an_answer()
    {
        GrowTo(10);
        await Found(isByInvitation: true);
        Watch(TimeSpan.FromMinutes(10));
        var letters = await Letters();
        Assert.Equal(3, letters.Count);

        // One writer is taken in, raised and removed again. These steps leave the lines Join,
        // RankUp and Kick that the chat is checked for at the end; declined letters leave none.
        Assert.True((await Ada.Ask<SCLeagueRequestAccept>(new CSLeagueRequestAccept { humanId = letters[0].humanId })).result);
        Assert.True((await Ada.Ask<SCLeagueChangeRank>(new CSLeagueChangeRank { humanId = letters[0].humanId, rank = 3 })).result);
        Assert.True((await Ada.Ask<SCLeagueKick>(new CSLeagueKick { humanId = letters[0].humanId })).result);
        // Twelve rounds of eight hours make four days. Each round declines the newest letter, and
        // the result must be true, so a fresh letter has to arrive between rounds.
        for (var round = 0; round < 12; round++)
        {
            Assert.True(
                (await Ada.Ask<SCLeagueRequestReject>(new CSLeagueRequestReject { humanId = (await Letters())[^1].humanId })).result
            );
            Servers.Skip(TimeSpan.FromHours(8));
        }
        // The list still holds the letters already answered, so this proves that nobody who was
        // declined or removed writes a second time.
        Assert.Distinct((await Letters()).Select(letter => letter.humanId));

        // By now they leave whoever declines at once in peace for hours.
        var written = (await Letters()).Count;
        for (var minute = 0; minute < 20; minute++)
        {
            // The result is not checked here, because the newest letter may be one that was
            // declined a minute ago.
            await Ada.Ask<SCLeagueRequestReject>(new CSLeagueRequestReject { humanId = (await Letters())[^1].humanId });
            Watch(TimeSpan.FromMinutes(1));
        }
        Assert.InRange((await Letters()).Count - written, 0, 1);
        // Splitting {"type":"Join", at the quotes gives {, type, : and Join, so the kind of the
        // line is at index 3.
        Assert.Equal(["Create", "Join", "RankUp", "Kick"], (await ReadChat()).Select(line => line.content.Split('"')[3]));
    }

    [Fact]
    public async Task Letters_that_wait_keep_nobody_out_of_an_alliance_that_has_opened()
    {
        GrowTo(10);
        await Found(isByInvitation: true);
        Watch(TimeSpan.FromMinutes(10));
        Assert.True((await Ada.Ask<SCLeagueChangeSetting>(new CSLeagueChangeSetting { needRequest = false })).result);

        Servers.Skip(TimeSpan.FromDays(30));

        // The same 20 as in an alliance that was open from the start, so the writers of unanswered
        // letters don't block the places.
        Assert.Equal(20, (await Find("Ada's Own")).memberAmount);
    }

    [Fact]
    public async Task A_warden_who_takes_over_the_lead_answers_the_letters_that_lie_there()
    {
        GrowTo(10);
        await Found(isByInvitation: true);
        var (bo, cy) = (await Enter("bo"), await Enter("cy"));
        var letter = new CSLeagueRequest { leagueId = (await Find("Ada's Own")).leagueId };
        Assert.True((await bo.Ask<SCLeagueRequest>(letter)).result);
        Assert.True((await cy.Ask<SCLeagueRequest>(letter)).result);
        // Only Cy's own record of the letter is removed; the alliance still holds it and must be
        // able to accept it.
        Servers.Change(cy, writer => writer.Get<MembershipState>().Applications.Clear()); // as an older game left it
        Watch(TimeSpan.FromMinutes(5));
        // Letters of bo and cy lie among those of the wardens, so Population picks out a warden to
        // become the heir.
        var heir = (await Letters()).First(writer => Population.Has(writer.humanId)).humanId;
        Assert.True((await Ada.Ask<SCLeagueRequestAccept>(new CSLeagueRequestAccept { humanId = heir })).result);

        // Giving rank 1 to another member hands over the lead, and from then on the warden answers
        // the letters in Ada's place.
        Assert.True((await Ada.Ask<SCLeagueChangeRank>(new CSLeagueChangeRank { humanId = heir, rank = 1 })).result);
        Watch(TimeSpan.FromMinutes(1));
        Assert.Equal(Joined, (await bo.All<SCLeagueNotice>()).Single().type);

        await Servers.Restart();
        // Cy is looked at only after a restart, which shows that his membership was saved and not
        // just held in memory.
        Assert.Equal("Ada's Own", (await Enter("cy")).Received.OfType<SCLeagueInit>().Single().leagueInfo?.name);
    }

    /// <summary>
    /// Gathers the letters from the updates Ada received, in order of arrival, not from the
    /// alliance's present state. Answered letters therefore stay in the list, its count only grows,
    /// and the last item is the newest.
    /// </summary>
    async Task<List<DLeagueRequest>> Letters() => [.. (await Ada.All<SCLeagueUpdate>()).SelectMany(news => news.updateInfo.requestAdd)];
}
