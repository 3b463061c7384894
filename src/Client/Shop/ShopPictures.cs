/// <summary>Pictures that several of the shop's views put together alike.</summary>
public static class ShopPictures
{
    const int FlatIcon = 1;

    /// <summary>The sprite out of the first icon set that has it.</summary>
    public static Sprite? Find(string name, IconType[] sets) =>
        sets.Select(set => AssetManager.Instance.LoadSpriteItem(set, name)).FirstOrDefault(static sprite => sprite != null);

    public static void ShowStars(Transform[] stars, int count)
    {
        for (var i = 0; i < stars.Length; i++)
            stars[i].SceneObject.SetActive(i < count);
    }

    /// <summary>A bag shows an icon, or a figure that stands still.</summary>
    public static void ShowBag(DiamondGiftBagInfo bag, Image icon, FigureStand stand, Transform[] stars)
    {
        var row = bag.ConfGiftBag!;
        icon.SceneObject.SetActive(row.iconType == FlatIcon);
        stand.SceneObject.SetActive(row.iconType != FlatIcon);
        if (row.iconType == FlatIcon)
            icon.Sprite = bag.IconSprite;
        else
            stand.Show(row.icon);
        ShowStars(stars, row.starLevel);
    }
}
