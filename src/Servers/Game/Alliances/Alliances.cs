/*
 * Handles how alliances are founded, searched, shown, joined and left, and holds the steps that
 * other classes use to change a membership. A membership is kept twice, as an entry in the
 * alliance's Members and as an id in the player's MembershipState, and Add and Remove change both.
 * Requests to join pass WhyNot first; then Ask either admits the player at once or lays a letter
 * before the alliance for AllianceOffice to answer. Enter sends a player the whole state, and
 * later changes follow through Alliance.Tell. Enter, Tick and Leave also keep the members' entries
 * and the list of who is on line up to date.
 */
using System.Globalization;
using static AllianceRefusal;

namespace Kettlehelm.Servers.Game;

/// <summary>Founding, finding, joining and leaving alliances.</summary>
sealed class Alliances : Domain
{
    /// <summary>
    /// The limit applies after the names are matched, so it keeps the highest scores among the
    /// matches. A blank text matches any name and brings up the top 30.
    /// </summary>
    const int ShownAlliances = 30;

    /// <summary>
    /// One watch serves all players. It goes by alliance, so twenty members on line still cause
    /// only one look in five seconds.
    /// </summary>
    readonly AllianceWatch watch = new();

    public Alliances()
    {
        Judge<CSCreateLeague, SCCreateLeague>(Create);
        On<CSLeagueSearch>((player, request) => player.Send(new SCLeagueSearch { leagueInfo = Search(player.World, request.name) }));
        On<CSGetLeagueInfo>(Show);
        // Only asks: WhyNot changes nothing. Ask runs the same check again, since things may have
        // changed by the time the player applies.
        Judge<CSCanRequest, SCCanRequest>((player, request) => WhyNot(player, player.World.Alliance(request.leagueId)));
        Judge<CSLeagueRequest, SCLeagueRequest>((player, request) => Ask(player, request.leagueId, request.content));
        Judge<CSLeagueLeave, SCLeagueLeave>((player, _) => Quit(player));
    }

    public override void Enter(Player player)
    {
        if (Of(player) is { } alliance)
        {
            // Must come before the messages below, which send the entries and the online list as
            // this call leaves them.
            alliance.UpdateMembers();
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
            // SCLeagueInit is sent without the online list, so that follows in an update of its
            // own.
            var online = new DLeagueUpdateInfo
            {
                hasLeague = true,
                needUpdateOnline = true,
                onlineMember = alliance.Record.Online,
            };
            player.Send(new SCLeagueUpdate { updateInfo = online });
        }
        else
            player.Send(new SCLeagueInit { hasLeague = false });
        SendKeptNotice(player);
    }

    public override void Tick(Player player)
    {
        // Enter sends a kept notice too; this catches one that was kept after the player had
        // entered.
        SendKeptNotice(player);
        watch.Due(player)?.UpdateMembers();
    }

    /// <summary>
    /// Checks at once who is on line instead of waiting for the next look of the watch.
    /// </summary>
    public override void Leave(Player player) => Of(player)?.UpdateMembers();

    /// <summary>The player's alliance, or null.</summary>
    public static Alliance? Of(Player player) => player.World.Alliance(player.Get<MembershipState>().Alliance);

    /// <summary>Allies leave each other's home and mines alone.</summary>
    public static bool AreAllies(Player player, long other) => Of(player)?.Member(other) != null;

    /// <summary>Tells a player now, or when they come back.</summary>
    public static void Notify(Player player, AllianceNotice type, params string[] parameters)
    {
        var notice = new SCLeagueNotice { type = (int)type, @params = [.. parameters] };
        // Only a player who has entered and has a line gets the notice now. Otherwise it is kept,
        // one at a time, so a later notice replaces an earlier one. Nothing is kept for a warden.
        if (player.Session is { IsEntered: true, Line: not null })
            player.Send(notice);
        else if (player.Warden == null)
            player.Get<MembershipState>().Notice = notice;
    }

    /// <summary>Takes somebody in. They and the others are told.</summary>
    public static void Admit(Player player, Alliance alliance)
    {
        // Nothing is checked here. The caller must have made sure that the player has no alliance
        // and that there is room, as WhyNot and AllianceOffice.Accept do.
        Add(player, alliance, AllianceState.Plain);
        Notify(player, AllianceNotice.Joined, alliance.Record.Settings.name);
        AllianceChat.Report(alliance, "Join", player.Human.name);
        WardenMates.Expect(player);
    }

