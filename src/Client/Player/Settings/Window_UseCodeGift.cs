using Orvex.Net;

/// <summary>Takes a gift code to the server. It stays open: the gift takes its place, a refusal lies over it.</summary>
public class Window_UseCodeGift : DialogWindow
{
    InputField _inputField_CDKey = null!;
    GameButton _gameButton_Confirm = null!;

    /// <summary>Tells why, and lets the player type the code again.</summary>
    public static void Refuse(string reason) => Dialogs.Tell("Function_close_title", reason, TypeAgain, TypeAgain);

    protected override void bindingData()
    {
        BindButton("GameButton_Close", closeUI);
        _gameButton_Confirm = BindButton("GameButton_Confirm", OnConfirmClick);
        _inputField_CDKey = Bind<InputField>("Input_Field_CDKey");
        _inputField_CDKey.OnSubmit.Add(_ => _gameButton_Confirm.ExecuteClickEvent());
        Bind<ValidateInput>("Input_Field_CDKey").OnCharactersLeft = (used, _) => _gameButton_Confirm.SetButtonEnable(used > 0);
    }

    protected override void initUI()
    {
        _inputField_CDKey.Text = "";
        _inputField_CDKey.Focus();
        _gameButton_Confirm.SetButtonEnable(false);
    }

    static void TypeAgain()
    {
        if (WindowManager.GetWindow(WindowType.Window_GiftCode) is Window_UseCodeGift { IsOpen: true } window)
            window._inputField_CDKey.Focus();
    }

    void OnConfirmClick() => Net.Send(new CSUseGiftCode { giftcode = _inputField_CDKey.Text.Trim() }, true);
}
