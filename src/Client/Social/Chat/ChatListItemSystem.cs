/// <summary>Something that has happened in the alliance, in a pill between what its members say.</summary>
public class ChatListItemSystem : Component
{
    const float WidestText = 800;

    public Text mTimeText = null!;
    public Text mContentText = null!;

    /// <summary>The pill.</summary>
    public Transform mRectTrans = null!;

    public void SetItemData(DZChatMessageInfo message)
    {
        TimedWords.Show(mTimeText, () => TimeHelper.Ago((long)message.receivedTime));
        mContentText.Content =
            message.contentType == ChatRules.EventLine ? CommonUtil.CreateAllianceChatSysMsg(message.content, br: true) : "";
        mContentText.Transform.Size = mContentText.Transform.Size with
        {
            X = MathF.Min(MathF.Ceiling(mContentText.PreferredSize.X) + 1, WidestText),
        };
        Layout.Rebuild(mRectTrans);
        Transform.Size = Transform.Size with { Y = mRectTrans.Size.Y };
    }
}
