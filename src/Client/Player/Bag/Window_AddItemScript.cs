/// <summary>Starts a boost of what levels give. Only one runs at a time.</summary>
public class Window_AddItemScript : UseItemWindow
{
    public struct Param
    {
        public int itemId;
    }

    Text Text_Nums = null!;

    /// <summary>
    /// Read from the window's data on each access, so the window has to be opened with a Param.
    /// </summary>
    protected override int ItemId => DataAs<Param>().itemId;

    protected override void bindingData()
    {
        base.bindingData();
        Text_Nums = Bind<Text>("Image_Bg/Text_Nums");
    }

    /// <summary>
    /// The base blanks Text_Info, so the item's tip has to be written after it.
    /// </summary>
    protected override void initUI()
    {
        base.initUI();
        Text_Nums.Content = $"x{Owned}";
        Text_Info.Content = TextOf(Item?.tips);
    }

    protected override void OnClickButtonUse()
    {
        // Taken before the window closes, because the answer to the question below may come much
        // later and still needs the key.
        var item = ItemId;
        closeUI();
        // With no boost, or one whose time has run out, nothing would be lost and the item is used
        // at once.
        if (ItemModel.Instance.GetAddItemRes() is not { } running || Countdown.SecondsUntil(running.expireTime) <= 0)
        {
            Send(item);
            return;
        }
        var left = Countdown.Text(Countdown.SecondsUntil(running.expireTime));
        // The answers are the reverse of what one may expect: yes does nothing and leaves the
        // running boost alone, while no sends the new item.
        Dialogs.Ask(
            "use_relic_panel_tital",
            TextOf("use_relic_panel_desc", TextOf(ConfItem.Get(running.sn)?.name), left),
            yesKey: "level_up_high_rarity_btn_001",
            yes: static () => { },
            noKey: "level_up_high_rarity_btn_002",
            no: () => Send(item),
            buttons: OpenTwiceNotarizeType.TwoButton_Ok_Cancel
        );
    }
}
