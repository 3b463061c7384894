/// <summary>One of the seven things that a troop can add to its hero, in per cent.</summary>
public sealed record TroopBonus(string Icon, [TextKey] string Title, [TextKey] string Text, Func<ConfBuffUp, int> In)
{
    /// <summary>
    /// The order matters. A basic troop's three values are paired with the first three entries by
    /// position, so moving one of those would put a value under the wrong title. Zip stops after
    /// three pairs and keeps zeros. For other troops zeros are dropped: a row with buff1 at 5,
    /// buff4 at 3 and the rest at 0 gives attack 5 and healing 3, in that order, which is also the
    /// order in which TroopGainList shows them.
    /// </summary>
    public static readonly TroopBonus[] All =
    [
        new("icon_Troop_atk", "ui_tips_title_Attack", "ui_tips_content_Attack", static row => row.buff1),
        new("icon_Troop_defense", "ui_tips_title_Defense", "ui_tips_content_Defense", static row => row.buff2),
        new("icon_Troop_health", "ui_tips_title_Health", "ui_tips_content_Health", static row => row.buff3),
        new("icon_Troop_heal", "ui_tips_title_HealingBonus", "ui_tips_content_HealingBonus", static row => row.buff4),
        new("icon_Troop_critical", "ui_tips_title_Critical", "ui_tips_content_Critical", static row => row.buff5),
        new("icon_Troop_mana", "ui_tips_title_ManaBonus", "ui_tips_content_ManaBonus", static row => row.buff6),
        new("Ui_icon_common_pass_buff", "bypass_def_buff_tips_title", "bypass_def_buff_tips_desc", static row => row.buff7),
    ];

    /// <summary>Those that the row gives.</summary>
    public static IEnumerable<(TroopBonus Bonus, int Value)> Of(ConfBuffUp? row) =>
        row == null ? [] : All.Select(bonus => (bonus, bonus.In(row))).Where(static given => given.Item2 != 0);

    /// <summary>A basic troop always names the first three.</summary>
    public static IEnumerable<(TroopBonus Bonus, int Value)> Of(TroopData troop) =>
        troop.IsBasic ? All.Zip([troop.ConfTroops.buff1, troop.ConfTroops.buff2, troop.ConfTroops.buff3]) : Of(troop.BonusRow(troop.Level));
}
