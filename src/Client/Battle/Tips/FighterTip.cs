/// <summary>
/// All that a fighter carries at the moment when the player holds a finger on him. A section without content is left out, and a panel
/// that would not fit is drawn smaller.
/// </summary>
public abstract class FighterTip : Component
{
    protected static readonly Color Better = new(0.67f, 1, 0.2f);

    public Text HeroNameText = null!;
    public Image RelutionImg = null!;
    public SceneObject RoundImage = null!;
    public Text RoundTxt = null!;
    public Text HpCurTxt = null!;
    public Transform Sections = null!;

    // Lines to copy; they lie outside the list.
    public SceneObject Title = null!;
    public TipSkillInfo SkillInfo = null!;
    public TipSkillInfoList3 SkillLevel = null!;
    public TipMinionInfo MinionItem = null!;
    public TipBuffInfo BuffInfo = null!;

    /// <summary>The title that the next line brings with it.</summary>
    string? section;

    /// <summary>
    /// Set by Begin and read by nearly everything below, so Begin has to run before any line is
    /// added.
    /// </summary>
    protected BattleHuman Fighter { get; private set; } = null!;

    /// <summary>Null for a fighter without a power bar.</summary>
    protected ConfSkill? ActiveSkill => Fighter.getMaxPower() > 0 ? ConfSkill.Get(Fighter.GetSkillId()) : null;

    /// <summary>Hides the panel.</summary>
    public void SetPoolX() => SceneObject.SetActive(false);

    /// <summary>
    /// First half of filling the panel: a subclass calls this, adds its own sections, then calls
    /// End. The panel is reused, so the lines of the previous fighter are cleared first.
    /// </summary>
    protected void Begin(BattleHuman fighter, string nameKey)
    {
        Fighter = fighter;
        SceneObject.SetActive(true);
        EngineUtil.ClearChildrenImmediate(Sections);
        HeroNameText.SetI18N(nameKey);
        RelutionImg.SetSprite(IconType.HeroTypeIcon, $"Icon_professional_{Elements.ColourOf(fighter.relation)}");
        RoundImage.SetActive(fighter is BattleEnemy);
        RoundTxt.Content = $"{(fighter as BattleEnemy)?.round}";
        HpCurTxt.Content = $"{fighter.getHp() + fighter.getShieldHp()}/{fighter.getMaxHp()}";
        // A title still pending from an earlier fighter would otherwise land above the countdown,
        // which stands without one.
        section = null;
        // A ready skill takes precedence over the countdown, and an enemy whose round is 0 without
        // being ready gets neither line.
        if (fighter is BattleEnemy { IsSkillReady: true })
            Line(TextOf("battle_tips_skill_ready"));
        else if (fighter is BattleEnemy { round: > 0 } enemy)
            Line(TextOf("battle_tips_countdown", enemy.round));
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
        // Has to come last, as it measures the height of the finished list.
        OnResetPos();
    }

    /// <summary>
    /// Only remembers the title. It is copied when the next line is added, and a following call
    /// replaces it, which is how an empty section leaves no trace.
    /// </summary>
    protected void Section(string title) => section = title;

    protected TipBuffInfo Line(IconType atlas, string icon, string text, int? rounds = null) =>
        Add(BuffInfo).Show(atlas, icon, text, rounds);

    protected void Line(string text) => Add(SkillInfo).SkillDes.Content = text;

    /// <param name="extraHurts">Whether the extra damage of a plain skill is told as damage, not as a rate.</param>
    protected void InitSkillInfo(ConfSkill skill, bool extraHurts)
    {
        // These three types get one general description and then a line for each level from 1 up;
        // any other skill gets a line for each described impact.
        if (skill.skillType is not (SkillType.Growing or SkillType.ByChance or SkillType.ByBars))
        {
            foreach (var impact in TipSkillInfo.Described(ImpactSet.Of(skill, 1)))
                Add(SkillInfo).Show(impact, Fighter, extraHurts);
            return;
        }
        Line(IconType.Buff, "", TextOf(skill.skillDes.FirstOrDefault()));
        for (var level = 1; level <= TipSkillInfoList3.Levels; level++)
            Add(SkillLevel).Init(skill, level, Fighter);
    }

    /// <summary>
    /// Null when the skill has no described impact; the callers then leave their section out.
    /// </summary>
    static ConfImpact? LastDescribed(ConfSkill skill) => TipSkillInfo.Described(ImpactSet.Of(skill, 1)).LastOrDefault();

    /// <summary>
    /// Leaves out buffs with an empty tip or with hide set to 1. The last condition reads as (is a
    /// family buff) == ofFamily, so each remaining buff falls into exactly one of the two lists.
    /// </summary>
    IEnumerable<BattleBuff> ToldBuffs(bool ofFamily) =>
        Fighter
            .getBuffs()
            .Where(buff =>
                buff.conf is { buffTip: not "", hide: not 1 } row && row.buffType == BattleConstants.BUFF_TYPE_FAMILY == ofFamily
            );

