/*
 * Compares a hero with himself at the next rank, lists what the step costs and starts it. Opening
 * reads the ascension row of his present rank, fills both panels and calls ShowCosts, which
 * rebuilds the boxes and the button's state together and runs again whenever tokens change. The
 * static cost list keeps food at index 0 and materials behind it, and the material check depends
 * on that order. A tap on the button checks level and materials once more, then gives Prices.Pay
 * the food price and the callbacks that send the request, exchange gems or reopen this window.
 */
using Orvex.Net;

/// <summary>A hero beside what he would be at the next rank, and what that takes.</summary>
public class Window_HeroAscendedScript : BoundWindow
{
    public readonly record struct Param(HeroData HeroData);

    AscensionPanel Rect_OldHeroInfo = null!;
    AscensionPanel Rect_NewHeroInfo = null!;
    SceneObject Rect_ItemBox = null!;
    Text Text_Info = null!;
    GameButton GameButton_Ascend = null!;
    ConfHeroUpgrade? confHeroUpgrade;

    /// <summary>The food, then the materials. The celebration reads them after this window has closed.</summary>
    public static List<ReqBaseData> ReqBaseDatas { get; } = [];

    protected override bool IsFullScreen => true;

    HeroData Hero => DataAs<Param>().HeroData;

    /// <summary>
    /// Without a row the comparison is with null and yields false, so he counts as too low. With an
    /// upgradeLevel of 30, level 30 passes and 29 does not.
    /// </summary>
    bool HasLevel => Hero.HeroLevel >= confHeroUpgrade?.upgradeLevel;

    /// <summary>
    /// Skips the food at index 0. A row without materials passes, since All holds for an empty
    /// sequence.
    /// </summary>
    static bool isItemEnough => ReqBaseDatas.Skip(1).All(static material => material.HaveNum >= material.NeedNum);

    // Missing food is no bar: gems can make up for it.
    bool isCanUpgradeRank => HasLevel && isItemEnough;

    public static void Open(HeroData hero) => WindowManager.ShowWindow(WindowType.Window_HeroAscended, new Param(hero));

    public override void OnBack() => Window_HeroListScript.Open();

    protected override void bindingData()
    {
        Rect_OldHeroInfo = Bind<AscensionPanel>("Rect_OldHeroInfo");
        Rect_NewHeroInfo = Bind<AscensionPanel>("Rect_NewHeroInfo");
        Rect_ItemBox = Bind<SceneObject>("Image_Bottom/Rect_ItemBox");
        Text_Info = Bind<Text>("Text_Info");
        GameButton_Ascend = BindButton("GameButton_Ascend", heroUpgradeRank);
        GameButton_Ascend.onUnEnableClick.Add(TellWhatIsMissing);
        BindButton("Rect_Top/gameButton_Close", OnBack);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, ShowCosts);
    }

    protected override void OnLaterOpen() => DriftScreenBottomHelper.Fit(ViewRoot!);

    protected override void initUI()
    {
        // Must come before the lines below: HasLevel and ShowCosts both read this field.
        confHeroUpgrade = Hero.AscensionRow(Hero.Dhero.rank);
        ElementPart.Paint(ViewRoot!, Hero.ConfHero.relation);
        Rect_OldHeroInfo.initOld(Hero);
        Rect_NewHeroInfo.initNew(Hero);
        Text_Info.SetI18N("UI_Window_HeroAscension_05", Hero.LevelCap);
        Text_Info.SceneObject.SetActive(!HasLevel);
        ShowCosts();
    }

    void ShowCosts()
    {
        // List and boxes are emptied together, so that a refresh neither doubles the costs nor
        // leaves boxes without an entry.
        ReqBaseDatas.Clear();
        EngineUtil.ClearChildrenImmediate(Rect_ItemBox.Transform);
        if (confHeroUpgrade is { } row)
        {
            // Food has to be added before the materials, because isItemEnough skips the first
            // entry.
            initToken(row);
            initItemBox(row);
        }
        setIsCanUp();
    }

    void initToken(ConfHeroUpgrade row) => AddCost(new(GameResourceID.FOOD, row.upgradeFood, IconType.Token), ShowTextType.ShowNeed);

    void initItemBox(ConfHeroUpgrade row)
    {
        // Zip stops at the shorter array: three materials with two counts give two costs.
        foreach (var (item, count) in row.material.Zip(row.costNum))
            AddCost(new(item, count, IconType.Item), ShowTextType.ShowHaveAndNeed);
    }

    /// <summary>
    /// A guide keeps the button enabled even when something is missing, which is why
    /// heroUpgradeRank tests the conditions itself.
    /// </summary>
    void setIsCanUp() => GameButton_Ascend.SetButtonEnable(isCanUpgradeRank || GuideManager.Instance.IsGuide);

    void AddCost(ReqBaseData cost, ShowTextType numbers)
    {
        ReqBaseDatas.Add(cost);
        ItemBoxScript.GetItem(Rect_ItemBox).Init(cost, numbers);
    }

    /// <summary>
    /// Level is reported before materials: only a hero who has the level is told that materials are
    /// lacking.
    /// </summary>
    void TellWhatIsMissing() => Dialogs.Toast(HasLevel ? "hero_lacks_materials" : "UI_Window_HeroAscension_05", Hero.LevelCap);

    void heroUpgradeRank()
    {
        if (!isCanUpgradeRank)
            return;
        // The callbacks hold on to this hero instead of reading the window's data again when they
        // run.
        var hero = Hero;
        Prices.Pay(
            GameResourceID.FOOD,
            confHeroUpgrade!.upgradeFood,
            () => Net.Send(new CSHeroUpgradeRank { targetId = hero.ID }, true),
            cSExchangeFunc,
            showThis
        );

        void cSExchangeFunc() => HomeModel.Instance.CSExchangeFunc(ExchangeType.AscendHero, [hero.ID]);

        void showThis() => Open(hero);
    }
}
