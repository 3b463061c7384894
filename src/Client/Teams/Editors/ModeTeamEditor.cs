/// <summary>The editor of an event mode's own team. Its opener sends the start request and opens the battle.</summary>
public abstract class ModeTeamEditor : BattleTeamEditor
{
    /// <param name="OnSendFight">Sends the mode's start request, once the team is saved.</param>
    /// <param name="OnBeforeBattle">Opens the battle's screen, once all is loaded.</param>
    public readonly record struct Param(
        int CombatLevelsID,
        int teamId,
        int specialAttackSn,
        int needToken,
        bool isFillItem,
        Action? OnSendFight,
        Action? OnBeforeBattle,
        int EnemyPowerNum = 0
    );

    /// <summary>From the conditions to the tip that explains them.</summary>
    protected static readonly Vector2 TipAbove = new(0, 1.5f);

    Text title = null!;
    Text teamName = null!;
    Transform positions = null!;
    Transform items = null!;

    protected Param param { get; private set; }

    protected ConfSpecialAttack? confSpecialAttack => ConfSpecialAttack.Get(param.specialAttackSn);

    protected override int currentTeamId => param.teamId;

    protected override int specialAttackSn => param.specialAttackSn;

    protected override int needToken => param.needToken;

    protected override object ComeBackData => param;

    protected override FightEnergy Energy => FightEnergy.World;

    protected override Encounter? Encounter => Encounter.Of(ConfActiveInfo.Get(param.CombatLevelsID));

    protected virtual string BattleReadyEvent => ApplicationCMD.QUEST_BATTLE;

    protected virtual int ItemLimitStar => int.MaxValue;

    protected override void bindingData()
    {
        base.bindingData();
        title = Bind<Text>("Rect_Top/Title/Text");
        teamName = Bind<Text>("Rect_TeamInfo/Text_TeamName");
        positions = Bind<Transform>("Rect_HeroTroop/HeroTroopGroup");
        items = Bind<Transform>("Rect_TeamItem/BattleItemGroup");
    }

    protected override void TakeData(object? data) => param = DataAs<Param>();

    protected override void OnOpen()
    {
        WhileOpen.Add(BattleReadyEvent, OnBattleReady);
        base.OnOpen();
    }

    protected override void initUI()
    {
        fight.Ready(isFree: false);
        Tidy([currentTeamId]);
        if (param.isFillItem)
            Teams.FillItem(currentTeamId, ItemLimitStar);
        param = param with { isFillItem = false };

        ShowTeam();
        RefreshTokenInfo();
        ShowConditions();
    }

    protected override void ShowTeam()
    {
        ShowNumbersAndStage();
        ShowPositions(positions, currentTeamId);
        ShowItems(items);
    }

    /// <summary>Shows what is the mode's own, the names too.</summary>
    protected abstract void ShowConditions();

    protected void ShowNames([TextKey] string titleKey, [TextKey] string nameKey)
    {
        title.SetI18N(titleKey);
        teamName.SetI18N(nameKey);
    }

    /// <summary>Back from choosing a hero or a troop, the editor fills the item slots again as it did at first.</summary>
    protected override void OpenPicker(int pickerId, int position) =>
        ShowPicker(pickerId, position, pickerId == WindowType.Window_ChangeArtifactForEditTeam ? ComeBackData : Data);

    /// <summary>The team is kept from level to level, and may hold heroes whom this one doesn't admit. Says who, if so.</summary>
    protected bool TellOfUnadmitted()
    {
        var hero = currentTeamData.Heroes.FirstOrDefault(hero => HeroVeils.ForPlace(hero, currentTeamId, specialAttackSn) != null);
        if (hero != null)
            Dialogs.Toast("special_team_hero_must_stay", hero.Name);
        return hero != null;
    }

    protected override void SaveForFight()
    {
        Teams.FillItem(currentTeamId, ItemLimitStar);
        Teams.CSSaveTeam(isDeleteEditTeamData: true, defendTeamId: 0);
    }

    protected override void SendFight() => EventHelper.Instance.Do(param.OnSendFight);

    void OnBattleReady() => LoadBattle(() => EventHelper.Instance.Do(param.OnBeforeBattle));
}
