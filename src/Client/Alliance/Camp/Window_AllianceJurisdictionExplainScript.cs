/// <summary>Which rank may do what.</summary>
public class Window_AllianceJurisdictionExplainScript : MembersDialog
{
    protected override void initUI()
    {
        var lines = Bind<Transform>("Panel/Lines");
        // The container is emptied first, since the loop only appends; rows left in it would stand
        // above the new ones.
        EngineUtil.ClearChildrenImmediate(lines);
        foreach (var right in ConfAllianceJurisdiction.array)
            AllianceJurisdictionItemScript.GetJurisdictionItem(lines).InitUI(right);
    }
}
