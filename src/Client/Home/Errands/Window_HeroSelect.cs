/// <summary>The heroes to choose from for an errand. It slides in at the foot of the errand's window.</summary>
public class Window_HeroSelect
{
    const int MostCards = 20;
    const float SlideSeconds = 0.25f;

    readonly Transform root;
    readonly SortMenu sortMenu;
    readonly LoopList<HeroItem_New, HeroData> list;

    public Window_HeroSelect(Transform root, Action<HeroData> itemClick)
    {
        this.root = root;
        sortMenu = root.Bind<SortMenu>("Sort");
        // Sort runs again whenever the player picks another order in the menu.
        sortMenu.Init<HeroListSortType>(Sort);
        list = new(
            root.Bind<ScrollViewLoop>("List"),
            MostCards,
            static content => HeroItem_New.GetHeroItem(content),
            (card, hero) => card.IniUI(hero, OpenHeroInfoType.FromDispatch, showteam: false, action: _ => itemClick(hero))
        );
    }

    public void Open()
    {
        // A tap on another free place while the picker is open must not slide it in again or undo
        // the order that the player chose.
        if (root.SceneObject.ActiveSelf)
            return;
        root.SceneObject.SetActive(true);
        Sort(HeroListSortType.Power);
        // The height is the distance to travel: with 600 the panel starts at -600, passes -300 at
        // a share of 0.5 and ends at 0.
        new Tween(SlideSeconds, share => root.AnchoredPosition = new(0, (share - 1) * root.Size.Y), root)
            .SetEase(Ease.OutSine)
            .OnComplete(static () =>
            {
                if (GuideManager.Instance.IsGuide)
                    GuideManager.Instance.Next();
            });
    }

    public void Close()
    {
        // A slide still under way would go on moving the hidden panel.
        Tween.StopOf(root);
        root.SceneObject.SetActive(false);
    }

    public void RefreshHeroList()
    {
        // Nothing is lost while it is closed, since Open builds the list anew. Refresh keeps the
        // order of the cards.
        if (root.SceneObject.ActiveSelf)
            list.Refresh();
    }

    void Sort(HeroListSortType order)
    {
        // False sorts before true, so heroes busy with other errands come last in each order. The
        // orders below only add keys with ThenBy; an OrderBy there would undo this.
        var free = HeroModel
            .Instance.GetAllValues()
            .Where(static hero => !hero.IsExpCard)
            .OrderBy(static hero => DispatchModel.Instance.IsUseInOtherTask(hero.ID));
        var sorted = order switch
        {
            HeroListSortType.Element => free.ThenBy(static hero => hero.ConfHero.relation)
                .ThenByDescending(static hero => hero.FightNum)
                .ThenBy(static hero => hero.Name),
            HeroListSortType.Name => free.ThenBy(static hero => hero.Name).ThenByDescending(static hero => hero.FightNum),
            HeroListSortType.Class => free.ThenBy(static hero => hero.ConfHero.heroClass).ThenByDescending(static hero => hero.FightNum),
            _ => free.ThenByDescending(static hero => hero.FightNum)
                .ThenBy(static hero => hero.ConfHero.relation)
                .ThenBy(static hero => hero.Name),
        };
        // The query is lazy and runs here, into a list of its own.
        list.Show([.. sorted]);
        sortMenu.Show(order);
    }
}
