/*
 * Lets the player choose how often to sweep a passed level, and sends that number to the server.
 * The count is the window's only state of its own: initUI works out costs, colours and buttons
 * from it and the models, after each tap on plus or minus and on REFRESH_TOKEN. A tap on use
 * checks that the level is passed, then the energy, then the tickets, and sends the request only
 * if all three hold.
 */
using Orvex.Net;

/// <summary>Wins a passed level again at once, as often as the player pays for with tickets and energy.</summary>
public class Window_UseLootTicketsScript : DialogWindow
{
    /// <param name="Obj">What the team's window comes back with.</param>
    public readonly record struct Param(int MissonID, Window_EditTeam.Param Obj);

    /// <summary>
    /// Runs to pay for, at one ticket each. It starts at 1, and may exceed the tickets and energy
    /// in hand: the cost then turns red and onHandleUse refuses.
    /// </summary>
    int pitchNum;

    static int haveLootNum => ItemModel.Instance.GetItemNumber(ItemKey.LootTicket);

    Param param => DataAs<Param>();

    /// <summary>
    /// The energy for one run, or 0 if the level has no row.
    /// </summary>
    int consumePveEnergy => ConfLevelInfo.Get(param.MissonID)?.energy ?? 0;

    bool isenoughLoot => haveLootNum >= pitchNum;

    bool isenoughPveEnergy => PlayerModel.Instance.PveEnergy >= consumePveEnergy * pitchNum;

    /// <summary>The energy that the player can hold sets the limit, not what they have.</summary>
    bool isCanAdd => PlayerModel.Instance.Max_PveEnergy >= consumePveEnergy * (pitchNum + 1);

    bool isCanRemove => pitchNum > 1;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_UseLootTickets, param);

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("Rect_Choose/GameButton_AddNum", () => Change(1));
        BindButton("Rect_Choose/GameButton_RemoveNum", () => Change(-1));
        BindButton("GameButton_Use", onHandleUse);
        var icon = ConfItem.Get(ItemKey.LootTicket)!.icon;
        Bind<Image>("Image_Bg/Image_Icon").SetSprite(IconType.Item, icon);
        Bind<Image>("GameButton_Use/Tickets/Icon").SetSprite(IconType.Item, icon);
    }

    protected override void TakeData(object? data) => pitchNum = 1;

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, initUI);
    }

    protected override void initUI()
    {
        Bind<Text>("Image_Bg/Text_Nums").Content = $"x{haveLootNum}";
        // The maximum is reached when one more run would cost more than the player can hold. At 6
        // energy a run and room for 20, that is at 3 runs, since 6 * 4 = 24.
        Bind<SceneObject>("Image_Bg/Text_Max").SetActive(!isCanAdd);
        Bind<Text>("Rect_Choose/Image/Text_PitchOnNum").Content = $"{pitchNum}";
        Bind<SceneObject>("Rect_Choose/GameButton_AddNum").SetActive(isCanAdd);
        Bind<SceneObject>("Rect_Choose/GameButton_AddNumUnEnable").SetActive(!isCanAdd);
        Bind<SceneObject>("Rect_Choose/GameButton_RemoveNum").SetActive(isCanRemove);
        Bind<SceneObject>("Rect_Choose/GameButton_RemoveNumUnEnable").SetActive(!isCanRemove);
        ShowCost(Bind<Text>("GameButton_Use/Tickets/Text"), pitchNum, isenoughLoot);
        ShowCost(Bind<Text>("GameButton_Use/Energy/Text"), consumePveEnergy * pitchNum, isenoughPveEnergy);
    }

    static void ShowCost(Text text, int cost, bool isEnough)
    {
        text.Content = $"{cost}";
        text.Color = isEnough ? Prices.Cream : Prices.Red;
    }

    void Change(int by)
    {
        // The bounds are kept by initUI, which swaps the plus or minus button for its UnEnable
        // twin at the limit.
        pitchNum += by;
        initUI();
    }

    void onHandleUse()
    {
        if (!WorldMapModel.Instance.IsPassLevel(param.MissonID))
            return;
        // Energy comes before tickets, so a player short of both is told of the energy first. That
        // window gets param.Obj, with which it can lead back to the team's window.
        if (!isenoughPveEnergy)
            WindowManager.ShowWindow(
                WindowType.Window_OutOfPveEnergy,
                new Window_OutOfPveEnergyScript.Param
                {
                    energyType = EnergyType.PveEnergy,
                    goBackWindow = WindowType.Window_EditTeam,
                    Data = param.Obj,
                }
            );
        else if (!isenoughLoot)
            CloseAndRun(static () => Dialogs.Tell("UI_Window_TwiceNotarize_10", TextOf("UI_Window_TwiceNotarize_11")));
        else
            Net.Send(new CSSweepStageLevel { levelId = param.MissonID, amount = pitchNum }, true);
    }
}
