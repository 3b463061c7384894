/// <summary>One mail of the player's box.</summary>
public class EmailData(DMailMessageInfo mail)
{
    public string MailId { get; } = mail.mailId;

    /// <summary>When it was sent and when it expires, in milliseconds since 1970 UTC.</summary>
    public long CreateTime { get; } = (long)mail.createTime;
    public long InvalidTimer { get; } = (long)mail.invalidTimer;

    public int State { get; set; } = (int)mail.state;

    /// <summary>Goes back to the server with every request about the mail.</summary>
    public int MailType { get; } = (int)mail.mailType;

    public string Title => InOwnLanguage(mail.content.titleKey, mail.content.title);
    public string Content => InOwnLanguage(mail.content.contentKey, mail.content.content);

    /// <summary>Where to read more; may be empty.</summary>
    public string Url { get; } = mail.content.url ?? "";

    /// <summary>Where to get the new version; empty unless the mail announces one.</summary>
    public string UpdateUrl { get; } = mail.mailSubType == MailRules.UpdateNotice ? mail.content.updateUrl ?? "" : "";

    /// <summary>The attachments: kind, key and amount of each.</summary>
    public List<DIntList> Reward { get; } = mail.content.reward;

    public bool IsGetReward { get; set; } = mail.reward;

    public bool HoldsGift => Reward.Count > 0 && !IsGetReward;

    public string SenderDesc =>
        mail.content.sender is { Length: > 0 } sender ? TextOf("mail_main_panel_desc_006", sender) : TextOf("mail_main_panel_desc_003");

    /// <param name="key">Empty for a letter that isn't the game's own.</param>
    static string InOwnLanguage(string? key, string written) => key is { Length: > 0 } ? TextOf(key) : written;
}
