/*
 * Passes on the messages about the seven-day sign-in and the beginner quests. Register ties each
 * message type to its method. Sign-in data is stored in SignInModel and its rewards are shown from
 * here, while the beginner quests go on to QuestMapModel unchanged.
 */
using Orvex.Net;

/// <summary>Hands on the messages of a new player's first days.</summary>
public class SCGameFuncHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCSevenDailyInit>(OnSCSevenDailyInit);
        Bind<SCSevenDailyUpdate>(OnSCSevenDailyUpdate);
        Bind<SCObtainSevenDailyReward>(OnSCObtainSevenDailyReward);
        Bind<SCBeginnerQuestInit>(OnSCBeginnerQuestInit);
        Bind<SCBeginnerQuestUpdate>(OnSCBeginnerQuestUpdate);
    }

    public void OnSCSevenDailyInit(object message)
    {
        SignInModel.Instance.SevenDailyInfos = ((SCSevenDailyInit)message).infos;
        // CanSign is asked only after the new infos have been stored. If there is nothing to sign,
        // neither the queue nor the notification is used.
        if (!SignInModel.Instance.CanSign)
            return;
        // Only during sign-in is the window queued as well. The notification below goes out in
        // both cases.
        if (SCCommonHandler.IsSigningIn)
            MessageQueueManager.Instance.AddMessage(MessageQueueType.SevenSignIn);
        NotificationManager.Instance.Notify(ApplicationCMD.SevenSignIn);
    }

    public void OnSCSevenDailyUpdate(object message) => SignInModel.Instance.UpdateSevenDailyInfos(((SCSevenDailyUpdate)message).mods);

    public void OnSCObtainSevenDailyReward(object message)
    {
        var reply = (SCObtainSevenDailyReward)message;
        // Logged before the result is checked, so refusals leave their error code too. A missing
        // drop just logs as empty.
        LogHub.Info(
            $"msg.result:{reply.result},msg.errorCode:{reply.errorCode},msg.dropInfo:{reply.dropInfo},msg.dropInfo?.bonus.Count:{reply.dropInfo?.bonus.Count}"
        );
        if (reply.result)
            ShopDialogs.ShowReward(reply.dropInfo, FromType.FROM_SevenDaily);
        else
            ShopDialogs.Refused();
    }

    public void OnSCBeginnerQuestInit(object message) => QuestMapModel.Instance.OnSCBeginnerQuestInit((SCBeginnerQuestInit)message);

    public void OnSCBeginnerQuestUpdate(object message) => QuestMapModel.Instance.OnSCBeginnerQuestUpdate((SCBeginnerQuestUpdate)message);
}
