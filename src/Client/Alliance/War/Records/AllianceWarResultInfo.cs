/// <summary>An alliance at the end of a war, and its best fighter.</summary>
[Orvex.HotfixAttribute]
public class AllianceWarResultInfo
{
    /// <summary>
    /// Everything up to MemberPoint is 0 or empty until SetAllianceWarResultInfo has run.
    /// </summary>
    public long AllianceId { get; private set; }
    public string AllianceName { get; private set; } = "";
    public int AllianceIconBgId { get; private set; }
    public int AllianceIconId { get; private set; }
    public int AlliancePoint { get; private set; }
    /// <summary>
    /// Given by the record, whereas WarButtleInfo sums it up from its members.
    /// </summary>
    public int Energy { get; private set; }

    /// <summary>0 or less when nobody has scored.</summary>
    public long MemberId { get; private set; }
    public string MemberName { get; private set; } = "";
    public int MemberIconId { get; private set; }
    public long MemberAvatarInfo { get; private set; }
    public int MemberLevel { get; private set; }
    public int MemberTrophies { get; private set; }
    public int MemberPoint { get; private set; }

    /// <summary>
    /// Looked up from the id at each read and possibly null, so a view has to cope with a missing
    /// picture.
    /// </summary>
    public Sprite? AllianceIconBgSprite => CommonUtil.AllianceCloth(AllianceIconBgId);

    public Sprite? AllianceIconSprite => CommonUtil.AllianceSymbol(AllianceIconId);

    /// <summary>
    /// Trophies go before the level here, the other way round than the properties above.
    /// </summary>
    public PlayerLook MemberLook => new(MemberName, MemberIconId, MemberAvatarInfo, MemberTrophies, MemberLevel);

    /// <summary>
    /// The same shape as a side of a running war, so WarTug can show a finished one as well.
    /// </summary>
    public WarParty Party => new(AllianceId, AllianceName, AllianceIconBgSprite, AllianceIconSprite, AlliancePoint, Energy);

    /// <summary>
    /// Overwrites every stored property, so nothing of an earlier record remains. Missing names
    /// become empty text, which keeps the two name properties from being null.
    /// </summary>
    public void SetAllianceWarResultInfo(DLeagueWarRewardInfo record)
    {
        AllianceId = record.leagueId;
        AllianceName = record.name ?? "";
        AllianceIconBgId = record.bannerBackgroud;
        AllianceIconId = record.banner;
        AlliancePoint = record.point;
        Energy = record.energy;
        MemberId = record.humanId;
        MemberName = record.humanName ?? "";
        MemberIconId = record.imageId;
        MemberAvatarInfo = record.avatarInfo;
        MemberLevel = record.level;
        MemberTrophies = record.medal;
        MemberPoint = record.humanPoint;
    }
}