    /// <summary>Lays somebody's letter before the alliance.</summary>
    public static void Write(Player player, Alliance alliance, string content)
    {
        var human = player.Human;
        // Name, level and medals are taken as they stand at the time of writing.
        // Alliance.UpdateMembers refreshes the entries of members, not letters.
        var letter = new DLeagueRequest
        {
            humanId = player.Id,
            requestTime = player.World.Now,
            requestContent = content,
            name = human.name,
            imageId = human.imageId,
            level = human.level,
            medals = human.medal,
            avatarInfo = human.avatarInfo,
        };
        alliance.Record.Letters.Add(letter);
        alliance.Tell(new DLeagueUpdateInfo { requestAdd = { letter } });
    }

    /// <summary>Ends a membership. Both sides are told.</summary>
    public static void Remove(Player player, Alliance alliance)
    {
        // Runs while the player still has both the entry and the membership; the next two lines
        // take them away.
        Wars.Leave(player, alliance);
        alliance.Record.Members.RemoveAll(member => member.humanId == player.Id);
        player.Get<MembershipState>().Alliance = 0;
        // The player is off the member list by now, so Tell below no longer reaches them and they
        // need a message of their own. If they were the last member, the next Save deletes the
        // alliance's row.
        player.Send(new SCLeagueUpdate { updateInfo = new DLeagueUpdateInfo { hasLeague = false } });
        alliance.Tell(new DLeagueUpdateInfo { memberDel = [player.Id] });
    }

    /// <summary>Why the player can't join, or 0.</summary>
    public static int WhyNot(Player player, Alliance? alliance) =>
        Of(player) != null ? ToJoin.HasOne
        : alliance == null ? ToJoin.IsGone
        : alliance.Record.Settings.needRequest && alliance.LetterOf(player.Id) != null ? ToJoin.LetterIsThere
        : alliance.Record.Members.Count >= AllianceRules.MostMembers ? ToJoin.IsFull
        : alliance.Record is { Settings.needRequest: true, Letters.Count: >= Limits.LettersToAnAlliance } ? ToJoin.TakesNoLetters
        : alliance.Record.Settings.requiredTrophies > player.Human.medal ? ToJoin.NeedsMoreMedals
        : 0;

    /// <summary>
    /// An id of 0 belongs to no alliance, so by default all saved names are compared. The names are
    /// read first and compared here, where case is ignored beyond A to Z as well.
    /// </summary>
    public static bool IsTaken(World world, string name, long except = 0) =>
        // The database knows only A to Z in both cases.
        world
            .Database.Read("SELECT name FROM alliance WHERE id != $0", static row => row.GetString(0), except)
            .Contains(name, StringComparer.OrdinalIgnoreCase);

    /// <summary>Makes somebody a member, without a word to them or in the chat.</summary>
    public static void Add(Player player, Alliance alliance, int rank)
    {
        var member = new DLeagueMember
        {
            humanId = player.Id,
            rank = rank,
            joinTime = player.World.Now,
        };
        // Fills in name, level, medals and looks from the player, so that the entry is complete
        // before it is sent.
        alliance.Update(member);
        var titan = Titans.Of(alliance).Titan;
        player.Get<MembershipState>().Alliance = alliance.Id;
        alliance.Record.Letters.RemoveAll(letter => letter.humanId == player.Id);
        // The newcomer isn't in Members yet, so this reaches only those who were there before. The
        // newcomer gets the full lists from ShowOwn instead, which must therefore come after the
        // entry is added.
        alliance.Tell(new DLeagueUpdateInfo { memberAdd = { member }, requestDel = [player.Id] });
        alliance.Record.Members.Add(member);
        Progress.Count(player, Deed.AllianceJoined);
        if (player.IsListening)
            ShowOwn(player, alliance, titan);
        // ShowOwn sent the online list as it was before. If the newcomer counts as on line, the
        // list has now changed, and everybody listening is told, the newcomer included.
        alliance.UpdateMembers();
    }

