/*
 * Holds the player's mails, sends the requests about them and takes in the replies. A request
 * changes nothing here: only a successful reply reaches Apply, which updates or removes the mail.
 * Every change ends in Changed, which recounts the red dots and raises UpDateData for the views.
 * Until mails have first been added, NewestFirst gives an empty list and Apply does nothing.
 */
using Orvex.Net;

/// <summary>The mails by their ids, as the server has told them. Red dots count the unread ones, and the gifts left in others.</summary>
public class EmailModel : DataDictionary<string, EmailData>, IPlayerData
{
    public static readonly EmailModel Instance = new();

    /// <summary>Mails came, went or changed.</summary>
    public event Action? UpDateData;

    public List<EmailData> NewestFirst() => IsInit ? [.. GetAllValues().OrderByDescending(static mail => mail.CreateTime)] : [];

    public void CSModifyMailStateMessage(int mailType, string mailId, int state) =>
        Net.Send(
            new CSModifyMailStateMessage
            {
                mailType = mailType,
                mailId = mailId,
                state = state,
            },
            true
        );

    public void CSReceivingAwardsMessage(int mailType, string mailId) =>
        Net.Send(new CSReceivingAwardsMessage { mailType = mailType, mailId = mailId }, true);

    public void ReplaceMails(List<DMailMessageInfo> mails)
    {
        // Emptied first because AddMails leaves known mails as they are, which would keep outdated
        // states.
        Clear();
        AddMails(mails);
    }

    /// <summary>A mail that is there already stays as it is.</summary>
    public void AddMails(List<DMailMessageInfo> mails)
    {
        if (!IsInit)
            Load([], []);
        foreach (var mail in mails)
            Add(mail.mailId, new(mail));
        Changed();
    }

    public void SCModifyMailStateMessage(SCModifyMailStateMessage reply)
    {
        // A refusal is shown only for a deletion; other failed changes of state, such as marking
        // as read, pass silently.
        if (reply.resultCode == MailRules.Done)
            Apply(reply.mailId, reply.state, reply.reward);
        else if (reply.state == MailStatus.Deleted)
            Dialogs.Refused();
    }

    public void SCReceivingAwardsMessage(SCReceivingAwardsMessage reply)
    {
        if (reply.resultCode != MailRules.Done)
        {
            Dialogs.Refused();
            return;
        }
        Dialogs.Toast("mail_main_panel_desc_004");
        Apply(reply.mailId, reply.state, reply.reward);
    }

    void Apply(string mailId, int state, bool isGetReward)
    {
        if (!IsInit || GetDataByKey(mailId) is not { } mail)
            return;
        // Set even when the mail is removed next, so that whoever still holds this object sees its
        // last state.
        mail.State = state;
        mail.IsGetReward = isGetReward;
        if (state == MailStatus.Deleted)
            Remove(mailId);
        Changed();
    }

    void Changed()
    {
        var dots = RedDotManager.Instance;
        dots.SetPoint(RedDotType.Email, GetAllValues().Count(static mail => mail.State == MailStatus.Unread));
        // Only read mails count here, so that none counts twice: three unread mails, two with
        // gifts, and one read mail with its gift left give 3 and 1.
        dots.SetPoint(RedDotType.EmailGifts, GetAllValues().Count(static mail => mail.State == MailStatus.Read && mail.HoldsGift));
        EventHelper.Instance.Do(UpDateData);
    }

    void IPlayerData.ClearData() => Clear();
}
