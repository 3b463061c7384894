/*
 * Carries out what ranked members decide about their alliance: answering letters, sending members
 * away, changing ranks, replacing the leader, and editing settings and labels. The handlers find
 * the player's own alliance, check rights and state, and then change its record, returning 0 for
 * success or a code from AllianceRefusal. Joining and leaving pass through Admit and Remove in
 * Alliances, while ranks and settings are written here. Alliance.Tell carries the new state to the
 * members who are listening, and AllianceChat.Report puts events in their channel. A smaller rank
 * number stands higher, which decides how the comparisons of ranks read.
 */
using static AllianceRefusal;

namespace Kettlehelm.Servers.Game;

/// <summary>What those with a rank decide: who may join, who must go, who leads, and how the alliance shows itself.</summary>
sealed class AllianceOffice : Domain
{
    /// <summary>
    /// The lambdas pick out the fields that a handler needs. ChangeSettings takes the whole
    /// request, because it must also know which fields were sent.
    /// </summary>
    public AllianceOffice()
    {
        Judge<CSLeagueRequestAccept, SCLeagueRequestAccept>((player, request) => Accept(player, request.humanId));
        Judge<CSLeagueRequestReject, SCLeagueRequestReject>((player, request) => Reject(player, request.humanId));
        Judge<CSLeagueKick, SCLeagueKick>((player, request) => Kick(player, request.humanId));
        Judge<CSLeagueChangeRank, SCLeagueChangeRank>((player, request) => ChangeRank(player, request.humanId, request.rank));
        Judge<CSLeagueDismiss, SCLeagueDismiss>((player, request) => RecallLeader(player, request.leaderId));
        Judge<CSLeagueChangeSetting, SCLeagueChangeSetting>(ChangeSettings);
        Judge<CSLeagueChangeLabel, SCLeagueChangeLabel>((player, request) => ChangeLabels(player, request.labels));
    }

    /// <summary>Takes a letter off the list, and answers whether there was one.</summary>
    public static bool Forget(Alliance alliance, long applicant)
    {
        var isKnown = alliance.Record.Letters.RemoveAll(letter => letter.humanId == applicant) > 0;
        // When two officers answer the same letter, the second finds nothing to remove, and the
        // members aren't told again.
        if (isKnown)
            alliance.Tell(new DLeagueUpdateInfo { requestDel = [applicant] });
        return isKnown;
    }

    public static void SetRank(Alliance alliance, DLeagueMember member, int rank)
    {
        // This compares the old rank with the new one, so it must run before the assignment. From
        // 4 to 3 is reported as RankUp, from 3 to 4 as RankDown.
        AllianceChat.Report(alliance, rank < member.rank ? "RankUp" : "RankDown", member.name);
        member.rank = rank;
        alliance.Tell(new DLeagueUpdateInfo { memberMod = { member } });
    }

    static int Accept(Player player, long applicant)
    {
        if (Alliances.Of(player) is not { } alliance)
            return ToAnswer.IsGone;
        if (!alliance.Allows(player.Id, AllianceJurisdiction.Invite))
            return ToAnswer.NoRight;
        if (alliance.Record.Members.Count >= AllianceRules.MostMembers)
            return ToAnswer.NoRoom;
        if (alliance.LetterOf(applicant) == null)
            return ToAnswer.IsAnswered;
        var joining = player.World.Player(applicant);
        // The applicant may have joined an alliance since writing. The letter is then of no use
        // and is dropped, and the officer gets the same answer as for a letter already dealt with.
        if (Alliances.Of(joining) != null)
        {
            Forget(alliance, applicant);
            return ToAnswer.IsAnswered;
        }
        // Admit reaches Alliances.Add, which takes the letter off the list, so Forget isn't called
        // here.
        Alliances.Admit(joining, alliance);
        return 0;
    }

