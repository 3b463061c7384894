extern alias servers;
using ServerSettings = servers::Kettlehelm.Servers.ServerSettings;
using ServerTables = servers::ConfigUtil;
using WarRound = servers::Kettlehelm.Servers.Game.WarRound;

namespace Kettlehelm.Journeys;

// Alliances.
public abstract partial class Journey
{
    protected static AllianceTitanData Hunt => AllianceModel.Instance.Hunt;

    protected static AllianceWarInfo War => AllianceModel.Instance.War;

    /// <summary>Lets the journey begin while alliances sign up for the next war.</summary>
    protected void BeginBeforeWar()
    {
        // A war's hours stand in the servers' tables, and these may not have started yet.
        ServerTables.LoadAll(new ServerSettings().TableFolder);
        Beginning = DateTimeOffset.FromUnixTimeMilliseconds(WarRound.At(Beginning.ToUnixTimeMilliseconds()).End).AddHours(1);
    }

    /// <summary>Leaps to the end of the war's present stage, or to some seconds before it.</summary>
    protected void LetStagePass(int but = -2) => LetPass(seconds: AllianceWarInfo.SecondsUntil(War.EndTime) - but);

    /// <summary>The figure of a member on the war's map.</summary>
    protected static Target Fighter(long id) => Target.Of<AllianceWarMemberItemScript>(figure => figure.WarMemberInfo.Id == id);

    /// <summary>Goes to the page of an alliance, for a player who has none.</summary>
    protected void FindAlliance(string name)
    {
        if (IsHome)
            Tap("Button_Alliance");
        Type("InputField_Search", name[..4]);
        Tap("SearchButton");
        Tap(name);
    }

    /// <summary>Joins an open alliance in place of the player's own, and stays in its camp.</summary>
    protected void JoinAlliance(string name)
    {
        if (AllianceModel.Instance.MyAllianceInfo.Id != 0)
            LeaveAlliance();
        FindAlliance(name);
        Tap("Join");
        Tap("OK");
    }

    /// <summary>Stays where alliances are chosen.</summary>
    protected void LeaveAlliance()
    {
        Send(new CSLeagueLeave());
        See("InputField_Search");
    }

    protected void OpenMember(string name)
    {
        ScrollTo(name);
        Tap(name);
    }
}
