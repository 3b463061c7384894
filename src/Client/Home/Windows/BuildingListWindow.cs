/// <summary>A list of what can be built, under the player's food and iron.</summary>
public abstract class BuildingListWindow<TRow, TEntry> : DialogWindow
    where TRow : BuildingListItem
{
    const int MostRows = 6;

    LoopList<TRow, TEntry> list = null!;
    ScrollViewLoop view = null!;
    Transform panel = null!;
    float mostHeight;

    protected abstract TRow NewRow(Transform list);

    protected abstract IReadOnlyList<TEntry> Entries();

    protected abstract void UpdateConstrustListItem(TRow row, TEntry entry);

    protected override void bindingData()
    {
        panel = Bind<Transform>("Rect_UI");
        // The height is read before FitTo first shrinks the panel, and serves as its upper bound
        // from then on.
        mostHeight = panel.Size.Y;
        view = Bind<ScrollViewLoop>("Rect_UI/ScrollView_Build");
        list = new(view, MostRows, parent => NewRow(parent), UpdateConstrustListItem);
        BindButton("Rect_UI/Rect_UITop/GameButton_Close", closeUI);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // The costs are coloured by what the player owns, so the rows are drawn again when that
        // changes.
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, list.Refresh);
    }

    protected override void initUI()
    {
        var entries = Entries();
        FitTo(entries.Count);
        list.Show(entries);
    }

    void FitTo(int rows)
    {
        // What the panel needs besides the view, from the present sizes. Repeated calls agree only
        // if the view stretches with the panel.
        var around = panel.Size.Y - view.Transform.Size.Y;
        // An empty list still gets the height of one row. With 200 around and rows of 150, three
        // rows ask for 650.
        var height = around + Math.Max(rows, 1) * (view.ChildSize.Y + view.Spacing);
        panel.Size = panel.Size with { Y = Math.Min(height, mostHeight) };
    }
}
