/// <summary>The avatars on sale: the one that stands out, and the others in rows below it.</summary>
public class Window_BuyHeadScript : DialogWindow
{
    const int Opened = 50500;
    const int ItemCountPerRow = 4;

    ListView list = null!;
    /// <summary>
    /// OnItemByIndex looks rows up by the list's index, so initUI replaces them before it tells the
    /// list the new count.
    /// </summary>
    List<DAvatarGiftInfo[]> rows = [];

    protected override void bindingData()
    {
        BindButton("Title/GameButton_Close", closeUI);
        BindButton("ModalBlocker", closeUI);
        list = Bind<ListView>("Scroll View");
        list.Begin(0, OnItemByIndex);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Either message rebuilds the rows from GiftModel, so the offers follow changes while the
        // window is open.
        WhileOpen.Add(ApplicationCMD.SCAvatarGiftUpdate, _ => initUI());
        WhileOpen.Add(ApplicationCMD.SCHumanRecordUpdate, _ => initUI());
        DataCollectionManager.Instance.EnterPayDataCollection(Opened, "", "");
    }

    protected override void initUI()
    {
        var offers = GiftModel.Instance.AvatarGiftInfos;
        // The first offer gets a row to itself: 10 offers make rows of 1, 4, 4 and 1. No offers
        // make no rows.
        rows = [.. offers.Take(1).Chunk(1), .. offers.Skip(1).Chunk(ItemCountPerRow)];
        list.SetCount(rows.Count, keepPlace: true);
    }

    ListItem OnItemByIndex(ListView view, int index)
    {
        // Index 0 is the single offer and takes a prefab of its own; the rows of up to four share
        // the other.
        var row = view.Take(index == 0 ? "Item1" : "Item2");
        row.GetComponent<BuyHeadItemsScript>()!.SetData(rows[index]);
        return row;
    }
}
