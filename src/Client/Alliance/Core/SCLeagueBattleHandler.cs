/*
 * Binds each message of the alliance war to what must happen when it arrives. The first state and
 * its updates go to the war data, and their hero record goes on to EditTeamNewModel; other
 * messages go to the alliance model, its War or the battle server's model. Three are only passed
 * on as notifications, and nothing of any message is kept here.
 */
using Orvex.Net;

/// <summary>Hands the messages of the alliance war to the models that own their data.</summary>
public class SCLeagueBattleHandler : MessageHandler
{
    static AllianceModel Model => AllianceModel.Instance;

    static AllianceWarData Wars => Model.MyAllianceData.AllinaceWarData;

    public override void Register()
    {
        Bind<SCLeagueWarInit>(OnSCLeagueWarInit);
        Bind<SCLeagueWarUpdate>(OnSCLeagueWarUpdate);
        Bind<SCAddWarLog>(static push => Model.SCAddWarLog(push));
        Bind<SCUpdateWarGrid>(static push => Model.War.SCUpdateWarGrid(push));
        Bind<SCDeleteWarGrid>(static push => Model.War.SCDeleteWarGrid(push));
        Bind<SCLeagueWarBattle>(static reply => BattleServerModel.Instance.SCLeagueWarBattle(reply));
        Bind<SCLeagueWarReward>(static push => Model.SCLeagueWarReward(push));
        Bind<SCObtainChestReward>(static reply => Model.SCObtainChestReward(reply));
        PassOn<SCLockTarget>(ApplicationCMD.AllianceWarLockTarget);
        PassOn<SCAttackTargetMovie>(ApplicationCMD.AllianceWarAttackTargetMovie);
        PassOn<SCCanAttackTarget>(ApplicationCMD.AllianceWarCanAttackTarget);

        // What these have changed comes with the next update.
        Bind<SCSetJoinWar>(static _ => { });
        Bind<SCAttackTarget>(static _ => { });
        Bind<SCReleaseLock>(static _ => { });
        Bind<SCObtainCountReward>(static _ => { });
    }

    /// <summary>
    /// The message itself travels as the notification's data, so a listener must expect the type
    /// that was bound to that name.
    /// </summary>
    void PassOn<T>(string name)
        where T : msg_base, new() => Bind<T>(message => NotificationManager.Instance.Notify(name, message));

    static void OnSCLeagueWarInit(SCLeagueWarInit push)
    {
        Wars.SCLeagueWarInit(push);
        EditTeamNewModel.Instance.SetAllianceWarAtkTeamUsedHero(push.heroRecord);
    }

    /// <summary>
    /// Unlike the first state, an update says by a flag whether its hero record counts. Without
    /// that check, an update about something else would replace the used heroes with whatever
    /// record it happens to hold.
    /// </summary>
    static void OnSCLeagueWarUpdate(SCLeagueWarUpdate push)
    {
        Wars.SCLeagueWarUpdate(push);
        if (push.heroRecordChange)
            EditTeamNewModel.Instance.SetAllianceWarAtkTeamUsedHero(push.heroRecord);
    }
}
