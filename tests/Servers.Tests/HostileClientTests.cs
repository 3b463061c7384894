/*
 * Sends the servers what the real game would not: texts as long as a frame allows, unknown kinds,
 * empty messages, repeated requests and foreign web posts. The tests check for a plain refusal or
 * a harmless result, and several then enter again, because saved data that is too large or wrong
 * would show at the next login. AllianceTest supplies Servers, Enter, Found and InfoOf.
 */
using System.Net;
using System.Net.Http.Json;
using Kettlehelm.Servers.Game;
using Kettlehelm.Servers.Tests.Support;
using Orvex.Net;
using ProtoBuf;

namespace Kettlehelm.Servers.Tests;

/// <summary>What a client of somebody's own making can and can't do to the servers and to other players.</summary>
public class HostileClientTests : AllianceTest
{
    /// <summary>
    /// One such text still fits a frame, with 100 bytes left for the other fields, so it reaches
    /// the code that handles the message and has to be refused there. Two of them together fit no
    /// frame.
    /// </summary>
    static readonly string Endless = new('a', Frame.MaxContent - 100);

    [Fact]
    public async Task Nothing_that_a_client_sends_shuts_anybody_out()
    {
        var ada = await Found("ada");
        var bo = await Enter("bo");
        var alliance = (await InfoOf(ada)).leagueId;
        await ada.Ask<SCLeagueChangeSetting>(new CSLeagueChangeSetting { needRequest = true, requiredTrophies = -5 });
        var team = new DTeam { teamType = 2 };
        // Adds a field under number 99 as extension data, which protobuf-net keeps and writes out
        // again with the team. Limits on the declared fields alone would therefore not notice the
        // long text.
        Extensible.AppendValue(team, 99, Endless);
        Servers.Change(bo, player => player.Human.diamond = 500);

        Assert.Equal(7, (await bo.Ask<SCLeagueRequest>(new CSLeagueRequest { leagueId = alliance, content = Endless })).errorCode);
        Assert.Equal(4, (await bo.Ask<SCCreateLeague>(new CSCreateLeague { name = "Long", description = Endless })).errorCode);
        Assert.False((await bo.Ask<SCCreateLeague>(new CSCreateLeague { name = "Many", labels = [.. new int[100_000]] })).result);
        Assert.Equal(6, (await ada.Ask<SCLeagueChangeSetting>(new CSLeagueChangeSetting { description = Endless })).errorCode);
        Assert.Equal(8, (await ada.Ask<SCLeagueChangeSetting>(new CSLeagueChangeSetting { leagueNotice = Endless })).errorCode);
        Assert.False((await ada.Ask<SCSaveTeam>(new CSSaveTeam { teams = [team] })).result);
        // These requests are sent without waiting for an answer. The InfoOf below is answered
        // after them on the same connection, so they have been handled before ada enters again.
        ada.Send(new CSSetConfig { lang = Endless });
        for (var step = 0; step < 3; step++)
            ada.Send(new CSSetGuide { guideId = 7 });
        // The -5 trophies asked for above have become 0, so the requirement doesn't go below zero.
        Assert.Equal(0, (await InfoOf(ada)).requiredTrophies);

        // The new login shows what was really saved: the language is still the default, and guide
        // 7, sent three times, is recorded once.
        ada = await Enter("ada");
        Assert.Equal("en", ada.Human.settings!.lang);
        Assert.Equal([7], ada.Received.OfType<SCHumanRecordInit>().Single().humanRecord.guideRecords);
    }

    [Fact]
    public async Task A_request_whose_answer_fits_no_frame_is_not_saved()
    {
        var ada = await Enter("ada");

        // The text is twice the length of Endless, so a message that carries it can't be encoded
        // and the change throws. The next login finds the old empty value, which shows that
        // nothing of it was kept.
        Assert.Throws<InvalidDataException>(() => Servers.Change(ada, player => player.Human.clientSet = Endless + Endless));

        Assert.Empty((await Enter("ada")).Human.clientSet);
    }

    [Fact]
    public async Task Full_bags_of_the_largest_records_and_a_full_mailbox_still_travel()
    {
        var ada = await Enter("ada");
        // The restart ends ada's connection, so the bags are filled while she is away and
        // everything has to travel together at her next login.
        await Servers.Restart();
        Servers.Change(ada, player =>
        {
            // Add returns null once there is no room for another hero, which ends the loop. The
            // count checked after the login confirms that this happens at Limits.Heroes.
            while (player.Get<HeroState>().Add(1001) is { } hero)
            {
                // Protobuf writes small integers in fewer bytes: a value below 128 takes one, a
                // million takes three. Large numbers in the fields therefore make the records
                // large on the wire.
                hero.confId = hero.exp = 1_000_000;
                hero.talents = [.. Enumerable.Repeat(1_000_000, 30)];
            }
            for (var id = 1; id <= Limits.Troops; id++)
                player
                    .Get<TroopState>()
                    .Records.Add(
                        new DTroop
                        {
                            id = 1_000_000 + id,
                            confId = 99_999,
                            level = 99,
                            exp = 999_999,
                            isNew = true,
                        }
                    );
            for (var id = 1; id <= Limits.Artifacts; id++)
                player
                    .Get<ArtifactState>()
                    .Records.Add(
                        new DEquipment
                        {
                            id = 1_000_000 + id,
                            confId = 99_999,
                            level = 99,
                            exp = 999_999,
                            isNew = true,
                        }
                    );
            // Twice as many mails are delivered as the limit names, so the mailbox is full
            // whatever it held before. Each ü takes two bytes in UTF-8, which makes 2000 bytes of
            // content a mail.
            for (var mail = 0; mail < 2 * Limits.Mails; mail++)
                MailState.Deliver(player, "title", "text").content.content = new string('ü', 1000);
        });

        ada = await Enter("ada");
        Assert.Equal(Limits.Heroes, ada.Received.OfType<SCHeroInit>().Single().hero.Count);
        // Only what somebody doesn't read counts against them.
        for (var i = 0; i < 4; i++)
            await ada.LogIn("ada", (await Servers.AskLobby("ada", "secret of ada")).GetProperty("token").GetString()!);
    }

