/// <summary>
/// One reward as an icon with its frame, its stars and its count. Copies of its template fill the reward rows of many windows.
/// </summary>
public class AwardItemScript1 : Component
{
    /// <summary>
    /// Width of the count's text on screen; matches the 150 that SetItemScale gives the cell at
    /// scale 1.
    /// </summary>
    const float CellWidth = 150;

    // The template sets these. Each kind of reward has a panel of its own.
    public GameButton? GameButton_Item;
    public Transform Rect_Item = null!;
    public Transform Rect_Content = null!;
    public Transform Rect_TokenItem = null!;
    public Image Image_TokenItemIcon = null!;
    public Transform Rect_MatetialItem = null!;
    public Image Image_MatetialItemIcon = null!;
    public Transform Rect_HeadItem = null!;
    public Image Image_HeadItemIcon = null!;
    public Image Image_HeadItemRelation = null!;
    public Image? Image_AvatarBg;
    public Image? Image_Avatar;
    public Transform Rect_TroopItem = null!;
    public Image Image_TroopItemIcon = null!;
    public Transform? Rect_ArtifactItem;
    public Image Image_ArtifactItemBg = null!;
    public Image Image_ArtifactItemIcon = null!;
    public Image Image_ArtifactItemFram = null!;
    public Image? Image_ArtifactItemFrameSign;
    public Transform Rect_Star = null!;
    public Transform[] Rect_Stars = [];
    public Transform Rect_Num = null!;
    public Text Text_Num = null!;

    /// <summary>
    /// Set by the private Show before any table is asked, so it also holds a reward that no table
    /// knows. ShowItemTip and ProbabilityTip read it.
    /// </summary>
    public AwardItemInfo Shown { get; private set; }

    /// <summary>
    /// Written by SetItemStars; setting it directly does not change the stars on screen.
    /// </summary>
    public int ItemStar { get; set; }

    /// <summary>
    /// Already translated text. Stays empty for experience and for a reward that no table knows.
    /// </summary>
    public string ItemName { get; set; } = "";

    /// <summary>The reward and its chance, as a line of a list of odds.</summary>
    public string ProbabilityTip =>
        $"{(Shown.Num > 1 ? $"{Shown.Num} x " : "")}{ItemName} : <color=#6ecffe>{TextOf("shop_recharge_gems_more_001", Chance)}</color>";

    /// <summary>
    /// A weight of 25 gives 2.5 and 1000 gives 100.0, with the separators of the player's language.
    /// The divisor is a float because an integer division would drop the tenth.
    /// </summary>
    string Chance => (Shown.Weight / 10f).ToString("N1", LanguageManager.Instance.Numbers);

    public static void InitItem(AwardItemScript1 cell, AwardItemInfo info) => cell.SetData(info);

    public void SetData(AwardItemInfo info)
    {
        // Hide switches the cell off, and only Fill, reached when a table row is found, switches
        // it on again.
        Hide();
        Show(info, false);
    }

    public void SetData(int type, int id, int num, int weight, float scale, int showType) =>
        SetData(new(type, id, num, weight, scale, showType));

    /// <summary>Like <see cref="SetData(AwardItemInfo)"/>, but a reward that no table knows leaves an empty cell in its place.</summary>
    public void SetData1(int type, int id, int num, int weight, float scale, int showType)
    {
        // Hide1 instead of Hide: the panels go off but the cell's own object keeps its state, so
        // it still takes its place in a row.
        Hide1();
        Show(new(type, id, num, weight, scale, showType), false);
    }

    /// <summary>Shows a reward; one that no table knows leaves the cell hidden.</summary>
    /// <param name="type">A <see cref="BonusType"/>, or 101 for experience.</param>
    /// <param name="showType">The window's layout: where the stars and the count stand.</param>
    /// <param name="fontSize">The count's; a negative one keeps the template's.</param>
    public void SetItemData(int type, int id, int num, float scale, int showType, bool isSpecialToken, float fontSize)
    {
        Hide();
        Show(new(type, id, num, 0, scale, showType), isSpecialToken);
        if (fontSize >= 0)
            Text_Num.FontSize = fontSize;
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        Hide1();
    }

    /// <summary>Empties the cell.</summary>
    public void Hide1()
    {
        foreach (var panel in new[] { Rect_HeadItem, Rect_TroopItem, Rect_MatetialItem, Rect_TokenItem, Rect_ArtifactItem })
            if (panel != null)
                panel.SceneObject.SetActive(false);
    }

    public void Show() => SceneObject.SetActive(true);

    /// <summary>
    /// With 3 stars, the objects at 0 to 2 go on and the rest off, which also clears what an
    /// earlier reward lit. More stars than there are objects light them all without an error.
    /// </summary>
    public void SetItemStars(int stars)
    {
        ItemStar = stars;
        for (var i = 0; i < Rect_Stars.Length; i++)
            Rect_Stars[i].SceneObject.SetActive(i < stars);
    }

