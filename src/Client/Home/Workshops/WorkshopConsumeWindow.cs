/// <summary>
/// Shows what a research or the first unit of a batch costs and starts it on confirmation. A row
/// opens the window with a Param, initUI fills it from the formula, and OnConfirmClick compares the
/// costs with what the player has. Depending on what is short, that ends in a hint, an offer to pay
/// the rest with gems, or a request through the model. The subclasses each bind one workshop's
/// model, and some replace the hints, the gem price or the text for missing items.
/// </summary>
public enum CraftConsumeType
{
    None,
    Research,
    Craft,
}

/// <summary>What a research or the first unit of a batch takes. It begins them, or leads to what is missing.</summary>
public abstract class WorkshopConsumeWindow(WorkshopModel model) : DialogWindow
{
    /// <summary>
    /// Carries all that the window needs to know; stock and prices are looked up when they are
    /// used.
    /// </summary>
    public readonly record struct Param(CraftConsumeType ConsumeType, int BuildingId, WorkshopFormula Formula);

    GameButton confirm = null!;

    protected Param param => DataAs<Param>();

    /// <summary>
    /// Everything but Research counts as production, None included.
    /// </summary>
    bool IsResearch => param.ConsumeType == CraftConsumeType.Research;

    /// <summary>
    /// A research takes no items, just the single resource below, so the check for items can't fail
    /// for it.
    /// </summary>
    Cost[] Items => IsResearch ? [] : param.Formula.Items;

    Cost[] Resources => IsResearch ? [param.Formula.Research] : param.Formula.Resources;

    protected static void TellMissing([TextKey] string text, Action goThere) =>
        Dialogs.Tell("insufficient_resources_title_001", TextOf(text), goThere, okKey: "insufficient_gems_panel_btn_001");

    protected override void bindingData()
    {
        BindButton("Rect_Top/GameButton_Close", closeUI);
        BindButton("Ware/GameButton_Tip", () => param.Formula.ShowTip(Bind<Transform>("Ware/GameButton_Tip")));
        confirm = BindButton("GameButton_Confirm", OnConfirmClick);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Registered for as long as the window is open, so the tutorial can point at the button
        // that OnCraftClick leads to.
        WhileOpen.GuideTarget(model.Kind.Steps.Confirm, confirm);
    }

    protected override void initUI()
    {
        var formula = param.Formula;
        var texts = model.Kind.Texts;
        Bind<Text>("Rect_Top/Title").Content = formula.Name.ToUpperInvariant();
        formula.ShowIcon(Bind<Image>("Ware/Icon"));
        Bind<SceneObject>("Ware/GameButton_Tip").SetActive(formula.HasTip);
        // Left empty for a formula without Craft, where a number owned would say nothing.
        Bind<Text>("Ware/Owned").Content = formula.Craft == null ? "" : TextOf("blacksmith_research_panel_desc_001", formula.Owned);
        Bind<Text>("Ware/Desc").SetI18N(formula.DescKey);
        Bind<Text>("Ware/Time")
            .SetI18N(
                IsResearch ? "blacksmith_research_panel_desc_002" : texts.UnitTime,
                TimeHelper.ToTimeText4(IsResearch ? formula.ResearchSeconds : formula.UnitSeconds)
            );
        Bind<Text>("GameButton_Confirm/Text").SetI18N(IsResearch ? "blacksmith_craft_panel_btn_002" : texts.Verb);
        var costs = Bind<CostLines>("Costs");
        costs.Show(Items, Resources);
        costs.Placeholder.SetI18N(IsResearch ? "blacksmith_research_panel_desc_004" : NoItemsText);
    }

    protected virtual string NoItemsText => "workshop_no_items";

    protected virtual void TellOfMissingItems() =>
        TellMissing("insufficient_resources_desc_001", static () =>
            JumpManager.Instance.Jump(eJumpType.MapS1Chapter, WorldMapModel.Instance.CurChapterId, true)
        );

    /// <summary>Something is short that gems don't buy here.</summary>
    protected virtual void TellOfMissingResource() => Dialogs.Tell("not_enough_trainee_title_001", TextOf("not_enough_trainee_desc_001"));

    /// <summary>The gems for what is missing of a resource.</summary>
    protected virtual int PriceOf(int resource, int missing) =>
        PlayerModel.Instance.GetLackTokForGem(
            missing,
            resource == GameResourceID.IRON ? PlayerModel.Instance.TableIron : PlayerModel.Instance.TableFood
        );

    /// <summary>
    /// Positive only if something is short: 500 needed and 320 owned give 180, while 600 owned give
    /// -100. Callers must therefore test for more than 0 before they price it.
    /// </summary>
    static int Missing(Cost cost) => cost.Amount - PlayerModel.Instance.GetTokForInt(cost.Id);

