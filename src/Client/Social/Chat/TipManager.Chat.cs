// The chat's menus.
public partial class TipManager
{
    /// <summary>
    /// When ShowTip gives null, the placing is skipped and no error arises.
    /// </summary>
    public static void ShowChatSetTip(Vector2 position) =>
        Instance.ShowTip<ChatSetTipScript>(TipsType.ChatSetTips, GameUINames.ChatSetTip)?.InitCommonTipUI(position);

    /// <summary>
    /// Finds the menu by the same TipsType that ShowChatSetTip opens it with, so the two must
    /// change together.
    /// </summary>
    public static void HideChatSetTip() => Instance.Hide(TipsType.ChatSetTips);

    /// <summary>
    /// The menu is given the message on every showing, as its choices concern that one line.
    /// </summary>
    public static void ShowChatTip(Vector2 position, DZChatMessageInfo itemData) =>
        Instance.ShowTip<ChatTipScript>(TipsType.ChatTips, GameUINames.ChatTip)?.InitCommonTipUI(position, itemData);

    public static void HideChatTip() => Instance.Hide(TipsType.ChatTips);

    /// <summary>The panel has its place above the chat's input.</summary>
    public static void ShowChatEmoji() => Instance.ShowTip<ChatEmoji>(TipsType.ChatEmoji, GameUINames.ChatEmoji)?.InitCommonTipUI();

    public static void HideChatEmoji() => Instance.Hide(TipsType.ChatEmoji);
}
