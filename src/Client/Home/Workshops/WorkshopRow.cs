/// <summary>A formula in a workshop's list, with everything that can be done with it. Each state has a panel of its name.</summary>
public class WorkshopRow : Follower
{
    /// <summary>
    /// The key of the one formula whose buttons are registered as targets for the guide.
    /// </summary>
    const int TutorialFormula = 1;
    const int MostShown = 99;
    const float Height = 380;
    const float PreviewHeight = 480;

    /// <summary>A held button tells the server after so many repeats.</summary>
    const int RepeatsToARequest = 10;

    static readonly Color LockedIcon = new(0.4f, 0.4f, 0.4f, 1);
    static readonly Color LockedName = Color.Parse("#DEBE82");

    public SceneObject Rect_Outline = null!;
    public Image Image_Icon = null!;
    public Text Text_Name = null!;
    public Text Text_Num = null!;
    public Text Text_Desc = null!;
    public GameButton GameButton_ItemTip = null!;

    /// <summary>Lies over a row that can't be used now, and takes its touches.</summary>
    public GameButton Image_Lock = null!;
    /// <summary>
    /// Its children are named after CraftState values. SetCraftState and ShowClock find them by
    /// that name, so renaming either side breaks the match.
    /// </summary>
    public Transform Panels = null!;

    /// <summary>
    /// Null until the first SetData. The button handlers read it when clicked, not when bound, so
    /// they follow the row to whatever formula it shows.
    /// </summary>
    CraftData data = null!;

    /// <summary>The batch has been changed by a tap.</summary>
    public Action? Tapped { get; set; }

    /// <summary>
    /// Gets true while a stepper is pressed and false on release. The window makes no rows anew in
    /// between.
    /// </summary>
    public Action<bool>? Held { get; set; }

    public int GetCraftFormulaSn() => data.Formula.Sn;

    static GuideManager Guide => GuideManager.Instance;

    WorkshopModel Model => data.Model;

    int BuildingId => data.Record.BuildingId;

    /// <summary>
    /// The switch matters for hunters' formulas only; the batch of any other can always be changed.
    /// </summary>
    bool CanChangeBatch => !data.Formula.IsHunters || ApplicationModel.Instance.HunterHouseSwitch;

    /// <summary>
    /// Rows are reused for other formulas, so each property is set for both cases here, never only
    /// for the special one. The new data also replaces units planned in the old one.
    /// </summary>
    public void SetData(CraftData craftData, bool isLastItem)
    {
        data = craftData;
        var formula = data.Formula;
        var isLocked = data.CraftState == CraftState.Lock;
        SceneObject.Name = $"{formula.Sn}";
        Transform.Size = Transform.Size with { Y = isLastItem ? PreviewHeight : Height };
        Rect_Outline.SetActive(isLastItem);
        formula.ShowIcon(Image_Icon);
        Image_Icon.Color = isLocked ? LockedIcon : Color.White;
        Text_Name.Content = formula.Name;
        Text_Name.Color = isLocked ? LockedName : Color.White;
        // Stays empty for a locked formula even if the player owns some.
        Text_Num.Content = formula.Owned > 0 && !isLocked ? $"x{formula.Owned}" : "";
        Text_Desc.SetI18N(formula.DescKey);
        GameButton_ItemTip.SceneObject.SetActive(formula.HasTip);
        Panels.Bind<Text>("Lock/Text").SetI18N("blacksmith_craft_panel_desc_006", formula.Level);
        Panels.Bind<Text>("Craft/GameButton_Craft/Text").SetI18N(Model.Kind.Texts.Verb);
        SetCraftState();
        // Has to follow the description set above, because it replaces that text with the batch
        // size while crafting.
        ShowClock();
        if (formula.Sn != TutorialFormula)
            return;
        // Registered again whenever this row is filled. The window removes both targets when it
        // closes.
        Guide.Add(Model.Kind.Steps.Produce, Panels.Bind<Transform>("Craft/GameButton_Craft"));
        Guide.Add(Model.Kind.Steps.Free, Panels.Bind<Transform>("Crafting/GameButton_CraftingFree"));
    }