    static int Reject(Player player, long applicant)
    {
        if (Alliances.Of(player) is not { } alliance)
            return ToAnswer.IsGone;
        if (!alliance.Allows(player.Id, AllianceJurisdiction.Invite))
            return ToAnswer.NoRight;
        // Forget is both the test and the deed: false means that no letter was left to reject.
        if (!Forget(alliance, applicant))
            return ToAnswer.IsAnswered;
        WardenMates.TurnAway(alliance, applicant);
        return 0;
    }

    static int Kick(Player player, long target)
    {
        if (Alliances.Of(player) is not { } alliance)
            return ToOrder.IsGone;
        if (alliance.Member(target) is not { } member)
            return ToOrder.NoSuchMember;
        // The target must have a larger rank number than the player, so nobody can kick an equal,
        // a superior or themselves. Allows is false for anyone without an entry, so the player's
        // own entry can't be null when the second half is read.
        if (!alliance.Allows(player.Id, AllianceJurisdiction.Kick) || member.rank <= alliance.Member(player.Id)!.rank)
            return ToOrder.NoRight;
        var leaving = player.World.Player(target);
        Alliances.Remove(leaving, alliance);
        Alliances.Notify(leaving, AllianceNotice.SentAway, alliance.Record.Settings.name, player.Human.name);
        // The entry has left the list by now, but the local variable still holds it and its name.
        // The post goes to the members who remain.
        AllianceChat.Report(alliance, "Kick", member.name, player.Human.name);
        WardenMates.TurnAway(alliance, target);
        return 0;
    }

    static int ChangeRank(Player player, long target, int rank)
    {
        if (Alliances.Of(player) is not { } alliance)
            return ToOrder.IsGone;
        if (alliance.Member(target) is not { } member || alliance.Member(player.Id) is not { } own)
            return ToOrder.NoSuchMember;
        var isHandover = rank == AllianceState.Leader;
        var right = isHandover ? AllianceJurisdiction.Transfer : AllianceJurisdiction.ChangeRank;
        // The target must stand below the player, and an ordinary change can't lift them above the
        // player. A player of rank 3 may move a member from 5 to 4 or 3, but not to 2. A handover
        // skips that last test and needs its own right instead.
        if (!alliance.Allows(player.Id, right) || member == own || member.rank <= own.rank || !isHandover && rank < own.rank)
            return ToOrder.NoRight;
        // Another officer was quicker.
        if (rank == member.rank)
            return 0;
        // Demotions need a free place too. A rank that the table lacks has no number to compare
        // with, so HasPlaceFor is false and the order is refused.
        if (!isHandover && !alliance.HasPlaceFor(rank))
            return ToOrder.RankIsFull;
        if (isHandover)
            HandOver(alliance, own, member, AllianceState.Deputy);
        else
            SetRank(alliance, member, rank);
        return 0;
    }

    /// <param name="rank">What the old leader becomes.</param>
    static void HandOver(Alliance alliance, DLeagueMember from, DLeagueMember to, int rank)
    {
        // Both ranks must be set before Tell, which looks up the leader's name by rank. One
        // message carries both entries, so the members see the old and the new leader change
        // together.
        from.rank = rank;
        to.rank = AllianceState.Leader;
        alliance.Tell(new DLeagueUpdateInfo { memberMod = { from, to } });
        AllianceChat.Report(alliance, "Transfer", to.name);
    }

