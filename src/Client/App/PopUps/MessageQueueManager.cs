/// <summary>
/// The windows that want to pop up on the home screen. One shows at a time, the smallest type first, and only while nothing else is open.
/// Each pop-up that closes asks for the next one (<see cref="UIWindow.MakesWayForPopUps"/>); the home screen asks for the first.
/// What the servers tell the player comes before them.
/// </summary>
public partial class MessageQueueManager : Singleton<MessageQueueManager>
{
    readonly SortedSet<int> messageList = [];

    /// <summary>Taken off because they could not show; they come back with the next check.</summary>
    readonly HashSet<int> delayList = [];
    readonly Dictionary<int, object?[]> messageDataDict = [];

    public MessageQueueManager() => TipManager.OnAllRead += () => CheckMessageQueue(-1);

    /// <param name="isCheck">Looks at once whether something can show.</param>
    /// <param name="data">What the pop-up needs. A type that waits already keeps its own.</param>
    public void AddMessage(MessageQueueType msgType, bool isCheck = false, params object?[]? data) =>
        AddMessage((int)msgType, isCheck, data);

    public void AddMessage(int msgType, bool isCheck = false, params object?[]? data)
    {
        if (!messageList.Add(msgType))
            LogHub.Info($"#Error#contains this type, ==={msgType}");
        else if (data is { Length: > 0 })
        {
            messageDataDict[msgType] = data;
            Keep(msgType, data[0]);
        }
        if (isCheck)
            CheckMessageQueue(-1);
    }

    public void RemoveMessage(MessageQueueType msgType) => RemoveMessage((int)msgType);

    public void RemoveMessage(int msgType)
    {
        messageList.Remove(msgType);
        messageDataDict.Remove(msgType);
        Forget(msgType);
    }

    public bool IsContainKey(MessageQueueType msgType) => IsContainKey((int)msgType);

    public bool IsContainKey(int msgType) => messageList.Contains(msgType);

    /// <summary>The player leaves. What is kept for them comes back with their next login.</summary>
    public new void Clear()
    {
        messageList.Clear();
        messageDataDict.Clear();
    }

    /// <summary>Shows the next pop-up two frames later, if the home screen lies open then.</summary>
    /// <param name="exitWindow">The window that closes.</param>
    public void CheckMessageQueue(int exitWindow)
    {
        if (GuideManager.Instance.IsGuide)
            return;
        messageList.UnionWith(delayList);
        delayList.Clear();
        EngineUtil.SetFrameOut(2, ShowNext);
    }

    /// <summary>Shows a type at once, over whatever is open, if it waits with data.</summary>
    public void CheckMessageQueue(MessageQueueType msgType) => CheckMessageQueueById((int)msgType);

    public void CheckMessageQueueById(int type)
    {
        if (!messageDataDict.ContainsKey(type))
            return;
        MessageTip(type);
        RemoveMessage(type);
    }

    void ShowNext()
    {
        if (
            GuideManager.Instance.IsGuide
            || TipManager.IsAnnouncing
            || !ScreenManager.IsOpen(ScreenType.HOME_SCREEN)
            || WindowManager.CurrentWindow >= 0
        )
            return;
        while (messageList.Count > 0)
        {
            var type = messageList.Min;
            if (MessageTip(type))
            {
                RemoveMessage(type);
                // Where nothing has opened, no closing will ask for the next. An invitation's reward opens when the server answers.
                if (WindowManager.CurrentWindow >= 0 || type == (int)MessageQueueType.Invite)
                    return;
                continue;
            }
            messageList.Remove(type);
            delayList.Add(type);
        }
    }
}
