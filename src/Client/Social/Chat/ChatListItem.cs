/// <summary>What a player has said: their badge, and a bubble as large as their words need.</summary>
public class ChatListItem : Component
{
    const float WidestText = 720;
    const float Margins = 12;

    /// <summary>"just now" becomes longer words while the chat is open.</summary>
    const float RoomForTime = 50;

    static readonly Vector2 TipOffset = new(-1.5f, -1.5f);

    public Text mNameText = null!;
    public Text mAllianceText = null!;
    public Text mLvText = null!;
    public Text mTimeText = null!;
    public Text mContentText = null!;
    public Image mIcon = null!;
    public Image mBg = null!;
    public Image mPin = null!;
    public Image mMedalImg = null!;
    public GameButton showBtn = null!;
    public GameButton faceBtn = null!;

    /// <summary>The bubble.</summary>
    public Transform content = null!;

    DZChatMessageInfo mItemData = null!;

    public void SetItemData(DZChatMessageInfo message, ChatType kind)
    {
        mItemData = message;
        var sender = message.uidInfo;
        mNameText.ShowName(sender.name);
        // The public room shows the sender's alliance; any other kind of chat shows the name of
        // their rank instead.
        mAllianceText.ShowName(kind == ChatType.ROOMCHAT ? sender.leagueName : TextOf(ConfAllianceRank.Get(sender.leagueRank)?.name));
        mLvText.Content = $"{sender.level}";
        mIcon.Sprite = CommonUtil.GetPlayerIcon(sender.imageId);
        CommonUtil.SetPlayerBg(mBg, sender.avatarInfo);
        CommonUtil.SetPlayerPin(mPin, sender.avatarInfo);
        CommonUtil.SetPlayerMedalImg(mMedalImg, CommonUtil.CalculateMedalLv(sender.medal));
        TimedWords.Show(mTimeText, () => TimeHelper.Ago((long)message.receivedTime));
        mContentText.ShowTyped(PlayerText.Message(message.content));
        FitBubble();
    }

    protected override void OnCreate()
    {
        showBtn.onEnableClick.Add(ShowMenu);
        faceBtn.onEnableClick.Add(ShowMenu);
    }

    /// <summary>
    /// Measures the texts, so SetItemData has to fill them all before it calls this.
    /// </summary>
    void FitBubble()
    {
        var head = mNameText.Transform.Parent!;
        // Switched on before measuring, because an earlier message may have left it hidden and its
        // width would then be missing from the sum.
        mAllianceText.SceneObject.SetActive(true);
        // The widest names leave it no room.
        mAllianceText.SceneObject.SetActive(WidthOf(head) <= WidestText);
        // The wider of words and head decides, rounded up with 1 to spare: words of 300.4 over a
        // head of 250 give 302, and words of 900 are held at 720. The head is measured again here,
        // since the alliance may just have been hidden.
        var width = MathF.Min(MathF.Ceiling(MathF.Max(mContentText.PreferredSize.X, WidthOf(head))) + 1, WidestText);
        head.Size = head.Size with { X = width };
        mContentText.Transform.Size = mContentText.Transform.Size with { X = width };
        // Has to follow the new widths, as the height of the bubble depends on where the words
        // wrap. The row then takes that height plus 12.
        Layout.Rebuild(content);
        Transform.Size = Transform.Size with { Y = content.Size.Y + Margins };
    }

    /// <summary>
    /// Rebuilds first, so that texts just set, shown or hidden count. The spare 50 is part of the
    /// result: a head of 680 gives 730, which is over 720 and costs the alliance its place.
    /// </summary>
    static float WidthOf(Transform head)
    {
        Layout.Rebuild(head);
        return Layout.PreferredSize(head).X + RoomForTime;
    }

    void ShowMenu()
    {
        // The player's own messages open no menu.
        if (!NewChatModel.IsOwn(mItemData))
            TipManager.ShowChatTip(this.Beside(TipOffset), mItemData);
    }
}
