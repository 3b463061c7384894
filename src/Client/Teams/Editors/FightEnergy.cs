/*
 * Ties each energy to its resource, its icon, the item that refills it and its tip texts, with one
 * shared instance per kind. Amounts and limits are read from PlayerModel on every access, so the
 * instances keep no balance of their own. FightButton draws the price from Amount and Icon.
 * TellShort picks a window by the kind of energy, and for titan and tower energy that window's
 * middle button leads on to OfferRefill.
 */
using static ResourcesItem;

/// <summary>An energy that fights are paid with.</summary>
/// <param name="RefillItem">The item that gives more of it.</param>
public sealed record FightEnergy(ResourceType Type, string Icon, int RefillItem, [TextKey] string TipTitle, [TextKey] string TipText)
{
    public static readonly FightEnergy World = new(
        ResourceType.WorldEnergy,
        "icon_token_pve",
        ItemKey.WorldEnergy,
        "ui_tips_title_WorldEnergy",
        "ui_tips_content_WorldEnergy"
    );

    public static readonly FightEnergy Titan = new(
        ResourceType.TitanEnergy,
        "icon_token_alliance_boss",
        ItemKey.TitanEnergy,
        "ui_tips_title_TitanEnergy",
        "ui_tips_content_TitanEnergy"
    );

    public static readonly FightEnergy Tower = new(
        ResourceType.TowerEnergy,
        "icon_token_babel",
        ItemKey.TowerEnergy,
        "item_name_4005",
        "tower_energy_tips_desc"
    );

    public long Amount => PlayerModel.Instance.AmountOf(Type);

    public long Most => PlayerModel.Instance.LimitOf(Type);

    /// <summary>
    /// Decides three things: the mark on the Fight button, the label in TellShort's windows, and
    /// whether OfferRefill opens anything.
    /// </summary>
    public bool CanRefill => ItemModel.Instance.HasItemData(RefillItem);

    string RefillLabel => CanRefill ? TextOf("energy_out_panel_btn_use") : TextOf("UI_Window_HeroLevelUpResult_04");

    /// <summary>Tells the player that they have too little, and how to get more.</summary>
    /// <param name="editorId">Comes back, with its data, after a visit to the shop.</param>
    public void TellShort(int editorId, object? editorData)
    {
        // Records compare by value, so the contents decide here, not the instance. An energy that
        // equals neither Titan nor Tower ends in the last branch and gets the window for world
        // energy. That branch alone uses editorId and editorData.
        if (this == Titan)
            WindowManager.ShowWindow(
                WindowType.Window_AllianceTwiceNotarize1,
                new Window_AllianceTwiceNotarize1Script.Param
                {
                    Type = TwiceNotarizeType.One,
                    TitleText = TextOf("energy_out_panel_title_titan_energy"),
                    DescText = TextOf("energy_out_panel_desc_titan_energy_001"),
                    MiddleText = RefillLabel,
                    OnMiddleClick = OfferRefill,
                }
            );
        else if (this == Tower)
            WindowManager.ShowWindow(
                WindowType.Window_MineOutOfEnergy,
                new Window_MineOutOfEnergyScript.Param
                {
                    Type = MineTwiceNotarizeType.One,
                    energyType = EnergyType.BTEnergy,
                    TitleText = TextOf("out_of_tower_energy_title"),
                    DescText = TextOf("out_of_tower_energy_desc"),
                    MiddleText = RefillLabel,
                    OnMiddleClick = OfferRefill,
                }
            );
        else
            WindowManager.ShowWindow(
                WindowType.Window_OutOfPveEnergy,
                new Window_OutOfPveEnergyScript.Param
                {
                    energyType = EnergyType.PveEnergy,
                    goBackWindow = editorId,
                    Data = editorData,
                }
            );
    }

    void OfferRefill()
    {
        // Asked again at the click, because the item may be gone since the label was made. Without
        // the item the click opens nothing.
        if (CanRefill)
            WindowManager.ShowWindow(WindowType.Window_AddVit, new Window_AddVitScript.Param { itemId = RefillItem });
    }
}
