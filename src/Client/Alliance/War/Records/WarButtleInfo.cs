/// <summary>One side of a war.</summary>
[Orvex.HotfixAttribute]
public class WarButtleInfo(CampType campType)
{
    /// <summary>
    /// By the member's id. Its order means nothing; GetWarMemberInfos sorts for display.
    /// </summary>
    readonly Dictionary<long, WarMemberInfo> members = [];

    public CampType CampType => campType;

    public long AllianceId { get; private set; }
    public string AllianceName { get; private set; } = "";
    public int IconBgId { get; private set; }
    public int IconId { get; private set; }
    public int Point { get; private set; }

    /// <summary>The attacks that its fighters have left.</summary>
    public int Energy => members.Values.Sum(static member => member.Energy);

    public Sprite? IconBgSprite => CommonUtil.AllianceCloth(IconBgId);

    public Sprite? IconSprite => CommonUtil.AllianceSymbol(IconId);

    /// <summary>
    /// A snapshot: Energy is summed up now, and a party handed out earlier doesn't follow later
    /// attacks.
    /// </summary>
    public WarParty Party => new(AllianceId, AllianceName, IconBgSprite, IconSprite, Point, Energy);

    /// <summary>
    /// Null for an unknown id, which lets AllianceWarInfo.Member go on to the other side.
    /// </summary>
    public WarMemberInfo? GetWarMemberInfo(long id) => members.GetValueOrDefault(id);

    /// <summary>By rank, and within one the weaker first.</summary>
    public List<WarMemberInfo> GetWarMemberInfos() =>
        [.. members.Values.OrderBy(static member => member.Type).ThenBy(static member => member.TeamPower)];

    /// <summary>What the record leaves out stays as it is.</summary>
    public void SetWarButtleInfo(DLeagueWarInfo record)
    {
        AllianceId = record.leagueId;
        AllianceName = record.nameSpecified ? record.name : AllianceName;
        IconBgId = record.bannerBackgroudSpecified ? record.bannerBackgroud : IconBgId;
        IconId = record.bannerSpecified ? record.banner : IconId;
        // Cuts off any fraction: 12.9 becomes 12.
        Point = record.warPointSpecified ? (int)record.warPoint : Point;
        // Only this flag makes the list count. With it an empty list leaves the side without
        // members; without it the present ones stay.
        if (record.gridChange)
            SetWarMemberInfo(record.grids);
    }

    /// <summary>
    /// Builds new objects for all members, so one that a view has kept from before gets no further
    /// updates.
    /// </summary>
    public void SetWarMemberInfo(List<DWarGrid> grids)
    {
        members.Clear();
        foreach (var grid in grids)
        {
            var member = new WarMemberInfo(this);
            // The first grid of an id wins. The member is filled only once it has been added, so a
            // second grid is just logged.
            if (members.TryAdd(grid.humanId, member))
                member.SetWarHeroInfo(grid);
            else
                LogHub.Warning($"The war lists member {grid.humanId} twice.");
        }
    }

    /// <summary>Ignores one who isn't of this side.</summary>
    public void UpdateWarMemberInfo(DWarGrid grid)
    {
        if (GetWarMemberInfo(grid.humanId) is not { } member)
            return;
        member.SetWarHeroInfo(grid);
        // The member is up to date before anyone hears of it, and the revival is told after the
        // change itself.
        NotificationManager.Instance.Notify(ApplicationCMD.AllianceWarGridUpdate, member);
        if (grid.resurgenceMovie)
            NotificationManager.Instance.Notify(ApplicationCMD.AllianceWarGridHeroRevive, member.Id);
    }

    public void RemoveWarMemberInfo(long id)
    {
        // Silent for an unknown id, as AllianceWarInfo asks both sides. Listeners get the side,
        // not the member who left.
        if (members.Remove(id))
            NotificationManager.Instance.Notify(ApplicationCMD.AllianceWarDeleteWarGrid, CampType);
    }

    /// <summary>
    /// Tells nobody; that is left to the caller. Energy drops to 0 by itself with no members to sum
    /// up.
    /// </summary>
    public void Clear()
    {
        AllianceId = IconBgId = IconId = Point = 0;
        AllianceName = "";
        members.Clear();
    }
}
