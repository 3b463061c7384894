/// <summary>The head of a window of several offers: its title, and frame, picture and hero where the template has them.</summary>
public static class GiftHeader
{
    public static void Show(Transform window, ConfSell row)
    {
        window.Bind<Transform>("Title").ShowLayeredTitle(row);
        if (window.Find("Title/TitleDiText0") is { } edge)
            edge.GetComponent<Text>().SetI18N(row.name);
        if (window.Find("Image3") is { } frame)
            frame.GetComponent<Image>().SetSprite(IconType.Gift, row.bgImageFrame);
        if (window.Find("Image2") is { } picture)
            picture.GetComponent<Image>().SetSprite(IconType.Gift, row.bgImage);
        if (window.Find("Model") is { } model)
            model.SetModel(row);
    }
}