    [Fact]
    public async Task A_missing_text_is_an_empty_one()
    {
        var ada = await Enter("ada");

        Assert.Equal(3, (await Bare<SCCreateLeague>(MsgDef.CSCreateLeague)).errorCode);
        Assert.Equal(1, (await Bare<SCUseGiftCode>(MsgDef.CSUseGiftCode)).errorCode);
        Assert.Equal("", (await Bare<SCModifyMailStateMessage>(MsgDef.CSModifyMailStateMessage)).mailId);
        Assert.Equal("", (await Bare<SCReceivingAwardsMessage>(MsgDef.CSReceivingAwardsMessage)).mailId);
        Assert.True((await Bare<SCComleteNewGuide>(MsgDef.CSComleteNewGuide)).result);

        // An empty body is a valid protobuf message in which no field is set. Decoding it gives a
        // request whose texts were never sent, and the handler must answer it like one with empty
        // texts.
        Task<T> Bare<T>(int id)
            where T : msg_base => ada.Ask<T>(MessageCodec.Decode(id, [])!);
    }

    [Fact]
    public async Task Videos_pay_after_their_pause_for_a_lost_battle_and_only_if_there_are_such()
    {
        var ada = await Enter("ada");
        // The parts of a tuple are evaluated from left to right, so the second call follows the
        // first at once and falls into the pause.
        Assert.Equal((true, false), (await Tower(), await Tower()));
        Servers.Skip(TimeSpan.FromSeconds(60));
        Assert.True(await Tower());
        // Kinds -3 and 99 are refused as unknown, and kind 2 because no battle has been lost yet.
        Assert.Equal((-1, -1, -1), (await Energy(-3), await Energy(99), await Energy(2)));

        var start = await ada.Ask<SCStageLevelBattle>(new CSStageLevelBattleNew { levelId = 10101, teamId = 1 });
        // The result carries only the token and claims no victory, so the battle counts as lost.
        // That allows one reward of 6 energy; the second try gets -1 again.
        await ada.Ask<SCBattleResult>(ada.ResultOf(new DBattleResult { token = start.battleToken }));

        Assert.Equal((6, -1), (await Energy(2), await Energy(2)));

        async Task<bool> Tower()
        {
            ada.Send(new CSWatchVideoAdverStart());
            return (await ada.Ask<SCWatchVideoAdver>(new CSWatchVideoAdver())).errorCode == 0;
        }

        // Gives the energy gained or, after a refusal, the error code. The expected -1 is such a
        // code and not a loss of energy.
        async Task<int> Energy(int kind)
        {
            ada.Send(new CSWatchAdverRewardStart { adType = kind });
            var answer = await ada.Ask<SCWatchAdverReward>(new CSWatchAdverReward { adType = kind });
            return answer.errorCode == 0 ? answer.changeEnergy : answer.errorCode;
        }
    }

    /// <summary>
    /// All three paths must refuse the same four posts: StringContent without a type goes out as
    /// text/plain, the second body is broken JSON, and the last two carry the Origin or the Host of
    /// a foreign site.
    /// </summary>
    [Theory]
    [InlineData("api?type=login")]
    [InlineData("pay")]
    [InlineData("invitations/use")]
    public async Task Posts_that_are_no_JSON_or_come_from_a_web_page_are_refused(string path)
    {
        using var http = new HttpClient();

        Assert.Equal(HttpStatusCode.UnsupportedMediaType, await Post(new StringContent("{}")));
        Assert.Equal(HttpStatusCode.BadRequest, await Post(new StringContent("{", null, "application/json")));
        Assert.Equal(HttpStatusCode.Forbidden, await Post(JsonContent.Create(new { }), ("Origin", "https://example.com")));
        Assert.Equal(HttpStatusCode.Forbidden, await Post(JsonContent.Create(new { }), ("Host", "example.com")));

        async Task<HttpStatusCode> Post(HttpContent body, params (string Name, string Value)[] headers)
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, $"http://127.0.0.1:{Servers.Host.LobbyPort}/{path}")
            {
                Content = body,
            };
            foreach (var (name, value) in headers)
                request.Headers.Add(name, value);
            return (await http.SendAsync(request)).StatusCode;
        }
    }

    [Fact]
    public async Task Only_its_owner_can_read_the_data()
    {
        // Windows has no Unix file modes, and GetUnixFileMode throws there.
        if (OperatingSystem.IsWindows())
            return;
        // Port 0 lets the system choose free ports, so this host runs beside the shared one. The
        // folder doesn't exist yet, so the host has to create it and its files with the right
        // modes itself.
        var settings = Servers.Settings with
        {
            GamePort = 0,
            ChatPort = 0,
            LobbyPort = 0,
            ContentPort = 0,
            DataFolder = Path.Combine(Servers.Settings.DataFolder, "new"),
        };

        await using var host = await ServerHost.Start(settings);

        // The pattern also finds files beside the database whose names start the same way, and the
        // folder is checked as well. A mode of 600 masked with 044 gives 0 and passes; 644 gives
        // 044 and fails.
        foreach (var path in Directory.GetFiles(settings.DataFolder, "players.db*").Append(settings.DataFolder))
            Assert.Equal(default, File.GetUnixFileMode(path) & (UnixFileMode.GroupRead | UnixFileMode.OtherRead));
    }
}
