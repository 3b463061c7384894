/// <summary>The bar in which the player writes. Its field holds emoji as "[smile]"; they show as pictures while nobody types.</summary>
public class ChatInput : Follower
{
    const int FewLeft = 4;

    public InputField chatInput = null!;
    public ChatSendScript chatSendScript = null!;
    public GameButton GameButton_Emoji = null!;
    public SceneObject charLeft = null!;
    public Text charLeftText = null!;

    string sent = "";

    /// <summary>The alliance for which the player writes; 0 for everybody.</summary>
    long readers;

    protected override void OnCreate()
    {
        chatInput.CharacterLimit = ConfConstants.Int("CHAT_CHARACTER_NUMBER");
        chatInput.OnValueChanged.Add(OnChatInputValueChanged);
        chatInput.OnEndEdit.Add(_ => ShowEmoji());
        chatInput.GetComponent<InputFieldSubmit>()!.onSubmit.Add(_ => onSendChatMsg());
        chatSendScript.GetComponent<GameButton>()!.onEnableClick.Add(onSendChatMsg);
        GameButton_Emoji.onEnableClick.Add(TipManager.ShowChatEmoji);
    }

    protected override void Follow(Subscriptions whileShown)
    {
        whileShown.Add(ApplicationCMD.CHAT_CLICK_EMOJI, OnClickEmoji);
        whileShown.Add(ApplicationCMD.CHAT_CLEAR_INPUT_MESSAGE, OnClearChatInput);
    }

    void OnChatInputValueChanged(string text)
    {
        var left = chatInput.CharacterLimit - text.Length;
        charLeft.SetActive(left is >= 0 and < FewLeft);
        charLeftText.SetI18N("alliance_creat_panel_desc_001", left);
    }

    void OnClickEmoji(object? sn)
    {
        var text = chatInput.Text + ConfEmoji.Get((int)sn!)?.imageTxt;
        if (text.Length > chatInput.CharacterLimit)
            return;
        chatInput.Text = text;
        chatInput.CaretPosition = text.Length;
        ShowEmoji();
    }

    /// <summary>Lasts until the field shows its own text again, as it does whenever it appears.</summary>
    public void ShowEmoji()
    {
        if (!chatInput.IsFocused)
        {
            chatInput.TextComponent!.Content = PlayerText.Message(PlayerText.ToSend(chatInput.Text));
            chatInput.TextComponent.Rich = true;
        }
    }

    /// <summary>What was meant for former allies is for nobody else.</summary>
    public void FollowReaders()
    {
        if (NewChatModel.Instance.IsUnheard)
            return;
        var alliance = AllianceModel.Instance.MyAllianceInfo.Id;
        if (readers != 0 && readers != alliance)
            chatInput.Text = "";
        readers = NewChatModel.Instance.roomType == ChatType.ALLIANCECHAT ? alliance : 0;
    }

    /// <summary>The text stays until it has come back from the server, so that a lost line loses nothing.</summary>
    void onSendChatMsg()
    {
        if (!chatSendScript.IsReady)
            return;
        if (BanModel.Instance.IsBan(BanType.CHAT))
        {
            TipManager.ShowErrorTip(BanModel.Instance.GetBanReason(BanType.CHAT));
            return;
        }
        if (NewChatModel.Instance.IsUnheard)
        {
            Dialogs.Toast("alliance_chat_error_desc_001");
            return;
        }
        sent = chatInput.Text;
        ChatNetManager.Instance.RequestSendChatMessage(NewChatModel.Instance.roomType, PlayerText.ToSend(sent));
        chatSendScript.StartInvoke();
        SDKManager.Instance!.SendSDKTrackGameEvent("custom_social", "send_msg", "1");
    }

    void OnClearChatInput()
    {
        // What was typed meanwhile stays.
        if (chatInput.Text.StartsWith(sent, StringComparison.Ordinal))
        {
            var caret = chatInput.CaretPosition - sent.Length;
            chatInput.Text = chatInput.Text[sent.Length..];
            chatInput.CaretPosition = Math.Max(caret, 0);
        }
        chatSendScript.StopInvoke();
    }
}
