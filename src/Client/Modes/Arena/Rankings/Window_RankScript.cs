/// <summary>
/// Shows one ranking of players or alliances, chosen by a RankType whose values equal those of
/// RankingType, so that it can be cast for the request. initUI fills the list from what RankModel
/// already holds, while OnOpen listens for the matching event and asks the server; the answer then
/// fills the list again at the same scroll place. Fill prepares the entries, and RowOf turns an
/// index into a row.
/// </summary>
public enum RankType
{
    GLOBALRANK = RankingType.Global,
    LOCALRANK = RankingType.Local,
    ALLIANCERANK = RankingType.Alliance,
}

/// <summary>A ranking: at once as it is known, then as the server has it now.</summary>
public class Window_RankScript : BoundWindow
{
    public struct Param
    {
        public RankType rankType;
    }

    ListView list = null!;
    List<DHumanRankingInfo> players = [];
    List<DLeagueRankingInfo> alliances = [];

    protected override bool IsFullScreen => true;

    RankType Kind => DataAs<Param>().rankType;

    bool IsOfAlliances => Kind == RankType.ALLIANCERANK;

    static RankModel Ranks => RankModel.Instance;

    /// <summary>Opens it so that closing it brings the window before back.</summary>
    public static void Open(RankType kind, UIWindow from) =>
        WindowMemoryManager.ShowWindow(from.Id, from.Data, WindowType.Window_Rank, new Param { rankType = kind });

    public override void OnBack() => GoBack();

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", GoBack);
        list = Bind<ListView>("Panel/List");
        list.Begin(0, RowOf);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Listens before the request goes out, so the answer can't slip by.
        WhileOpen.Add(AnswerEvent(), () => Fill(keepPlace: true));
        RankNetManager.Instance.Request((RankingType)Kind);
    }

    protected override void initUI()
    {
        Bind<Text>("Rect_Top/Title/Text").SetI18N(IsOfAlliances ? "ranking_title_alliances" : "ranking_title_players");
        Fill(keepPlace: false);
    }

    string AnswerEvent() =>
        Kind switch
        {
            RankType.ALLIANCERANK => ApplicationCMD.RANK_ALLIANCE_LIST,
            RankType.LOCALRANK => ApplicationCMD.RANK_LOCAL_LIST,
            _ => ApplicationCMD.RANK_GLOBAL_LIST,
        };

    void Fill(bool keepPlace)
    {
        // The lists must be replaced before SetCount, since RowOf indexes into them. With 100
        // entries and the player not among them, WithOwn yields 101 rows. For alliances the global
        // players are gathered too, but count and RowOf pass them over.
        players =
            Kind == RankType.LOCALRANK
                ? WithOwn(Ranks.localRankList, Ranks.curLocalRank, static entry => entry.id)
                : WithOwn(Ranks.globalRankList, Ranks.curGlobalRank, static entry => entry.id);
        alliances = WithOwn(Ranks.allianceRankList, Ranks.curAllianceRank, static entry => entry.id);
        var count = IsOfAlliances ? alliances.Count : players.Count;
        Bind<SceneObject>("Panel/Text_Empty").SetActive(count == 0);
        list.SetCount(count, keepPlace);
        list.Refresh();
    }

    /// <summary>A player who isn't among the best stands at the end, with their place.</summary>
    static List<T> WithOwn<T>(List<T> best, T? own, Func<T, long> idOf)
        where T : class => own == null || best.Exists(entry => idOf(entry) == idOf(own)) ? best : [.. best, own];

    ListItem? RowOf(ListView view, int index)
    {
        // The row templates are found by class name, so renaming either class means renaming its
        // template.
        var row = view.Take(IsOfAlliances ? nameof(AllianceRankItem) : nameof(MedalRankItem));
        if (IsOfAlliances)
            row.GetComponent<AllianceRankItem>()!.SetItemData(alliances[index]);
        else
            row.GetComponent<MedalRankItem>()!.SetItemData(players[index]);
        return row;
    }

    /// <summary>
    /// Counterpart of the ShowWindow in Open, which remembered the window to bring back.
    /// </summary>
    void GoBack() => WindowMemoryManager.HideWindow(Id);
}