    void ListFamily(int family)
    {
        var model = CurrentBattle.Model;
        // Members are counted on the fighter's own side.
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
            // Realm buffs and those with hide set to 2 are told without a remaining count.
            var lasts = buff.conf.buffType == BattleConstants.BUFF_TYPE_REALM || buff.conf.hide == 2;
            // A stacked buff shows its stacks against data1, such as 2/5, in place of the rounds
            // left.
            var left = buff.IsStacked ? $"{buff.AddNumber}/{buff.conf.data1}" : $"{buff.GetRound()}";
            Line(IconType.Buff, buff.getIcon(), buff.GetDesc(Fighter) + (lasts ? "" : TextOf("battle_tips_turnleft", left)));
        }
    }

    void ListMinions()
    {
        Section(TextOf("battle_tips_minion_title"));
        foreach (var minion in Fighter.GetMinionList())
            Add(MinionItem).Show(minion);
    }

    void ListResist()
    {
        Section(TextOf("battle_tips_resist_title"));
        // Only the first resist buff is told, and its rounds only if the fighter's count is at
        // least 1.
        if (Fighter.GetResistBuffs() is [var resist, ..])
        {
            var rounds = Fighter.IsbuffsResistRoundSkill < 1 ? (int?)null : resist.GetResistSkillRound();
            Line(IconType.Buff, resist.conf.buffIcon, TextOf(resist.conf.impactDes), rounds);
        }
    }

    void ListTalent()
    {
        if (ConfSkill.Get(Fighter.TalentsSkillId) is not { } talent || LastDescribed(talent) is not { } impact)
            return;
        // The chance follows the talent's own level, while the value below follows the level of
        // the fighter's skill.
        var chance = ImpactNumbers.At(impact.talentRate, Fighter.TalentsSkillLv);
        var value = ImpactNumbers.InBattle(impact, Fighter.getSkillLevel(), Fighter.getAtk(), extraHurts: false)[0];
        Section(TextOf(talent.name));
        Line(IconType.Talent, talent.icon, TextOf(impact.impactDes, chance, value));
    }

    void OnInitRealm()
    {
        if (ConfRealm.Get(Fighter.RealMId) is not { } realm || ConfSkill.Get(realm.activeSkill) is not { } skill)
            return;
        if (LastDescribed(skill) is not { } impact)
            return;
        var members = Fighter.IsEnemy ? CurrentBattle.Model.CheckEnemyRealmNum(realm.sn) : CurrentBattle.Model.CheckHeroRealmNum(realm.sn);
        // Keeps the lookup within the levels that exist: with 3 of them, 5 members use level 3 and
        // 0 members use level 1. The text still tells the true number of members.
        var level = BattleModel.RealmConfDic[Math.Clamp(members, 1, BattleModel.RealmConfDic.Count)];
        var text = TextOf(impact.impactDes, [.. ImpactNumbers.OfRealm(impact, level, Fighter.getAtk())]);
        Section(TextOf("battle_tips_realm_title") + TextOf(realm.name));
        Line(IconType.Talent, realm.icon, $"{TextOf($"realm_when_{realm.active}")}\n{text}{TextOf("realm_tips_numbers", members)}");
    }

    T Add<T>(T line)
        where T : Component
    {
        // The title must be copied before the line, because the order of copying is the order in
        // the list.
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
        // Cleared once shown, so further lines of the section don't repeat the title.
        section = null;
    }

    /// <summary>A hero's tip stands on the cards; an enemy's hangs below the stage and grows over it only if it must.</summary>
    void OnResetPos()
    {
        const float Top = 840;
        const float AboveCards = -640;
        const float BelowStage = 90;
        const float Bottom = -940;

        // Drops the title of a last section that got no line.
        section = null;
        // The height read below is that of the new lines only after the layout has been rebuilt.
        Layout.Rebuild(Transform);
        var floor = Fighter.IsEnemy ? Bottom : AboveCards;
        // Shrinks but never enlarges. A hero has 840 + 640 = 1480 of room, so a panel 1850 high is
        // drawn at 0.8; an enemy has 1780.
        var scale = Math.Min((Top - floor) / Transform.Size.Y, 1);
        Transform.SetScale(scale);
        // The position is reckoned as the lower edge. An enemy's panel 500 high goes to 90 - 500 =
        // -410; one 1200 high would reach -1110, is held at -940 and so rises above the line at
        // 90.
        Transform.SetAnchorPositionY(Fighter.IsEnemy ? Math.Max(BelowStage - Transform.Size.Y * scale, floor) : floor);
    }
}
