/// <summary>A fighter on the war's map, with their five defenders. A tap shows what can be done with them.</summary>
public class AllianceWarMemberItemScript : HomeScreenElement
{
    /// <summary>
    /// How long an explosion or a revival stays visible.
    /// </summary>
    const float EffectSeconds = 2;

    /// <summary>Its mark holds the frame, the numbers and the buttons of a chosen one.</summary>
    public Toggle Toggle_Item = null!;
    public Image Image_Bg = null!;
    public SceneObject Image_SelfBg = null!;
    public PlayerBadge badge = null!;
    public Image Image_Online = null!;
    public Text Text_Name = null!;
    public SceneObject Rect_TeamEmpty = null!;
    public Transform Rect_TeamHeros = null!;
    public Text Text_Power = null!;
    public Text Text_Energy = null!;
    public GameButton GameButton_Attack = null!;
    public GameButton GameButton_Edit = null!;
    public GameButton GameButton_Info = null!;

    // Somebody fights them; somebody chooses a team against them; they lie on the ground.
    public SceneObject Rect_Vs = null!;
    public Text Text_Vs = null!;
    public SceneObject Rect_Fighting = null!;
    public Text Text_Fighting = null!;
    public SceneObject Rect_Time = null!;
    public Text Text_Time = null!;

    // Of which side the attacker is.
    public SceneObject Rect_Vs_Selsf = null!;
    public SceneObject Rect_Vs_Enemy = null!;
    public SceneObject Rect_Effect_Explosion = null!;
    public SceneObject Rect_Effect_Revive = null!;

    /// <summary>
    /// Set by the long SetData, which must come before the short one: ShowSide, ShowFight and Rival
    /// all read it.
    /// </summary>
    AllianceWarInfo m_AllianceWarInfo = null!;
    /// <summary>
    /// Null for the player's own side; OnAttackClick then does nothing.
    /// </summary>
    Action? m_AttackCallback;
    /// <summary>
    /// The seconds last written to Text_Time. Above 0 it also keeps OnUpdate counting.
    /// </summary>
    int shownSeconds;

    public WarButtleInfo WarButtleInfo { get; private set; } = null!;

    public WarMemberInfo WarMemberInfo { get; private set; } = null!;

    /// <summary>The number of the slot plus 1.</summary>
    public int Index { get; private set; }

    /// <summary>
    /// The figure sits inside a slot, so its place on the map is that of its parent.
    /// </summary>
    public Vector3 SlotPosition => Transform.Parent!.LocalPosition;

    protected override bool IsDownEvent => false;

    /// <summary>Whoever attacks them, if that isn't the player.</summary>
    WarMemberInfo? Rival => m_AllianceWarInfo.Member(WarMemberInfo.TargetId) is { IsMySelf: false } rival ? rival : null;

    public static AllianceWarMemberItemScript GetAllianceWarWarMemberItem(Transform parent) =>
        UITemplate.Add<AllianceWarMemberItemScript>("Window_Alliance/AllianceWarMemberItem", parent);

    public void SetToggleGroup(ToggleGroup group) => Toggle_Item.Group = group;

    /// <param name="attack">Only an enemy has one.</param>
    public void SetData(int slot, AllianceWarInfo war, WarButtleInfo side, WarMemberInfo member, Action<SceneObject> select, Action? attack)
    {
        // Counting from 1 suits the map's RowOf with five slots in a row: slot 4 has Index 5 and
        // (5 + 4) / 5 = 1, slot 5 has Index 6 and (6 + 4) / 5 = 2.
        Index = slot + 1;
        m_AllianceWarInfo = war;
        WarButtleInfo = side;
        m_AttackCallback = attack;
        SetClickEvent(select);
        // A figure given to a new member starts unchosen.
        SetToggleState(WarTeamItemState.None);
        // Comes last, as it draws from the war and the side stored above.
        SetData(member);
    }

    /// <summary>Leaves the choice and a running effect as they are.</summary>
    public void SetData(WarMemberInfo member)
    {
        WarMemberInfo = member;
        badge.Show(member.Look with { Level = 0 });
        Text_Power.Content = $"{member.TeamPower}";
        Text_Name.ShowName(member.Name);
        Text_Energy.Content = $"{member.Energy}";
        Image_Online.Sprite = member.OnlineSprite;
        Rect_TeamEmpty.SetActive(member.WarHeroInfos.Count == 0);
        // Goes through the places, not the heroes. With 2 heroes the places 0 and 1 are filled,
        // and the others get null and empty themselves.
        foreach (var (index, row) in Rect_TeamHeros.Children.Index())
            row.GetComponent<AllianceWarMemberTeamItemScript1>()!.SetData(member.WarHeroInfos.ElementAtOrDefault(index));
        ShowSide();
        ShowFight();
        ShowRest();
    }

    /// <summary>
    /// Any state other than Select clears the choice.
    /// </summary>
    public void SetToggleState(WarTeamItemState state)
    {
        Toggle_Item.IsOn = state == WarTeamItemState.Select;
        // The buttons must lie over the neighbours.
        if (Toggle_Item.IsOn)
            Transform.Parent!.SiblingIndex = Transform.Parent.Parent!.ChildCount - 1;
    }

