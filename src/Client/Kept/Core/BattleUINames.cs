/// <summary>The sprites of the battle screen.</summary>
public static class BattleUINames
{
    /// <summary>
    /// In the two grid names battlegrid is one word, so a search for the prefix battle_ doesn't
    /// find them.
    /// </summary>
    public const string battlegrid_green_square = "battlegrid_green_square";
    public const string battlegrid_red_square = "battlegrid_red_square";
    public const string battle_aim_lock = "battle_aim_lock";
    public const string battle_element_selected = "battle_element_selected";
    /// <summary>
    /// The avatar frames come in five colours, blue, gold, green, purple and red. A name built from
    /// any other colour has no constant here; the variant ending in top is no colour.
    /// </summary>
    public const string battle_frame_avatar_blue = "battle_frame_avatar_blue";
    public const string battle_frame_avatar_gold = "battle_frame_avatar_gold";
    public const string battle_frame_avatar_green = "battle_frame_avatar_green";
    public const string battle_frame_avatar_purple = "battle_frame_avatar_purple";
    public const string battle_frame_avatar_red = "battle_frame_avatar_red";
    public const string battle_frame_avatar_top = "battle_frame_avatar_top";
    /// <summary>
    /// Capitals inside the names, as in barBg, barEnergy1 and hitNum, belong to the values, so a
    /// lookup that respects case needs them exactly so.
    /// </summary>
    public const string battle_frame_barBg = "battle_frame_barBg";
    public const string battle_frame_barEnergy1 = "battle_frame_barEnergy1";
    public const string battle_frame_barEnergy2 = "battle_frame_barEnergy2";
    public const string battle_frame_barHp1 = "battle_frame_barHp1";
    public const string battle_frame_barHp2 = "battle_frame_barHp2";
    public const string battle_frame_bottom_tutorial_left_top = "battle_frame_bottom_tutorial_left_top";
    public const string battle_frame_bottom_tutorial_right_top = "battle_frame_bottom_tutorial_right_top";
    /// <summary>
    /// This name is the beginning of the next two, which add _on and then _on_full. A match by
    /// prefix would therefore take all three for one.
    /// </summary>
    public const string battle_frame_button_auto = "battle_frame_button_auto";
    public const string battle_frame_button_auto_on = "battle_frame_button_auto_on";
    public const string battle_frame_button_auto_on_full = "battle_frame_button_auto_on_full";
    public const string battle_frame_button_flee = "battle_frame_button_flee";
    public const string battle_frame_end_defeat = "battle_frame_end_defeat";
    public const string battle_frame_end_victory = "battle_frame_end_victory";
    public const string battle_frame_hitNum = "battle_frame_hitNum";
    public const string battle_frame_items_bg = "battle_frame_items_bg";
    public const string battle_frame_items_frame = "battle_frame_items_frame";
    public const string battle_frame_top_elemental_helper = "battle_frame_top_elemental_helper";
    public const string battle_frame_top_loot_chest = "battle_frame_top_loot_chest";
    public const string battle_frame_top_loot_resources = "battle_frame_top_loot_resources";
    /// <summary>
    /// The only value here without an underscore, so code that splits names at underscores gets a
    /// single part.
    /// </summary>
    public const string color9 = "color9";
    /// <summary>
    /// The markers are numbered from 1 to 5 with no 0, so a name built from a zero-based index has
    /// to add 1: index 0 gives enemy_collision_marker_1.
    /// </summary>
    public const string enemy_collision_marker_1 = "enemy_collision_marker_1";
    public const string enemy_collision_marker_2 = "enemy_collision_marker_2";
    public const string enemy_collision_marker_3 = "enemy_collision_marker_3";
    public const string enemy_collision_marker_4 = "enemy_collision_marker_4";
    public const string enemy_collision_marker_5 = "enemy_collision_marker_5";
    /// <summary>
    /// The dust exists with the endings b and r only, and the potion below has no such ending.
    /// </summary>
    public const string item_antidote_dust_b = "item_antidote_dust_b";
    public const string item_antidote_dust_r = "item_antidote_dust_r";
    public const string item_antidote_potion = "item_antidote_potion";
    public const string item_hail_of_arrows = "item_hail_of_arrows";
    public const string item_hail_of_spears = "item_hail_of_spears";
}
