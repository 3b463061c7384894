/// <summary>Chooses the heroes for an errand, which is its data, and sends them off.</summary>
public class Window_HeroDispatchTaskDetail : BoundWindow
{
    const float CountSeconds = 1;
    const float ForceOverScore = -110;
    const float ForceAlone = -157;

    Window_HeroSelect window_HeroSelect = null!;
    /// <summary>
    /// All places of the window; an errand may use fewer, and the rest are hidden.
    /// </summary>
    RaidsHeroItemInfoScript[] HeroPos = [];
    GameButton btnDispatch = null!;
    Text txtForce = null!;
    /// <summary>
    /// The total power drawn last, from which the next count starts.
    /// </summary>
    int n_forceFromValue;

    /// <summary>In the order of their views: rank before stars before class before element.</summary>
    ConditionSet conditions = null!;
    List<BaseConditionComponent> conditionViews = [];

    /// <summary>The place that the next hero gets; -1 when all are taken.</summary>
    int CurPos;

    static DispatchModel.UIModelData UIModel => DispatchModel.Instance.UIModel;

    /// <summary>
    /// Usable only after initUI has found an errand in Data; it returns before the first use
    /// otherwise.
    /// </summary>
    DispatchTask Task => UIModel.CurrentTask!;

    protected override void bindingData()
    {
        BindButton("Panel/btnClose", closeUI);
        BindButton("Panel/btnOnekeyOn", OnbtnOnekeyOnClick);
        BindButton("Panel/Force", OnbtnOnekeyOnClick);
        BindButton("Panel/btnScoreTip", OnBtnScoreTipClick);
        btnDispatch = BindButton("Panel/btnDispatch", OnBtnDispatchClick);
        // The button still answers while disabled, and then says why the heroes can't go.
        btnDispatch.onUnEnableClick.Add(OnBtnDispatchUnableClick);
        txtForce = Bind<Text>("Panel/Force/Text");
        HeroPos = [.. Bind<Transform>("Panel/HeroPos").Children.Select(static place => place.GetComponent<RaidsHeroItemInfoScript>()!)];
        window_HeroSelect = new(Bind<Transform>("Picker"), OnHeroListItemClick);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.HERO_DISPATCH_UPDATE_CONDITION, RefreshCondition);
        WhileOpen.Add(ApplicationCMD.OnRefreshDispatchList, CloseIfGone);
    }

    protected override void initUI()
    {
        // Comes first, since all that follows reads the errand through UIModel. Data of another
        // type turns into null, and the window closes at once.
        UIModel.CurrentTask = Data as DispatchTask;
        if (UIModel.CurrentTask == null)
        {
            closeUI();
            return;
        }
        Bind<Text>("Panel/Title/Text").SetI18N(Task.Title);
        Bind<HeroDispatchTaskItemIconScript>("Panel/Rewards/Gift").SetData(Task.Reward, animated: false);
        // Without a row for the level the comparison with null is false, so the growth is hidden
        // just as with an exp of 0.
        ShowGrowth(ConfTaskRefresh.Get(DispatchModel.Instance.Level)?.exp > 0);
        // Places and conditions must be set up before RefreshInfo, which reads the chosen heroes
        // and checks them against the conditions. It isn't animated here, or the power would count
        // from the value of an earlier errand.
        InitHeroPos();
        InitConditionList();
        RefreshInfo(animated: false);
    }

    protected override void OnClose()
    {
        base.OnClose();
        window_HeroSelect.Close();
        // The choice is held by the model, which outlives the window, so it is cleared there.
        UIModel.ClearUIData();
    }

    static BaseConditionComponent GetConditionByType(DispatchConditionType type, Transform root) =>
        type switch
        {
            DispatchConditionType.Relation => new ConditionRelationComponent(root),
            DispatchConditionType.Class => new ConditionProfessionComponent(root),
            DispatchConditionType.Star => new ConditionStarComponent(root),
            DispatchConditionType.Rank => new ConditionRankComponent(root),
            _ => new ConditionEvolutionLevelComponent(root),
        };

    static void OnBtnDispatchUnableClick() => Dialogs.Toast(DispatchTaskKey.task_detail_cannot_dispatch);

    SceneObject GetTemplateByConditionType(DispatchConditionType type) =>
        type switch
        {
            DispatchConditionType.Star => Bind<SceneObject>("Panel/StarCondition"),
            DispatchConditionType.Rank => Bind<SceneObject>("Panel/RankCondition"),
            _ => Bind<SceneObject>("Panel/IconCondition"),
        };

    /// <summary>A score only brings experience, which has no use at the highest level. The power stands alone then.</summary>
    void ShowGrowth(bool isShown)
    {
        foreach (var part in new[] { "Rewards/Experience", "Score", "btnScoreTip" })
            Bind<SceneObject>($"Panel/{part}").SetActive(isShown);
        var force = Bind<Transform>("Panel/Force");
        force.AnchoredPosition = force.AnchoredPosition with { Y = isShown ? ForceOverScore : ForceAlone };
    }

    void InitHeroPos()
    {
        foreach (var (index, place) in HeroPos.Index())
        {
            place.SceneObject.SetActive(index < Task.HeroPosCount);
            // FillNode also writes to HeroPosData, so it is called only for places that the errand
            // has.
            if (index < Task.HeroPosCount)
                FillNode(index, null);
        }
    }

    void InitConditionList()
    {
        var list = Bind<Transform>("Panel/Conditions");
        // Removes the rows of an earlier errand, which would otherwise stay beside the new ones.
        EngineUtil.ClearChildrenImmediate(list);
        // ConditionSet and conditionViews are both made from this list, so bit i of a mask belongs
        // to view i. The sort is stable: conditions of the same type keep the server's order.
        List<Condition> ordered = [.. Task.conditions.OrderByDescending(static condition => condition.Type)];
        conditions = new(ordered);
        conditionViews = ordered.ConvertAll(condition =>
        {
            var root = GetTemplateByConditionType(condition.Type).Copy(list);
            root.SetActive(true);
            var view = GetConditionByType(condition.Type, root.Transform);
            view.SetData(condition);
            return view;
        });
    }

    void FillNode(int index, HeroData? hero)
    {
        // An id of 0 marks a free place; RefreshInfo searches for it.
        UIModel.HeroPosData[index] = hero?.ID ?? 0;
        HeroPos[index].IniUI(hero, OpenHeroInfoType.FromDispatch, OpenHeroInfoFrom.Own, () => OnPlaceClick(index));
    }

    void RefreshInfo(bool animated = true)
    {
        FillTextValues(animated);
        RefreshCondition();
        SetExpItem(animated);
        window_HeroSelect.RefreshHeroList();
        // Back to the first free place after each change: ids 12, 0, 7 give 1. IndexOf returns -1
        // when no 0 is left, which is what CurPos means by full.
        CurPos = Array.IndexOf(UIModel.HeroPosData, 0);
    }

    void FillTextValues(bool animated)
    {
        var total = UIModel.ShowForce;
        // From 1200 to 1500 the text reads 1350 at half time. Without animation both ends are the
        // same, so the number stands still. A change during a count starts from the last total,
        // not from the number on screen.
        var from = animated ? n_forceFromValue : total;
        n_forceFromValue = total;
        Tween.StopOf(txtForce);
        // Draws the starting number at once instead of waiting for the first step of the tween.
        ShowForce(0);
        _ = new Tween(CountSeconds, ShowForce, txtForce);
        Bind<Text>("Panel/Score").SetI18N(DispatchTaskKey.task_detail_score_key, total < 1 ? "--" : UIModel.ShowRank);

        void ShowForce(float share) => txtForce.SetI18N(DispatchTaskKey.task_detail_force_key, (int)float.Lerp(from, total, share));
    }

    void SetExpItem(bool animated) =>
        Bind<HeroDispatchTaskItemIconScript>("Panel/Rewards/Experience")
            .SetData(new(DispatchTask.TaskReward.Experience, 0, UIModel.ShowForce < 1 ? 0 : UIModel.ShowExp), animated);

    void RefreshCondition()
    {
        var met = conditions.MetBy(UIModel.Heroes);
        // The shift binds tighter than the and: index 2 tests the value 4. A mask of 5 thus ticks
        // views 0 and 2 and leaves view 1 open.
        foreach (var (index, view) in conditionViews.Index())
            view.Check((met & 1 << index) != 0);
        // Both must hold: all conditions met, and enough heroes chosen.
        btnDispatch.SetButtonEnable(met == DispatchModel.Instance.GetFlag() && UIModel.IsHeroEnough);
    }

    void OnPlaceClick(int index)
    {
        // A tap on a taken place frees it; a tap on a free one opens the picker.
        if (UIModel.HeroPosData[index] != 0)
        {
            HeroDown(index);
            return;
        }
        // Holds for the next hero only, as RefreshInfo then goes back to the first free place.
        CurPos = index;
        window_HeroSelect.Open();
    }

    void OnHeroListItemClick(HeroData hero)
    {
        // Asked before the test for a full group, so that a second tap can still take a hero out
        // when no place is free.
        if (UIModel.IndexInPos(hero) is >= 0 and var taken)
            HeroDown(taken);
        else if (CurPos < 0)
            Dialogs.Toast(DispatchTaskKey.task_detail_hero_full);
        else
        {
            // The guide moves on only when a hero really gets a place.
            if (GuideManager.Instance.IsGuide)
                GuideManager.Instance.Next();
            HeroUp(hero);
        }
    }

    void HeroUp(HeroData hero)
    {
        FillNode(CurPos, hero);
        RefreshInfo();
    }

    void HeroDown(int index)
    {
        FillNode(index, null);
        RefreshInfo();
    }

    void OnbtnOnekeyOnClick()
    {
        var group = DispatchModel.Instance.GetHeroGroup();
        if (group.Count == 0)
            Dialogs.Toast(DispatchTaskKey.task_detail_onekey_error);
        // Each place is written, also when the group is empty or shorter: places without a member
        // are emptied, so an earlier choice is replaced as a whole. One RefreshInfo after the loop
        // is enough.
        for (var index = 0; index < Task.HeroPosCount; index++)
            FillNode(index, group.ElementAtOrDefault(index));
        RefreshInfo();
    }

    void OnBtnScoreTipClick()
    {
        TipManager.ShowCommonTip("", TextOf("UI_dispatch_tips_004"), Bind<Transform>("Panel/btnScoreTip").Beside(Vector2.Zero));
    }

    /// <summary>New errands may come while the player chooses.</summary>
    void CloseIfGone()
    {
        // The event also comes when the errand is still on offer; the choice then stays untouched.
        if (DispatchModel.Instance.IsOffered(Task))
            return;
        closeUI();
        Dialogs.Toast("errand_gone");
    }

    void OnBtnDispatchClick()
    {
        // Must come before closeUI, because OnClose clears the choice that the request is made
        // from.
        UIModel.RequestDispatch();
        closeUI();
    }
}
