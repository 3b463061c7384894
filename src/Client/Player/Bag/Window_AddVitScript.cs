/*
 * Shows the energy that an item refills, as current and maximum, and sends its use to the server.
 * The item's key picks the title, the text, the icon and the two numbers in ShowEnergy, which runs
 * at filling and again every second while the window is open. On a tap, ItemUse decides whether
 * there is room, except for mine war energy, which belongs to a team and goes out in a message of
 * its own.
 */
using Orvex.Net;

/// <summary>Uses an item that gives energy.</summary>
public class Window_AddVitScript : UseItemWindow
{
    public struct Param
    {
        public int itemId;

        /// <summary>The mine war's team whose energy is meant; else 0.</summary>
        public int mineTeamId;
    }

    Text Text_Nums = null!;
    Text Text_TokenNum = null!;
    Image Image_TokenIcon = null!;

    protected override int ItemId => param.itemId;

    static PlayerModel Player => PlayerModel.Instance;

    Param param => DataAs<Param>();

    /// <summary>
    /// ItemUse.Offer opens it without a team; for mine war energy the caller has to pass the team's
    /// id, which is sent along with the use.
    /// </summary>
    public static void Open(int item, int mineTeam = 0) =>
        WindowManager.ShowWindow(WindowType.Window_AddVit, new Param { itemId = item, mineTeamId = mineTeam });

    protected override void bindingData()
    {
        base.bindingData();
        Text_Nums = Bind<Text>("Image_Bg/Text_Nums");
        Text_TokenNum = Bind<Text>("Image_Bg/Rect_Tok/Text_TokenNum");
        Image_TokenIcon = Bind<Image>("Image_Bg/Rect_Tok/Image_TokenIcon");
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Energy can change while the window is open, so the numbers are drawn again each second.
        WhileOpen.Every(1, ShowEnergy);
    }

    /// <summary>
    /// The base puts in the item's configured name and an empty line; ShowEnergy then replaces
    /// both. A key without a case there keeps what the base has set.
    /// </summary>
    protected override void initUI()
    {
        base.initUI();
        Text_Nums.Content = $"x{Owned}";
        ShowEnergy();
    }

    void ShowEnergy()
    {
        switch (ItemId)
        {
            case ItemKey.WorldEnergy:
                Show("UI_Window_BagScript_11", "UI_Window_BagScript_12", "icon_token_pve", Player.PveEnergy, Player.Max_PveEnergy);
                break;
            case ItemKey.RaidEnergy:
                Show("UI_Window_BagScript_13", "UI_Window_BagScript_14", "icon_token_pvp", Player.RaidEnergy, Player.Max_RaidEnergy);
                break;
            case ItemKey.TitanEnergy:
                Show(
                    "UI_Window_BagScript_15",
                    "UI_Window_BagScript_16",
                    "icon_token_alliance_boss",
                    Player.BossEnergy,
                    Player.Max_BossEnergy
                );
                break;
            // The energy comes from the team named in Param, not from the player; an unknown team
            // shows as 0.
            case ItemKey.MineEnergy:
                Show(
                    "UI_Windows_Minewar_energy_title",
                    "UI_Windows_Minewar_energy_content",
                    "icon_token_mine_war",
                    MineBattleModel.Instance.GetDMineTeamInfo(param.mineTeamId)?.energy ?? 0,
                    ConfConstants.Int("MINEWAR_ENERGY_MAX_COUNT")
                );
                break;
            case ItemKey.TowerEnergy:
                Show("item_name_4005", "item_desc_4005", "icon_token_babel", Player.BTEnergy, CommonUtil.GetMaxBTEnergy());
                break;
        }
    }

    protected override void OnClickButtonUse()
    {
        // HasRoomFor is false for mine war energy whatever the team has, so that item has to skip
        // the check or it could not be used here. A null result, for an item without a rule, also
        // lets the use go on.
        if (ItemId != ItemKey.MineEnergy && ItemUse.HasRoomFor(Item!) == false)
        {
            ItemUse.TellWhyNot(Item!);
            return;
        }
        // CSItemUse has no place for a team in what Send fills, so this item goes out as
        // CSUseRecoverItem with the team's id.
        if (ItemId == ItemKey.MineEnergy)
            Net.Send(new CSUseRecoverItem { sn = ItemId, teamId = param.mineTeamId }, true);
        else
            Send(ItemId);
        closeUI();
    }

    /// <summary>
    /// The maximum is used twice: as the argument of the info text and after the slash. An energy
    /// of 30 with a maximum of 100 reads "30/100".
    /// </summary>
    void Show([TextKey] string titleKey, [TextKey] string infoKey, string icon, int energy, int most)
    {
        Text_Title.Content = TextOf(titleKey);
        Text_Info.Content = TextOf(infoKey, most);
        Image_TokenIcon.SetSprite(IconType.Token, icon);
        Text_TokenNum.Content = $"{energy}/{most}";
    }
}
