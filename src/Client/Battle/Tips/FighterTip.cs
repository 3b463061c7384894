/// <summary>
/// All that a fighter carries at the moment when the player holds a finger on him. A section without content is left out, and a panel
/// that would not fit is drawn smaller.
/// </summary>
public abstract class FighterTip : Component
{
    protected static readonly Color Better = new(0.67f, 1, 0.2f);

    static readonly string[] IconList = ["red", "green", "blue", "purple", "gold"];
    static readonly Color enemyMinion = new(1, 0.5f, 0);
    static readonly Color ownMinion = new(0, 1, 0);

    public Text HeroNameText = null!;
    public Image RelutionImg = null!;
    public SceneObject RoundImage = null!;
    public Text RoundTxt = null!;
    public Text HpCurTxt = null!;
    public Transform Sections = null!;

    // Lines to copy; they lie outside the list.
    public SceneObject Title = null!;
    public TipBuffInfo SkillInfo = null!;
    public TipBuffInfo BuffInfo = null!;

    /// <summary>The title that the next line brings with it.</summary>
    string? section;

    protected BattleHuman Fighter { get; private set; } = null!;

    /// <summary>Hides the panel.</summary>
    public void SetPoolX() => SceneObject.SetActive(false);

    protected void Begin(BattleHuman fighter, string nameKey)
    {
        Fighter = fighter;
        SceneObject.SetActive(true);
        EngineUtil.ClearChildrenImmediate(Sections);
        HeroNameText.SetI18N(nameKey);
        RelutionImg.SetSprite(IconType.HeroTypeIcon, $"Icon_professional_{IconList[fighter.relation - 1]}");
        RoundImage.SetActive(fighter is BattleEnemy);
        RoundTxt.Content = $"{(fighter as BattleEnemy)?.round}";
        HpCurTxt.Content = $"{fighter.getHp() + fighter.getShieldHp()}/{fighter.getMaxHp()}";
    }

    /// <summary>Lists what heroes and monsters have alike, and puts the panel where it doesn't hide the fighter.</summary>
    protected void End(int family)
    {
        ListFamily(family);
        ListBuffs();
        ListMinions();
        ListResist();
        ListTalent();
        OnInitRealm();
        OnResetPos();
    }

    protected void Section(string title) => section = title;

    protected TipBuffInfo Line(IconType atlas, string icon, string text, int? rounds = null) =>
        Add(BuffInfo).Show(atlas, icon, text, rounds);

    protected void Line(string text) => Add(SkillInfo).Show(IconType.Buff, "", text);

    /// <summary>Null for a fighter without a power bar.</summary>
    protected ConfSkill? ActiveSkill => Fighter.getMaxPower() > 0 ? ConfSkill.Get(Fighter.GetSkillId()) : null;

    /// <param name="extraHurts">Whether the extra damage of a plain skill is told as damage, not as a rate.</param>
    protected void InitSkillInfo(ConfSkill skill, bool extraHurts)
    {
        if (skill.skillType is not (SkillType.Growing or SkillType.ByChance or SkillType.ByBars))
        {
            ListImpacts(ImpactSet.Of(skill, 1), extraHurts);
            return;
        }

        Line(IconType.Buff, "", TextOf(skill.skillDes.FirstOrDefault())).BuffImage.Enabled = false;
        for (var level = 1; level <= 3; level++)
        {
            Section(TextOf(skill.skillDes.ElementAtOrDefault(level)) + (level == ActiveLevel(skill) ? TextOf("skill_note_active") : ""));
            ShowSection();
            ListImpacts(ImpactSet.Of(skill, level), extraHurts: false);
        }
    }

    static IEnumerable<ConfImpact> Described(ImpactSet impacts) =>
        ConfImpact.All([.. impacts.EnemyImpacts, .. impacts.FriendImpacts]).Where(static impact => impact.impactDes != "");

    int ActiveLevel(ConfSkill skill) =>
        skill.skillType switch
        {
            SkillType.Growing => Math.Min(Fighter.GetUseSkillTime(), 3),
            SkillType.ByBars => Fighter.GetStackLevel(),
            _ => 0,
        };

    void ListImpacts(ImpactSet impacts, bool extraHurts)
    {
        foreach (var impact in Described(impacts))
            Line(TextOf(impact.impactDes, [.. ImpactNumbers.InBattle(impact, Fighter.getSkillLevel(), Fighter.getAtk(), extraHurts)]));
    }

    IEnumerable<BattleBuff> ToldBuffs(bool ofFamily) =>
        Fighter
            .getBuffs()
            .Where(buff =>
                buff.conf is { buffTip: not "", hide: not 1 } row && row.buffType == BattleConstants.BUFF_TYPE_FAMILY == ofFamily
            );

