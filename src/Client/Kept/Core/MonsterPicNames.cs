/// <summary>The pictures of monster figures.</summary>
public static class MonsterPicNames
{
    /// <summary>
    /// The boss figures end in r and y only, while the plain monster_shu also has p, so inserting
    /// boss_ into a plain name doesn't always give an existing one.
    /// </summary>
    public const string monster_boss_shu_r = "monster_boss_shu_r";
    public const string monster_boss_shu_y = "monster_boss_shu_y";
    public const string monster_fish_b = "monster_fish_b";
    public const string monster_fish_g = "monster_fish_g";
    public const string monster_goblin_b = "monster_goblin_b";
    public const string monster_goblin_y = "monster_goblin_y";
    public const string monster_icewolf_b = "monster_icewolf_b";
    public const string monster_icewolf_g = "monster_icewolf_g";
    public const string monster_icewolf_p = "monster_icewolf_p";
    public const string monster_icewolf_r = "monster_icewolf_r";
    public const string monster_shu_p = "monster_shu_p";
    public const string monster_shu_r = "monster_shu_r";
    public const string monster_shu_y = "monster_shu_y";
    /// <summary>
    /// The text wolf_g also occurs inside monster_icewolf_g, so a search for part of a name finds
    /// both.
    /// </summary>
    public const string monster_wolf_g = "monster_wolf_g";
}