    /// <summary>
    /// Handlers are bound once for each row object and not in SetData, where they would pile up
    /// with each reuse.
    /// </summary>
    protected override void OnCreate()
    {
        GameButton_ItemTip.onEnableClick.Add(() => data.Formula.ShowTip(GameButton_ItemTip.Transform));
        Image_Lock.onEnableClick.Add(TellWhyNot);
        Panels.BindButton("Research/GameButton_Research", () => AskForCosts(CraftConsumeType.Research));
        Panels.BindButton("Researching/GameButton_Finish", () => Model.Complete(BuildingId, show: true));
        Panels.BindButton("ResearchDone/GameButton_ResearchDone", () => Model.Collect(BuildingId, show: true));
        Panels.BindButton("Craft/GameButton_Craft", OnCraftClick);
        Panels.BindButton("Crafting/GameButton_Finish", () => Model.Complete(BuildingId, show: true));
        // Finishes without the price question that Complete asks. The button is shown only under a
        // forced guide.
        Panels.BindButton("Crafting/GameButton_CraftingFree", () => Model.Send(WorkshopRequest.CompleteProduction, BuildingId));
        Panels.BindButton("CraftDone/GameButton_CraftDone", () => Model.Collect(BuildingId, show: true));
        BindStepper(Panels.Bind<UIButton>("Crafting/GameButton_CraftingAdd"), AddUnit);
        BindStepper(Panels.Bind<UIButton>("Crafting/GameButton_CraftingDel"), RemoveUnit);
    }

    protected override void Follow(Subscriptions whileShown) =>
        whileShown.CountDown(() =>
        {
            // The countdown can tick before the row has data. Under a forced guide the clock
            // stands still, showing what SetData put there.
            if (data != null && !Guide.IsForceGuide)
                ShowClock();
        });

    /// <summary>
    /// Sends the whole size of the batch and not the change, so one request makes up for the steps
    /// that sent none.
    /// </summary>
    static void SendCount(CraftData batch) => batch.Model.Send(WorkshopRequest.ChangeCount, batch.Record.BuildingId, batch.Units);

    void SetCraftState()
    {
        var state = data.CraftState;
        // Shows the panel whose name equals the state and hides the others.
        foreach (var panel in Panels.Children)
            panel.SceneObject.SetActive(panel.Name == state.ToString());
        // The formula's own key is passed, so its own work doesn't lock the row. Only another
        // formula under way in this building does.
        Image_Lock.SceneObject.SetActive(
            state is CraftState.Lock or CraftState.ResearchWaiting || Model.IsWorking(BuildingId, data.Formula.Sn)
        );
        Panels.Bind<SceneObject>("Crafting/GameButton_CraftingFree").SetActive(Guide.IsForceGuide);
        Panels.Bind<SceneObject>("Crafting/GameButton_Finish").SetActive(!Guide.IsForceGuide);
        // At this guide step a finished batch is drawn as soon as the row shows it, without a tap.
        // The guide advances right after, so filling the row again doesn't send the request twice.
        if (state != CraftState.CraftDone || Guide.Id != Model.Kind.Steps.Free)
            return;
        Model.Send(WorkshopRequest.DrawOutput, BuildingId);
        Guide.Next();
    }

