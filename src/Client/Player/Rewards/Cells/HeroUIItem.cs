/// <summary>
/// Fills a hero's reward cell from its row, with the art of its relation if there is one, and hides
/// the cell when no row has the key.
/// </summary>
public class HeroUIItem() : UIItem(BonusType.Hero)
{
    const float StarsWithoutCount = -34;

    protected override void Fill(int key, int num)
    {
        var row = ConfHero.Get(key);
        Go.SetActive(row != null);
        if (row == null)
            return;
        SetIcon("Image_Head", IconType.HeroIcon, row.icon);
        if (ConfRelation.Get(row.relation) is { } element)
        {
            SetIcon("Image_Bg", IconType.HeroFrame, element.avatarBg);
            SetIcon("Image_Relation", IconType.HeroFrame, element.cardFrameImage);
        }
        SetName(row.name);
        SetStars(row.star);
        // A single hero gets no number; the stars move to Y -34 instead.
        if (num > 1)
            SetCount($"{num}");
        else if (SceneObjectUtil.FindChild(Go, "StarContent") is { } stars)
            stars.Transform.AnchoredPosition = stars.Transform.AnchoredPosition with { Y = StarsWithoutCount };
    }
}
