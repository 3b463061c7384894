/// <summary>Which items are used from the bag, when, and in which window.</summary>
public static class ItemUse
{
    /// <summary>
    /// Read afresh on each use, so the checks below go by the player's current stores and energy.
    /// </summary>
    static PlayerModel Player => PlayerModel.Instance;

    /// <summary>
    /// Without any tower info the pattern fails, so a missing tower counts as closed.
    /// </summary>
    static bool IsTowerOpen => QuestMapModel.Instance.CurBabylonTowerInfo is { CurBTState: BabylonTowerState.Open };

    /// <summary>
    /// Both parts must match: the type has to be one that Offer has a window for, and useType must
    /// not be 0. A sack with useType 0 is therefore not usable, and HasRoomFor gives null for it.
    /// </summary>
    public static bool IsUsable(ConfItem item) =>
        item is { type: ItemType.Energy or ItemType.Sack or ItemType.Buff or ItemType.Boost, useType: not 0 };

    /// <summary>
    /// A null item has no useType and gives false, so OpenGoodsWindow treats an unknown item as
    /// iron.
    /// </summary>
    public static bool GivesFood(ConfItem? item) => item?.useType is ItemEffect.SackOfFood or ItemEffect.FoodBoost;

    /// <summary>Whether using it would bring something now; null for an item that the bag has no use for.</summary>
    public static bool? HasRoomFor(ConfItem item) =>
        item switch
        {
            { useType: 0 } => null,
            { type: ItemType.Energy } => LacksEnergy(item.sn),
            { type: ItemType.Buff } => true,
            { type: ItemType.Sack, useType: ItemEffect.SackOfFood } or { type: ItemType.Boost, useType: ItemEffect.FoodBoost } =>
                !Player.IsFoodMax,
            { type: ItemType.Sack, useType: ItemEffect.SackOfIron } or { type: ItemType.Boost, useType: ItemEffect.IronBoost } =>
                !Player.IsMineralMax,
            _ => null,
        };

    /// <summary>
    /// Picks the window by the item's type alone and hands it the key. The default branch takes
    /// energy, but also whatever type has no case, so check IsUsable before calling.
    /// </summary>
    public static void Offer(ConfItem item)
    {
        switch (item.type)
        {
            case ItemType.Sack:
                WindowManager.ShowWindow(WindowType.Window_BagUseItem1, new Window_BagUseItem1Script.Param { itemId = item.sn });
                break;
            case ItemType.Buff:
                WindowManager.ShowWindow(WindowType.Window_AddItem, new Window_AddItemScript.Param { itemId = item.sn });
                break;
            case ItemType.Boost:
                WindowManager.ShowWindow(WindowType.Window_BagUseItem3, new Window_BagUseItem3Script.Param { itemId = item.sn });
                break;
            default:
                Window_AddVitScript.Open(item.sn);
                break;
        }
    }

    /// <summary>
    /// Meant for an item for which HasRoomFor gave false. LacksEnergy gives false for a closed
    /// tower as well as for full tower energy, so the state of the tower is checked again here to
    /// tell the two apart.
    /// </summary>
    public static void TellWhyNot(ConfItem item)
    {
        if (item.sn == ItemKey.MineEnergy)
            Dialogs.Toast("bag_only_in_mines");
        else if (item.sn == ItemKey.TowerEnergy && !IsTowerOpen)
            Dialogs.Toast("bag_only_in_tower");
        else
            Dialogs.Toast("bag_already_full");
    }

    /// <summary>
    /// Compares the stored energy with its maximum: world energy of 30 out of 100 gives true, 100
    /// out of 100 gives false. Tower energy also needs an open tower. A key without a case gives
    /// true, so an unlisted energy item is not held back here.
    /// </summary>
    static bool LacksEnergy(int item) =>
        item switch
        {
            ItemKey.WorldEnergy => Player.PveEnergy < Player.Max_PveEnergy,
            ItemKey.RaidEnergy => Player.RaidEnergy != Player.Max_RaidEnergy,
            ItemKey.TitanEnergy => Player.BossEnergy != Player.Max_BossEnergy,
            // It belongs to one of the mine war's teams, which only its own windows can name.
            ItemKey.MineEnergy => false,
            ItemKey.TowerEnergy => IsTowerOpen && Player.BTEnergy != CommonUtil.GetMaxBTEnergy(),
            _ => true,
        };
}
