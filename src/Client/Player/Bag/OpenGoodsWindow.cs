/// <summary>Opens an item that holds food or iron. It shows the store, and asks first when much would not fit.</summary>
public abstract class OpenGoodsWindow : UseItemWindow
{
    Text Text_Num = null!;
    Text Text_TokenNum = null!;
    Image Image_Token = null!;
    Slider Slider_SliderToken = null!;
    SceneObject Text_Prompt = null!;

    protected bool IsFood => ItemUse.GivesFood(Item);

    protected long Stored => IsFood ? PlayerModel.Instance.Food : PlayerModel.Instance.Mineral;

    protected long Capacity => IsFood ? PlayerModel.Instance.Max_Food : PlayerModel.Instance.Max_Mineral;

    /// <summary>How many of the item are to be used.</summary>
    protected abstract int Count { get; }

    /// <summary>What they bring together; 0 when that can't be told.</summary>
    protected abstract long Gain { get; }

    /// <summary>What the bar shows, if the store holds as much.</summary>
    protected abstract long Shown { get; }

    protected override void bindingData()
    {
        base.bindingData();
        Text_Num = Bind<Text>("Image_Bg/Text_Num");
        Text_TokenNum = Bind<Text>("Image_Bg/Rect_Token/Text_TokenNum");
        Image_Token = Bind<Image>("Image_Bg/Rect_Token/Image_Token");
        Slider_SliderToken = Bind<Slider>("Image_Bg/Rect_Token/Slider_SliderToken");
        Text_Prompt = Bind<SceneObject>("Rect_Nums/Text_Prompt");
    }

    protected override void initUI()
    {
        base.initUI();
        Text_Num.Content = $"<color=#A1CAEC>x</color> {Owned}";
        Image_Token.SetSprite(IconType.Token, IsFood ? "icon_resource_food" : "icon_resource_iron");
        Refresh();
    }

    protected virtual void Refresh()
    {
        var gain = Gain;
        var shown = Math.Min(Shown, Capacity);
        Text_Info.Content = gain > 0 ? TextOf(IsFood ? "use_item_desc_food" : "use_item_desc_iron", NumHelper.ToNumberString(gain)) : "";
        Slider_SliderToken.Value = (float)shown / Math.Max(1, Capacity);
        Text_TokenNum.Content = NumHelper.ToNumberString(shown);
        Text_Prompt.SetActive(gain > 0 && Stored + gain > Capacity);
    }

    protected override void OnClickButtonUse()
    {
        var item = Item!;
        var count = Count;
        // A part of what doesn't fit lies on top all the same.
        var lost = Stored + Gain - Capacity - item.protectNum;
        closeUI();
        if (lost <= 0)
        {
            Send(item.sn, count);
            return;
        }
        Window_BagUseItem2Script.Open(
            new()
            {
                Title = TextOf("use_item_desc_error_title"),
                Info = TextOf("use_item_desc_error_002", NumHelper.ToNumberString(lost)),
                Cancel = TextOf("use_item_btn_001"),
                CancelAc = () => Send(item.sn, count),
                Notarize = TextOf("UI_Window_TwiceNotarize_04"),
                NotarizeAc = () => ItemUse.Offer(item),
                CloseAc = () => ItemUse.Offer(item),
            }
        );
    }
}
