/*
 * Shows what a hero gets back for a reset and offers two ways to pay. On opening, initUI works out
 * the refund once from the talents passed in, and the gem button charges the very figure that was
 * shown. The item button compares the owned count with the price instead. Both ways end in Reset,
 * which sends the hero's id and the way of paying.
 */
using Orvex.Net;

/// <summary>Lets a hero forget all his talents, for an item or for gems, and tells what comes back.</summary>
public class Window_TalentReset : DialogWindow
{
    /// <param name="talentParam">To come back with from the shop.</param>
    public readonly record struct Param(int heroId, List<int> talentGrids, Window_Talent.Param talentParam);

    Text Text_Desc = null!;
    Text Text_CostGemNum = null!;
    Text Text_CostItemNum = null!;
    Text Text_HaveItemNum = null!;
    Image[] itemIcons = [];
    TalentRefund refund;

    static int costItemId => ConfConstants.Int("RESET_TALENT_GRID_ITEM");

    static int costItemNum => ConfConstants.Int("RESET_TALENT_GRID_ITEM_COUNT");

    /// <summary>
    /// Read anew at each use, so a click is judged by the current count and not by the one drawn on
    /// opening.
    /// </summary>
    static int haveItemNum => ItemModel.Instance.GetItemNumber(costItemId);

    Param param => DataAs<Param>();

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_TalentReset, param);

    protected override void bindingData()
    {
        Text_Desc = Bind<Text>("Image_Bg1/Text_Info");
        Text_HaveItemNum = Bind<Text>("Image_Bg2/Rect_HaveItem/Text_Num");
        BindButton("Image_Bg2/GameButton_ItemReset", ClickItemReset);
        Text_CostItemNum = Bind<Text>("Image_Bg2/GameButton_ItemReset/Price/Text");
        itemIcons = [Bind<Image>("Image_Bg2/Rect_HaveItem/Icon"), Bind<Image>("Image_Bg2/GameButton_ItemReset/Price/Icon")];
        BindButton("GameButton_Reset", ClickGemReset);
        Text_CostGemNum = Bind<Text>("GameButton_Reset/Price/Text");
        Bind<GameButton>("GameButton_Question").Explains("talents_reset_tips_title", "talents_reset_tips_desc", new(0.7f, -1.2f));
        BindButton("GameButton_Cancle", closeUI);
        BindButton("GameButton_Close", closeUI);
    }

    protected override void initUI()
    {
        // Shares are rounded up, and at least 1 emblem comes back. With a return rate of 5000
        // ten-thousandths, 25 spent emblems give 12.5, which becomes 13.
        refund = TalentRefund.Of(param.talentGrids);
        var food = NumHelper.ToNumberString(refund.Food);
        Text_Desc.SetI18N("talents_reset_panel_desc", refund.Emblems, refund.Spent, food, NumHelper.ToNumberString(refund.Iron));
        Prices.Show(Text_CostGemNum, refund.Gems);
        Text_CostItemNum.Content = $"{costItemNum}";
        // Owning exactly the price is enough: with 1 needed, 1 owned stays cream and 0 turns red.
        // ClickItemReset makes the same comparison.
        Text_CostItemNum.Color = haveItemNum < costItemNum ? Prices.Red : Prices.Cream;
        Text_HaveItemNum.Content = $"{haveItemNum}";
        foreach (var icon in itemIcons)
            icon.ShowSprite(IconType.Item, ConfItem.Get(costItemId)?.icon);
    }

    void ClickGemReset()
    {
        // Read now, because the shop's callback runs later, when this window may be closed.
        var back = param.talentParam;
        Prices.PayGems(refund.Gems, () => Reset(TalentReset.WithGems), () => WindowManager.ShowWindow(WindowType.Window_Talent, back));
    }

    void ClickItemReset()
    {
        if (haveItemNum < costItemNum)
            Dialogs.Tell("insufficient_resources_title_001", TextOf("insufficient_resources_desc_001"));
        else
            Reset(TalentReset.WithItem);
    }

    void Reset(int resetType)
    {
        // Both ways of paying pass this check, and a true from TalentCloseTip means that no
        // message goes out.
        if (!TalentModel.Instance.TalentCloseTip())
            Net.Send(new CSResetHeroTalent { heroId = param.heroId, resetType = resetType }, true);
    }
}
