using System.Globalization;

/// <summary>
/// The two plain gem questions: the price, and the gems before and after, or how many are lacking. Whether they reach is the action's
/// business.
/// </summary>
public abstract class GemQuestionWindow : DialogWindow
{
    protected override int? BlockerOrder => 29;

    // An answer may ask the next question, which must stay.
    public override bool IsAutoClose => false;

    protected abstract int Price { get; }

    protected abstract Action? ConfirmAction { get; }

    protected abstract Action? CloseAction { get; }

    public override void OnBack() => CloseAndRun(CloseAction);

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", OnBack);
        BindButton("GameButton_Later", OnBack);
        BindButton("GameButton_Confirm", onHandleClickConfirm);
    }

    protected override void initUI()
    {
        var gems = PlayerModel.Instance.Gem;
        Bind<Text>("Image_Bg/Rect_Tok/Text_TokenNum").Content = gems.ToString(CultureInfo.InvariantCulture);
        var left = Bind<Text>("Image_Bg/Rect_Tok/Left");
        left.Content = (gems - Price).ToString(CultureInfo.InvariantCulture);
        left.Color = Prices.CanPay(Price) ? Prices.Cream : Prices.Red;
        Prices.Show(Bind<Text>("GameButton_Confirm/Price/Text"), Price);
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
