/// <summary>Chooses the heroes for an errand, which is its data, and sends them off.</summary>
public class Window_HeroDispatchTaskDetail : BoundWindow
{
    const float CountSeconds = 1;

    Window_HeroSelect window_HeroSelect = null!;
    List<ConditionView> conditionViews = [];
    GameButton btnDispatch = null!;
    Text txtForce = null!;
    int n_forceFromValue;

    /// <summary>The place that the next hero gets; -1 when all are taken.</summary>
    int CurPos;

    static DispatchModel.UIModelData UIModel => DispatchModel.Instance.UIModel;

    DispatchTask Task => UIModel.CurrentTask!;

    protected override void bindingData()
    {
        BindButton("Panel/btnClose", closeUI);
        BindButton("Panel/btnOnekeyOn", OnbtnOnekeyOnClick);
        BindButton("Panel/Force", OnbtnOnekeyOnClick);
        BindButton("Panel/btnScoreTip", OnBtnScoreTipClick);
        btnDispatch = BindButton("Panel/btnDispatch", OnBtnDispatchClick);
        btnDispatch.onUnEnableClick.Add(static () => Dialogs.Toast("UI_dispatch_tips_003"));
        txtForce = Bind<Text>("Panel/Force/Text");
        conditionViews = [.. Bind<Transform>("Panel/Conditions").Children.Select(static view => view.GetComponent<ConditionView>()!)];
        window_HeroSelect = new(Bind<Transform>("Picker"), OnHeroListItemClick);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Add(ApplicationCMD.HERO_DISPATCH_UPDATE_CONDITION, RefreshCondition);
    }

    protected override void initUI()
    {
        UIModel.CurrentTask = Data as DispatchTask;
        if (UIModel.CurrentTask == null)
        {
            closeUI();
            return;
        }
        Bind<Text>("Panel/Title/Text").SetI18N(Task.Conf.name);
        Bind<HeroDispatchTaskItemIconScript>("Panel/Rewards/Gift").SetData(Task.Reward, animated: false);
        foreach (var (index, view) in conditionViews.Index())
        {
            view.SceneObject.SetActive(index < Task.Conditions.Count);
            if (index < Task.Conditions.Count)
                view.SetData(Task.Conditions[index]);
        }
        RefreshInfo(animated: false);
    }

    protected override void OnClose()
    {
        base.OnClose();
        window_HeroSelect.Close();
        UIModel.CurrentTask = null;
    }

    void RefreshInfo(bool animated = true)
    {
        foreach (var (index, place) in Bind<Transform>("Panel/HeroPos").Children.Index())
        {
            place.SceneObject.SetActive(index < Task.HeroPosCount);
            var hero = HeroModel.Instance.GetDataByKey(UIModel.HeroPosData.ElementAtOrDefault(index));
            place
                .GetComponent<RaidsHeroItemInfoScript>()!
                .IniUI(hero, OpenHeroInfoType.FromDispatch, OpenHeroInfoFrom.Own, () => OnPlaceClick(index));
        }
        FillTextValues(animated);
        RefreshCondition();
        window_HeroSelect.RefreshHeroList();
        CurPos = Array.IndexOf(UIModel.HeroPosData, 0);
    }

    void FillTextValues(bool animated)
    {
        var total = UIModel.ShowForce;
        var from = animated ? n_forceFromValue : total;
        n_forceFromValue = total;
        Tween.StopOf(txtForce);
        ShowForce(0);
        _ = new Tween(CountSeconds, ShowForce, txtForce);
        Bind<Text>("Panel/Score").SetI18N("UI_dispatch_desc_001", total < 1 ? "--" : UIModel.ShowRank);
        Bind<HeroDispatchTaskItemIconScript>("Panel/Rewards/Experience")
            .SetData(new(DispatchTask.TaskReward.Experience, 0, total < 1 ? 0 : UIModel.ShowExp), animated);

        void ShowForce(float share) => txtForce.SetI18N("raids_rank_panel_desc_005", (int)float.Lerp(from, total, share));
    }

    void RefreshCondition()
    {
        var met = Condition.MetBy(Task.Conditions, UIModel.Heroes);
        foreach (var (index, view) in conditionViews.Index())
            view.Check((met & 1 << index) != 0);
        btnDispatch.SetButtonEnable(met == Task.AllConditions && UIModel.IsHeroEnough);
    }

    void OnPlaceClick(int index)
    {
        if (UIModel.HeroPosData[index] != 0)
        {
            Place(index, 0);
            return;
        }
        CurPos = index;
        window_HeroSelect.Open();
    }

    void OnHeroListItemClick(HeroData hero)
    {
        if (UIModel.IndexInPos(hero) is >= 0 and var taken)
            Place(taken, 0);
        else if (CurPos < 0)
            Dialogs.Toast("UI_dispatch_tips_002");
        else
        {
            if (GuideManager.Instance.IsGuide)
                GuideManager.Instance.Next();
            Place(CurPos, hero.ID);
        }
    }

    void Place(int index, int heroId)
    {
        UIModel.HeroPosData[index] = heroId;
        RefreshInfo();
    }

    void OnbtnOnekeyOnClick()
    {
        var group = DispatchModel.Instance.GetHeroGroup(Task);
        if (group.Count == 0)
            Dialogs.Toast("UI_dispatch_tips_008");
        UIModel.HeroPosData = group.Count == 0 ? new int[Task.HeroPosCount] : [.. group.Select(static hero => hero.ID)];
        RefreshInfo();
    }

    void OnBtnScoreTipClick()
    {
        var at = Bind<Transform>("Panel/btnScoreTip").Position;
        TipManager.ShowCommonTip("", TextOf("UI_dispatch_tips_004"), new(at.X, at.Y));
    }

    void OnBtnDispatchClick()
    {
        UIModel.RequestDispatch();
        closeUI();
    }
}
