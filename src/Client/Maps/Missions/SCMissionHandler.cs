/*
 * Receives the server's messages about missions and task boxes and passes them to MissionModel,
 * which holds the data. Register ties each message type to its method, which casts the message
 * itself. Refused claims are told to the player here, without touching the model.
 * OnSCMissionUpdate is static because MissionItemScript also calls it directly, with an update
 * built on the client.
 */
using Orvex.Net;

public class SCMissionHandler : MessageHandler
{
    static MissionModel Model => MissionModel.Instance;

    public static void OnSCMissionUpdate(object message) => Model.UpdateMissions((SCMissionUpdate)message);

    public override void Register()
    {
        Bind<SCMissionInit>(OnSCMissionInit);
        Bind<SCMissionActive>(OnSCMissionActive);
        Bind<SCMissionUpdate>(OnSCMissionUpdate);
        Bind<SCMissionComplete>(OnSCMissionComplete);
        Bind<SCBoxMissionInit>(OnSCBoxMissionInit);
        Bind<SCBoxMissionUpdate>(OnSCBoxMissionUpdate);
        Bind<SCBoxMissionComplete>(OnSCBoxMissionComplete);
        Bind<SCBoxMissionRefreshNow>(OnSCBoxMissionRefreshNow);
    }

    /// <summary>
    /// A list that isn't marked as actived is ignored. SCMissionActive loads its list without such
    /// a check.
    /// </summary>
    public void OnSCMissionInit(object message)
    {
        if (message is SCMissionInit { actived: true } list)
            Model.SetMissions(list.missions);
    }

    public void OnSCMissionActive(object message) => Model.SetMissions(((SCMissionActive)message).missions);

    public void OnSCMissionComplete(object message)
    {
        var answer = (SCMissionComplete)message;
        if (answer.result)
            Model.SCMissionComplete(answer);
        else
            Dialogs.Refused();
    }

    public void OnSCBoxMissionInit(object message) => Model.InitBoxMission((SCBoxMissionInit)message);

    public void OnSCBoxMissionUpdate(object message) => Model.UpdateBoxMission((SCBoxMissionUpdate)message);

    /// <summary>
    /// Success is judged by the drop alone: an answer without dropInfo counts as refused.
    /// </summary>
    public void OnSCBoxMissionComplete(object message)
    {
        if (((SCBoxMissionComplete)message).dropInfo is { } drop)
            Window_ChapterBoxGetRewardScript.Open(FromType.FROM_STAGE_LEVEL, drop);
        else
            Dialogs.Refused();
    }

    public void OnSCBoxMissionRefreshNow(object message) => Model.UpdateBoxMissionNow((SCBoxMissionRefreshNow)message);
}
