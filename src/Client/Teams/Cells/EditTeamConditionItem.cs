/// <summary>One condition of the monthly race: the most stars that something may have.</summary>
public class EditTeamConditionItem : Component
{
    public GameButton Button = null!;
    public Text Text_Title = null!;
    public StarRow StarsList = null!;

    /// <summary>
    /// Before SetInfo runs this is 0, which is no member of the enum; GetTitle answers such a value
    /// with an empty text.
    /// </summary>
    public EditTeamConditionType conditionType { get; private set; }

    public static EditTeamConditionItem CreateItem(Transform parent) =>
        UITemplate.Add<EditTeamConditionItem>("Window_EditTeam/EditTeamConditionItem", parent);

    /// <summary>
    /// Static, so that a title can be had without a cell. SetInfo uses it too, which keeps the
    /// wording in one place.
    /// </summary>
    public static string GetTitle(EditTeamConditionType type) =>
        type switch
        {
            EditTeamConditionType.Hero => TextOf("special_team_condition_001"),
            EditTeamConditionType.Troop => TextOf("special_team_condition_002"),
            EditTeamConditionType.Item => TextOf("special_team_condition_006"),
            EditTeamConditionType.Artifact => TextOf("UI_Window_BagScript_19"),
            _ => "",
        };

    public void SetInfo(EditTeamConditionType type, int stars)
    {
        // Kept beside the drawn title so that others can tell which condition a cell stands for.
        conditionType = type;
        Text_Title.Content = GetTitle(type);
        StarsList.Show(stars);
    }

    protected override void OnCreate() => Button.onEnableClick.Add(OnClick);

    /// <summary>
    /// The tip does not depend on conditionType: the Hero cell and the Artifact cell open the same
    /// one, placed beside the cell that was tapped.
    /// </summary>
    void OnClick() => TipManager.ShowTipBeside("special_team_desc_003", "special_team_tips_desc_002", Transform);
}
