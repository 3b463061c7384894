using Orvex.Net;

/// <summary>Hands the messages of the errands to their model, unless the server has switched them off.</summary>
public class SCDispatchHandler : MessageHandler
{
    static DispatchModel Model => DispatchModel.Instance;

    public override void Register()
    {
        On<SCHeroDispatch>(MsgDef.SCHeroDispatch, static board => Model.InitTaskList(board));
        On<SCDispatchHeroForTask>(MsgDef.SCDispatchHeroForTask, static sent => Model.OnSCDispatchHeroForTask(sent.taskId, sent.taskInfo));
        On<SCTakeDispatchReward>(MsgDef.SCTakeDispatchReward, OnSCTakeDispatchReward);
        On<SCChangeDispatchLevel>(MsgDef.SCChangeDispatchLevel, static news => Model.SCChangeDispatchLevel(news));

        void On<T>(int id, Action<T> handle) => Bind(id, message =>
            {
                if (ApplicationModel.Instance.Is_HeroDispatch_Open)
                    handle((T)message);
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