    /// <summary>A leader who stays away for long can be replaced by the member who asks for it.</summary>
    static int RecallLeader(Player player, long leader)
    {
        if (Alliances.Of(player) is not { } alliance)
            return ToOrder.IsGone;
        if (alliance.Member(leader) is not { } old || alliance.Member(player.Id) is not { } own)
            return ToOrder.NoSuchMember;
        if (!alliance.Allows(player.Id, AllianceJurisdiction.Recell))
            return ToOrder.NoRight;
        // The request names the leader whom the player saw. If that member is still here but no
        // longer leads, somebody else has taken the place.
        if (old.rank != AllianceState.Leader)
            return ToRecall.SomebodyWasQuicker;
        var now = player.World.Now;
        if (now - Presence.LastSeen(player.World, leader) < ConfConstants.Int("RECELL_LEADER_NEED_INACTIVE_TIME"))
            return ToRecall.IsNotAway;
        if (now - own.joinTime < ConfConstants.Int("RECELL_LEADER_NEED_JOIN_TIME"))
            return ToRecall.IsTooNew;
        // A recalled leader drops to the plain rank, whereas one who hands over in ChangeRank
        // becomes a deputy.
        HandOver(alliance, old, own, AllianceState.Plain);
        // Made-up members are left out. For a player who is away, the old leader among them,
        // Notify keeps the notice until they return.
        foreach (var member in alliance.Players)
            Alliances.Notify(member, AllianceNotice.LeaderRecalled, old.name);
        return 0;
    }

    static int ChangeSettings(Player player, CSLeagueChangeSetting request)
    {
        if (Alliances.Of(player) is not { } alliance)
            return ToOrder.IsGone;
        if (!alliance.Allows(player.Id, AllianceJurisdiction.AllianceSetting))
            return ToOrder.NoRight;
        var settings = alliance.Record.Settings;
        // The checks below all come before the first assignment, so a refused request leaves the
        // settings as they were. A field that wasn't sent keeps its present value.
        var name = request.nameSpecified ? request.name.Trim() : settings.name;
        if (request.nameSpecified && !AllianceForm.IsName(name))
            return ToChange.BadName;
        if (!AllianceForm.IsDescription(request.description))
            return ToChange.BadDescription;
        if (!AllianceForm.IsNotice(request.leagueNotice))
            return ToChange.BadNotice;
        // The alliance's own row is left out of the search, so it may keep its name or change only
        // the case, as from Wolves to WOLVES.
        if (request.nameSpecified && Alliances.IsTaken(player.World, name, except: alliance.Id))
            return ToChange.NameIsTaken;
        settings.name = name;
        settings.description = request.descriptionSpecified ? request.description : settings.description;
        settings.banner = request.bannerSpecified ? request.banner : settings.banner;
        settings.bannerBackgroud = request.bannerBackgroudSpecified ? request.bannerBackgroud : settings.bannerBackgroud;
        settings.needRequest = request.needRequestSpecified ? request.needRequest : settings.needRequest;
        settings.requiredTrophies = request.requiredTrophiesSpecified ? request.requiredTrophies : settings.requiredTrophies;
        settings.language = request.languageSpecified ? request.language : settings.language;
        settings.warOpen = request.battleOpenSpecified ? request.battleOpen : settings.warOpen;
        AllianceForm.Tidy(settings);
        // An empty change is enough, because Tell adds the alliance's present settings to whatever
        // it sends.
        alliance.Tell(new DLeagueUpdateInfo());
        if (request.leagueNoticeSpecified)
            PinNotice(player, alliance, request.leagueNotice);
        return 0;
    }

    static void PinNotice(Player player, Alliance alliance, string notice)
    {
        // A notice of nothing but blanks takes the old one down. The chat reports either case, but
        // only a new notice is also announced to those listening.
        var isRemoved = string.IsNullOrWhiteSpace(notice);
        alliance.Record.Settings.leagueNotice = isRemoved ? "" : notice;
        AllianceChat.Report(alliance, isRemoved ? "RemoveNotice" : "SetNewNotice", player.Human.name);
        if (!isRemoved)
            alliance.Send(new SCLeagueNotice { type = (int)AllianceNotice.NewNotice });
    }

    static int ChangeLabels(Player player, List<int> labels)
    {
        if (Alliances.Of(player) is not { } alliance)
            return ToOrder.IsGone;
        // Labels that break the limits get the same refusal as a missing right.
        if (!alliance.Allows(player.Id, AllianceJurisdiction.AllianceSetting) || !Limits.AreLabels(labels))
            return ToOrder.NoRight;
        alliance.Record.Settings.labels = labels;
        alliance.Tell(new DLeagueUpdateInfo());
        return 0;
    }
}
