/// <summary>An alliance without its members. It is filled and emptied in place, so whoever holds it sees the changes.</summary>
public class AllianceInfo
{
    public const int MaxMemberNum = AllianceRules.MostMembers;

    public long Id;
    public int IconBgId;
    public int IconId;
    public string Name = "";
    public string Desc = "";
    public int CurMemberNum;
    public string LeaderName = "";
    public AllianceType Type;
    public int RequiredTrophies;
    public int LanguageId;
    public long TotalMedals;
    public long TitanScore;
    public long WarScore;
    public List<int> LabelList = [];

    /// <summary>True when the notice may be shown: the opposite of the message's flag of this name.</summary>
    public bool LeagueNoticeForbid;
    public string LeagueNotice = "";

    /// <summary>It takes part in wars.</summary>
    public bool IsWar;

    /// <summary>
    /// Worked out on each read and never stored: 100 medals, 20 from titans and 5 from wars give
    /// 125.
    /// </summary>
    public long Score => TotalMedals + TitanScore + WarScore;

    public Sprite? IconBgSprite => CommonUtil.AllianceCloth(IconBgId);

    /// <summary>Null for a banner without a symbol.</summary>
    public Sprite? IconSprite => CommonUtil.AllianceSymbol(IconId);

    public Sprite? LanguageSprite => CommonUtil.LoadIcon(IconType.CountryIcon, ConfAllianceLanguage.Get(LanguageId)?.flag);

    /// <summary>
    /// Compares with the amount that the message reported, not with a count of loaded members, so
    /// it also works for an alliance whose members aren't known.
    /// </summary>
    public bool IsFull => CurMemberNum >= MaxMemberNum;

    /// <summary>
    /// Needs both the permission and a text. A message with its flag false and the notice "Hello"
    /// gives true; the same flag with an empty notice gives false.
    /// </summary>
    public bool IsNewNotice => LeagueNoticeForbid && LeagueNotice != "";

    /// <summary>
    /// A new object on each read, so changes made to a copy of it don't reach the alliance. The
    /// notice is handed over even when it may not be shown, and the labels aren't part of it.
    /// </summary>
    public AllianceSettings Settings =>
        new()
        {
            Name = Name,
            Desc = Desc,
            IconBgId = IconBgId,
            IconId = IconId,
            Type = Type,
            RequiredTrophies = RequiredTrophies,
            LanguageId = LanguageId,
            Notice = LeagueNotice,
            IsWar = IsWar,
        };

    public static AllianceInfo Of(DLeagueInfo record)
    {
        var info = new AllianceInfo();
        info.SetAllianceInfo(record);
        return info;
    }

    /// <summary>
    /// Overwrites each field, so nothing of the earlier record survives. Texts that are null in the
    /// message become empty, which lets readers such as IsNewNotice compare them without a check
    /// for null.
    /// </summary>
    public void SetAllianceInfo(DLeagueInfo record)
    {
        Id = record.leagueId;
        IconBgId = record.bannerBackgroud;
        IconId = record.banner;
        Name = record.name ?? "";
        Desc = record.description ?? "";
        CurMemberNum = record.memberAmount;
        LeaderName = record.leaderName ?? "";
        // A record yields only Open or InviteOnly. None is left for an object that was never
        // filled or has been cleared.
        Type = record.needRequest ? AllianceType.InviteOnly : AllianceType.Open;
        RequiredTrophies = record.requiredTrophies;
        LanguageId = record.language;
        TotalMedals = record.totalMedals;
        TitanScore = record.titanScore;
        WarScore = record.warScore;
        // Copies the labels into a list of its own, so a later change to the message's list
        // doesn't show here.
        LabelList = [.. record.labels];
        // The flag is turned round here, once. Code that reads the field must not turn it round
        // again.
        LeagueNoticeForbid = !record.leagueNoticeForbid;
        LeagueNotice = record.leagueNotice ?? "";
        IsWar = record.warOpen;
    }

    public void Clear()
    {
        SetAllianceInfo(new());
        // Has to follow the call above, which sets the type to Open or InviteOnly even for an
        // empty record.
        Type = AllianceType.None;
    }
}
