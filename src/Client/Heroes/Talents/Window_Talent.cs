/// <summary>A hero's tree of talents, with his class and its emblems.</summary>
public class Window_Talent : BoundWindow
{
    public readonly record struct Param(HeroData heroData);

    /// <summary>
    /// Held apart from WhileOpen, so that these can be dropped and added again while the window
    /// stays open.
    /// </summary>
    readonly Subscriptions refreshes = new();
    TalentTreeLogic treeLogic = null!;
    HeroItem_New heroItem = null!;
    Image Image_TalentIcon = null!;
    Text Text_TalentName = null!;
    Text Text_TalentDesc = null!;
    GameButton GameButton_TalentItem = null!;
    Image Image_TalentItemIcon = null!;
    Text Text_TalentItemCount = null!;
    GameButton GameButton_Reset = null!;

    protected override bool IsFullScreen => true;

    /// <summary>
    /// The tree logic holds the only reference to the current hero. Its OnOpen or RefreshShow must
    /// therefore run before SetInfo or a click handler reads this.
    /// </summary>
    HeroData Hero => treeLogic.HeroData;

    public override void OnBack() => WindowMemoryManager.HideWindow(Id);

    protected override void bindingData()
    {
        treeLogic = new(Bind<Transform>("ScrollView/Viewport/Content"));
        BindButton("Rect_Top/gameButton_Close", OnBack);
        heroItem = Bind<HeroItem_New>("Rect_Info/HeroItem");
        Image_TalentIcon = Bind<Image>("Rect_Info/TalentIcon");
        Text_TalentName = Bind<Text>("Rect_Info/Text_Name");
        Text_TalentDesc = Bind<Text>("Rect_Info/Text_Desc");
        GameButton_TalentItem = BindButton("Rect_Info/GameButton_TalentItem", ClickTalentItem);
        Image_TalentItemIcon = Bind<Image>("Rect_Info/GameButton_TalentItem/ItemIcon");
        Text_TalentItemCount = Bind<Text>("Rect_Info/GameButton_TalentItem/Text_Num");
        GameButton_Reset = BindButton("Rect_Info/GameButton_Reset", ClickReset);
        GameButton_Reset.onUnEnableClick.Add(static () => Dialogs.Toast("talent_none_learned"));
    }

    protected override void OnOpen()
    {
        AddRefreshNotify();
        // The window's own subscriptions end with WhileOpen, but this separate set has to be
        // dropped explicitly.
        WhileOpen.AtEnd(RemoveRefreshNotify);
        // A patch may make the window deaf for a while.
        WhileOpen.Add(ApplicationCMD.AddTalentRefreshNotify, AddRefreshNotify);
        WhileOpen.Add(ApplicationCMD.RemoveTalentRefreshNotify, RemoveRefreshNotify);
        base.OnOpen();
        ChapterMissionModel.Instance.CSViewHeroTalent();
    }

    protected override void initUI()
    {
        // Whoever comes back from the shop brings the record that they left with.
        var given = DataAs<Param>().heroData;
        // The store's record wins over the given one, which serves only when the store no longer
        // has the hero. SetInfo comes after this call because it reads the hero from the tree
        // logic.
        treeLogic.OnOpen(HeroModel.Instance[given.ID] ?? given);
        ElementPart.Paint(ViewRoot!, given.ConfHero.relation);
        SetInfo();
    }

    void AddRefreshNotify()
    {
        // Dropping the old subscription first keeps it single, however often the notify command
        // arrives. Otherwise one refresh command would redraw the window several times.
        RemoveRefreshNotify();
        refreshes.Add(ApplicationCMD.TalentWindowRefresh, RefreshShow);
    }

    /// <summary>
    /// AddRefreshNotify uses the same set again after this, so it must still accept additions once
    /// disposed.
    /// </summary>
    void RemoveRefreshNotify() => refreshes.Dispose();

    void RefreshShow()
    {
        // The hero may have left the store while his tree was open. The window then closes;
        // otherwise the fresh record replaces the old one before the redraw.
        if (HeroModel.Instance[Hero.ID] is not { } hero)
        {
            OnBack();
            return;
        }
        treeLogic.RefreshShow(hero);
        SetInfo();
    }

    void SetInfo()
    {
        heroItem.IniUI(Hero, OpenHeroInfoType.FromHeroList, false, action: _ => ClickHeroItem());
        Image_TalentIcon.ShowSprite(IconType.Talent, Hero.ConfClass?.icon);
        Text_TalentName.SetI18N(Hero.ConfClass?.name);
        Text_TalentDesc.SetI18N(Hero.ConfClass?.description);
        // A hero without a class looks up item 0. When no emblem is found the button is hidden,
        // and with it the icon and the count, which are its children.
        var emblem = ConfItem.Get(Hero.ConfClass?.classItemId ?? 0);
        GameButton_TalentItem.SceneObject.SetActive(emblem != null);
        Image_TalentItemIcon.ShowSprite(IconType.Item, emblem?.icon);
        Text_TalentItemCount.Content = NumHelper.ToNumberString(ItemModel.Instance.GetItemNumber(emblem?.sn ?? 0));
        GameButton_Reset.SetButtonEnable(Hero.Dhero.talents.Count > 0);
    }

    void ClickHeroItem() => Window_HeroInfoScript.Open(Hero, OpenHeroInfoType.None);

    void ClickTalentItem() => TipManager.ShowTalentItemTip(GameButton_TalentItem.Beside(new(0, -0.3f)));

    void ClickReset()
    {
        // Passes the hero along as this window's own Param too, so that the reset window can
        // reopen this one after a visit to the shop.
        Window_TalentReset.Open(new(Hero.ID, Hero.Dhero.talents, new(Hero)));
        treeLogic.HideEffect();
    }
}
