/// <summary>
/// Turns the type number of a ConfHeadPhoto row into an icon type and a text key; a number that is
/// neither Background nor Pin counts as an avatar.
/// </summary>
public static class AvatarKinds
{
    /// <summary>Where the part's picture lies.</summary>
    public static IconType Pictures(this ConfHeadPhoto part) =>
        (AvatarKind)part.type switch
        {
            AvatarKind.Background => IconType.HeadBgIcon,
            AvatarKind.Pin => IconType.HeadPinIcon,
            _ => IconType.HeroPhoto,
        };

    /// <summary>
    /// Returns the key of the text, not the translated words.
    /// </summary>
    public static string KindText(this ConfHeadPhoto part) =>
        (AvatarKind)part.type switch
        {
            AvatarKind.Background => "avater_type_background_001",
            AvatarKind.Pin => "avater_type_pin_001",
            _ => "avater_type_avatar_001",
        };
}
