/// <summary>A fighter on the war's map, with his five defenders. Chosen, he shows what can be done with him.</summary>
public class AllianceWarMemberItemScript : HomeScreenElement
{
    const float EffectSeconds = 2;

    public Image Image_Bg = null!;
    public PlayerBadge badge = null!;
    public Image Image_Online = null!;
    public Text Text_Name = null!;
    public Transform Rect_TeamHeros = null!;
    public SceneObject Rect_TeamEmpty = null!;
    public Image stateIcon = null!;
    public Text Text_State = null!;
    public SceneObject Rect_Select = null!;
    public Text Text_Power = null!;
    public Text Text_Energy = null!;
    public GameButton GameButton_Attack = null!;
    public GameButton GameButton_Edit = null!;
    public GameButton GameButton_Info = null!;
    public SceneObject Rect_Effect_Explosion = null!;
    public SceneObject Rect_Effect_Revive = null!;

    public WarMemberInfo? Member { get; private set; }

    public Action? Attack { get; set; }

    protected override bool IsDownEvent => false;

    static AllianceWarData War => AllianceModel.Instance.War;

    public void SetData(WarMemberInfo member)
    {
        Member = member;
        var isEnemy = member.Side.CampType == CampType.Enemy;
        var isPreparing = War.WarStage == AllianceWarStage.BattleBefore;
        Image_Bg.Tint(
            isPreparing && member.IsHeroLack ? "#55506E"
            : isEnemy ? "#8E1F30"
            : member.IsMySelf ? "#B86A0C"
            : "#1F5E8C"
        );
        badge.Show(member.Look with { Level = 0 });
        Image_Online.SetSprite(IconType.Alliance, member.IsOnline ? "Ui_alliance war_frame_023" : "Ui_alliance war_frame_022");
        Text_Name.Content = member.Name;
        Text_Power.Content = $"{member.TeamPower}";
        Text_Energy.Content = $"{member.Energy}";
        GameButton_Attack.SceneObject.SetActive(isEnemy && War.IsRaging && !member.IsDeath && !War.Spectator);
        GameButton_Edit.SceneObject.SetActive(member.IsMySelf && isPreparing);
        Rect_TeamEmpty.SetActive(member.WarHeroInfos.Count == 0);
        for (var i = 0; i < Rect_TeamHeros.ChildCount; i++)
            ShowHero(Rect_TeamHeros.GetChild(i), member.WarHeroInfos.ElementAtOrDefault(i));
        ShowState();
    }

    /// <summary>Who is at him, or how long he still lies.</summary>
    public void ShowState()
    {
        var left = Member!.Status == WarStatus.Down ? AllianceWarData.SecondsUntil(Member.ResurgenceTime) : 0;
        var isTaken = Member.IsTaken && War.WarStage == AllianceWarStage.BattleBegan;
        Text_State.Transform.Parent!.SceneObject.SetActive(isTaken || left > 0);
        if (!isTaken && left <= 0)
            return;
        Text_State.Content = isTaken ? War.Member(Member.TargetId)?.Name ?? "" : TimeHelper.ToTimeText4(left);
        stateIcon.SceneObject.SetActive(isTaken);
        stateIcon.Tint(Member.Status == WarStatus.InBattle ? "#F65356" : "#A79CC8");
    }

    public void SetSelected(bool isSelected)
    {
        Rect_Select.SetActive(isSelected);
        if (isSelected)
            Transform.SiblingIndex = Transform.Parent!.ChildCount - 1;
    }

    public void ShowEffectExplosion() => Play(Rect_Effect_Explosion, SoundType.MUSIC_ALLIANCE_WAR_BEHIT);

    public void ShowEffectRevive() => Play(Rect_Effect_Revive, SoundType.MUSIC_ALLIANCE_WAR_REVIVE);

    protected override void OnCreate()
    {
        base.OnCreate();
        OnTap(GameButton_Attack, () => Attack?.Invoke());
        OnTap(GameButton_Info, () => WindowManager.ShowWindow(WindowType.Window_AllianceWarPlayerInfo, Member));
        OnTap(GameButton_Edit, static () =>
            WindowManager.ShowWindow(WindowType.Window_EditTeamAllianceWar, Window_EditTeamAllianceWar.Param.Defence)
        );
    }

    static void OnTap(GameButton button, Action action) =>
        button.onEnableClick.Add(() =>
        {
            if (!AllianceModel.Instance.WarCloseTip())
                action();
        });

    static void ShowHero(Transform place, WarHeroInfo? hero)
    {
        place.Bind<SceneObject>("Content").SetActive(hero != null);
        if (hero == null)
            return;
        var kind = hero.HeroData.ConfHero;
        var ground = place.Bind<Image>("Content/Ground");
        var icon = place.Bind<Image>("Content/Icon");
        place.Bind<Image>("Content/Hp/Fill").FillAmount = hero.HpShare;
        if (hero.CurHp > 0)
        {
            ground.SetSprite(IconType.HeroFrame, ConfRelation.Get(kind.relation)!.avatarBg);
            icon.SetSprite(IconType.HeroIcon, kind.icon);
        }
        else
        {
            ground.SetSprite(IconType.Alliance, "Ui_alliance war_frame_002");
            icon.SetSprite(IconType.Alliance, "Ui_alliance war_frame_001");
        }
    }

    static void Play(SceneObject effect, int sound)
    {
        SoundManager.Instance.PlaySound(sound);
        Tween.StopOf(effect, complete: true);
        effect.SetActive(true);
        Tween.To(static () => 0f, static _ => { }, 1f, EffectSeconds, effect).OnComplete(() => effect.SetActive(false));
    }
}
