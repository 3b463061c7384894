/// <summary>Looks for alliances by their names. Its style is "alliance-search".</summary>
public class AllianceSearchScript : Follower
{
    public InputField input = null!;
    public GameButton searchButton = null!;
    public ListView list = null!;
    public SceneObject nothing = null!;
    public Text nothingText = null!;

    /// <summary>What the rows show: the model's list may change a frame before it tells.</summary>
    AllianceInfo[] found = [];
    bool isAnswered;

    /// <summary>Gets the id of the alliance that was tapped.</summary>
    public Action<long>? Chosen { get; set; }

    /// <summary>Forgets what was typed and found.</summary>
    public void Clear()
    {
        input.Text = "";
        found = [];
        isAnswered = false;
        Refresh();
    }

    public void Search()
    {
        // The prompt has been followed.
        if (!isAnswered)
            nothing.SetActive(false);
        AllianceModel.Instance.CSLeagueSearch(input.Text);
    }

    protected override void OnCreate()
    {
        list.Begin(0, RowOf);
        searchButton.onEnableClick.Add(Search);
        input.OnSubmit.Add(_ => Search());
    }

    protected override void Follow(Subscriptions whileShown) => whileShown.Add(ApplicationCMD.ALLIANCE_SEARCH, () =>
        {
            found = [.. AllianceModel.Instance.SearchAllianceInfoList];
            isAnswered = true;
            Refresh();
        });

    void Refresh()
    {
        list.SetCount(found.Length);
        list.Refresh();
        nothing.SetActive(found.Length == 0);
        nothingText.SetI18N(isAnswered ? "alliance_search_nothing" : "alliance_search_prompt");
    }

    ListItem? RowOf(ListView view, int index)
    {
        var row = view.Take("Found");
        var alliance = found[index];
        row.GetComponent<AllianceInfoItemScript>()!.SetData(alliance, () => Chosen?.Invoke(alliance.Id));
        return row;
    }
}
