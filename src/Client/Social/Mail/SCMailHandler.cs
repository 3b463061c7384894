using Orvex.Net;

/// <summary>Keeps the mailbox in step with the server.</summary>
public class SCMailHandler : IMessageHandler
{
    public void Register()
    {
        MsgHandler.Reg(MsgDef.SCGainMailMessage, OnSCGainMailMessage);
        MsgHandler.Reg(MsgDef.SCGainOperatorMailMessage, OnSCGainOperatorMailMessage);
        MsgHandler.Reg(MsgDef.SCNewMailNotifyMessage, OnSCNewMailNotifyMessage);
        MsgHandler.Reg(MsgDef.SCModifyMailStateMessage, OnSCModifyMailStateMessage);
        MsgHandler.Reg(MsgDef.SCReceivingAwardsMessage, OnSCReceivingAwardsMessage);
    }

    public void UnRigester()
    {
        MsgHandler.UnReg(MsgDef.SCGainMailMessage);
        MsgHandler.UnReg(MsgDef.SCGainOperatorMailMessage);
        MsgHandler.UnReg(MsgDef.SCNewMailNotifyMessage);
        MsgHandler.UnReg(MsgDef.SCModifyMailStateMessage);
        MsgHandler.UnReg(MsgDef.SCReceivingAwardsMessage);
    }

    public void OnSCGainMailMessage(object message) => EmailModel.Instance.ReplaceMails(((SCGainMailMessage)message).mailMessage);

    public void OnSCGainOperatorMailMessage(object message) => EmailModel.Instance.ReplaceMails(((SCGainOperatorMailMessage)message).mailMessage);

    public void OnSCNewMailNotifyMessage(object message) => EmailModel.Instance.AddMails(((SCNewMailNotifyMessage)message).mailMessage);

    public void OnSCModifyMailStateMessage(object message) => EmailModel.Instance.SCModifyMailStateMessage((SCModifyMailStateMessage)message);

    public void OnSCReceivingAwardsMessage(object message) => EmailModel.Instance.SCReceivingAwardsMessage((SCReceivingAwardsMessage)message);
}
