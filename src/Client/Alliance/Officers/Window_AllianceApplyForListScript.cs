/// <summary>The letters of those who want to join, the oldest first.</summary>
public class Window_AllianceApplyForListScript : MembersDialog
{
    ListView list = null!;
    /// <summary>
    /// RowOf looks rows up here by index, so the list and the count given to the ListView must
    /// change together, as in ShowAlliance.
    /// </summary>
    List<AllianceMemberRequestInfo> letters = [];

    protected override void bindingData()
    {
        list = Bind<ListView>("Panel/List");
        list.Begin(0, RowOf);
        BindButton("Panel/GameButton_OK", GoBack);
    }

    protected override void ShowAlliance()
    {
        letters = Model.MyAllianceData.GetAllianceMemberRequestInfos();
        Bind<SceneObject>("Panel/Text_Null").SetActive(letters.Count == 0);
        // The count alone does not tell that rows have changed: if one letter goes and another
        // comes, 3 stay 3. Refresh therefore has the rows filled again.
        list.SetCount(letters.Count, keepPlace: true);
        list.Refresh();
    }

    ListItem? RowOf(ListView view, int index)
    {
        var row = view.Take("Letter");
        // The tap handler keeps this letter and not the index, so it opens the right sender even
        // after letters has been replaced.
        var letter = letters[index];
        row.GetComponent<AllianceApplyItemScript>()!.InitUI(letter, () => Window_RaidPlayerInfo.OpenFromAlliance(letter.Id, from: this));
        return row;
    }
}
