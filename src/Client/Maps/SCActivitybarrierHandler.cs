using Orvex.Net;

/// <summary>Hands the messages of events and teams to the models that own their data.</summary>
public class SCActivitybarrierHandler : IMessageHandler
{
    public void Register()
    {
        MsgHandler.Reg(MsgDef.SCTeamUpdate, OnSCTeamUpdate);
        MsgHandler.Reg(MsgDef.SCSaveTeam, OnSCSaveTeam);
    }

    public void UnRigester()
    {
        MsgHandler.UnReg(MsgDef.SCTeamUpdate);
        MsgHandler.UnReg(MsgDef.SCSaveTeam);
    }

    public void OnSCTeamUpdate(object message) => EditTeamNewModel.Instance.SCTeamUpdate(message as SCTeamUpdate);

    public void OnSCSaveTeam(object message) => EditTeamNewModel.Instance.SCSaveTeam((SCSaveTeam)message);
}
