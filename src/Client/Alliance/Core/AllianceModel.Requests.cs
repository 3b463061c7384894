/*
 * Builds the player's alliance requests and gives each to Send, the one way out to Net. Requests
 * about the player's own alliance take its id from MyAllianceInfo at the moment of the call; those
 * about another alliance get the id from the caller. The replies come back through SCLeagueHandler
 * to this same model. Only a change of rank leaves something behind here: changeRankType, which is
 * stored before the request goes out.
 */
using Orvex.Net;

// What the player asks of the server. No record changes before the server's update.
public partial class AllianceModel
{
    /// <summary>What to tell when the last change of a rank has succeeded.</summary>
    public AllianceError changeRankType { get; private set; }

    public void CSCreateLeague(AllianceSettings settings) =>
        Send(
            new CSCreateLeague
            {
                name = settings.Name,
                description = settings.Desc,
                bannerBackgroud = settings.IconBgId,
                banner = settings.IconId,
                needRequest = settings.NeedsRequest,
                requiredTrophies = settings.RequiredTrophies,
                language = settings.LanguageId,
            }
        );

    /// <summary>Carries only what the player has changed, as another officer may have changed the rest meanwhile.</summary>
    /// <param name="present">The settings that the player began with, if they may have changed since.</param>
    public void CSLeagueChangeSetting(AllianceSettings wanted, AllianceSettings? present = null)
    {
        // Without a starting copy the comparison is with the settings as the model has them now.
        // Say the form opened at 100 trophies and an officer has since raised them to 200: an
        // untouched 100 would then differ and be sent back, while a copy holding 100 keeps the
        // field out of the request.
        present ??= MyAllianceInfo.Settings;
        var request = new CSLeagueChangeSetting { leagueId = MyAllianceInfo.Id };
        if (wanted.Name != present.Name)
            request.name = wanted.Name;
        if (wanted.Desc != present.Desc)
            request.description = wanted.Desc;
        if (wanted.IconBgId != present.IconBgId)
            request.bannerBackgroud = wanted.IconBgId;
        if (wanted.IconId != present.IconId)
            request.banner = wanted.IconId;
        if (wanted.NeedsRequest != present.NeedsRequest)
            request.needRequest = wanted.NeedsRequest;
        if (wanted.RequiredTrophies != present.RequiredTrophies)
            request.requiredTrophies = wanted.RequiredTrophies;
        if (wanted.LanguageId != present.LanguageId)
            request.language = wanted.LanguageId;
        if (wanted.Notice != present.Notice)
            request.leagueNotice = wanted.Notice;
        if (wanted.IsWar != present.IsWar)
            request.battleOpen = wanted.IsWar;
        // Goes out even when nothing differs, and then carries only the alliance's id.
        Send(request);
    }

    /// <summary>
    /// Sends the whole choice of labels, not the difference from the present one. The ids are
    /// copied into the request's own list, and an empty choice adds none.
    /// </summary>
    public void CSLeagueChangeLabel(IEnumerable<int> labelIds)
    {
        var request = new CSLeagueChangeLabel { leagueId = MyAllianceInfo.Id };
        request.labels.AddRange(labelIds);
        Send(request);
    }

    public void CSLeagueSearch(string name) => Send(new CSLeagueSearch { name = name });

    public void CSGetLeagueInfo(long allianceId) => Send(new CSGetLeagueInfo { leagueId = allianceId });

    public void CSCanRequest(long allianceId) => Send(new CSCanRequest { leagueId = allianceId });

    public void CSLeagueRequest(long allianceId, string letter) => Send(new CSLeagueRequest { leagueId = allianceId, content = letter });

    public void CSLeagueRequestAccept(long playerId) =>
        Send(new CSLeagueRequestAccept { leagueId = MyAllianceInfo.Id, humanId = playerId });

    public void CSLeagueRequestReject(long playerId) =>
        Send(new CSLeagueRequestReject { leagueId = MyAllianceInfo.Id, humanId = playerId });

    public void CSLeagueLeave() => Send(new CSLeagueLeave { leagueId = MyAllianceInfo.Id });

    public void CSLeagueKick(long memberId) => Send(new CSLeagueKick { leagueId = MyAllianceInfo.Id, humanId = memberId });

    /// <summary>Recalls a leader who has been away for long.</summary>
    public void CSLeagueDismiss(long leaderId) => Send(new CSLeagueDismiss { leagueId = MyAllianceInfo.Id, leaderId = leaderId });

    /// <summary>
    /// The caller names the success, because the request holds only the new rank's number and
    /// doesn't say whether that is a rise or a fall. There is one field for it, so a second call
    /// before the first reply replaces the first call's value.
    /// </summary>
    public void CSLeagueChangeRank(long memberId, AllianceMemberType rank, AllianceError success)
    {
        changeRankType = success;
        Send(
            new CSLeagueChangeRank
            {
                leagueId = MyAllianceInfo.Id,
                humanId = memberId,
                rank = (int)rank,
            }
        );
    }

    static void Send(msg_base request) => Net.Send(request, true);
}
