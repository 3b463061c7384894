// Medals, portraits, banners and frames.
public static partial class CommonUtil
{
    /// <summary>The medal tier of a medal count, from 1.</summary>
    public static int CalculateMedalLv(int medalNum) => ArenaRules.League(medalNum);

    /// <summary>Shows the medal of a tier; the first tier has none. Answers the icon set it came from.</summary>
    public static IconType SetPlayerMedalImg(Image? image, int level)
    {
        if (image == null || level < 1 || level > ConfRaidRank.array.Count)
            return IconType.None;
        image.SceneObject.SetActive(level > 1);
        if (level == 1)
            return IconType.None;
        image.Sprite = LoadIcon(IconType.Raids, ConfRaidRank.array[level - 1].icon);
        return IconType.Raids;
    }

    /// <summary>The portrait of an avatar id.</summary>
    public static Sprite? GetPlayerIcon(int imageId) =>
        (ConfHeadPhoto.Get(imageId) ?? ConfHeadPhoto.Get(AvatarRules.FirstPortrait)) is { } row
            ? LoadIcon(IconType.HeroPhoto, row.image)
            : null;

    /// <summary>Shows the background that a player has chosen for the portrait; hides the image without one.</summary>
    public static Sprite? SetPlayerBg(Image image, long avatarInfo) =>
        ShowOrHide(image, LoadIcon(IconType.HeadBgIcon, AvatarPart(avatarInfo, 32)));

    /// <summary>Shows the pin that a player has chosen for the portrait; hides the image without one.</summary>
    public static Sprite? SetPlayerPin(Image image, long avatarInfo)
    {
        var name = AvatarPart(avatarInfo, 48);
        var sprite = LoadIcon(IconType.HeadPinIcon, name);
        if (sprite == null && name != "")
            sprite = LoadIcon(IconType.HeadPinIcon, "UI_expression_0");
        return ShowOrHide(image, sprite);
    }

    /// <summary>The frame around a hero of a relation.</summary>
    public static Sprite? GetBattleHeroFrame(int relation)
    {
        var colour = relation switch
        {
            1 => "red",
            2 => "green",
            4 => "purple",
            5 => "gold",
            _ => "blue",
        };
        return LoadIcon(IconType.HeroFrame, $"icon_hero_frame_{colour}_01");
    }

    /// <summary>The colour of a text like "#7AB6DB"; white when it is none.</summary>
    public static Color GetColorFromHtml(string value) => Color.TryParse(value, out var color) ? color : Color.White;

    // The avatar word holds the background's id in bits 32 to 47 and the pin's above.
    static string AvatarPart(long avatarInfo, int shift) => ConfHeadPhoto.Get((short)(avatarInfo >> shift))?.image ?? "";

    /// <summary>Null without a name, or when the set lacks it.</summary>
    public static Sprite? LoadIcon(IconType set, string? name) =>
        string.IsNullOrEmpty(name) ? null : AssetManager.Instance.LoadSpriteItem(set, name);

    /// <summary>Without a sprite the image's object is switched off.</summary>
    public static Sprite? ShowOrHide(Image image, Sprite? sprite)
    {
        image.SceneObject.SetActive(sprite != null);
        if (sprite != null)
            image.Sprite = sprite;
        return sprite;
    }
}
