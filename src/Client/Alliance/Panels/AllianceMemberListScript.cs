/// <summary>An alliance's members in the order of their trophies. Its style is "alliance-members".</summary>
public class AllianceMemberListScript : Component
{
    public ListView list = null!;

    IReadOnlyList<AllianceMemberInfo> members = [];

    /// <summary>Gets the id of the member who was tapped.</summary>
    public Action<long>? Chosen { get; set; }

    public void Show(AllianceData alliance, bool keepPlace)
    {
        members = alliance.GetAllianceMemberInfos();
        list.SetCount(members.Count, keepPlace);
        list.Refresh();
    }

    protected override void OnCreate() => list.Begin(0, RowOf);

    ListItem? RowOf(ListView view, int index)
    {
        var row = view.Take("Member");
        var member = members[index];
        row.GetComponent<AllianceMemberItemScript>()!.SetData(index, member, () => Chosen?.Invoke(member.Id));
        return row;
    }
}
