/// <summary>Sets one coordinate, a sprite by its set and name, a text by its key.</summary>
public static class ExtendUtils
{
    internal const string MissingPicture = "A picture is missing";

    public static void SetPositionY(this Transform? transform, float y)
    {
        if (transform == null)
            LogHub.Warning("transform can not be null");
        else
            transform.Position = transform.Position with { Y = y };
    }

    public static void SetLocalPositionY(this Transform? transform, float y)
    {
        if (transform == null)
            LogHub.Error("transform can not be null when set localposition y");
        else
            transform.LocalPosition = transform.LocalPosition with { Y = y };
    }

    public static void SetAnchorPositionY(this Transform? tran, float y)
    {
        if (tran != null)
            tran.AnchoredPosition = tran.AnchoredPosition with { Y = y };
    }

    public static void SetAnchorPositionX(this Transform? tran, float x)
    {
        if (tran != null)
            tran.AnchoredPosition = tran.AnchoredPosition with { X = x };
    }

    /// <summary>Shows a sprite of an icon set; one that isn't there leaves the image as it is.</summary>
    public static void SetSprite(this Image? image, IconType type, string iconName)
    {
        if (image == null)
        {
            LogHub.Error("Image component can not be null when set sprite");
            return;
        }
        var sprite = AssetManager.Instance.LoadSpriteItem(type, iconName);
        if (sprite != null)
            image.Sprite = sprite;
        else if (!string.IsNullOrEmpty(iconName))
            LogHub.Warning($"{MissingPicture}: '{iconName}' of {type}, for {image.Name}");
    }

    /// <summary>For a mark that not everything has: without a name its object is switched off.</summary>
    public static void ShowSprite(this Image image, IconType type, string? iconName)
    {
        image.SceneObject.SetActive(!string.IsNullOrEmpty(iconName));
        if (!string.IsNullOrEmpty(iconName))
            image.SetSprite(type, iconName);
    }

    public static void Tint(this Graphic graphic, string htmlColor) => graphic.Color = CommonUtil.GetColorFromHtml(htmlColor);

    /// <summary>Shows the text of a key, with its placeholders filled in.</summary>
    public static void SetI18N(this Text? txt, [TextKey] string? i18n, params object?[] param)
    {
        if (txt != null)
            txt.Content = TextOf(i18n, param);
    }
}
