/*
 * Takes the normal teams' editor from the Fight button into a battle. TryFight, OnFight,
 * SaveForFight and SendFight are the steps on the way out, and SendFight builds its request by the
 * kind of opening. The answer comes back separately, as one of the events that FollowStarts
 * listens to, and its handler gives LoadBattle the action that opens the battle screen. The button
 * for automatic battles is bound and shown here too, and leads to a window of its own instead.
 */
using static OpenEditTeamType;

// From the Fight button into the battle.
public partial class Window_EditTeam
{
    /// <summary>
    /// The offline battle is asked for with this team, whichever one is in the middle.
    /// </summary>
    const int TutorialTeam = 1;

    static readonly Color NoTickets = Color.Parse("#A79CC8");

    GameButton GameButton_AutoFight = null!;
    Text Text_LootTicketsNum = null!;

    protected override FightEnergy Energy => Kind == FromAllianceTitan ? FightEnergy.Titan : FightEnergy.World;

    /// <summary>
    /// A titan has neither level, so its fight costs 1.
    /// </summary>
    protected override int needToken => CampaignLevel?.energy ?? EventLevel?.energy ?? 1;

    protected override bool HintsAtRefill => Kind == FromAllianceTitan;

    protected override Encounter? Encounter => Encounter.Of(CampaignLevel) ?? Encounter.Of(EventLevel);

    /// <summary>
    /// The kind decides which table CombatLevelsID belongs to: this one, or ConfActiveInfo for
    /// EventLevel. For other kinds both are null, and price and title fall back to their defaults.
    /// </summary>
    ConfLevelInfo? CampaignLevel => Kind is FromBattleBefore or FromBattleResult ? ConfLevelInfo.Get(param.CombatLevelsID) : null;

    ConfActiveInfo? EventLevel => Kind is FromQuestInfo or FromNewbieQuest ? ConfActiveInfo.Get(param.CombatLevelsID) : null;

    protected override void RefreshTokenInfo()
    {
        base.RefreshTokenInfo();
        var tickets = ItemModel.Instance.GetItemNumber(ItemKey.LootTicket);
        Text_LootTicketsNum.SetI18N("UI_Window_EditTeamScript_14", tickets);
        Text_LootTicketsNum.Color = tickets < 1 ? NoTickets : Prices.Green;
    }

    /// <summary>Nothing stands in the tutorial's way.</summary>
    protected override void TryFight()
    {
        var guide = GuideManager.Instance;
        if (!guide.IsGuide)
        {
            base.TryFight();
            return;
        }
        // This step ends with the click itself, so the guide moves on before the fight is started.
        if (guide.Id == GuideId.Guide_1020004)
            guide.Next();
        // Passes over base.TryFight, but the check of the defending team in OnFight still applies.
        OnFight();
    }

    protected override void OnFight()
    {
        // The save before the fight also sends the defending team, so an empty one stops the fight
        // even when another team is to fight.
        if (!CheckDefendTeamIsEmpty())
            base.OnFight();
    }

    protected override void SaveForFight()
    {
        // Only the fighting team is filled up here, while initUI does it for all normal teams.
        if (checkAutoFillItem)
            Teams.FillItem(currentTeamId, int.MaxValue);
        Teams.CSSaveTeam(isDeleteEditTeamData: true, tempDefTeamId);
    }

    protected override void SendFight()
    {
        // Both kinds need a QuestInfo as Data; an object of another type throws here, before any
        // request is sent.
        if (Kind is FromQuestInfo or FromNewbieQuest)
            QuestMapModel.Instance.SetCurQuestInfo((QuestInfo)param.Data!);

        // The server is asked unless a campaign level is played on the tutorial's local data. Then
        // a ready-made reply goes to the handler directly, and if there is none, nothing happens.
        if (Kind is not (FromBattleBefore or FromBattleResult) || !GuideDataManager.IsUseLocalData)
            BattleServerModel.AskForBattle(StartRequest());
        else if (GuideOfflineManager.Instance.GetSCStageLevelBattle(TutorialTeam, param.CombatLevelsID) is { } reply)
            BattleServerModel.Instance.SCStageLevelBattle(reply);
    }

