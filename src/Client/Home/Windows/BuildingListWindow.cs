/// <summary>A list of what can be built, under the player's food and iron.</summary>
public abstract class BuildingListWindow<TRow, TEntry> : DialogWindow
    where TRow : BuildingListItem
{
    const int MostRows = 6;

    LoopList<TRow, TEntry> list = null!;

    protected abstract TRow NewRow(Transform list);

    protected abstract IReadOnlyList<TEntry> Entries();

    protected abstract void UpdateConstrustListItem(TRow row, TEntry entry);

    protected override void bindingData()
    {
        var view = Bind<ScrollViewLoop>("Rect_UI/ScrollView_Build");
        list = new(view, MostRows, parent => NewRow(parent), UpdateConstrustListItem);
        BindButton("Rect_UI/Rect_UITop/GameButton_Close", closeUI);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, list.Refresh);
    }

    protected override void initUI() => list.Show(Entries());
}