    /// <summary>
    /// Hides the mark at once when the player gives up choosing a team, without waiting for new
    /// data. The next ShowFight sets it again from the member's status.
    /// </summary>
    public void HideFighting() => Rect_Fighting.SetActive(false);

    public void ShowEffectExplosion() => Play(Rect_Effect_Explosion, SoundType.MUSIC_ALLIANCE_WAR_BEHIT);

    public void ShowEffectRevive() => Play(Rect_Effect_Revive, SoundType.MUSIC_ALLIANCE_WAR_REVIVE);

    protected override void OnCreate()
    {
        base.OnCreate();
        AllianceModel.OnWarTap(GameButton_Attack, OnAttackClick);
        AllianceModel.OnWarTap(GameButton_Edit, static () => Window_EditTeamAllianceWar.Open(Window_EditTeamAllianceWar.Param.Defence));
        // Reads WarMemberInfo at the tap and not when the button is set up, so it opens the member
        // shown at that time.
        AllianceModel.OnWarTap(GameButton_Info, () => WindowManager.ShowWindow(WindowType.Window_AllianceWarPlayerInfo, WarMemberInfo));
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Runs while a rest is on show. The call that reaches 0 hides the time and sets
        // shownSeconds to 0, which ends the counting until SetData finds a new rest.
        if (shownSeconds > 0)
            ShowRest();
    }

    static void Play(SceneObject effect, int sound)
    {
        SoundManager.Instance.PlaySound(sound);
        // An earlier timer on this effect must end first. Left running after a second hit 1.5
        // seconds later, it would hide the new effect after half a second.
        Tween.StopOf(effect, complete: true);
        effect.SetActive(true);
        Tween.After(EffectSeconds, () => effect.SetActive(false), effect);
    }

    /// <summary>
    /// Everything that depends on the side, the stage of the war and whether this is the player.
    /// </summary>
    void ShowSide()
    {
        var (war, member) = (m_AllianceWarInfo, WarMemberInfo);
        var isEnemy = WarButtleInfo.CampType == CampType.Enemy;
        var isPreparing = war.WarStage == AllianceWarStage.BattleBefore;
        // Needs all four: an enemy, a raging war, a defender who isn't dead, and a player who
        // isn't just watching.
        GameButton_Attack.SceneObject.SetActive(isEnemy && war.IsRaging && !member.IsDeath && !war.Spectator);
        GameButton_Edit.SceneObject.SetActive(member.IsMySelf && isPreparing);
        Image_SelfBg.SetActive(member.IsMySelf);
        // The attacker belongs to the other side than this figure: an enemy is attacked by the
        // player's own side.
        Rect_Vs_Selsf.SetActive(isEnemy);
        Rect_Vs_Enemy.SetActive(!isEnemy);
        // The first match wins. A member who lacks heroes during the preparation gets frame 007
        // even if it is the player, whose usual frame is 005.
        Image_Bg.SetSprite(
            IconType.Alliance,
            isPreparing && member.IsHeroLack ? "Ui_alliance war_frame_007"
                : isEnemy ? "Ui_alliance war_frame_006"
                : member.IsMySelf ? "Ui_alliance war_frame_005"
                : "Ui_alliance war_frame_008"
        );
    }

    void ShowFight()
    {
        // Nothing is shown for a fight with the player's own id as TargetId, so the player's own
        // lock doesn't mark the figure.
        var isShown = m_AllianceWarInfo.WarStage == AllianceWarStage.BattleBegan && WarMemberInfo.TargetId != PlayerModel.Instance.ID;
        // InBattle and Locked exclude each other, so at most one of the two marks is visible.
        Rect_Vs.SetActive(isShown && WarMemberInfo.Status == WarStatus.InBattle);
        Rect_Fighting.SetActive(isShown && WarMemberInfo.Status == WarStatus.Locked);
        Text_Vs.ShowName(Rival?.Name);
        Text_Fighting.ShowName(Rival?.Name);
    }

    /// <summary>How long they still lie there.</summary>
    void ShowRest()
    {
        // A member who isn't Down counts as 0, whatever ResurgenceTime still says.
        var left = WarMemberInfo.Status == WarStatus.Down ? AllianceWarInfo.SecondsUntil(WarMemberInfo.ResurgenceTime) : 0;
        Rect_Time.SetActive(left > 0);
        // OnUpdate calls this far more often than the second changes, so the text is written just
        // for a new value.
        if (left != shownSeconds)
            Text_Time.Content = TimeHelper.ToTimeText4(left);
        shownSeconds = left;
    }

    void OnAttackClick()
    {
        // Rival is null when nobody known to the war attacks this member, or when the player does;
        // the attack may then start. With a rival, InBattle or Locked gives the first toast and
        // any other status the second.
        if (Rival == null)
            m_AttackCallback?.Invoke();
        else if (WarMemberInfo.Status is WarStatus.InBattle or WarStatus.Locked)
            Dialogs.Toast("alliance_war_attack_error_001");
        else
            Dialogs.Toast("alliance_war_attack_error_005");
    }
}
