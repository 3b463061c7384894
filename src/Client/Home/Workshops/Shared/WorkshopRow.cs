/// <summary>A formula in a workshop's list, with everything that can be done with it. Each state has a panel of its name.</summary>
public abstract class WorkshopRow(WorkshopModel model) : Follower
{
    /// <summary>
    /// Larger counts are cut off: 99 still reads "99", while 100 reads "99+".
    /// </summary>
    const int MostShown = 99;
    const float Height = 240;
    const float LockedHeight = 160;
    /// <summary>
    /// Taken off the inner row, not added to the item: 240 leaves 228 for the row, and a locked 160
    /// leaves 148.
    /// </summary>
    const float Gap = 12;

    /// <summary>For the words over the one that is still far away.</summary>
    const float OutlineHeight = 80;
    const float LockedPicture = 0.64f;

    /// <summary>A held button tells the server after so many repeats.</summary>
    const int RepeatsToARequest = 10;

    SceneObject Rect_Outline = null!;
    Image Image_Icon = null!;
    Text Text_Name = null!;
    Text Text_Num = null!;
    Text Text_Desc = null!;
    GameButton GameButton_ItemTip = null!;

    /// <summary>Lies over a row that can't be used now, and takes its touches.</summary>
    GameButton Image_Lock = null!;

    /// <summary>Darkens such a row behind its texts.</summary>
    SceneObject veil = null!;
    Transform Panels = null!;
    /// <summary>
    /// What the row shows now; null until the first SetData, which the countdown has to check. Each
    /// SetData puts a new one in its place, so a callback that runs later must keep its own
    /// reference.
    /// </summary>
    WorkshopData data = null!;

    /// <summary>The batch has been changed by a tap.</summary>
    public Action? Tapped { get; set; }

    /// <summary>
    /// Gets true while a stepper is pressed and false on release. The window holds back its refresh
    /// in between, so the release must be reported too.
    /// </summary>
    public Action<bool>? Held { get; set; }

    protected WorkshopFormula Formula => data.Formula;

    protected int BuildingId => data.BuildingId;

    /// <summary>
    /// While this is false, taps and presses on the steppers end before Tapped or Held is told.
    /// </summary>
    protected virtual bool CanChangeBatch => true;

    /// <summary>The forced tutorial finishes its batch itself, so the time stands still.</summary>
    protected virtual bool IsClockStopped => Guide.IsForceGuide && data.CraftState == CraftState.Crafting;

    static GuideManager Guide => GuideManager.Instance;

    /// <summary>
    /// Fills the row for a formula, and may run again on the same row for another one. So each part
    /// is set for both cases, shown or hidden, and nothing of the former formula stays behind. The
    /// data comes first, because the helpers called further down read it.
    /// </summary>
    public void SetData(WorkshopFormula formula, IWorkshopState state, int buildingLevel, bool isLastItem)
    {
        data = NewData(state, buildingLevel, formula);
        var isLocked = data.CraftState == CraftState.Lock;
        SceneObject.Name = $"{formula.Sn}";
        var height = isLocked ? LockedHeight : Height;
        // Only the outer size grows for the last item: 240 + 80 = 320, or 160 + 80 = 240 when it
        // is locked. The inner row keeps its own height, which leaves the extra room to the
        // outline.
        Transform.Size = Transform.Size with { Y = height + (isLastItem ? OutlineHeight : 0) };
        var row = Transform.Bind<Transform>("Row");
        row.Size = row.Size with { Y = height - Gap };
        row.Bind<Transform>("Picture").LocalScale = new(isLocked ? LockedPicture : 1);
        Rect_Outline.SetActive(isLastItem);
        formula.ShowIcon(Image_Icon);
        Text_Name.Content = formula.Name;
        LockedLook.Show(isLocked, Image_Icon, Text_Name);
        Text_Num.Content = formula.Owned > 0 && !isLocked ? $"x{formula.Owned}" : "";
        Text_Desc.SetI18N(formula.DescKey);
        Text_Desc.SceneObject.SetActive(!isLocked);
        GameButton_ItemTip.SceneObject.SetActive(formula.HasTip);
        Panels.Bind<Text>("Lock/Text").SetI18N("blacksmith_craft_panel_desc_006", formula.Level);
        Panels.Bind<Text>("Craft/GameButton_Craft/Text").SetI18N(model.Kind.Texts.Verb);
        SetCraftState();
        // Must follow the description set above, since for a batch in production it writes the
        // batch's text over it.
        ShowClock();
        // Only the first formula's buttons serve the tutorial as targets. The window removes both
        // again when it closes.
        if (formula.Sn != LessonRules.FirstFormula)
            return;
        Guide.Add(model.Kind.Steps.Produce, Panels.Bind<Transform>("Craft/GameButton_Craft"));
        Guide.Add(model.Kind.Steps.Free, Panels.Bind<Transform>("Crafting/GameButton_CraftingFree"));
    }

