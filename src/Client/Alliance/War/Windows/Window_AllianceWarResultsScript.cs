/// <summary>How a war has ended, each side's best fighter, and the player's reward.</summary>
public class Window_AllianceWarResultsScript : LootWindow
{
    /// <summary>Where the panel begins: below the campfire, or below the beaten team.</summary>
    const float BelowFire = -850;
    /// <summary>
    /// 234 lower than BelowFire, which makes room for the beaten team above the panel.
    /// </summary>
    const float BelowTeam = -1084;

    static AllianceWarResultData Result => AllianceModel.Instance.MyAllianceData.AllinaceWarData.AllianceWarResultData;

    /// <summary>
    /// Null means that the player has no share in the reward. initUI then shows the note in place
    /// of the rewards and gives the button another text.
    /// </summary>
    protected override DDropInfo? DropInfo => Result.DropInfo;

    /// <summary>
    /// Leaving is what asks the server for the reward, so the way back and the confirm button both
    /// come through here.
    /// </summary>
    public override void OnBack() => AllianceModel.Instance.CSObtainCountReward();

    protected override void bindingData()
    {
        base.bindingData();
        // The window is closed first and the reward asked for after that.
        BindButton("GameButton_Confirm", () => CloseAndRun(OnBack));
    }

    protected override void initUI()
    {
        var outcome = Result.WinStatus;
        var isLost = outcome == WarOutcome.Defeat;
        // A draw shares the title with a victory but goes without the rays; only a defeat has its
        // own scene.
        Bind<SceneObject>("Rays").SetActive(outcome == WarOutcome.Victory);
        Bind<SceneObject>("Title").SetActive(!isLost);
        Bind<SceneObject>("Defeat").SetActive(isLost);
        // The sign exists in both scenes, so the path must follow the same isLost that has just
        // switched one of them on.
        var sign = Bind<OutcomeSign>(isLost ? "Defeat/Field/Stage/Sign" : "Title");
        sign.Show(outcome == WarOutcome.Victory, outcome.Word());
        sign.Transform.Bind<Text>("Comment/Text")
            .SetI18N(
                outcome switch
                {
                    WarOutcome.Victory => "alliance_war_victory_draw_txt",
                    WarOutcome.Defeat => "alliance_war_defeat_draw_txt",
                    _ => "alliance_war_result_draw_txt",
                }
            );
        Bind<Transform>("Panel").AnchoredPosition = new(0, isLost ? BelowTeam : BelowFire);
        Bind<SceneObject>("Panel/Text_NoShare").SetActive(DropInfo == null);
        Bind<SceneObject>("Panel/Rect_Rewards").SetActive(DropInfo != null);
        Bind<Text>("GameButton_Confirm/Text").SetI18N(DropInfo == null ? "UI_Window_HeroLevelUpResult_04" : "reward_box_btn_001");
        // The player's side comes first and the enemy second, and anything after that is ignored.
        // With fewer than two sides the contest, the best fighters and the defeat scene aren't
        // filled.
        if (Result.AllianceWarResultInfos is [var own, var enemy, ..])
        {
            Bind<WarTug>("Panel/Rect_Contest").Show(own.Party, enemy.Party);
            ShowBest(Bind<Transform>("Panel/Bests/Best1"), own);
            ShowBest(Bind<Transform>("Panel/Bests/Best2"), enemy);
            if (isLost)
                ShowDefeat(enemy);
        }
        base.initUI();
    }

    void ShowDefeat(AllianceWarResultInfo enemy)
    {
        // The war's battlefield doesn't depend on a level, hence the 0.
        Bind<BattleBackdrop>("Defeat/Backdrop").Show(BattleKinds.Of(BattleType.ALLIANCE_BATTLE)!.Battlefield(levelId: 0));
        Bind<ResultStage>("Defeat/Field/Stage").Show("defail", Cheerers.Of(TeamOf(enemy)), Cheerers.OfOwnTeam);
    }

    /// <summary>The best fighter's heroes. Once the next war has begun, only the one on their portrait is known.</summary>
    static IEnumerable<ConfHero?> TeamOf(AllianceWarResultInfo side)
    {
        // These are the fighters of the war that the model holds now, which needn't be the one
        // that the result is about.
        var fighters = AllianceModel.Instance.War.GetWarAllMemberInfos();
        // Fails both for a fighter who isn't found and for one without a team, and both go on to
        // the portrait. A free position is looked up as hero 0.
        if (fighters.Find(member => member.Id == side.MemberId) is { WarHeroInfos: { Count: > 0 } team })
            return team.Select(static hero => ConfHero.Get(hero?.Sn ?? 0));
        // An unknown portrait is replaced by the first one. The hero is then found by sharing the
        // portrait's name; if none does, the list holds a single null, so callers must expect
        // nulls.
        var portrait = ConfHeadPhoto.Get(side.MemberIconId) ?? ConfHeadPhoto.Get(AvatarRules.FirstPortrait);
        return [ConfHero.array.Find(hero => hero.name == portrait?.name)];
    }

    static void ShowBest(Transform card, AllianceWarResultInfo side)
    {
        // An id of 0 or less means that the side has no best fighter. Both objects are set each
        // time, so the card can change either way.
        card.Bind<SceneObject>("Text_NoData").SetActive(side.MemberId <= 0);
        card.Bind<SceneObject>("Content").SetActive(side.MemberId > 0);
        if (side.MemberId <= 0)
            return;
        card.Bind<PlayerBadge>("Content/Badge").Show(side.MemberLook);
        card.Bind<Text>("Content/Name").ShowName(side.MemberName);
        card.Bind<Text>("Content/Points").SetI18N("alliance_war_player_score_001", side.MemberPoint);
    }
}
