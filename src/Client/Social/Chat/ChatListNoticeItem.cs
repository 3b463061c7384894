/// <summary>The line that greets the player in the chat and leads to its rules.</summary>
public class ChatListNoticeItem : Component
{
    public GameButton showBtn = null!;

    protected override void OnCreate() => showBtn.onEnableClick.Add(static () => WindowManager.ShowWindow(WindowType.Window_ChatRule));
}
