/// <summary>The titan at its full size, with all attacks on it and the way into the player's own.</summary>
public class Window_AllianceTitanHuntScript : BoundWindow
{
    /// <summary>
    /// A fixed place, while the tip of the special skill is placed relative to its button.
    /// </summary>
    static readonly Vector2 guardTip = new(-136, 578);

    /// <summary>From its button.</summary>
    static readonly Vector2 skillTip = new(0, -2);

    static readonly Vector2 lootTip = new(-177, -500);

    ListView log = null!;
    /// <summary>
    /// RowOf reads this by index, so it is replaced together with the log's count.
    /// </summary>
    List<AllianceTitanEvent> m_AllianceTitanEventList = [];

    protected override bool IsFullScreen => true;

    static AllianceTitanData Hunt => AllianceModel.Instance.Hunt;

    public override void OnBack() => GoBack();

    protected override void bindingData()
    {
        log = Bind<ListView>("Panel/Log");
        // Starts with 0 rows, as the attacks are first read in initUI.
        log.Begin(0, RowOf);
        BindButton("Rect_Top/gameButton_Close", GoBack);
        BindButton("Skills/Relation", ExplainGuard);
        BindButton("Skills/SpeclalSkill", ExplainSkill);
        BindButton("Panel/GameButton_Rewards", static () =>
            TipManager.ShowBigCommonTip("ui_tips_title_titan_results", "ui_tips_content_titan_results_002", lootTip)
        );
        // After the hunt the button is disabled, and a tap on it then says that the hunt is over
        // instead of doing nothing.
        BindButton("Panel/GameButton_Next", ChooseTeam).onUnEnableClick.Add(static () => Dialogs.Toast("titan_hunt_over"));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // initUI runs again on each refresh of the alliance while the window is open, and so picks
        // up new attacks, HP and the end of the hunt.
        WhileOpen.Add(ApplicationCMD.ALLIANCE_REFRESH, initUI);
    }

    protected override void initUI()
    {
        var titan = Hunt.CurAllianceTitanInfo;
        // An Id below 1 stands for no titan here; the info itself isn't checked for null. The
        // window closes then, even if that turns up on a refresh.
        if (titan.Id < 1)
        {
            closeUI();
            return;
        }
        var portrait = Bind<TitanPortrait>("Titan");
        portrait.Show(titan, Hunt.State);
        // A defeated titan has no HP left to show, so its bar goes. It is set both ways, because
        // initUI can run for another state later.
        portrait.Slider_Hp.SceneObject.SetActive(Hunt.State != TitanState.Defeated);
        Bind<TitanClock>("TimeLeft").Show(titan);
        // Just a Rare titan has this button, whatever its defSkill is; whether the skill exists is
        // checked on the tap.
        Bind<SceneObject>("Skills/Relation").SetActive(titan.Type == TitanType.Rare);
        Bind<Image>("Skills/Relation").Sprite = titan.LabelSprite2;
        Bind<AllianceHarpoonHit>("HarpoonHitGroup").SetData(titan.HarpoonNumConfig, titan.HarpoonAttackNum);
        Bind<TopAttackers>("Panel/Best").Show(Hunt.GetTopAllianceTitanDamageList());
        // Disabled rather than hidden, so that it can still answer a tap with the toast.
        Bind<GameButton>("Panel/GameButton_Next").SetButtonEnable(Hunt.IsHunting);
        // Stored before the count is set, so that a row asked for at once finds its attack.
        m_AllianceTitanEventList = Hunt.AllianceTitanEventList;
        // Keeps the place of a player who has scrolled down the log when a refresh comes.
        log.SetCount(m_AllianceTitanEventList.Count, keepPlace: true);
    }

    ListItem? RowOf(ListView view, int index)
    {
        var row = view.Take("Attack");
        row.GetComponent<AllianceTitanEventItemScript>()!.SetData(m_AllianceTitanEventList[index]);
        return row;
    }

    static void ExplainGuard()
    {
        // Without a ConfMonster the lookup goes to id 0. When no skill is found, the tap does
        // nothing. The tip lists just the impacts on friends and has a fixed level of 1.
        if (ConfSkill.Get(Hunt.CurAllianceTitanInfo.ConfMonster?.defSkill ?? 0) is { } guard)
            TipManager.ShowBigSkillTip(TextOf(guard.name), [.. guard.impactFriend], 1, guardTip, true, null);
    }

    /// <summary>
    /// Not static, unlike ExplainGuard, as it needs this window's button: the tip's place is worked
    /// out from it at the moment of the tap, with skillTip as the offset.
    /// </summary>
    void ExplainSkill()
    {
        if (Hunt.CurAllianceTitanInfo.ConfMonster is { } monster && ConfSkill.Get(monster.specialSkill) is { } skill)
            TipManager.ShowMonsterSkill(monster, skill, Bind<GameButton>("Skills/SpeclalSkill").Beside(skillTip));
    }

    void ChooseTeam()
    {
        // Must be set before the team window opens, while CurrentScreen still names the screen the
        // player comes from.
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
