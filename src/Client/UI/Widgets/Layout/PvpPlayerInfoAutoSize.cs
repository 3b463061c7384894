/// <summary>The opponent's card in a battle between players; it grows with the longer of the two names.</summary>
public class PvpPlayerInfoAutoSize : Component
{
    const float Letter = 12;
    const float Edge = 10;

    /// <summary>Beyond it stands the clock.</summary>
    const float Widest = 220;
    const int NoRank = 1;

    public Image? bg;
    public Image? icon;
    public Image? pin;
    public Image? medalLvImg;
    public Transform? namePanel;
    public Text? nameText;
    public Text? allianceNameText;

    int nameLength;
    int allianceLength;

    /// <param name="avatarInfo">Background and pin in one number.</param>
    /// <param name="allianceName">Null or empty leaves the name alone in the middle.</param>
    public void SetContent(int imageId, long avatarInfo, int medalLv, string name, string? allianceName)
    {
        var rank = ConfRaidRank.Get(medalLv);
        medalLvImg!.SceneObject.SetActive(rank is { sn: not NoRank });
        if (rank is { sn: not NoRank })
            medalLvImg.Sprite = AssetManager.Instance.LoadSpriteItem(IconType.Raids, rank.icon);
        CommonUtil.SetPlayerBg(bg!, avatarInfo);
        CommonUtil.SetPlayerPin(pin!, avatarInfo);
        icon!.Sprite = CommonUtil.GetPlayerIcon(imageId);
        nameText!.Content = name;
        nameLength = name.Length;
        var hasAlliance = !string.IsNullOrEmpty(allianceName);
        allianceNameText!.SceneObject.SetActive(hasAlliance);
        if (hasAlliance)
        {
            allianceNameText.Content = allianceName!;
            allianceLength = allianceName!.Length;
        }
        else
            nameText.Transform.LocalPosition = nameText.Transform.LocalPosition with { Y = 0 };
        Resize();
    }

    void Resize()
    {
        nameText!.Typed = nameText.PreferredSize.X > Widest;
        var width = nameText.Typed ? Widest : Math.Max(nameLength, allianceLength) * Letter;
        SetWidth(nameText.Transform, width);
        SetWidth(allianceNameText!.Transform, width);
        SetWidth(namePanel!, width + Edge);
    }

    static void SetWidth(Transform transform, float width) => transform.Size = transform.Size with { X = width };
}
