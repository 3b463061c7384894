/// <summary>One side of a war.</summary>
public class WarButtleInfo(CampType camp)
{
    readonly Dictionary<long, WarMemberInfo> members = [];
    WarParty party = WarParty.None;

    public CampType CampType => camp;

    public WarParty Party => party with { Energy = members.Values.Sum(static member => member.Energy) };

    public WarMemberInfo? GetWarMemberInfo(long id) => members.GetValueOrDefault(id);

    /// <summary>By rank, and within one the weaker first.</summary>
    public List<WarMemberInfo> GetWarMemberInfos() =>
        [.. members.Values.OrderBy(static member => member.Type).ThenBy(static member => member.TeamPower)];

    /// <summary>What the record leaves out stays as it is.</summary>
    public void Apply(DLeagueWarInfo record)
    {
        party = new(
            record.leagueId,
            record.nameSpecified ? record.name : party.Name,
            record.bannerBackgroudSpecified ? record.bannerBackgroud : party.IconBgId,
            record.bannerSpecified ? record.banner : party.IconId,
            record.warPointSpecified ? (int)record.warPoint : party.Point
        );
        if (!record.gridChange)
            return;
        members.Clear();
        foreach (var grid in record.grids.DistinctBy(static grid => grid.humanId))
        {
            members[grid.humanId] = new(this, grid.humanId);
            members[grid.humanId].Apply(grid);
        }
    }

    public bool Remove(long id) => members.Remove(id);

    public void Clear()
    {
        party = WarParty.None;
        members.Clear();
    }
}