    /// <summary>Does what a tap does.</summary>
    public void ShowItemTip() => RewardTips.ShowOffered(Shown.Type, Shown.Id, Shown.Num, Transform.Position);

    /// <summary>From now on a tap does nothing.</summary>
    public void DestroySelf()
    {
        if (GameButton_Item != null)
            GameButton_Item.onEnableClick.Remove(ShowItemTip);
    }

    protected override void OnCreate()
    {
        if (GameButton_Item != null)
            GameButton_Item.onEnableClick.Add(ShowItemTip);
    }

    /// <summary>
    /// The order matters: SetItemScale comes before SetItem because Fill reads the scale of
    /// Rect_Num to choose the number format, and SetState comes last because it switches off or
    /// moves rows that ShowRows has just switched on.
    /// </summary>
    void Show(AwardItemInfo info, bool isSpecialToken)
    {
        Shown = info;
        SetItemScale(info.Scale);
        SetItem(info.Type, info.Id, info.Num, isSpecialToken);
        // The cell may have shown another kind of reward before.
        ShowRows(true, true);
        SetState(info.Type, info.ShowType);
    }

    /// <summary>Stars and count shrink less than the icon, so that they stay readable.</summary>
    void SetItemScale(float scale)
    {
        Rect_Item.Size = new Vector2(150, 200) * scale;
        Rect_Content.LocalScale = new Vector3(scale);
        // A scale of 0.8 gives 1.25, which cancels the shrinking; 0.5 would give 2 and is capped
        // at 1.45; 1.2 gives 1, so a large cell adds nothing. At 1.25 the count's text is 120
        // wide, which scales back to 150.
        var counterScale = scale >= 1 ? 1 : Math.Min(1 / scale, 1.45f);
        Rect_Num.LocalScale = new Vector3(counterScale);
        // A long count shrinks before it leaves the cell.
        Text_Num.Transform.Size = Text_Num.Transform.Size with { X = CellWidth / counterScale };
        // A grid sets the size of its children itself, so the stars grow through the cell size,
        // 31.25 at a counter scale of 1.25. Without a grid the whole row is scaled.
        var grid = Rect_Star.GetComponent<GridLayout>();
        if (grid == null)
        {
            Rect_Star.LocalScale = new Vector3(counterScale);
            return;
        }
        grid.CellSize = new Vector2(25 * counterScale);
        // Enlarged stars overlap by 4 to save width: five of them at 1.45 take 165.25 instead of
        // 181.25.
        grid.Spacing = new Vector2(counterScale > 1 ? -4 : 0, 0);
    }

    void SetItem(int type, int id, int num, bool isSpecialToken)
    {
        // Cleared first, since Fill does not run when no case matches, and the name of the
        // previous reward would remain.
        ItemName = "";
        switch (type)
        {
            // The lookup is part of the case: an id without a row matches nothing, so no panel is
            // switched on and Fill is not called. The same holds for the other table lookups
            // below.
            case BonusType.Resource when ConfGameResource.Get(id) is { } row:
                // A special token shows the gem picture whatever its id, but the id must still
                // have a row.
                if (isSpecialToken)
                    Image_TokenItemIcon.SetSprite(IconType.Shop, "icon_resource_gem_002");
                else
                    Image_TokenItemIcon.SetSprite(IconType.Token, row.resIcon);
                Fill(Rect_TokenItem, row.name, num, 0, isSpecialToken);
                break;
            case BonusType.Item when ConfItem.Get(id) is { } row:
                Image_MatetialItemIcon.SetSprite(IconType.Item, row.icon);
                Fill(Rect_MatetialItem, row.name, num, row.star);
                break;
            case BonusType.Hero when ConfHero.Get(id) is { } row:
                SetHeadItem(row);
                Fill(Rect_HeadItem, row.name, num, row.star);
                break;
            case BonusType.Troop when ConfTroops.Get(id) is { } row:
                Image_TroopItemIcon.SetSprite(IconType.TroopsIcon, row.card);
                Fill(Rect_TroopItem, row.name, num, row.star);
                break;
            // Borrows the token panel and is named after its kind, not the single part. The 0
            // passed as count hides the number, while Shown keeps the real one.
            case BonusType.Avatar when ConfHeadPhoto.Get(id) is { } part:
                Image_TokenItemIcon.SetSprite(part.Pictures(), part.image);
                Fill(Rect_TokenItem, part.KindText(), 0, 0);
                break;
            case BonusType.Artifact when ConfArtifacts.Get(id) is { } row:
                SetArtifactItem(row);
                Fill(Rect_ArtifactItem, row.name, num, row.star);
                break;
            // Experience has no table row to look up, so it matches by type alone, whatever the
            // id. It also uses the token panel.
            case GameResourceID.EXP:
                Image_TokenItemIcon.SetSprite(IconType.Token, "icon_resource_exp");
                Fill(Rect_TokenItem, null, num, 0);
                break;
        }
    }

