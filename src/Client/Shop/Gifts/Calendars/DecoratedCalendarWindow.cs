/// <summary>A calendar that takes all its colours, pictures and decorations from today's row.</summary>
public abstract class DecoratedCalendarWindow : CalendarWindow
{
    protected const float OneThingScale = 1.56f;

    /// <summary>
    /// Gems count as one reward here, next to the things.
    /// </summary>
    const int FewRewards = 3;

    SceneObject? effectGo;

    /// <summary>
    /// Looks the six places up again at each reading; index 0 is Decorate1.
    /// </summary>
    protected IReadOnlyList<Transform> decorateList =>
        [.. Enumerable.Range(1, 6).Select(n => Top.Bind<Transform>($"DecorateList/Decorate{n}"))];

    protected override void UpdateUIWidget(ConfSell row)
    {
        Top.Bind<Text>("Text_Title").ShowTitle(row);
        Top.Bind<Text>("ItemDesc1").ShowLine(row.dalyRewardTitle, row.dalyRewardTitleColor1, row.dalyRewardTitleColor2);
        Top.Bind<Image>("Bg").Tint(row.bgImageColor);
        Top.Bind<Image>("BgKuangImage").SetSprite(IconType.Gift, row.bgImageFrame);
        Top.Bind<Image>("TitleImage").Tint(row.nameBgImageColor);
        Top.Bind<Image>("SecondBg").SetSprite(IconType.Gift, row.bgImage);
        Top.Bind<Image>("RewardBg").Tint(row.rewardTitleColor);
        Top.Bind<Image>("RewardBg/AwardList1/Image_Add").Tint(row.dalyAddImageColor);
        mStock.Tint(row.stockColor);
        // A row may list fewer than six decorations: the places left over get default values
        // instead of an exception.
        foreach (var (index, place) in decorateList.Index())
        {
            var picture = place.GetComponent<Image>()!;
            picture.ShowSprite(IconType.Gift, row.dalyDecorateImage.ElementAtOrDefault(index));
            // Comes after the sprite is set, because the size is taken from it.
            picture.SetNativeSize();
            place.AnchoredPosition = new(
                row.dalyDecorateImageX.ElementAtOrDefault(index),
                row.dalyDecorateImageY.ElementAtOrDefault(index)
            );
        }
        SetEffectObj(row.dalyEffectName);
    }

    /// <summary>
    /// Gems with at most one thing use the layout of ShowGemsAndOne, and the null number then hides
    /// and empties the other lists. Otherwise gems and 2 things make 3 rewards, shown in list 2 at
    /// 1.2, while gems and 4 things make 5, shown in list 3 at 0.8.
    /// </summary>
    protected override void SetAward(DDropInfo drop)
    {
        var areFew = DropAwards.GemsAndThings(drop, 1).Count <= FewRewards;
        var list = areFew ? 2 : 3;
        ShowList(ShowGemsAndOne(drop, OneThingScale) ? null : list, DropAwards.GemsAndThings(drop, areFew ? 1.2f : 0.8f));
    }

    /// <summary>
    /// An override can choose another parent, but a local scale or position set here is overwritten
    /// by SetEffectObj right afterwards.
    /// </summary>
    protected virtual void PlaceEffect(Transform effect) => effect.SetParent(Top, keepWorld: false);

    /// <summary>The window keeps the first effect that it gets.</summary>
    void SetEffectObj(string name)
    {
        if (effectGo != null)
            return;
        // If the pool has nothing to give, effectGo stays null and the next update tries again.
        effectGo = PoolInstantiater.GetPoolObject(name, Vector3.Zero, isUI: true, visible: true, 1, applyVisible: false, -1);
        if (effectGo == null)
            return;
        effectGo.SetActive(true);
        PlaceEffect(effectGo.Transform);
        effectGo.Transform.LocalScale = Vector3.One;
        effectGo.Transform.LocalPosition = Vector3.Zero;
    }
}
