using Orvex.Net;

/// <summary>The box of a floor that is won: one of its blessings can be had. Closing it leaves the box for later.</summary>
public class Window_BabylonChooseBlessScript : DialogWindow
{
    public readonly record struct Param(int[] BlessList, int activitySN, int floorId);

    ListView mListView = null!;

    Param mParam => DataAs<Param>();

    IEnumerable<BabylonChooseBlessItemScript> Rows =>
        mListView.Shown.Select(static row => row.GetComponent<BabylonChooseBlessItemScript>()!);

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_BabylonChooseBless, param);

    protected override void bindingData()
    {
        mListView = Bind<ListView>("content/ScrollView_Block");
        mListView.Begin(0, OnGetItemByIndex);
        BindButton("content/Rect_Top/gameButton_Close", closeUI);
        BindButton("content/gameButton_OK", OnClickOK);
        var help = Bind<GameButton>("content/Rect_Top/Image_Help");
        help.onEnableClick.Add(() => TipManager.ShowBlessings(help));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.AtEnd(static () => GuideManager.Instance.Remove(GuideId.Guide_1170001));
        GuideManager.Instance.SetAccwiz(GuideId.Guide_1170001);
    }

    protected override void initUI()
    {
        mListView.SetCount(mParam.BlessList?.Length ?? 0);
        Rows.FirstOrDefault(static row => row.canSelected())?.SetItemSelected();
        GuideManager.Instance.Remove(GuideId.Guide_1170001);
        Rows.FirstOrDefault()?.SetGudieObj();
    }

    ListItem OnGetItemByIndex(ListView list, int index)
    {
        var item = list.Take("ItemPrefab1");
        item.GetComponent<BabylonChooseBlessItemScript>()!.SetItemData(mParam.BlessList[index]);
        return item;
    }

    int GetCurSelectBless() => Rows.FirstOrDefault(static row => row.isToggleSelected())?.BlessId ?? 0;

    void OnClickOK()
    {
        var request = new CSBabelSelectBuff
        {
            buffId = GetCurSelectBless(),
            activitySN = mParam.activitySN,
            floorId = mParam.floorId,
        };
        Net.Send(request, false);
        closeUI();
    }
}
