/// <summary>A chapter's building with its name, the coins that are earned, and a mark while its box waits.</summary>
public class ChapterItemButtonScript : Component
{
    static readonly Color Unlit = Color.Parse("#6C6690");

    public Image Image_Building = null!;
    public SceneObject Rect_Idle = null!;
    public SceneObject Rect_Working = null!;
    public SceneObject Rect_Plate = null!;
    public Image Image_Emblem = null!;
    public Text Text_Name = null!;
    public Text Text_Level = null!;
    public SceneObject Rect_Box = null!;
    public Image Rect_Coin = null!;
    public Image Image_Coin = null!;
    public Text Text_Coin = null!;

    ConfChapterList row = null!;

    /// <summary>The later maps have emblems where the first one has its chapters' numbers.</summary>
    bool HasEmblem => row.isFormal != (int)Season.S1;

    public void SetData(ChapterInfo chapter)
    {
        // Comes first, because HasEmblem reads row. For the same reason SetData has to run before
        // SetChapterState.
        row = chapter.ConfChapterList;
        Text_Name.Content = HasEmblem ? chapter.NumberedName : chapter.Name;
        Text_Level.Content = HasEmblem ? "" : $"{chapter.Index}";
        Rect_Box.SetActive(chapter.ChapterBoxState == ChapterBoxState.Unlock);
        Show(Image_Building, row.chapterBuildingIcon);
        Show(Rect_Coin, row.rewardBgImage);
        // A coin without a row in the item table leaves the picture as it was.
        if (ConfItem.Get(row.itemCoin) is { } coin)
            Image_Coin.SetSprite(IconType.Item, coin.icon);
        Text_Coin.Content = $"{chapter.CurCoin}/{chapter.MaxCoin}";
    }

    /// <summary>
    /// Tells three looks apart: Unlock shows the working mark, Pass the idle one, and any other
    /// state counts as closed, with neither mark, no plate, no coins and a darkened building.
    /// </summary>
    public void SetChapterState(ChapterState state)
    {
        var isOpen = state is ChapterState.Unlock or ChapterState.Pass;
        Rect_Working.SetActive(state == ChapterState.Unlock);
        Rect_Idle.SetActive(state == ChapterState.Pass);
        Rect_Plate.SetActive(isOpen);
        Rect_Coin.SceneObject.SetActive(isOpen);
        Image_Building.Color = isOpen ? Color.White : Unlit;
        // Only Unlock takes normalImage; a passed chapter and a closed one both take unlockImage.
        // On the first map the emblem is left alone, as the number stands in its place.
        if (HasEmblem)
            Show(Image_Emblem, state == ChapterState.Unlock ? row.normalImage : row.unlockImage);
    }

    /// <summary>Without a name the template's picture stays.</summary>
    static void Show(Image image, string? sprite)
    {
        if (!string.IsNullOrEmpty(sprite))
            image.SetSprite(IconType.WorldMap, sprite);
    }
}
