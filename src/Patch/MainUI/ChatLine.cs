namespace Hot_Project;

/// <summary>The last line of the public chat; opens the chat.</summary>
sealed class ChatLine : IHudPart
{
    readonly Text line;

    public ChatLine(UIView hud)
    {
        line = hud.FindChildComponentByPath<Text>("Rect_Chat/Text_Chat")!;
        hud.FindChildComponentByPath<GameButton>("Rect_Chat")!.onEnableClick.Add(() => WindowManager.ShowWindow(WindowType.Window_Chat));
        PublicChat.Instance.Changed += Refresh;
    }

    public void Refresh() => line.Content = PublicChat.Instance.Last is { } last
        ? $"<color=#FFB72E>{Plain(last.uidInfo.name)}:</color> {Plain(last.content)}"
        : LanguageManager.Instance.GetLanguageText("main_ui_chat") ?? "";

    public void Dispose() => PublicChat.Instance.Changed -= Refresh;

    // What players write must not change how the line looks.
    static string Plain(string text) => text.Replace('<', '‹').ReplaceLineEndings(" ");
}
