/// <summary>The Old Hall, whose chests can sell out.</summary>
public class Window_SummonAtlanInfo : PoolWindow
{
    /// <summary>
    /// Reads serverData, which must have arrived before this is asked.
    /// </summary>
    protected override bool CanShowSoldOut => serverData!.leftAtlasBoxs == 0;

    protected override int FeatureCount => confSummonGroups.otherFeatureHeroId.Length;

    /// <summary>
    /// The second number is the configured constant, and stays null when that has no entry.
    /// ChestTip gives what the server says is left instead.
    /// </summary>
    protected override (string Title, string Text)? DetailsTip =>
        (
            TextOf("summon_northland_name_001"),
            TextOf("summon_northland_tips_desc_001", confSummonGroups.getGiftNum, ConfConstants.Get("ATLANTIS_CHEST_BOX_NUMBER")?.value)
        );

    /// <summary>
    /// Takes the count from serverData at each call, so it follows the chests as they go.
    /// </summary>
    protected override (string Title, string Text) ChestTip =>
        (
            TextOf("summon_reward_title_001"),
            TextOf("summon_item_chest_tips_desc_001", confSummonGroups.getGiftNum, serverData!.leftAtlasBoxs)
        );

    /// <summary>Here the back key leaves summoning altogether.</summary>
    public override void OnBack() { }

    protected override KinBadge? BadgeOf(ConfHero hero) => KinBadge.Of(ConfFamily.Get(hero.family));
}
