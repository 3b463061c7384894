/// <summary>What a research or the first unit of a batch takes. It begins them, or leads to what is missing.</summary>
public abstract class WorkshopConsumeWindow(WorkshopModel model) : DialogWindow
{
    /// <summary>
    /// BuildingId and Formula also go into the exchange request, so they must name the building and
    /// formula that the window was opened for.
    /// </summary>
    public readonly record struct Param(CraftConsumeType ConsumeType, int BuildingId, WorkshopFormula Formula);

    GameButton confirm = null!;

    protected Param param => DataAs<Param>();

    /// <summary>
    /// Any other type, None included, counts as production.
    /// </summary>
    protected bool IsResearch => param.ConsumeType == CraftConsumeType.Research;

    /// <summary>
    /// A research takes no items, only its single resource cost, so MissingItems is empty for it.
    /// </summary>
    Cost[] Items => IsResearch ? [] : param.Formula.Items;

    /// <summary>
    /// Evaluated anew at each enumeration against the stock of that moment. With 3 in the bag and 5
    /// needed, the cost is listed; with 5 it isn't.
    /// </summary>
    protected IEnumerable<Cost> MissingItems => Items.Where(static cost => ItemModel.Instance.GetItemNumber(cost.Id) < cost.Amount);

    Cost[] Resources => IsResearch ? [param.Formula.Research] : param.Formula.Resources;

    protected virtual string NoItemsText => "workshop_no_items";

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
        // The model moves the guide on from this step when a production timer arrives.
        WhileOpen.GuideTarget(model.Kind.Steps.Confirm, confirm);
    }

    protected override void initUI()
    {
        var formula = param.Formula;
        var texts = model.Kind.Texts;
        Bind<Text>("Rect_Top/Title").Content = formula.Name;
        formula.ShowIcon(Bind<Image>("Ware/Icon"));
        Bind<SceneObject>("Ware/GameButton_Tip").SetActive(formula.HasTip);
        // Only the forge's formulas know which item they make; for the others Owned would be a
        // meaningless 0.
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
        // Show makes the placeholder visible only if there are no items. A research has none, so
        // its reason always appears.
        costs.Placeholder.SetI18N(IsResearch ? texts.WhyResearch : NoItemsText);
    }

    protected abstract void Research();

    /// <summary>Begins a batch with one unit.</summary>
    protected abstract void Produce();

    /// <summary>Does the same as these two, and lets gems pay for the food or iron that is missing.</summary>
    protected abstract void CSExchangeFunc();

    /// <summary>Tells of a short resource that gems don't buy here. False when there is none.</summary>
    protected virtual bool TellOfMissingResource(Cost[] lacking) => false;

    protected virtual void TellOfMissingItems() =>
        TellMissing("insufficient_resources_desc_001", static () =>
            JumpManager.Instance.Jump(eJumpType.MapS1Chapter, WorldMapModel.Instance.CurChapterId, true)
        );

    /// <summary>The gems for what is missing of a resource.</summary>
    static int PriceOf(int resource, int missing) =>
        PlayerModel.Instance.GetLackTokForGem(
            missing,
            resource == GameResourceID.IRON ? PlayerModel.Instance.TableIron : PlayerModel.Instance.TableFood
        );

    /// <summary>
    /// A production carries a third value, its one unit: building 7 and formula 12 give [7, 12, 1],
    /// a research [7, 12].
    /// </summary>
    protected void Exchange(int code) =>
        HomeModel.Instance.CSExchangeFunc(
            code,
            IsResearch ? [param.BuildingId, param.Formula.Sn] : [param.BuildingId, param.Formula.Sn, 1]
        );

    /// <summary>Runs after a visit to the shop for the gems. It is left to the patch.</summary>
    void CloseShopCallback() { }

    /// <summary>
    /// Above zero only when short: 100 needed and 30 owned give 70.
    /// </summary>
    static int Missing(Cost cost) => cost.Amount - PlayerModel.Instance.GetTokForInt(cost.Id);

    /// <summary>
    /// The order matters: first resources that gems don't buy, then items, then gems, so that gems
    /// are offered only where they are enough to begin. The steps after closeUI still read param,
    /// so closing must leave the window's data in place.
    /// </summary>
    void OnConfirmClick()
    {
        var lacking = Array.FindAll(Resources, static cost => Missing(cost) > 0);
        closeUI();
        if (TellOfMissingResource(lacking))
            return;
        if (MissingItems.Any())
            TellOfMissingItems();
        else if (lacking.Length > 0)
            OfferGems(lacking);
        else if (IsResearch)
            Research();
        else
            Produce();
    }

    /// <summary>
    /// Needs at least one short resource. The gems cover only the gaps: 100 needed with 30 owned
    /// and 50 needed with 40 owned are priced as 70 and 10, while NeedTokenNum is the full 100 of
    /// the first. PriceOf uses the food table for everything but iron, so other resources must be
    /// caught by TellOfMissingResource.
    /// </summary>
    void OfferGems(Cost[] lacking) =>
        Window_TwiceTokenConfirmForConstrustScript.Open(
            new()
            {
                ConfGameResourceSn = lacking[0].Id,
                OtherResourceSn = lacking.ElementAtOrDefault(1).Id,
                NeedTokenNum = lacking[0].Amount,
                NeedGemNum = lacking.Sum(cost => PriceOf(cost.Id, Missing(cost))),
                ac = CSExchangeFunc,
                ac2 = IsResearch ? null : CloseShopCallback,
            }
        );
}
