/// <summary>Chooses what a hero takes along, a troop or an artifact, among those of his element.</summary>
public abstract class GearPicker : TeamPicker
{
    protected const int loopNumber = 30;

    SceneObject nothing = null!;

    protected ScrollViewLoop grid { get; private set; } = null!;

    protected ConfHero? Hero => currentTeamData.GetHeroData(Teams.OperatePosition)?.ConfHero;

    protected override void bindingData()
    {
        base.bindingData();
        grid = Bind<ScrollViewLoop>("Bottom/Image_Bg/List");
        nothing = Bind<SceneObject>("Bottom/Image_Bg/Nothing");
    }

    protected void ShowEntries<TCell, TEntry>(LoopList<TCell, TEntry> list, List<TEntry> entries, bool isResetList)
        where TCell : Component
    {
        nothing.SetActive(entries.Count == 0);
        // Another position may offer other entries, and far fewer.
        list.Show(entries, keepPlace: !isResetList && entries.Count == list.Entries.Count);
    }

    /// <summary>Puts the thing on the position. If another hero of the team has it, the player is asked about a swap.</summary>
    /// <param name="places">What of its kind stands where.</param>
    /// <param name="put">Gets the team, the position and the id.</param>
    /// <param name="swap">Gets the team, the position and the other position.</param>
    protected void Choose(int id, Dictionary<int, int> places, Action<int, int, int> put, int questionId, Action<int, int, int> swap)
    {
        var teamId = param.TeamID;
        var holder = places.FirstOrDefault(place => place.Value == id).Key;
        if (holder == 0)
        {
            put(teamId, Teams.OperatePosition, id);
            AdvanceTutorial();
        }
        else if (holder != Teams.OperatePosition)
        {
            var heroId = currentTeamData.heroDict.GetValueOrDefault(holder);
            WindowManager.ShowWindow(questionId, new SwapQuestion.Param(heroId, () => swap(teamId, Teams.OperatePosition, holder)));
        }
    }

    protected void onClickHero(int position)
    {
        WindowManager.ShowWindow(WindowType.Window_ChangeHeroForEditTeam_New, param with { OperatePosition = position });
        closeUI();
    }
}
