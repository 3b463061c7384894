/*
 * Passes the server's messages about errands on to DispatchModel. Register binds each message
 * through the local On, which wraps the handler in a check of the switch. The answer to a taken
 * reward goes through a method of its own, since it may be a refusal that the player must see.
 */
using Orvex.Net;

/// <summary>Hands the messages of the errands to their model, unless the server has switched them off.</summary>
public class SCDispatchHandler : MessageHandler
{
    static DispatchModel Model => DispatchModel.Instance;

    public override void Register()
    {
        On<SCHeroDispatch>(static board => Model.InitTaskList(board));
        On<SCDispatchHeroForTask>(static sent => Model.OnSCDispatchHeroForTask(sent.taskId, sent.taskInfo));
        On<SCTakeDispatchReward>(OnSCTakeDispatchReward);
        On<SCChangeDispatchLevel>(static news => Model.SCChangeDispatchLevel(news));

        void On<T>(Action<T> handle)
            where T : msg_base, new() =>
            Bind<T>(message =>
            {
                // Read for each message, not once in Register, so a change of the switch counts
                // from the next message on.
                if (ApplicationModel.Instance.Is_HeroDispatch_Open)
                    handle(message);
            });
    }

    static void OnSCTakeDispatchReward(SCTakeDispatchReward answer)
    {
        if (answer.result)
            Model.OnSCTakeDispatchReward(answer.taskId);
        else
            Dialogs.Refused();
    }
}
