using Orvex.Net;

/// <summary>An editor that can lead into a battle: it shows the energy and the battle items, and checks the team first.</summary>
public abstract class BattleTeamEditor : TeamEditor
{
    const float TipBelow = -0.7f;

    GameButton energyCounter = null!;
    Image energyIcon = null!;
    Text energyAmount = null!;

    protected FightButton fight { get; private set; } = null!;

    protected override bool IsFullScreen => true;

    protected abstract FightEnergy Energy { get; }

    /// <summary>What the fight costs of the energy.</summary>
    protected abstract int needToken { get; }

    protected virtual bool HintsAtRefill => true;

    public override void OnBack()
    {
        if (!fight.IsWaiting)
            base.OnBack();
    }

    protected override void bindingData()
    {
        base.bindingData();
        fight = Bind<FightButton>("GameButton_Fight");
        BindButton("GameButton_Fight", onHandleClickFight);
        energyCounter = BindButton("Rect_Top/Rect_Tok", onHandleClickToken);
        energyIcon = Bind<Image>("Rect_Top/Rect_Tok/Icon");
        energyAmount = Bind<Text>("Rect_Top/Rect_Tok/Text");
    }

    protected override void OnOpen()
    {
        WhileOpen.Add(ApplicationCMD.REFRESH_TOKEN, RefreshTokenInfo);
        WhileOpen.Add(ApplicationCMD.BATTLE_START_REFUSED, fight.stopUtRotation);
        base.OnOpen();
    }

    protected virtual void RefreshTokenInfo()
    {
        energyIcon.SetSprite(IconType.Token, Energy.Icon);
        energyAmount.Content = $"{Energy.Amount}/{Energy.Most}";
        fight.ShowPrice(Energy, needToken, HintsAtRefill);
    }

    protected void ShowItems(Transform row) => ItemForEditTeam_New.ShowItems(row, currentTeamData, OnClickItem);

    /// <summary>Checks what the player needs for the fight, and tells them what is lacking.</summary>
    protected virtual void TryFight()
    {
        if (Energy.Amount < needToken)
            Energy.TellShort(Id, ComeBackData);
        else
            TeamCheck.Before(currentTeamData, () => WarnOfFullHeroBag(OnFight), ChooseOneMore);
    }

    /// <summary>Saves the teams and asks for the battle at once; the server answers in that order.</summary>
    protected virtual void OnFight()
    {
        StayOpen();
        fight.AwaitAnswer();
        SaveForFight();
        // After a replay the last battle still lies behind.
        ScreenManager.HideScreen(ScreenType.BATTLE_SCREEN);
        SendFight();
    }

    protected abstract void SaveForFight();

    protected abstract void SendFight();

    /// <summary>The server has granted the battle.</summary>
    protected void LoadBattle(Action open) =>
        fight.Load(() =>
        {
            WindowMemoryManager.Forget(Id);
            UIFaceManager.Hide();
            open();
        });

    /// <summary>Goes on at once if there is room for the heroes that a battle may bring; else offers more room first.</summary>
    protected void WarnOfFullHeroBag(Action goOn)
    {
        var player = PlayerModel.Instance;
        if (HeroModel.Instance.GetAllValues().Count() < player.MaxHeroBagNum)
        {
            goOn();
            return;
        }
        var beds = HeroRules.NextBeds(player.BuyHeroBagAmount);
        var comeBackData = ComeBackData;
        WindowManager.ShowWindow(
            WindowType.Window_TokTwiceNotarize,
            HeroBeds.Offer(beds ?? ConfHeroBag.array[^1]) with
            {
                NotarizeAc = BuyHeroBagNum,
                CancelID = "hero_full_btn_001",
                CancelAc = () =>
                {
                    WindowManager.HideWindow(WindowType.Window_TokTwiceNotarize);
                    goOn();
                },
                IsGoHeroList = beds == null,
                GoHeroListAc = LeaveForHeroes,
                ShopAc = () => Window_ShopScript.Open(OpenShopType.Gems, () => WindowManager.ShowWindow(Id, comeBackData)),
            }
        );
    }

    /// <summary>After a replay nothing but the last battle lies below, or nothing at all if the next one was refused.</summary>
    void LeaveForHeroes()
    {
        WindowManager.HideWindow(Id);
        WindowMemoryManager.Forget(Id);
        if (ScreenManager.CurrentScreen is ScreenType.BATTLE_SCREEN or < 0)
            BattleExits.GoHome();
    }

    void ChooseOneMore() => OpenPicker(WindowType.Window_ChangeHeroForEditTeam_New, currentTeamData.FirstEmptyPosition);

    static void BuyHeroBagNum() => Net.Send(new CSBuyHeroBag(), true);

    void onHandleClickFight()
    {
        if (fight.IsWaiting)
            Log.Info("防止连点");
        else
            TryFight();
    }

    void onHandleClickToken() =>
        TipManager.ShowCommonTip(TextOf(Energy.TipTitle), TextOf(Energy.TipText), energyCounter.Beside(new(0, TipBelow)));

    void OnClickItem() =>
        WindowMemoryManager.ShowWindow(
            Id,
            ComeBackData,
            WindowType.Window_ChangeItemForEditTeam_New,
            new Window_ChangeItemForEditTeam_New.Param(currentTeamId, specialAttackSn)
        );
}
