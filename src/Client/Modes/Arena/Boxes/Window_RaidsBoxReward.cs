/// <summary>The boxes of all leagues, the highest on top.</summary>
public class Window_RaidsBoxReward : DialogWindow
{
    ListView list = null!;

    static List<ConfRaidRank> Leagues => ConfRaidRank.array;

    protected override void bindingData()
    {
        BindButton("content/Rect_Top/gameButton_Close", closeUI);
        BindButton("content/gameButton_ok", closeUI);
        list = Bind<ListView>("content/ScrollView");
        list.Begin(0, RowOf);
    }

    protected override void initUI()
    {
        list.SetCount(Leagues.Count);
        // The order is reversed, so of 10 leagues level 3 stands in row 7, where RowOf takes
        // Leagues[^8], the third.
        list.ShowFrom(Leagues.Count - PlayerModel.Instance.MedalLevel);
    }

    static ListItem RowOf(ListView view, int index)
    {
        var row = view.Take(nameof(RaidBoxRewardItem));
        // Row 0 takes ^1, the last league; the array itself runs from the lowest up.
        row.GetComponent<RaidBoxRewardItem>()!.SetItemData(Leagues[^(index + 1)]);
        return row;
    }
}