    /// <summary>Everything at once, for a player who has seen nothing of it yet.</summary>
    static void ShowOwn(Player player, Alliance alliance, DLeagueBoss? titan)
    {
        // The client is given the full lists of members and letters as if all had just been added.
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
                    needUpdateOnline = true,
                    onlineMember = alliance.Record.Online,
                },
            }
        );
        WarNews.Show(player, alliance, Wars.Of(alliance));
    }

    static void SendKeptNotice(Player player)
    {
        var membership = player.Get<MembershipState>();
        if (membership.Notice is { } notice)
            player.Send(notice);
        // Cleared once sent, so that the next Tick doesn't send it again.
        membership.Notice = null;
    }

    static int Create(Player player, CSCreateLeague request)
    {
        // Trimmed before the checks, so the name that is tested and compared is the one that is
        // stored.
        var name = request.name.Trim();
        if (Of(player) != null)
            return ToFound.HasOne;
        if (!AllianceForm.IsName(name))
            return ToFound.BadName;
        if (!AllianceForm.IsDescription(request.description) || !Limits.AreLabels(request.labels))
            return ToFound.BadDescription;
        if (IsTaken(player.World, name))
            return ToFound.NameIsTaken;
        // Payment is the last test, so no refusal can follow once the gems are paid.
        if (!new Bill().Add(GameResourceID.GEM, ConfConstants.Int("ALLIANCE_CREATE_COST")).Pay(player))
            return ToFound.TooPoor;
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
        // Must come before Add, which may already send these settings to the founder.
        AllianceForm.Tidy(alliance.Record.Settings);
        // Add rather than Admit: the founder gets no notice of having joined, and the chat reports
        // Create instead of Join.
        Add(player, alliance, AllianceState.Leader);
        AllianceChat.Report(alliance, "Create", player.Human.name);
        return 0;
    }

    /// <summary>Those whose name holds the text, the strongest first.</summary>
    static List<DLeagueInfo> Search(World world, string text) =>
        world
            .Database.Read("SELECT id, name FROM alliance ORDER BY score DESC", static row => (Id: row.GetInt64(0), Name: row.GetString(1)))
            .Where(found => Holds(found.Name, text.Trim()))
            .Take(ShownAlliances)
            .Select(found => world.Alliance(found.Id)!.Record.Describe(found.Id))
            .ToList();

    /// <summary>Whatever the case and the accents, of which the database knows only A to Z.</summary>
    static bool Holds(string name, string text) =>
        CultureInfo.InvariantCulture.CompareInfo.IndexOf(name, text, CompareOptions.IgnoreCase | CompareOptions.IgnoreNonSpace) >= 0;

    static void Show(Player player, CSGetLeagueInfo request)
    {
        var answer = new SCGetLeagueInfo();
        if (player.World.Alliance(request.leagueId) is { } alliance)
        {
            // The player who asks needn't be a member, and perhaps none is on line to keep the
            // entries current, so they are refreshed here. Letters aren't part of the answer.
            alliance.UpdateMembers();
            answer.leagueInfo = alliance.Record.Describe(alliance.Id);
            answer.members = alliance.Record.Members;
        }
        // Sent even if the alliance is gone, then without any details.
        player.Send(answer);
    }

    static int Ask(Player player, long id, string content)
    {
        var alliance = player.World.Alliance(id);
        var error = WhyNot(player, alliance);
        if (error != 0)
            return error;
        // WhyNot answers IsGone for a missing alliance, so it can't be null here. An open alliance
        // takes the player at once, and the text they sent is ignored.
        if (!alliance!.Record.Settings.needRequest)
        {
            Admit(player, alliance);
            return 0;
        }
        if (!AllianceForm.IsDescription(content))
            return ToJoin.BadLetter;
        Write(player, alliance, content);
        // The alliance holds the letter, and the player's own record notes where they applied.
        player.Get<MembershipState>().Applications.Add(id);
        return 0;
    }

    static int Quit(Player player)
    {
        if (Of(player) is not { } alliance)
            return ToLeave.IsGone;
        // A leader can go only when nobody else is left. With two members they must first hand
        // over in AllianceOffice; alone, they leave and the alliance ends with them.
        if (alliance.Record.Members.Count > 1 && alliance.Member(player.Id)?.rank == AllianceState.Leader)
            return ToLeave.LeadsOthers;
        Remove(player, alliance);
        // Posted after the removal, so it is addressed to those who stay.
        AllianceChat.Report(alliance, "Leave", player.Human.name);
        return 0;
    }
}
