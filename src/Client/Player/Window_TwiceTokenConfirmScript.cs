using System.Globalization;

/// <summary>What the two plain gem questions share: the price beside the player's gems. The balance is the action's business.</summary>
public abstract class GemQuestionWindow : DialogWindow
{
    Text gems = null!;
    Text price = null!;
    Image gemIcon = null!;
    Image priceIcon = null!;

    protected override int? BlockerOrder => 29;

    // An answer may ask the next question, which must stay.
    public override bool IsAutoClose => false;

    protected abstract int Price { get; }

    protected abstract Action? ConfirmAction { get; }

    protected abstract Action? CloseAction { get; }

    public override void OnBack() => CloseAndRun(CloseAction);

    protected override void bindingData()
    {
        gems = Bind<Text>("Image_Bg/Rect_Tok/Text_TokenNum");
        gemIcon = Bind<Image>("Image_Bg/Rect_Tok/Image_TokenIcon");
        price = Bind<Text>("GameButton_Confirm/Price/Text");
        priceIcon = Bind<Image>("GameButton_Confirm/Price/Icon");
        BindButton("Rect_Top/GameButton_Close", OnBack);
        BindButton("GameButton_Confirm", onHandleClickConfirm);
    }

    protected override void initUI()
    {
        gemIcon.Sprite = priceIcon.Sprite = AssetManager.Instance.LoadSpriteItem(IconType.Token, "icon_resource_gem");
        gems.Content = PlayerModel.Instance.Gem.ToString(CultureInfo.InvariantCulture);
        Prices.Show(price, Price);
    }

    void onHandleClickConfirm()
    {
        if (ConfirmAction is not { } action)
            return;
        EventHelper.Instance.Do(action);
        closeUI();
    }
}

/// <summary>Asks whether to spend gems; an answer closes it.</summary>
public class Window_TwiceTokenConfirmScript : GemQuestionWindow
{
    public struct Param
    {
        public Action? Action_Close;
        public Action? Action_Confirm;
        public int NeedGemNum;
    }

    Param param => DataAs<Param>();

    protected override int Price => param.NeedGemNum;

    protected override Action? ConfirmAction => param.Action_Confirm;

    protected override Action? CloseAction => param.Action_Close;
}

/// <summary>The same with a title and a description of its own.</summary>
public class Window_TwiceTokenConfirm1Script : GemQuestionWindow
{
    public struct Param
    {
        /// <summary>As they are shown.</summary>
        public string? TitleText;
        public string? DescText;
        public Action? Action_Close;
        public Action? Action_Confirm;
        public int NeedGemNum;
    }

    Text title = null!;
    Text description = null!;

    Param param => DataAs<Param>();

    protected override int Price => param.NeedGemNum;

    protected override Action? ConfirmAction => param.Action_Confirm;

    protected override Action? CloseAction => param.Action_Close;

    protected override void bindingData()
    {
        base.bindingData();
        title = Bind<Text>("Rect_Top/Text_Title");
        description = Bind<Text>("Image_Bg/Text_Info");
    }

    protected override void initUI()
    {
        title.Content = param.TitleText ?? "";
        description.Content = param.DescText ?? "";
        base.initUI();
    }
}
