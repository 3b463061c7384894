/*
 * Passes the server's mail messages on to the shared EmailModel. Register ties each message type
 * to its handler, which casts the untyped message to that same type and hands over its mails or
 * the whole message. The type in a Bind line and the cast in its handler must therefore change
 * together.
 */
using Orvex.Net;

/// <summary>Keeps the mailbox in step with the server.</summary>
public class SCMailHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCGainMailMessage>(OnSCGainMailMessage);
        Bind<SCGainOperatorMailMessage>(OnSCGainOperatorMailMessage);
        Bind<SCNewMailNotifyMessage>(OnSCNewMailNotifyMessage);
        Bind<SCModifyMailStateMessage>(OnSCModifyMailStateMessage);
        Bind<SCReceivingAwardsMessage>(OnSCReceivingAwardsMessage);
    }

    public void OnSCGainMailMessage(object message) => EmailModel.Instance.ReplaceMails(((SCGainMailMessage)message).mailMessage);

    public void OnSCGainOperatorMailMessage(object message) =>
        EmailModel.Instance.ReplaceMails(((SCGainOperatorMailMessage)message).mailMessage);

    /// <summary>
    /// Goes to AddMails, not to ReplaceMails like the two above, as it brings news only.
    /// </summary>
    public void OnSCNewMailNotifyMessage(object message) => EmailModel.Instance.AddMails(((SCNewMailNotifyMessage)message).mailMessage);

    public void OnSCModifyMailStateMessage(object message) =>
        EmailModel.Instance.SCModifyMailStateMessage((SCModifyMailStateMessage)message);

    public void OnSCReceivingAwardsMessage(object message) =>
        EmailModel.Instance.SCReceivingAwardsMessage((SCReceivingAwardsMessage)message);
}