    void ListFamily(int family)
    {
        var model = CurrentBattle.Model;
        var members = Fighter.IsEnemy ? model.CheckEnemyFamilyNum(family) : model.CheckHeroFamilyNum(family);
        Section(TextOf("battle_tips_family_title"));
        foreach (var buff in ToldBuffs(ofFamily: true))
            Line(IconType.Talent, buff.getIcon(), buff.GetDesc(Fighter) + TextOf("family_tip_battle_member_count", members));
    }

    void ListBuffs()
    {
        Section(TextOf("battle_tips_buff_title"));
        foreach (var buff in ToldBuffs(ofFamily: false))
        {
            var lasts = buff.conf.buffType == BattleConstants.BUFF_TYPE_REALM || buff.conf.hide == 2;
            var left = buff.IsStacked ? $"{buff.AddNumber}/{buff.conf.data1}" : $"{buff.GetRound()}";
            Line(IconType.Buff, buff.getIcon(), buff.GetDesc(Fighter) + (lasts ? "" : TextOf("battle_tips_turnleft", left)));
        }
    }

    void ListMinions()
    {
        Section(TextOf("battle_tips_minion_title"));
        foreach (var minion in Fighter.GetMinionList())
        {
            var rounds = minion.Config.turnNum < 1 ? (int?)null : minion.GetRound();
            var line = Line(IconType.Buff, minion.Config.icon, $"{minion.getHp()}/{minion.getMaxHp()}", rounds);
            line.BuffDesText.Color = Fighter.IsEnemy ? enemyMinion : ownMinion;
        }
    }

    void ListResist()
    {
        Section(TextOf("battle_tips_resist_title"));
        if (Fighter.GetResistBuffs() is [var resist, ..])
        {
            var rounds = Fighter.IsbuffsResistRoundSkill < 1 ? (int?)null : resist.GetResistSkillRound();
            Line(IconType.Buff, resist.conf.buffIcon, TextOf(resist.conf.impactDes), rounds);
        }
    }

    void ListTalent()
    {
        if (ConfSkill.Get(Fighter.TalentsSkillId) is not { } talent || Described(ImpactSet.Of(talent, 1)).LastOrDefault() is not { } impact)
            return;

        var chance = ImpactNumbers.At(impact.talentRate, Fighter.TalentsSkillLv);
        var value = ImpactNumbers.InBattle(impact, Fighter.getSkillLevel(), Fighter.getAtk(), extraHurts: false)[0];
        Section(TextOf(talent.name));
        Line(IconType.Talent, talent.icon, TextOf(impact.impactDes, chance, value));
    }

    void OnInitRealm()
    {
        if (ConfRealm.Get(Fighter.RealMId) is not { } realm || ConfSkill.Get(realm.activeSkill) is not { } skill)
            return;

        if (Described(ImpactSet.Of(skill, 1)).LastOrDefault() is not { } impact)
            return;

        var members = Fighter.IsEnemy ? CurrentBattle.Model.CheckEnemyRealmNum(realm.sn) : CurrentBattle.Model.CheckHeroRealmNum(realm.sn);
        var level = BattleModel.RealmConfDic[Math.Clamp(members, 1, BattleModel.RealmConfDic.Count)];
        var text = TextOf(impact.impactDes, [.. ImpactNumbers.OfRealm(impact, level, Fighter.getAtk())]);
        var isByLevel = impact.type != ImpactType.SUMMON_MINION_RATE && ImpactNumbers.IsFixed(impact);
        Section(TextOf("battle_tips_realm_title") + TextOf(realm.name));
        Line(IconType.Talent, realm.icon, text + TextOf("realm_tips_numbers", isByLevel ? level : members));
    }

    TipBuffInfo Add(TipBuffInfo line)
    {
        ShowSection();
        return line.CopyTo(Sections);
    }

    void ShowSection()
    {
        if (section == null)
            return;

        var title = Title.Copy(Sections);
        title.SetActive(true);
        title.GetComponent<Text>()!.Content = section;
        section = null;
    }

    /// <summary>A hero's tip stands on the cards; an enemy's hangs below the stage and grows over it only if it must.</summary>
    void OnResetPos()
    {
        const float Top = 840;
        const float AboveCards = -640;
        const float BelowStage = 90;
        const float Bottom = -940;

        section = null;
        Layout.Rebuild(Transform);
        var floor = Fighter.IsEnemy ? Bottom : AboveCards;
        var scale = Math.Min((Top - floor) / Transform.Size.Y, 1);
        Transform.SetScale(scale);
        Transform.SetAnchorPositionY(Fighter.IsEnemy ? Math.Max(BelowStage - Transform.Size.Y * scale, floor) : floor);
    }
}
