/// <summary>The pictures of hero avatars.</summary>
public static class HeroHeadNames
{
    /// <summary>
    /// This name is also the beginning of the next one, which adds _b, so a search by prefix finds
    /// both. The capital A belongs to the values.
    /// </summary>
    public const string Avatar_cultist_female_poisoner = "Avatar_cultist_female_poisoner";
    public const string Avatar_cultist_female_poisoner_b = "Avatar_cultist_female_poisoner_b";
    public const string Avatar_forest_female_druid = "Avatar_forest_female_druid";
    public const string Avatar_nomad_female_archer = "Avatar_nomad_female_archer";
    public const string Avatar_nordic_ancestral_warrior = "Avatar_nordic_ancestral_warrior";
    public const string Avatar_oriental_brawler = "Avatar_oriental_brawler";
}
