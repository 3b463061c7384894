public static partial class CommonUtil
{
    const string PreChatType = "chat_type";

    /// <summary>Remembers the chat channel for the next time.</summary>
    public static void SetPreChatType(int type) => SettingsStore.SetInt(PreChatType, type);

    /// <summary>The chat channel of the last time: 1 for rooms, 2 for the alliance if there is one.</summary>
    public static int GetPreChatType() => AllianceModel.Instance.HasLeague ? SettingsStore.GetInt(PreChatType, 1) : 1;
}