    void ShowClock()
    {
        // Only these two states have a clock, and the panel of each must exist under the state's
        // name.
        if (data.CraftState is not (CraftState.Researching or CraftState.Crafting))
            return;
        var panel = Panels.Find(data.CraftState.ToString())!;
        panel.Bind<Text>("Time/Text").Content = TimeHelper.ToTimeText4(data.SecondsLeft);
        Prices.Show(panel.Bind<Text>("GameButton_Finish/Price/Text"), data.SkipCost);
        if (data.CraftState != CraftState.Crafting)
            return;
        // Never tells of less than one unit, even when the plan holds none.
        Text_Desc.SetI18N(Model.Kind.Texts.Batch, Math.Max(1, data.Units));
        // 99 shows as 99, and 100 as 99+.
        panel.Bind<Text>("Text_CraftingNum").Content = data.CanCraftNum > MostShown ? $"{MostShown}+" : $"{data.CanCraftNum}";
    }

    void TellWhyNot()
    {
        // Follows the reasons for showing Image_Lock. What is left after the first two is a
        // building busy with another formula.
        if (data.CraftState == CraftState.Lock)
            Dialogs.Toast("blacksmith_craft_panel_desc_006", data.Formula.Level);
        else
            Dialogs.Toast(data.CraftState == CraftState.ResearchWaiting ? "workshop_elsewhere" : "workshop_busy");
    }

    void AskForCosts(CraftConsumeType type) =>
        WindowManager.ShowWindow(Model.Kind.ConsumeWindow, new WorkshopConsumeWindow.Param(type, BuildingId, data.Formula));

    void OnCraftClick()
    {
        AskForCosts(CraftConsumeType.Craft);
        if (Guide.IsGuide)
            Guide.Next();
    }

    /// <param name="step">Answers whether it has changed the batch.</param>
    void BindStepper(UIButton button, Func<bool> step)
    {
        button.OnClick.Add(() =>
        {
            if (!CanChangeBatch)
                return;
            // Reported before the step, so the window already holds back its refresh when the
            // change goes out.
            Tapped?.Invoke();
            // Counts as a first repeat, so a single tap is sent at once.
            Step(1);
        });
        button.onPress.Add(
            (isPressed, repeat) =>
            {
                if (!CanChangeBatch)
                    return;
                Held?.Invoke(isPressed);
                Tapped?.Invoke();
                // On release the final size is sent, since the last repeats may not have been.
                // This is left out if the batch has ended meanwhile or has no units.
                if (isPressed)
                    Step(repeat);
                else if (data.CraftState == CraftState.Crafting && data.Units > 0)
                    SendCount(data);
            }
        );

        void Step(int repeat)
        {
            // False means that nothing has changed or that a dialog has taken over, so there is
            // nothing to show or send.
            if (!step())
                return;
            ShowClock();
            // Repeats 1, 11 and 21 send a request; 2 to 10 change only the plan on the client.
            if (repeat % RepeatsToARequest == 1)
                SendCount(data);
        }
    }

    bool AddUnit()
    {
        // No further unit can be paid for or taken in, so the limit window explains it from the
        // same plan.
        if (data.CanCraftNum < 1)
        {
            WindowManager.ShowWindow(Model.Kind.LimitWindow, data);
            return false;
        }
        data.ChangeUnits(1);
        return true;
    }

    bool RemoveUnit()
    {
        // Takes a unit off without asking only if another remains and IsTokenMax is false.
        // Otherwise the player has to confirm below.
        if (data is { Units: > 1, IsTokenMax: false })
        {
            data.ChangeUnits(-1);
            return true;
        }

        // This row may show another formula by the time the player answers.
        var batch = data;
        var texts = Model.Kind.Texts;
        // With one unit left the question is about stopping the work; with more, about taking one
        // from the queue.
        var (title, question, yes) =
            batch.Units > 1
                ? ("remove_from_queue_title_001", "remove_from_queue_desc_001", "remove_from_queue_btn_001")
                : (texts.StopTitle, texts.StopQuestion, "stop_crafting_btn_001");
        Dialogs.Ask(
            title,
            TextOf(question),
            texts.Verb,
            static () => { },
            yes,
            () =>
            {
                // Step has long returned on the false below, so the change is sent from here.
                batch.ChangeUnits(-1);
                SendCount(batch);
            }
        );
        return false;
    }
}
