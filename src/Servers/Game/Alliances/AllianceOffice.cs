using Kettlehelm.Servers.Tables;

namespace Kettlehelm.Servers.Game;

/// <summary>What those with a rank decide: who may join, who must go, who leads, and how the alliance shows itself.</summary>
sealed class AllianceOffice : Domain
{
    const long LongAbsence = Time.Week;

    const int SentAway = 2;
    const int LeaderRecalled = 3;
    const int NewNotice = 4;

    public AllianceOffice()
    {
        On<CSLeagueRequestAccept>(
            (player, request) =>
            {
                var error = Accept(player, request.humanId);
                player.Send(new SCLeagueRequestAccept { result = error == 0, errorCode = error });
            }
        );
        On<CSLeagueRequestReject>(
            (player, request) =>
            {
                var error = Reject(player, request.humanId);
                player.Send(new SCLeagueRequestReject { result = error == 0, errorCode = error });
            }
        );
        On<CSLeagueKick>(
            (player, request) =>
            {
                var error = Kick(player, request.humanId);
                player.Send(new SCLeagueKick { result = error == 0, errorCode = error });
            }
        );
        On<CSLeagueChangeRank>(
            (player, request) =>
            {
                var error = ChangeRank(player, request.humanId, request.rank);
                player.Send(new SCLeagueChangeRank { result = error == 0, errorCode = error });
            }
        );
        On<CSLeagueDismiss>(
            (player, request) =>
            {
                var error = RecallLeader(player, request.leaderId);
                player.Send(new SCLeagueDismiss { result = error == 0, errorCode = error });
            }
        );
        On<CSLeagueChangeSetting>(
            (player, request) =>
            {
                var error = ChangeSettings(player, request);
                player.Send(new SCLeagueChangeSetting { result = error == 0, errorCode = error });
            }
        );
        On<CSLeagueChangeLabel>(
            (player, request) =>
            {
                var error = ChangeLabels(player, request.labels);
                player.Send(new SCLeagueChangeLabel { result = error == 0, errorCode = error });
            }
        );
    }

    static int Accept(Player player, long applicant)
    {
        const int NoRoom = 1;
        const int NoRight = 2;
        const int Answered = 3;
        const int IsGone = 4;
        if (Alliances.Of(player) is not { } alliance)
            return IsGone;
        if (!alliance.Allows(player.Id, AllianceRight.Invite))
            return NoRight;
        if (alliance.Record.Members.Count >= Alliance.MostMembers)
            return NoRoom;
        if (!alliance.Record.Letters.Exists(letter => letter.humanId == applicant))
            return Answered;
        var joining = player.World.Player(applicant);
        if (Alliances.Of(joining) != null)
        {
            Forget(alliance, applicant);
            return Answered;
        }
        Alliances.Add(joining, alliance, AllianceRecord.Plain);
        return 0;
    }

    static int Reject(Player player, long applicant)
    {
        const int NoRight = 2;
        const int Answered = 3;
        const int IsGone = 4;
        if (Alliances.Of(player) is not { } alliance)
            return IsGone;
        if (!alliance.Allows(player.Id, AllianceRight.Invite))
            return NoRight;
        return Forget(alliance, applicant) ? 0 : Answered;
    }

    static bool Forget(Alliance alliance, long applicant)
    {
        var isKnown = alliance.Record.Letters.RemoveAll(letter => letter.humanId == applicant) > 0;
        if (isKnown)
            alliance.Tell(new DLeagueUpdateInfo { requestDel = [applicant] });
        return isKnown;
    }

    static int Kick(Player player, long target)
    {
        const int NotAMember = 1;
        const int IsGone = 3;
        const int NoRight = 4;
        if (Alliances.Of(player) is not { } alliance)
            return IsGone;
        if (alliance.Member(target) is not { } member)
            return NotAMember;
        if (!alliance.Allows(player.Id, AllianceRight.Kick) || member.rank <= alliance.Member(player.Id)!.rank)
            return NoRight;
        var leaving = player.World.Player(target);
        Alliances.Remove(leaving, alliance);
        leaving.Send(new SCLeagueNotice { type = SentAway, @params = { alliance.Record.Settings.name, player.Human.name } });
        return 0;
    }