    void SetHeadItem(ConfHero hero)
    {
        Image_HeadItemIcon.SetSprite(IconType.HeroIcon, hero.icon);
        // The icon is set before this test, so a hero without a relation still gets its picture.
        if (ConfRelation.Get(hero.relation) is not { } relation)
            return;
        Image_HeadItemRelation.SetSprite(IconType.HeroFrame, relation.cardFrameImage);
        foreach (var image in new[] { Image_AvatarBg, Image_Avatar })
            if (image != null)
                image.SetSprite(IconType.HeroFrame, relation.avatarBg);
    }

    void SetArtifactItem(ConfArtifacts artifact)
    {
        Image_ArtifactItemIcon.SetSprite(IconType.ArtifactIcon, artifact.itemIcon);
        var relation = ConfRelation.Get(artifact.relation);
        if (Image_ArtifactItemFrameSign != null)
        {
            // Set on both outcomes, since a reused cell may still show the sign of an earlier
            // five-star artifact.
            Image_ArtifactItemFrameSign.SceneObject.SetActive(relation != null && artifact.star == 5);
            if (relation != null)
                Image_ArtifactItemFrameSign.SetSprite(IconType.ArtifactIcon, relation.artifactFrameImage);
        }
        if (relation == null)
            return;
        Image_ArtifactItemBg.SetSprite(IconType.ArtifactIcon, relation.artifactBgImage);
        Image_ArtifactItemFram.SetSprite(IconType.HeroFrame, relation.cardFrameImage);
    }

    /// <summary>
    /// The last step for every reward that was found, and the one that makes the cell visible. A
    /// template without the panel still gets name, count and stars.
    /// </summary>
    void Fill(Transform? panel, string? name, int num, int stars, bool isSpecialToken = false)
    {
        if (panel != null)
        {
            panel.SceneObject.SetActive(true);
            panel.Find("Frame")?.GetComponent<RarityFrame>()?.Show(stars);
        }
        ItemName = name == null ? "" : TextOf(name);

        // Rect_Num is scaled above 1 only in a shrunken cell, which takes the cell format of the
        // number.
        var count = Rect_Num.LocalScale.X > 1 ? NumHelper.ToCellString(num) : NumHelper.ToNumberString(num);
        // Switches the text itself, not the row Rect_Num that ShowRows controls, so a count of 0
        // stays hidden even where a layout shows the row.
        Text_Num.SceneObject.SetActive(num > 0);
        Text_Num.Content = isSpecialToken ? TextOf("shop_recharge_gems_number_001", count) : "<color=#A1CAEC>x</color>" + count;

        SetItemStars(stars);
        Show();
    }

    /// <summary>
    /// Runs after both rows were switched on. A layout that is not listed, or does not apply to the
    /// type, leaves them on and where they last stood.
    /// </summary>
    void SetState(int type, int showType)
    {
        var isPerson = type is BonusType.Hero or BonusType.Troop;
        var isThing = isPerson || type == BonusType.Artifact;
        var isResource = type is BonusType.Resource or BonusType.Item or BonusType.Avatar or GameResourceID.EXP;
        switch (showType)
        {
            // Layouts 1 and 6 keep a single row: stars for heroes, troops and artifacts, the count
            // for the rest.
            case 1 or 6 when isThing:
                ShowRows(true, false);
                break;
            case 1 or 6 when isResource:
                Rect_Star.SceneObject.SetActive(false);
                break;
            // Heroes and troops show stars at 10 and no count, artifacts add the count at 40, and
            // the others swap the two heights.
            case 2 when isThing || isResource:
                if (isPerson)
                    Rect_Num.SceneObject.SetActive(false);
                PlaceRows(isThing ? 10 : 40, isThing ? 40 : 10);
                break;
            case 3 when isThing || isResource:
                PlaceRows(
                    isPerson ? 220
                        : isThing ? 210
                        : 200,
                    isPerson ? 10
                        : isThing ? 20
                        : 40
                );
                break;
            // Applies to any type, like 9, because it has no condition.
            case 4:
                ShowRows(false, false);
                break;
            case 5 when isThing:
                PlaceRows(30, -10);
                break;
            // A resource in layout 7 matches no case and keeps both rows unmoved.
            case 7 when isThing:
                ShowRows(true, true);
                PlaceRows(10, 40);
                break;
            case 9:
                ShowRows(true, true);
                PlaceRows(240, 0);
                break;
        }
    }

    void ShowRows(bool stars, bool count)
    {
        Rect_Star.SceneObject.SetActive(stars);
        Rect_Num.SceneObject.SetActive(count);
    }

    /// <summary>
    /// Takes heights only; the horizontal offset is reset to 0.
    /// </summary>
    void PlaceRows(float stars, float count)
    {
        Rect_Star.AnchoredPosition = new Vector2(0, stars);
        Rect_Num.AnchoredPosition = new Vector2(0, count);
    }
}
