using Orvex.Net;

/// <summary>Hands the messages of events and teams to the models that own their data.</summary>
public class SCActivitybarrierHandler : IMessageHandler
{
    public void Register()
    {
        MsgHandler.Reg(MsgDef.SCTeamUpdate, OnSCTeamUpdate);
        MsgHandler.Reg(MsgDef.SCSaveTeam, OnSCSaveTeam);
        MsgHandler.Reg(MsgDef.SCBabelTowerMainInfo, OnSCBabelTowerMainInfo);
        MsgHandler.Reg(MsgDef.SCBabelSelectBuff, OnSCBabelSelectBuff);
    }

    public void UnRigester()
    {
        MsgHandler.UnReg(MsgDef.SCTeamUpdate);
        MsgHandler.UnReg(MsgDef.SCSaveTeam);
        MsgHandler.UnReg(MsgDef.SCBabelTowerMainInfo);
        MsgHandler.UnReg(MsgDef.SCBabelSelectBuff);
    }

    public void OnSCTeamUpdate(object message) => EditTeamNewModel.Instance.SCTeamUpdate(message as SCTeamUpdate);

    public void OnSCSaveTeam(object message) => EditTeamNewModel.Instance.SCSaveTeam((SCSaveTeam)message);

    public void OnSCBabelTowerMainInfo(object message) => BabylonTowerModel.Instance.SCBabelTowerMainInfo((SCBabelTowerMainInfo)message);

    public void OnSCBabelSelectBuff(object message) => BabylonTowerModel.Instance.SCBabelSelectBuff((SCBabelSelectBuff)message);
}
