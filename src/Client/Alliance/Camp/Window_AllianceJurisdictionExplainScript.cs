/// <summary>Which rank may do what.</summary>
public class Window_AllianceJurisdictionExplainScript : MembersDialog
{
    protected override void initUI()
    {
        var lines = Bind<SceneObject>("Panel/Lines").Transform;
        EngineUtil.ClearChildrenImmediate(lines);
        foreach (var right in ConfAllianceJurisdiction.array)
            UITemplate.Add<AllianceJurisdictionItemScript>("Window_Alliance/AllianceJurisdictionItem", lines).InitUI(right);
    }
}