    protected abstract WorkshopData NewData(IWorkshopState state, int buildingLevel, WorkshopFormula formula);

    protected abstract void OnResearchingClick();

    protected abstract void OnResearchDoneClick();

    protected abstract void OnCraftingClick();

    /// <summary>The forced tutorial's finish, which asks for no gems.</summary>
    protected abstract void OnCraftingFree();

    protected abstract void OnCraftDoneClick();

    /// <param name="batch">This row may show another formula by the time the player has answered a question about it.</param>
    /// <param name="state">-1 for a unit more, 1 for one less.</param>
    protected abstract void ChangeBatch(WorkshopData batch, int state);

    /// <summary>
    /// Kept apart from ChangeBatch, so that several steps of a held button can go out as one
    /// request.
    /// </summary>
    protected abstract void SendCount(WorkshopData batch);

    /// <summary>Takes the output without a question.</summary>
    protected virtual void CollectForGuide() => OnCraftDoneClick();

    protected override void OnCreate()
    {
        Rect_Outline = Transform.Bind<SceneObject>("Outline");
        Image_Icon = Transform.Bind<Image>("Row/Picture/Icon");
        Text_Name = Transform.Bind<Text>("Row/Name");
        Text_Num = Transform.Bind<Text>("Row/Picture/Num");
        Text_Desc = Transform.Bind<Text>("Row/Desc");
        // The field is read when the player taps, not here, so it may stand in the handler of its
        // own assignment. Formula is likewise the one shown at that time.
        GameButton_ItemTip = Transform.BindButton("Row/Tip", () => Formula.ShowTip(GameButton_ItemTip.Transform));
        Image_Lock = Transform.BindButton("Row/Image_Lock", TellWhyNot);
        veil = Transform.Bind<SceneObject>("Row/Veil");
        Panels = Transform.Bind<Transform>("Row/Panels");
        Panels.BindButton("Research/GameButton_Research", () => AskForCosts(CraftConsumeType.Research));
        Panels.BindButton("Researching/GameButton_Finish", OnResearchingClick);
        Panels.BindButton("ResearchDone/GameButton_ResearchDone", OnResearchDoneClick);
        Panels.BindButton("Craft/GameButton_Craft", OnCraftClick);
        Panels.BindButton("Crafting/GameButton_Finish", OnCraftingClick);
        Panels.BindButton("Crafting/GameButton_CraftingFree", OnCraftingFree);
        Panels.BindButton("CraftDone/GameButton_CraftDone", OnCraftDoneClick);
        BindStepper(Panels.Bind<UIButton>("Crafting/GameButton_CraftingAdd"), AddUnit);
        BindStepper(Panels.Bind<UIButton>("Crafting/GameButton_CraftingDel"), RemoveUnit);
    }

    /// <summary>
    /// A stopped clock keeps the text that SetData wrote, because SetData calls ShowClock without
    /// asking IsClockStopped.
    /// </summary>
    protected override void Follow(Subscriptions whileShown) =>
        whileShown.CountDown(() =>
        {
            if (data != null && !IsClockStopped)
                ShowClock();
        });

    void SetCraftState()
    {
        var state = data.CraftState;
        // Panels are matched by the name of the enum's member, so renaming either side alone would
        // leave that state without a panel.
        foreach (var panel in Panels.Children)
            panel.SceneObject.SetActive(panel.Name == state.ToString());
        // Three reasons close a row: its level is missing, its research has to wait, or the model
        // says that the workshop is at work. TellWhyNot has an answer for each and must be kept in
        // step with this line.
        var isClosed = state is CraftState.Lock or CraftState.ResearchWaiting || model.IsWorking(BuildingId, Formula.Sn);
        Image_Lock.SceneObject.SetActive(isClosed);
        veil.SetActive(isClosed);
        foreach (var begin in new[] { "Research/GameButton_Research", "Craft/GameButton_Craft" })
            Panels.Bind<GameButton>(begin).SetButtonEnable(!isClosed);
        // The free button and the paid one share the panel, and exactly one of them is active.
        Panels.Bind<SceneObject>("Crafting/GameButton_CraftingFree").SetActive(Guide.IsForceGuide);
        Panels.Bind<SceneObject>("Crafting/GameButton_Finish").SetActive(!Guide.IsForceGuide);
        // Showing a finished row is enough to collect it and move the tutorial on, but only at the
        // tutorial's free step and not with local data.
        if (state != CraftState.CraftDone || Guide.Id != model.Kind.Steps.Free || GuideDataManager.IsUseLocalData)
            return;
        CollectForGuide();
        Guide.Next();
    }

