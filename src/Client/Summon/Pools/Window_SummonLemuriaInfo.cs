/// <summary>The Sunken Gate, for the heroes of the realms.</summary>
public class Window_SummonLemuriaInfo : PoolWindow
{
    /// <summary>
    /// Needs serverData to be there, and holds at exactly 0 chests left.
    /// </summary>
    protected override bool CanShowSoldOut => serverData!.leftLemuriaBoxs == 0;

    protected override (string Title, string Text)? DetailsTip => (TextOf("lemuria_details_title_txt"), TextOf("lemuria_details_desc_txt"));

    /// <summary>
    /// Pairs the pulls that a chest takes, from the pool's configuration, with the chests left,
    /// from the server.
    /// </summary>
    protected override (string Title, string Text) ChestTip =>
        (
            TextOf("bonus_ascension_material_chest_txt"),
            TextOf("bonus_ascension_material_chest_desc", confSummonGroups.getGiftNum, serverData!.leftLemuriaBoxs)
        );

    protected override string GetDropBoxDesc() => TextOf("bonus_ascension_material_chest_num", confSummonGroups.getGiftNum);

    /// <summary>
    /// The badge comes from the hero's realm, not from the family.
    /// </summary>
    protected override KinBadge? BadgeOf(ConfHero hero) => KinBadge.Of(ConfRealm.Get(hero.realm));
}
