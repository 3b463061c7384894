namespace Hot_Project;

/// <summary>The last line of the public chat; opens the chat.</summary>
internal sealed class ChatLine : IHudPart
{
    private const uint PublicRoom = 1;

    private readonly Text line;
    private string? last;

    public ChatLine(UIView hud)
    {
        line = hud.FindChildComponentByPath<Text>("Rect_Chat/Text_Chat")!;
        hud.FindChildComponentByPath<Button>("Rect_Chat")!.OnClick.Add(() => WindowManager.ShowWindow(WindowType.Window_Chat));
        MsgHandler.RegPatch(MsgDef.SCZChatLoginResult, _ => Ask());
        MsgHandler.RegPatch(MsgDef.SCZChatGainMessage, message => Take(((SCZChatGainMessage)message).chatMessage));
        MsgHandler.RegPatch(MsgDef.SCZChatSendMessage, message => Take(((SCZChatSendMessage)message).chatMessage));
        // The chat may have let the player in before the HUD was there.
        Ask();
    }

    public void Refresh() => line.Content = last ?? LanguageManager.Instance.GetLanguageText("main_ui_chat") ?? "";

    public void Dispose()
    {
        MsgHandler.UnRegPatch(MsgDef.SCZChatLoginResult);
        MsgHandler.UnRegPatch(MsgDef.SCZChatGainMessage);
        MsgHandler.UnRegPatch(MsgDef.SCZChatSendMessage);
    }

    private static void Ask() => NewChatNet.Send(new CSZChatGainMessage { roomType = PublicRoom }, wait: false);

    private void Take(List<DZChatMessageInfo> messages)
    {
        if (messages.LastOrDefault() is not { } message)
            return;
        // What players write must not change how the line looks.
        string text = message.content.Replace('<', '‹').Replace('\n', ' ');
        last = $"<color=#FFB72E>{message.uidInfo.name.Replace('<', '‹')}:</color> {text}";
        Refresh();
    }
}
