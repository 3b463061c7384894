/// <summary>The pages of a hero's skills: his special skill, and that of his talents. A swipe or a tap on a tab turns them.</summary>
public class SpecialSkillInfo : Component
{
    public CustomNestedScrollRect parentScroll = null!;
    public PageView pageView = null!;

    /// <summary>A tab for each page.</summary>
    public Transform mDotsRootObj = null!;

    /// <summary>Lies over the tab of the page that shows, and carries its title.</summary>
    public Transform Image_Now = null!;
    public Text skillTitle = null!;

    public static SpecialInfoItem GetSpecialInfoItem(Transform parent) =>
        UITemplate.Add<SpecialInfoItem>("Window_Hero/SpecialInfoItem", parent);

    public void InitSpecialSkillInfo(int pageCount, HeroData heroData, OpenHeroInfoType openHeroInfoType)
    {
        var pages = parentScroll.Content!;
        EngineUtil.ClearChildrenImmediate(pages);
        for (var index = 0; index < pageCount; index++)
        {
            var page = GetSpecialInfoItem(pages);
            page.InitUI(parentScroll);
            page.SetData(index, heroData, openHeroInfoType);
        }
        Layout.Rebuild(pages);
        mDotsRootObj.SceneObject.SetActive(pageCount > 1);
        pageView.Enabled = parentScroll.Horizontal = pageCount > 1;
        pageView.SetPageViewNum(pageCount);
        pageView.SetIndexByOpen(0);
        parentScroll.StopMovement();
        pages.SetAnchorPositionX(0);
        onHandleLoopTeam(0);
    }

    protected override void OnCreate()
    {
        pageView.OnPageChanged = onHandleLoopTeam;
        foreach (var (page, tab) in mDotsRootObj.Children.Index())
            tab.GetComponent<GameButton>()!.onEnableClick.Add(() => pageView.TurnTo(page));
    }

    void onHandleLoopTeam(int page)
    {
        UpdateEmojiDot(page);
        UpdateTitle(page);
    }

    void UpdateEmojiDot(int page) => Image_Now.SetAnchorPositionX(mDotsRootObj.Children.ElementAt(page).AnchoredPosition.X);

    void UpdateTitle(int page) => skillTitle.SetI18N(page == 0 ? "UI_Window_HeroInfoScript_03" : "UI_Window_HeroInfo_TALENTS");
}
