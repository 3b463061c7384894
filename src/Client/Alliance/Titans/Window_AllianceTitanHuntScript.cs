/// <summary>The titan at its full size, with all attacks on it and the way into the player's own.</summary>
public class Window_AllianceTitanHuntScript : BoundWindow
{
    static readonly Vector2 guardTip = new(-136, 578);
    static readonly Vector2 skillTip = new(107, 578);
    static readonly Vector2 lootTip = new(-177, -500);

    ListView log = null!;
    /// <summary>
    /// What the log's rows show. RowOf reads it by index, so it has to match the count given to the
    /// log.
    /// </summary>
    List<AllianceTitanEvent> attacks = [];

    protected override bool IsFullScreen => true;

    static AllianceTitanData Hunt => AllianceModel.Instance.Hunt;

    public override void OnBack() => GoBack();

    protected override void bindingData()
    {
        log = Bind<ListView>("Panel/Log");
        // The log starts with 0 rows; initUI sets the real count once it has the attacks.
        log.Begin(0, RowOf);
        // TopAttackers shows this button just when there are more attackers than its lines, and
        // leaves the tap to its window.
        Bind<TopAttackers>("Panel/Best").more.onEnableClick.Add(static () => Window_AllianceTitanDamageListScript.Open());
        BindButton("Rect_Top/gameButton_Close", GoBack);
        // Both skill buttons share ExplainSkill and differ in the skill they pick from the monster
        // and in the place of the tip.
        BindButton("Skills/Relation", static () => ExplainSkill(static monster => monster.defSkill, guardTip));
        BindButton("Skills/SpeclalSkill", static () => ExplainSkill(static monster => monster.specialSkill, skillTip));
        BindButton("Panel/GameButton_Rewards", static () =>
            TipManager.ShowBigCommonTip("ui_tips_title_titan_results", "ui_tips_content_titan_results_002", lootTip)
        );
        BindButton("Panel/GameButton_Next", ChooseTeam);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Each refresh of the alliance runs initUI again, so it must be able to run repeatedly on
        // an open window.
        WhileOpen.Add(ApplicationCMD.ALLIANCE_REFRESH, initUI);
    }

    protected override void initUI()
    {
        // Without a current titan there is nothing to show. This can also happen on a refresh,
        // while the window is already open.
        if (Hunt.CurAllianceTitanInfo is not { } titan)
        {
            closeUI();
            return;
        }
        Bind<TitanPortrait>("Titan").Show(titan);
        // Hidden when no skill is found for the monster's defSkill. A titan without a ConfMonster
        // is looked up with id 0.
        Bind<SceneObject>("Skills/Relation").SetActive(ConfSkill.Get(titan.ConfMonster?.defSkill ?? 0) != null);
        Bind<AllianceHarpoonHit>("HarpoonHitGroup").Show(titan);
        Bind<TopAttackers>("Panel/Best").Show(Hunt.GetTopAllianceTitanDamageList());
        // The button stays in sight after the hunt but can't be used for an attack.
        Bind<GameButton>("Panel/GameButton_Next").SetButtonEnable(Hunt.IsHunting);
        attacks = Hunt.AllianceTitanEventList;
        // The player may be reading further down the log when a refresh comes, so the place is
        // kept.
        log.SetCount(attacks.Count, keepPlace: true);
        // Refreshed as well, since the attacks may differ even when their number doesn't.
        log.Refresh();
    }

    ListItem? RowOf(ListView view, int index)
    {
        var row = view.Take("Attack");
        var attack = attacks[index];
        var ago = TimeHelper.GetDateText3(TimeHelper.JavaLongTimeToDateTime(attack.LogTime));
        row.GetComponent<Text>()!.SetI18N("titan_hunt_panel_desc_003", ago, attack.MemberName, attack.Damage);
        return row;
    }

    /// <summary>
    /// The selector takes the skill's id from the monster, so the lookup and the tip are written
    /// once for both buttons.
    /// </summary>
    static void ExplainSkill(Func<ConfMonster, int> which, Vector2 place)
    {
        // A tap does nothing when the monster or its skill isn't found. The tip lists the impacts
        // on enemies before those on friends, and a skillLv of 0 shows as level 1.
        if (Hunt.CurAllianceTitanInfo?.ConfMonster is { } monster && ConfSkill.Get(which(monster)) is { } skill)
            TipManager.ShowBigSkillTip(
                TextOf(skill.name).ToUpperInvariant(),
                [.. skill.impactEnemy, .. skill.impactFriend],
                Math.Max(1, monster.skillLv),
                place,
                true,
                null
            );
    }

    void ChooseTeam()
    {
        // Noted before the team window opens, while the current screen is still the one the player
        // set out from.
        AllianceModel.Instance.TitanBackScreenId = ScreenManager.CurrentScreen;
        WindowMemoryManager.ShowWindow(
            Id,
            Data,
            WindowType.Window_EditTeam,
            new Window_EditTeam.Param(OpenEditTeamType.FromAllianceTitan, 0, EditTeamNewModel.Instance.LastTitanAttackTeamId)
        );
    }

    void GoBack() => WindowMemoryManager.HideWindow(Id);
}
