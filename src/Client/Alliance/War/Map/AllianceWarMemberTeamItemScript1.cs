/// <summary>One of the five places of a figure's defence.</summary>
public class AllianceWarMemberTeamItemScript1 : Component
{
    public SceneObject Rect_Content = null!;
    public Image Image_Bg = null!;
    public Image Image_Icon = null!;
    public Image Image_Hp = null!;

    /// <summary>
    /// Called again for the same place whenever the member's data changes, so it must both fill and
    /// empty it.
    /// </summary>
    public void SetData(WarHeroInfo? hero)
    {
        Rect_Content.SetActive(hero != null);
        // The old pictures stay set but hidden, and are replaced before a later hero is seen.
        if (hero == null)
            return;
        Image_Bg.Sprite = hero.AvatarBgSprite;
        Image_Icon.Sprite = hero.IconSprite;
        Image_Hp.FillAmount = hero.HpShare;
    }
}
