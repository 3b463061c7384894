/// <summary>The emoji to choose from, page by page, above the chat's input.</summary>
public class ChatEmoji : Component
{
    /// <summary>Holds the pages.</summary>
    public GridLayout mGridLayoutGroup = null!;
    public PageView pageView = null!;

    /// <summary>As many as the template has dots.</summary>
    public int mPageCount;

    public void InitCommonTipUI()
    {
        pageView.SetIndexByOpen(0);
        UpdateEmojiDot(0);
    }

    protected override void OnCreate()
    {
        for (var page = 0; page < mPageCount; page++)
            UITemplate.Add<ChatEmojiItem>(GameUINames.ChatEmojiItem, mGridLayoutGroup.Transform).Init(page);
        pageView.SetPageViewNum(mPageCount);
        pageView.OnPageChanged = UpdateEmojiDot;
    }

    void UpdateEmojiDot(int page) =>
        Transform.Bind<Transform>("DotsRoot/Image_Now").AnchoredPosition = Transform
            .Bind<Transform>($"DotsRoot/Image{page + 1}")
            .AnchoredPosition;
}
