/// <summary>The tip of a hero, on either side.</summary>
public class HeroTip : FighterTip
{
    /// <summary>The stars' distance from the right edge, where an enemy has his countdown.</summary>
    const float BesideCountdown = -108;

    static readonly Color worse = new(0.96f, 0.33f, 0.33f);

    public Transform StarList = null!;
    public Text AtkTotalTxt = null!;
    public Text AtkCurTxt = null!;
    public Text DefendTotalTxt = null!;
    public Text DefendCurTxt = null!;

    public void OnUpdate(BattleHeroData hero) => Show(hero, hero.confHero);

    public void OnUpdateEnemy(BattleEnemy enemy) => Show(enemy, enemy.confHero!);

    /// <summary>
    /// Shows the plain value and, beside it, what the buffs change.
    /// </summary>
    static void ShowValue(Text total, Text change, int own, int buffed)
    {
        total.Content = $"{own}";
        // The format has a part each for gain, loss and zero: 100 buffed to 120 gives +20, 100
        // lowered to 85 gives -15, and an unchanged value shows nothing.
        change.Content = (buffed - own).ToString("+0;-0;''", System.Globalization.CultureInfo.InvariantCulture);
        change.Color = buffed > own ? Better : worse;
    }

    /// <summary>
    /// Begin sets the fighter and clears the list, so it precedes the sections; End adds the shared
    /// ones and places the panel.
    /// </summary>
    void Show(BattleHuman fighter, ConfHero row)
    {
        Begin(fighter, row.name);
        // The star objects are fixed children, so a row with 3 stars shows those at index 0 to 2
        // and hides the rest.
        foreach (var (index, star) in StarList.Children.Index())
            star.SceneObject.SetActive(index < row.star);
        StarList.SetAnchorPositionX(fighter.IsEnemy ? BesideCountdown : 0);

        ShowValue(AtkTotalTxt, AtkCurTxt, fighter.getAtk(), BattleUtils.getAtk(fighter, false, true, null));
        ShowValue(DefendTotalTxt, DefendCurTxt, fighter.getDef(), BattleUtils.getDef(fighter, false, 0));
        ListSkill();
        ListArtifact();
        End(row.family);
    }

    void ListSkill()
    {
        if (ActiveSkill is not { } skill)
            return;
        Section(TextOf("battle_tips_skill_title"));
        // The skill's level is passed where other lines carry their rounds, which is why RoundText
        // is coloured below.
        var name = Line(IconType.HeroSkillIcon, skill.icon, $"<b>{TextOf(skill.name)}</b>", Fighter.getSkillLevel());
        name.RoundText.Color = Fighter.IsAddEquipmentSkillLevel() ? Better : Color.White;
        InitSkillInfo(skill, extraHurts: false);
    }

    void ListArtifact()
    {
        if (Fighter.GetEquipmentSData() is not { ConfArtifacts: var artifact } worn)
            return;
        int[] skills = [artifact.skill1, artifact.skill2, artifact.skill3, artifact.skill4];
        Section(TextOf("battle_tips_artifact_title"));
        // The rank is applied before missing rows are dropped: at rank 2 only skill1 and skill2
        // count, and a gap among them doesn't bring skill3 forward.
        foreach (var skill in skills.Take(worn.Rank).Select(ConfArtifactSkill.Get).OfType<ConfArtifactSkill>())
            Line(IconType.Buff, skill.buffIcon, EquipmentSData.GetDesc(skill));
    }
}