    /// <summary>
    /// The checks run from what gems can't solve to what they can. A player short of both an item
    /// and some iron is told of the item, and the gem offer appears only once the items are there.
    /// Only when nothing is short does the request go out directly.
    /// </summary>
    void OnConfirmClick()
    {
        var (_, buildingId, formula) = param;
        var exchange = IsResearch ? model.Kind.Exchanges.Research : model.Kind.Exchanges.Produce;
        // Goes along with the exchange, which is called in place of model.Send. It names the same
        // building and formula, and for production the count of 1.
        List<long> values = IsResearch ? [buildingId, formula.Sn] : [buildingId, formula.Sn, 1];
        var lacking = Array.FindAll(Resources, static cost => Missing(cost) > 0);
        closeUI();
        // Without an exchange any short resource ends here; with one, only those other than food
        // and iron do. The gem offer further down names the first short resource, but its price
        // adds up all of them: 180 food and 40 iron are priced separately and summed.
        if (Array.Exists(lacking, cost => exchange == 0 || cost.Id is not (GameResourceID.FOOD or GameResourceID.IRON)))
            TellOfMissingResource();
        else if (Array.Exists(Items, static cost => ItemModel.Instance.GetItemNumber(cost.Id) < cost.Amount))
            TellOfMissingItems();
        else if (lacking is [var first, ..])
            Window_TwiceTokenConfirmForConstrustScript.Open(
                new()
                {
                    ConfGameResourceSn = first.Id,
                    NeedTokenNum = first.Amount,
                    NeedGemNum = lacking.Sum(cost => PriceOf(cost.Id, Missing(cost))),
                    ac = () => HomeModel.Instance.CSExchangeFunc(exchange, values),
                }
            );
        else
            model.Send(IsResearch ? WorkshopRequest.Research : WorkshopRequest.Produce, buildingId, formula.Sn);
    }
}

public class Window_BuildTrainConsume() : WorkshopConsumeWindow(TrainModel.Instance);

public class Window_BuildCraftConsume() : WorkshopConsumeWindow(CraftModel.Instance)
{
    /// <summary>The lodge's later formulas are made of what this one makes.</summary>
    const int Harpoons = 101;

    /// <summary>
    /// True from 102 on, for the lodge's formulas only. The harpoons themselves, at 101, keep the
    /// usual hint.
    /// </summary>
    bool IsHunterLodgeSkip => param.Formula is { IsHunters: true, Sn: > Harpoons };

    /// <summary>
    /// What is missing here is made in the lodge, so the hint's button sends an event and hides a
    /// window instead of jumping to the map.
    /// </summary>
    protected override void TellOfMissingItems()
    {
        if (!IsHunterLodgeSkip)
        {
            base.TellOfMissingItems();
            return;
        }
        TellMissing("harpoons_not_enough_txt", static () =>
        {
            NotificationManager.Instance.Notify(ApplicationCMD.CraftScrollRefresh);
            WindowManager.HideWindow(WindowType.Window_TwiceNotarize);
        });
    }
}

public class Window_BuildFurnaceConsumeScript() : WorkshopConsumeWindow(FurnaceModel.Instance)
{
    protected override string NoItemsText => "artifact_research_panel_desc_001";

    /// <summary>
    /// Prices iron like food, as the base takes the iron table only when it is given the id of
    /// iron.
    /// </summary>
    protected override int PriceOf(int resource, int missing) => base.PriceOf(GameResourceID.FOOD, missing);

    /// <summary>
    /// Both hints of the furnace go through JumpQuest, so neither target is entered below the
    /// needed level.
    /// </summary>
    protected override void TellOfMissingResource() =>
        TellMissing("insufficient_artifact_resources_desc_001", static () =>
            JumpQuest(static () => JumpManager.Instance.EnterQuestMineBattleScreen(false, false, 1, false))
        );

    protected override void TellOfMissingItems() => TellMissing("insufficient_resources_desc_001", static () => JumpQuest(static () =>
            {
                QuestMapModel.Instance.SetMineWarQuestPoint();
                JumpManager.Instance.EnterQuestScreen(false, 0, 0, false);
            }));

    /// <summary>The mines lie on the map of the events, which opens with a level of the player.</summary>
    static void JumpQuest(Action jump)
    {
        // Hidden first, so it is gone whether the jump or the notice about the level follows.
        WindowManager.HideWindow(WindowType.Window_TwiceNotarize);
        // Without a row in the table the need is 0. With a need of 12, level 12 jumps and level 11
        // gets the notice, which names the 12.
        var needed = ConfGameFunction.Get("quests")?.needLevel ?? 0;
        if (PlayerModel.Instance.Level >= needed)
        {
            jump();
            return;
        }
        WindowManager.ShowWindow(
            WindowType.Window_FunctionOpenTip,
            new Window_FunctionOpenTip.Param
            {
                TitleID = "event_quest_title_001",
                InfoID = TextOf("quest_mission_unlock_desc_001", needed),
                IconType = IconType.MainUI,
                Icon = "Ui_main_face_btn_events",
            }
        );
    }
}
