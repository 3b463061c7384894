/// <summary>One result of a pull.</summary>
public class SummonHeroItemScript : Component
{
    public Image Image_Bg = null!;
    public Image Image_AvatarBg = null!;
    public Image Image_Icon = null!;
    public Text Text_Name = null!;
    public StarRow Image_Stars = null!;
    public Text Text_MonthHero = null!;
    public SceneObject Rect_New = null!;
    public TurningCard Turning = null!;

    /// <param name="turnsAt">On the game's clock.</param>
    public void SetData(SummonPrize prize, double turnsAt)
    {
        // With a time 2 seconds ahead the card lies face down that long, then turns. With a time
        // already past it lies open at once, without the flash that four stars or more would get.
        Turning.TurnOver(turnsAt, isRare: prize.Star >= 4);
        // An element without an entry passes null as the sprite names below.
        var element = ConfRelation.Get(prize.Relation);
        ElementPart.Paint(SceneObject, prize.Relation);
        Image_Bg.ShowSprite(IconType.HeroFrame, element?.cardFrameImage);
        Image_AvatarBg.ShowSprite(IconType.HeroFrame, element?.avatarBg);
        // The last branch takes the artifact for granted, so a prize must hold one of the three.
        if (prize.Hero is { } hero)
            Image_Icon.ShowSprite(IconType.HeroIcon, hero.icon);
        else if (prize.Troop is { } troop)
            Image_Icon.ShowSprite(IconType.TroopsIcon, troop.card);
        else
            Image_Icon.ShowSprite(IconType.ArtifactIcon, prize.Artifact!.itemIcon);
        Text_Name.SetI18N(prize.NameKey);
        Image_Stars.Show(prize.Star);
        // Written for every prize, so that an empty label clears an earlier one.
        Text_MonthHero.Content = prize.Label;
        // The label stands in the same corner, and says more.
        Rect_New.SetActive(prize is { IsNew: true, Label: "" });
    }
}
