/// <summary>Gems, food and the like.</summary>
public class TokenUIItem : UIItem
{
    /// <summary>
    /// Kept from the last Fill for the tap; null when the key had no row, and then a tap shows
    /// nothing.
    /// </summary>
    ConfGameResource? row;

    protected override void Fill(int key, int num)
    {
        row = ConfGameResource.Get(key);
        Go.SetActive(row != null);
        if (row == null)
            return;
        SetIcon("Image_Icon", IconType.Token, row.resIcon);
        SetName(row.name);
        SetCount(NumHelper.ToNumberString(num));
    }

    protected override void OnClickButtonBg(Vector3 position)
    {
        if (row != null)
            RewardTips.Show(row, position);
    }
}

public class MatetialUIItem : UIItem
{
    /// <summary>
    /// The effect lights only above this: 3 stars show it, 2 do not.
    /// </summary>
    const int PlainStars = 2;

    (int Key, int Num) shown;

    protected override void Fill(int key, int num)
    {
        var row = ConfItem.Get(key);
        Go.SetActive(row != null);
        if (row == null)
            return;
        SetIcon("Image_Icon", IconType.Item, row.icon);
        SetName(row.name);
        SetCount($"{num}");
        SetStars(row.star);
        SceneObjectUtil.FindChild(Go, "Rect_Effect")?.SetActive(row.star > PlainStars);
        // Set only once the row is found, so the tip speaks of the item and amount that were last
        // drawn in the cell.
        shown = (key, num);
    }

    protected override void OnClickButtonBg(Vector3 position) => RewardTips.ShowItem(shown.Key, shown.Num, position);
}

public class HeroUIItem : UIItem
{
    const float StarsWithoutCount = -34;

    protected override void Fill(int key, int num)
    {
        var row = ConfHero.Get(key);
        Go.SetActive(row != null);
        if (row == null)
            return;
        SetIcon("Image_Head", IconType.HeroIcon, row.icon);
        // The relation's picture is optional: without its row the cell is still filled, and the
        // image keeps the sprite it had.
        if (ConfRelation.Get(row.relation) is { } element)
            SetIcon("Image_Relation", IconType.HeroFrame, element.cardFrameImage);
        SetName(row.name);
        SetStars(row.star);
        // A count of 1 is not written; the stars take another height in its place. A count of 3 is
        // written and leaves the stars where they are.
        if (num > 1)
            SetCount($"{num}");
        else if (SceneObjectUtil.FindChild(Go, "StarContent") is { } stars)
            stars.Transform.AnchoredPosition = stars.Transform.AnchoredPosition with { Y = StarsWithoutCount };
    }
}

public class TroopUIItem : UIItem
{
    protected override void Fill(int key, int num)
    {
        var row = ConfTroops.Get(key);
        Go.SetActive(row != null);
        if (row == null)
            return;
        SetIcon("Image_Icon", IconType.TroopsIcon, row.card);
        SetName(row.name);
        SetStars(row.star);
        if (num > 1)
            SetCount(NumHelper.ToNumberString(num));
    }
}

public class AvatarUIItem : UIItem
{
    int sn;

    protected override void Fill(int key, int num)
    {
        // The key chooses neither picture nor name here, as both are the same for each avatar; it
        // is kept for the tip, which does depend on it.
        sn = key;
        SetIcon("Image_Icon", IconType.Item, "icon_item_avatar");
        SetText("Text_Name", TextOf("avater_type_avatar_001").ToUpperInvariant());
        SetCount($"{num}");
    }

    protected override void OnClickButtonBg(Vector3 position) => TipManager.HeadItemTips(sn, new(position.X, position.Y + 0.4f));
}

public class ArtifactUIItem : UIItem
{
    const int MostStars = 5;

    protected override void Fill(int key, int num)
    {
        var sign = SceneObjectUtil.FindChild(Go, "Image_FrameSign");
        // Turned off before the lookups, since either of them can end the method early and would
        // otherwise leave the sign of an artifact shown before.
        sign?.SetActive(false);
        if (ConfArtifacts.Get(key) is not { } row)
            return;
        SetIcon("Image_Icon", IconType.ArtifactIcon, row.itemIcon);
        SetText("Text_Name", TextOf(row.name).ToUpperInvariant());
        SetStars(row.star);
        // Name, icon and stars are set by now; only the backgrounds and the sign need the
        // relation's row.
        if (ConfRelation.Get(row.relation) is not { } element)
            return;
        SetIcon("Image_Bg", IconType.ArtifactIcon, element.artifactBgImage);
        SetIcon("Image_Frame", IconType.HeroFrame, element.troopFrameImage);
        SetIcon("Image_FrameSign", IconType.ArtifactIcon, element.artifactFrameImage);
        // The sign is for exactly 5 stars, and its sprite is loaded just above even when it stays
        // off.
        sign?.SetActive(row.star == MostStars);
    }
}
