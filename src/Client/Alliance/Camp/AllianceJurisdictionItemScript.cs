/// <summary>A right, with a mark under each rank that holds it.</summary>
public class AllianceJurisdictionItemScript : Component
{
    const int Striped = 1;

    public Image Image_Bg = null!;
    public Text Text_Name = null!;

    /// <summary>From the leader down.</summary>
    public SceneObject[] marks = [];

    public static AllianceJurisdictionItemScript GetJurisdictionItem(Transform parent) =>
        UITemplate.Add<AllianceJurisdictionItemScript>("Window_Alliance/AllianceJurisdictionItem", parent);

    public void InitUI(ConfAllianceJurisdiction right)
    {
        Image_Bg.Enabled = right.bgColor == Striped;
        Text_Name.SetI18N(right.name);
        for (var i = 0; i < marks.Length; i++)
            marks[i].SetActive(AllianceModel.Holds(AllianceMemberType.Leader + i, right));
    }
}
