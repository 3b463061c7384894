/*
 * Routes five server messages about artifacts to the ArtifactModel singleton. Register ties each
 * message id to a callback, which casts the untyped message to its own type and passes it on.
 * UnRigester takes the same ids off again, and the handler itself keeps no state.
 */
using Orvex.Net;

/// <summary>Hands the server's artifact messages to <see cref="ArtifactModel"/>.</summary>
public class SCEquipHandler : IMessageHandler
{
    public void Register()
    {
        MsgHandler.Reg(MsgDef.SCEquipmentInit, OnSCEquipmentInit);
        MsgHandler.Reg(MsgDef.SCEquipmentUpdate, OnSCEquipmentUpdate);
        MsgHandler.Reg(MsgDef.SCEquipmentLevelUp, OnSCEquipmentLevelUp);
        MsgHandler.Reg(MsgDef.SCEquipmentUpgrade, OnSCEquipmentUpgrade);
        MsgHandler.Reg(MsgDef.SCEquipmentLock, OnSCEquipmentLock);
    }

    /// <summary>
    /// Works by id alone, so an id added to Register needs its line here too.
    /// </summary>
    public void UnRigester()
    {
        MsgHandler.UnReg(MsgDef.SCEquipmentInit);
        MsgHandler.UnReg(MsgDef.SCEquipmentUpdate);
        MsgHandler.UnReg(MsgDef.SCEquipmentLevelUp);
        MsgHandler.UnReg(MsgDef.SCEquipmentUpgrade);
        MsgHandler.UnReg(MsgDef.SCEquipmentLock);
    }

    /// <summary>
    /// The cast gives null for a message of another type, and the model then receives that null.
    /// </summary>
    public void OnSCEquipmentInit(object message) => ArtifactModel.Instance.OnSCEquipmentInit(message as SCEquipmentInit);

    public void OnSCEquipmentUpdate(object message) => ArtifactModel.Instance.OnSCEquipmentUpdate(message as SCEquipmentUpdate);

    public void OnSCEquipmentLevelUp(object message) => ArtifactModel.Instance.OnSCEquipmentLevelUp(message as SCEquipmentLevelUp);

    public void OnSCEquipmentUpgrade(object message) => ArtifactModel.Instance.OnSCEquipmentUpgrade(message as SCEquipmentUpgrade);

    public void OnSCEquipmentLock(object message) => ArtifactModel.Instance.OnSCEquipmentLock(message as SCEquipmentLock);
}