    /// <summary>
    /// The last arm serves the campaign kinds. A quest's request also needs its id and difficulty,
    /// hence the pattern on Data. Without alliance info the titan's leagueId is 0.
    /// </summary>
    msg_base StartRequest() =>
        Kind switch
        {
            FromNewbieQuest => new CSBeginnerQuestBattle { sn = param.CombatLevelsID, teamId = currentTeamId },
            FromQuestInfo when param.Data is QuestInfo quest => new CSStageLevelActivityBattle
            {
                teamId = currentTeamId,
                activitySN = quest.Id,
                difficultType = quest.DifficultType,
                levelSN = param.CombatLevelsID,
            },
            FromAllianceTitan => new CSLeagueBossBattleNew
            {
                teamId = currentTeamId,
                leagueId = AllianceModel.Instance.MyAllianceInfo?.Id ?? 0,
            },
            _ => new CSStageLevelBattleNew { teamId = currentTeamId, levelId = param.CombatLevelsID },
        };

    void FollowStarts()
    {
        WhileOpen.Add(ApplicationCMD.BEFORE_BATTLEUT, loadjAssetBeforeBattle);
        WhileOpen.Add(ApplicationCMD.ALLIANCE_BOSS_BATTLE, OnLoadAssetBossBattle);
        WhileOpen.Add(ApplicationCMD.QUEST_BATTLE, OnQuestBattle);
        WhileOpen.Add(ApplicationCMD.NEWBIE_BATTLE, OnQuestBattle);
    }

    void loadjAssetBeforeBattle()
    {
        // With this setting on, the answer opens the test window and no battle is loaded.
        if (GameConfigManager.Instance.FightPveTest)
        {
            WindowManager.ShowWindow(WindowType.Window_PveTestScript);
            return;
        }
        LoadBattle(static () =>
        {
            // The level is read from the model when the battle opens, not when the answer arrives,
            // as the lambda captures nothing.
            ScreenBattle.Open(BattleServerModel.Instance.Start!.LevelId);
            if (GuideManager.Instance.IsGuide)
                GuideManager.Instance.Next();
        });
    }

    void OnLoadAssetBossBattle() => LoadBattle(static () => ScreenBattle.Open(BattleServerModel.Instance.TitanLevelId));

    void OnQuestBattle(object? result)
    {
        // An event that carries anything else, or null, opens no battle.
        if (result is DBattleResult record)
            LoadBattle(() => ScreenBattle.Open(record.levelId));
    }

    void BindAutoFight()
    {
        GameButton_AutoFight = BindButton("GameButton_AutoFight", () => WarnOfFullHeroBag(WindowUseLootTickets));
        Text_LootTicketsNum = Bind<Text>("GameButton_AutoFight/Text_LootTicketsNum");
    }

    /// <summary>The Fight button makes room for it.</summary>
    void ShowAutoFight()
    {
        // Offered only for a campaign level that has been passed before, at a sufficient player
        // level. If the function has no row, level 1 is enough.
        var isOffered =
            CampaignLevel is { } level
            && WorldMapModel.Instance.IsPassLevel(level.sn)
            && PlayerModel.Instance.Level >= (ConfGameFunction.Get("autowin")?.needLevel ?? 1);
        GameButton_AutoFight.SceneObject.SetActive(isOffered);
        // Moves the Fight button right by half the other's width plus 8: a width of 200 gives 108.
        // Without the other button it returns to 0.
        fight.Transform.SetAnchorPositionX(isOffered ? GameButton_AutoFight.Transform.Size.X / 2 + 8 : 0);
    }

    /// <summary>
    /// param still names the team that the editor was opened with, so the one now in the middle
    /// replaces it.
    /// </summary>
    void WindowUseLootTickets() => Window_UseLootTicketsScript.Open(new(param.CombatLevelsID, param with { teamId = currentTeamId }));
}
