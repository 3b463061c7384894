/*
 * Builds one TarotSelectGroupItem for each reward group and sends the picks to the server. The
 * picks live in ActivityModel; the groups change them there and then call SelectCallback, which
 * enables the button once the total is reached.
 */
using Orvex.Net;

/// <summary>The player picks the rewards that go onto today's cards.</summary>
public class Window_TarotSelect : TarotWindow
{
    GameButton GameButton_Generate = null!;
    Transform itemParentTf = null!;
    int sumSelectCount;

    protected override void bindingData()
    {
        base.bindingData();
        itemParentTf = Bind<SceneObject>("ScrollView/Content").Transform;
        GameButton_Generate = BindButton("Rect_Bottom/GameButton", OnClickGenerate);
        GameButton_Generate.onUnEnableClick.Add(() => Dialogs.Toast("tarot_choose_all", sumSelectCount));
    }

    protected override void initUI()
    {
        Model.CheckSelectRewardTime();
        EngineUtil.ClearChildrenImmediate(itemParentTf);
        // Starts from 0 with the emptied list, since initUI may run again and would otherwise add
        // the groups' numbers twice.
        sumSelectCount = 0;
        foreach (var pool in Model.GetRewardGroupDict().Values)
        {
            UITemplate.Add<TarotSelectGroupItem>("Window_Tarot/TarotSelectGroupItem", itemParentTf).InitData(pool, SelectCallback);
            sumSelectCount += pool.selectCount;
        }
        Bind<Text>("Rect_Bottom/Text_Desc").SetI18N("tarot_suit_select_desc_txt", sumSelectCount);
        SelectCallback();
    }

    static void OnClickGenerate() => Net.Send(new CSActivityTarotSelectPool { selectSns = [.. Model.GetSelectRewardList()] }, true);

    /// <summary>
    /// Compares totals only. The limit for each group is kept by TarotSelectGroupItem, so a full
    /// total means that every group is full.
    /// </summary>
    void SelectCallback() => GameButton_Generate.SetButtonEnable(Model.GetSelectRewardList().Count >= sumSelectCount);
}