    void ShowClock()
    {
        // Other states have no countdown, and looking for a time text in their panels would fail.
        if (data.CraftState is not (CraftState.Researching or CraftState.Crafting))
            return;
        var panel = Panels.Find(data.CraftState.ToString())!;
        panel.Bind<Text>("Time/Text").Content = TimeHelper.ToTimeText4(data.SecondsLeft);
        Prices.Show(panel.Bind<Text>("GameButton_Finish/Price/Text"), data.SkipCost);
        if (data.CraftState != CraftState.Crafting)
            return;
        // The text speaks of at least one unit, even when Units is 0.
        Text_Desc.SetI18N(model.Kind.Texts.Batch, Math.Max(1, data.Units));
        panel.Bind<Text>("Text_CraftingNum").Content = data.CanCraftNum > MostShown ? $"{MostShown}+" : $"{data.CanCraftNum}";
    }

    /// <summary>
    /// Called by the button over a closed row, so what is neither locked nor waiting must be busy.
    /// </summary>
    void TellWhyNot()
    {
        if (data.CraftState == CraftState.Lock)
            Dialogs.Toast("blacksmith_craft_panel_desc_006", Formula.Level);
        else
            Dialogs.Toast(data.CraftState == CraftState.ResearchWaiting ? "workshop_elsewhere" : "workshop_busy");
    }

    /// <summary>
    /// Sends nothing itself; the request goes out when the player confirms in that window.
    /// </summary>
    void AskForCosts(CraftConsumeType type) =>
        WindowManager.ShowWindow(model.Kind.ConsumeWindow, new WorkshopConsumeWindow.Param(type, BuildingId, Formula));

    void OnCraftClick()
    {
        AskForCosts(CraftConsumeType.Craft);
        if (Guide.IsGuide)
            Guide.Next();
    }

    /// <param name="step">Answers whether it has changed the batch.</param>
    void BindStepper(UIButton button, Func<bool> step)
    {
        // A tap counts as repeat 1, and 1 % 10 == 1, so its change is sent at once.
        button.OnClick.Add(() =>
        {
            if (!CanChangeBatch)
                return;
            Tapped?.Invoke();
            Step(1);
        });
        // A release sends the final count, as the last repeats may not have been reported. It does
        // so only while a batch with units is still in production.
        button.onPress.Add(
            (isPressed, repeat) =>
            {
                if (!CanChangeBatch)
                    return;
                Held?.Invoke(isPressed);
                Tapped?.Invoke();
                if (isPressed)
                    Step(repeat);
                else if (data.CraftState == CraftState.Crafting && data.Units > 0)
                    SendCount(data);
            }
        );

        void Step(int repeat)
        {
            // False means that a window or a question has been opened instead, so there is nothing
            // to draw or send yet.
            if (!step())
                return;
            ShowClock();
            // Repeats 1, 11 and 21 send the count; those between only change it here and leave the
            // rest to the next request or the release.
            if (repeat % RepeatsToARequest == 1)
                SendCount(data);
        }
    }

    bool AddUnit()
    {
        if (data.CanCraftNum < 1)
        {
            WindowManager.ShowWindow(model.Kind.LimitWindow, data);
            return false;
        }
        ChangeBatch(data, -1);
        return true;
    }

    /// <summary>
    /// Takes a unit off at once only if another remains and IsTokenMax is false: 3 units become 2.
    /// Otherwise the player is asked first.
    /// </summary>
    bool RemoveUnit()
    {
        if (data is { Units: > 1, IsTokenMax: false })
        {
            ChangeBatch(data, 1);
            return true;
        }
        // Held for the answer, since the field may belong to another formula by then.
        var batch = data;
        var texts = model.Kind.Texts;
        // With 3 units and IsTokenMax set, the texts speak of removing one. With a single unit the
        // title speaks of stopping, and IsTokenMax decides only which question stands below it.
        var (title, question, yes) =
            batch.Units > 1
                ? ("remove_from_queue_title_001", "remove_from_queue_desc_001", "remove_from_queue_btn_001")
                : (texts.StopTitle, batch.IsTokenMax ? "remove_from_queue_desc_001" : texts.StopQuestion, "stop_crafting_btn_001");
        // The answer with the workshop's verb keeps the batch as it is. The other one changes and
        // also sends it, because the step has long returned false and won't send anything.
        Dialogs.Ask(
            title,
            TextOf(question),
            texts.Verb,
            static () => { },
            yes,
            () =>
            {
                ChangeBatch(batch, 1);
                SendCount(batch);
            }
        );
        return false;
    }
}