    static int ChangeRank(Player player, long target, int rank)
    {
        const int NotAMember = 1;
        const int IsGone = 3;
        const int NoRight = 4;
        if (Alliances.Of(player) is not { } alliance)
            return IsGone;
        if (alliance.Member(target) is not { } member || alliance.Member(player.Id) is not { } own)
            return NotAMember;
        var isHandover = rank == AllianceRecord.Leader;
        var right = isHandover ? AllianceRight.HandOver : AllianceRight.ChangeRank;
        if (
            !alliance.Allows(player.Id, right)
            || member == own
            || member.rank <= own.rank
            || ConfAllianceRank.Get(rank) is not { } row
            || !isHandover && (rank <= own.rank || alliance.Record.Members.Count(other => other.rank == rank) >= row.number)
        )
            return NoRight;
        member.rank = rank;
        var change = new DLeagueUpdateInfo { memberMod = { member } };
        if (isHandover)
        {
            own.rank = AllianceRecord.Deputy;
            change.memberMod.Add(own);
        }
        alliance.Tell(change);
        return 0;
    }

    /// <summary>A leader who stays away for long can be replaced by the member who asks for it.</summary>
    static int RecallLeader(Player player, long leader)
    {
        const int NotAMember = 1;
        const int IsGone = 3;
        const int NoRight = 4;
        const int IsNotAway = 5;
        const int SomebodyWasQuicker = 6;
        const int IsTooNew = 7;
        if (Alliances.Of(player) is not { } alliance)
            return IsGone;
        if (alliance.Member(leader) is not { } old || alliance.Member(player.Id) is not { } own)
            return NotAMember;
        if (!alliance.Allows(player.Id, AllianceRight.RecallLeader))
            return NoRight;
        if (old.rank != AllianceRecord.Leader)
            return SomebodyWasQuicker;
        var now = player.World.Now;
        if (player.World.Online(leader) != null || now - player.World.Player(leader).Human.lastLogoutDate < LongAbsence)
            return IsNotAway;
        if (now - own.joinTime < Constants.Number("RECELL_LEADER_NEED_JOIN_TIME", 259_200_000))
            return IsTooNew;
        old.rank = AllianceRecord.Plain;
        own.rank = AllianceRecord.Leader;
        alliance.Tell(new DLeagueUpdateInfo { memberMod = { old, own } });
        alliance.Send(new SCLeagueNotice { type = LeaderRecalled, @params = { old.name } });
        return 0;
    }

    static int ChangeSettings(Player player, CSLeagueChangeSetting request)
    {
        const int IsGone = 3;
        const int NoRight = 4;
        const int BadName = 5;
        const int BadDescription = 6;
        const int NameIsTaken = 7;
        if (Alliances.Of(player) is not { } alliance)
            return IsGone;
        if (!alliance.Allows(player.Id, AllianceRight.ChangeSettings))
            return NoRight;
        var settings = alliance.Record.Settings;
        var length = Constants.Numbers("ALLIANCE_NAME_CHARACTER_NUMBER", 3, 16);
        if (
            request.nameSpecified
            && (request.name.Length < length[0] || request.name.Length > length[1] || !WordFilter.Allows(request.name))
        )
            return BadName;
        if (!WordFilter.Allows(request.description) || !WordFilter.Allows(request.leagueNotice.Replace('\n', ' ')))
            return BadDescription;
        if (
            request.nameSpecified
            && !request.name.Equals(settings.name, StringComparison.OrdinalIgnoreCase)
            && Alliances.IsTaken(player.World, request.name)
        )
            return NameIsTaken;

        settings.name = request.nameSpecified ? request.name : settings.name;
        settings.description = request.descriptionSpecified ? request.description : settings.description;
        settings.banner = request.bannerSpecified ? request.banner : settings.banner;
        settings.bannerBackgroud = request.bannerBackgroudSpecified ? request.bannerBackgroud : settings.bannerBackgroud;
        settings.needRequest = request.needRequestSpecified ? request.needRequest : settings.needRequest;
        settings.requiredTrophies = request.requiredTrophiesSpecified ? request.requiredTrophies : settings.requiredTrophies;
        settings.language = request.languageSpecified ? request.language : settings.language;
        settings.warOpen = request.battleOpenSpecified ? request.battleOpen : settings.warOpen;
        settings.leagueNotice = request.leagueNoticeSpecified ? request.leagueNotice : settings.leagueNotice;
        alliance.Tell(new DLeagueUpdateInfo());
        if (request.leagueNoticeSpecified)
            alliance.Send(new SCLeagueNotice { type = NewNotice });
        return 0;
    }

    static int ChangeLabels(Player player, List<int> labels)
    {
        const int IsGone = 3;
        const int NoRight = 4;
        if (Alliances.Of(player) is not { } alliance)
            return IsGone;
        if (
            !alliance.Allows(player.Id, AllianceRight.ChangeSettings)
            || labels.Count > Constants.Number("ALLIANCE_LABELS_SELECTED_MAX_NUMBER", 3)
            || labels.Exists(label => ConfAllianceLabel.Get(label) == null)
        )
            return NoRight;
        alliance.Record.Settings.labels = labels;
        alliance.Tell(new DLeagueUpdateInfo());
        return 0;
    }
}
