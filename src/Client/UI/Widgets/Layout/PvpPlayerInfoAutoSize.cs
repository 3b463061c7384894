/// <summary>The opponent's card in a battle between players; it grows with the longer of the two names.</summary>
public class PvpPlayerInfoAutoSize : Component
{
    const float Letter = 12, Edge = 10;
    const int NoRank = 1;

    public Image? bg, icon, pin, medalLvImg;
    public Transform? namePanel;
    public Text? nameText, allianceNameText;

    int nameLength, allianceLength;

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
        (nameText!.Content, nameLength) = (name, name.Length);
        var hasAlliance = !string.IsNullOrEmpty(allianceName);
        allianceNameText!.SceneObject.SetActive(hasAlliance);
        if (hasAlliance)
            (allianceNameText.Content, allianceLength) = (allianceName!, allianceName!.Length);
        else
            nameText.Transform.LocalPosition = nameText.Transform.LocalPosition with { Y = 0 };
        Resize();
    }

    void Resize()
    {
        var width = Math.Max(nameLength, allianceLength) * Letter;
        SetWidth(nameText!.Transform, width);
        SetWidth(allianceNameText!.Transform, width);
        SetWidth(namePanel!, width + Edge);
    }

    static void SetWidth(Transform transform, float width) => transform.Size = transform.Size with { X = width };
}
