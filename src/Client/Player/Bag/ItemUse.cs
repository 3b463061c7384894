/// <summary>Which items are used from the bag, when, and in which window.</summary>
public static class ItemUse
{
    // The items' types.
    const int Energy = 5;
    const int Sack = 9;
    const int Buff = 10;
    const int Boost = 12;

    // What sacks and boosts bring.
    const int SackOfFood = 8;
    const int SackOfIron = 9;
    const int FoodBoost = 17;
    const int IronBoost = 18;

    // The energy items.
    public const int WorldEnergy = 4001;
    public const int RaidEnergy = 4002;
    public const int TitanEnergy = 4003;
    public const int MineEnergy = 4004;
    public const int TowerEnergy = 4005;

    static PlayerModel Player => PlayerModel.Instance;

    static bool IsTowerOpen => QuestMapModel.Instance.CurBabylonTowerInfo is { CurBTState: BabylonTowerState.Open };

    public static bool IsUsable(ConfItem item) => item is { type: Energy or Sack or Buff or Boost, useType: not 0 };

    public static bool GivesFood(ConfItem? item) => item?.useType is SackOfFood or FoodBoost;

    /// <summary>Whether using it would bring something now; null for an item that the bag has no use for.</summary>
    public static bool? HasRoomFor(ConfItem item) =>
        item switch
        {
            { useType: 0 } => null,
            { type: Energy } => LacksEnergy(item.sn),
            { type: Buff } => true,
            { type: Sack, useType: SackOfFood } or { type: Boost, useType: FoodBoost } => !Player.IsFoodMax,
            { type: Sack, useType: SackOfIron } or { type: Boost, useType: IronBoost } => !Player.IsMineralMax,
            _ => null,
        };

    public static void Offer(ConfItem item)
    {
        switch (item.type)
        {
            case Sack:
                WindowManager.ShowWindow(WindowType.Window_BagUseItem1, new Window_BagUseItem1Script.Param { itemId = item.sn });
                break;
            case Buff:
                WindowManager.ShowWindow(WindowType.Window_AddItem, new Window_AddItemScript.Param { itemId = item.sn });
                break;
            case Boost:
                WindowManager.ShowWindow(WindowType.Window_BagUseItem3, new Window_BagUseItem3Script.Param { itemId = item.sn });
                break;
            default:
                Window_AddVitScript.Open(item.sn);
                break;
        }
    }

    public static void TellWhyNot(ConfItem item)
    {
        if (item.sn == MineEnergy)
            Dialogs.Toast("bag_only_in_mines");
        else if (item.sn == TowerEnergy && !IsTowerOpen)
            Dialogs.Toast("bag_only_in_tower");
        else
            Dialogs.Toast("bag_already_full");
    }

    static bool LacksEnergy(int item) =>
        item switch
        {
            WorldEnergy => Player.PveEnergy < Player.Max_PveEnergy,
            RaidEnergy => Player.RaidEnergy != Player.Max_RaidEnergy,
            TitanEnergy => Player.BossEnergy != Player.Max_BossEnergy,
            // It belongs to one of the mine war's teams, which only its own windows can name.
            MineEnergy => false,
            TowerEnergy => IsTowerOpen && Player.BTEnergy != CommonUtil.GetMaxBTEnergy(),
            _ => true,
        };
}
