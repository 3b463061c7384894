/*
 * Compares the battle's views with the model and words each difference as a fault. Faults checks
 * the counts, items, gauges and tiles first, then walks the cards and figures; each goes through
 * LookAtUnit for what both kinds share, and from there to health and power. The checks end in Same
 * for exact values or Near for measured ones, which add to one shared list and put the current
 * name in front. That name must therefore be set before the checks that it belongs to.
 */
namespace Kettlehelm.Journeys;

/// <summary>Holds what the battle's screen draws against what the rules know.</summary>
sealed class FieldEye(BattleModel field, SceneObject screen, LevelSkills levelSkills)
{
    const float ColumnWidth = 1039 / 7f;
    const float Leeway = 0.002f;

    /// <summary>A bar of power that isn't full never looks full.</summary>
    const float NearlyFull = 0.95f;

    /// <summary>As much of a gauge's track as its steps use.</summary>
    const float Steps = 216 / 285f;

    /// <summary>
    /// Faults hands out this very list and clears it on the next call, so a caller who wants to
    /// keep a result must copy it.
    /// </summary>
    readonly List<string> faults = [];
    string whose = "";

    public List<string> Faults()
    {
        faults.Clear();
        whose = "The field";
        var cards = screen.GetComponentsBelow<BattleHero>();
        var figures = screen.GetComponentsBelow<EnemyItem>();
        Same("the number of cards", cards.Count, field.GetAllHerosData_Unnull().Count);
        Same("the number of figures", figures.Count, field.enemies.Count);
        // Slots and buttons are paired by order alone. A button with hidden contents reads as
        // empty, which is what Count gives for a slot without an item.
        foreach (var (slot, button) in field.items.Zip(screen.GetComponentsBelow<BattleItem>()))
            Same($"item {slot.position}", button.Contents.SceneObject.ActiveSelf ? button.itemAmountLabel.Content : "", Count(slot));

        // LookAtGauge takes the first gauge of its type, so it is called only while the rules have
        // that gauge in play.
        if (field.AllianceSkillId > 0)
            LookAtGauge<AllianceSkillSlider>("the war's gauge", field.curAllianceSkillPower, BattleModel.AllianceSkillMaxPower);
        if (levelSkills.Round > 0)
        {
            LookAtGauge<S2SkillSlider>("the level's gauge", field._s2CurPower, levelSkills.Turns);
            Same("the level's countdown", screen.GetComponentsBelow<S2SkillSlider>()[0].LeftAcount.Content, $"{field._s2CurPower}");
        }
        // A missing tile or sprite compares as null and isn't counted as plain. With the setting
        // on, no plain tile may remain; with it off, at least one must be there.
        var plain = SysModel.Instance.cellArr.Count(static tile => tile?.jewel.Sprite?.Name.EndsWith("_sm") == false);
        Same("whether all tiles carry marks", plain == 0, PlayerModel.Instance.ColorBlindnessSetting);

        foreach (var card in cards)
            LookAt(card, card.hero!);
        foreach (var figure in figures)
            LookAt(figure, figure.enemyData);

        return faults;
    }

    /// <summary>
    /// A fighter at zero health who isn't yet dead is neither alive here nor fallen below.
    /// </summary>
    static bool IsAlive(BattleHuman fighter) => fighter is { dead: false, hp: > 0 };

    /// <summary>Whoever has yet to cast a last skill still stands as a ghost.</summary>
    static bool HasFallen(BattleHuman fighter) => fighter is { dead: true, IsTriggerActiveSkill3: false };

    static bool IsMarked(Transform point) =>
        point.SceneObject.ActiveInScene && point.Children.Any(static mark => mark.SceneObject.ActiveSelf);

    void LookAtGauge<T>(string what, int held, int most)
        where T : SkillGauge
    {
        var gauge = screen.GetComponentsBelow<T>()[0];
        // A full gauge fills its whole track, any other only the part with steps: 5 of 10 gives
        // 0.758 * 0.5, about 0.379. Testing for equality first also keeps 0 of 0 from being
        // divided.
        var share = held == most ? 1 : Steps * held / most;
        Near(what, FighterBar.ShareOf(gauge.SliderValueImg), share);
        Near($"{what} behind", FighterBar.ShareOf(gauge.SliderValueBlackImg), share);
    }

    void LookAt(BattleHero card, BattleHeroData hero)
    {
        // Goes first because it sets the name under which the checks below report.
        LookAtUnit(card, hero, card.hpUI);
        Same("the glow", IsMarked(card.GlowPoint), IsAlive(hero) && hero.isFullPower());
        foreach (var light in card.ReadyLights)
            Same($"the light {light.Name}", light.ActiveInScene, IsAlive(hero) && hero.IsReadyToCast);

        // A quarter itself still counts: of 1000, the frame is due at 250 and not at 251.
        Same("the red frame", card.LowHealth.ActiveSelf, IsAlive(hero) && !hero.IsReviveGhost && hero.hp <= hero.getMaxHp() / 4f);
        Same("the grey portrait", card.heroImage.Material != null, HasFallen(hero));
        // A dead hero with a last skill to cast must be pale, and turns grey only once HasFallen
        // is true.
        Same("the pale portrait", card.heroImage.Color.A < 1, hero.IsGhost || hero.IsGhost_Skill || hero.dead && !HasFallen(hero));
    }

    void LookAt(EnemyItem figure, BattleEnemy enemy)
    {
        // Decides both which bar is read and, further down, which text must hold the word of a
        // stun.
        var isBig = enemy.Boss() == 2;
        LookAtUnit(figure, enemy, isBig ? figure.hpBossLabel : figure.hpLabel);
        Same("the body", figure.Body.npcGroup.SceneObject.ActiveSelf, !HasFallen(enemy));
        // The target's mark makes way for those of an item.
        var isTarget = field.getSelectedTarget() == enemy && field.itemChoose is not { IsForEnemies: true };
        Same("the target's mark", IsMarked(figure.TargetPoint), isTarget);
        var isAlive = IsAlive(enemy);
        Same("the boss's light", IsMarked(figure.AuraPoint), isAlive && enemy.boss);
        Same("the weak point", figure.WeakPoint.SceneObject.ActiveSelf, isAlive && enemy.CurWeakPointX > 0);
        Same("the countdown", figure.roundGroup.SceneObject.ActiveInScene, isAlive && (enemy.IsSkillReady || enemy.round > 0));
        // What follows is expected only of the living; for the others, the lines above have
        // already asked that the lights and the countdown be off.
        if (!isAlive)
            return;
        // The label is compared even while its group is hidden, so at round 0 without a ready
        // skill it must read "0".
        Same("the countdown", figure.roundGroup.roundLabel.Content, enemy.IsSkillReady ? "S" : $"{enemy.round}");
        Same("the warning", figure.roundGroup.Hot.ActiveSelf, enemy.IsAboutToAct);
        Same("the mark of an element", figure.ElementCounterBuff.SceneObject.ActiveSelf, enemy.ElementMark != "");
        var stun = isBig ? figure.hpBossLabel.CenterText : figure.StunText;
        Same("the word of a stun", stun.Content, enemy.IsWeaked ? TextOf(BattleConstants.BATTLE_TEXT_STUNNED) : "");
        // A figure on columns 3 and 4 averages 3.5 and belongs half a column left of the middle,
        // at about -74.
        Near("the place", figure.Transform.AnchoredPosition.X, MiddleOf((float)enemy.positionX.Average()), leeway: 1);
        // MiddleOf counts from 1, hence the added one: a value of 3 means column 4, whose place is
        // 0. The mark's position is first turned into the screen's own space.
        if (enemy.CurWeakPointX > 0)
            Near("the weak point", screen.Transform.ToLocal(figure.WeakPoint.Position).X, MiddleOf(enemy.CurWeakPointX + 1), leeway: 1);
    }

    void LookAtUnit(BattleUnitView view, BattleHuman fighter, FighterBar bar)
    {
        whose = $"{fighter}";
        Same("the mark of the own element", view.Image_ColorBlindness.SceneObject.ActiveSelf, PlayerModel.Instance.ColorBlindnessSetting);
        LookAtHealth(fighter, bar);
        // The power of the dead isn't judged, while their health must still be drawn as empty.
        if (!fighter.dead)
            LookAtPower(fighter, bar);
        Same("the taunt", IsMarked(view.TauntPoint), IsAlive(fighter) && fighter.GetBuffWithType(ImpactType.TAUNT_BUFF) != null);
        var isOffered = field.itemChoose is { IsForBoard: false } && field.ItemTargets.Contains(fighter);
        Same("the frame of an item's target", view.itemChooseGroup.ActiveSelf, isOffered);
        // Each side is flattened into one string, so a wrong icon, number, order or count shows up
        // in a single comparison. Read and Tell must therefore format alike.
        Same("the row of buffs", Row<BuffImage>(view.buffGroup, Read), Row(fighter.ShownBuffs, Tell));
        Same("the row of minions", Row<MinionObj>(view.MinionGroup, Read), Row(fighter.MinionList, Tell));
    }

    void LookAtHealth(BattleHuman fighter, FighterBar bar)
    {
        // The bar is scaled to the larger maximum. With 400 health, a maximum of 800 and a real
        // one of 1000, it must show 0.4 and the cut-off end must be visible.
        var (most, uncut) = (fighter.getMaxHp(), Math.Max(fighter.getMaxHp(), fighter.GetRealMaxHp()));
        var isEmpty = fighter.dead || fighter.IsReviveGhost;
        var health = isEmpty ? 0 : fighter.hp;
        Near("the health", FighterBar.ShareOf(bar.HpImage), (float)health / uncut);
        Near("the ghost of the health", FighterBar.ShareOf(bar.HpGhost), (float)health / uncut);
        Same("the end that is cut off", bar.CutBlock.Enabled, most < uncut);
        // A boss's number goes through float with seven significant digits, so 12345678 is
        // expected as 1.234568E+07; other bars show the plain whole number.
        if (bar.HpText is { } number)
            Same("the number of the health", number.Content, bar is HpBossUI ? $"{(float)health:G7} / {(float)most:G7}" : $"{health}");
        // A shield larger than the scale is capped at a full bar.
        if (bar is HpUI small)
            Near("the shield", FighterBar.ShareOf(small.ShieldImage), isEmpty ? 0 : Math.Min((float)fighter.shieldHp / uncut, 1));
    }

    void LookAtPower(BattleHuman fighter, FighterBar bar)
    {
        var most = fighter.maxPower;
        Same("the track of the power", bar.PowerTrack.ActiveSelf, most > 0);
        // Without a maximum there is nothing to fill, and the divisions below would fail on zero.
        if (most == 0)
            return;
        LookAtStack("the power", bar.PowerImage, fighter.power, most);
        Same("the grey power", bar.PowerImage.Material != null, fighter.IsSiliceUI || fighter.IsReviveGhost);
        if (bar is not HpUI small)
            return;
        Same("the golden power", small.PowerFullImage.SceneObject.ActiveSelf, fighter.IsFullPowerMax() && !fighter.IsReviveGhost);
        if (fighter.ManaStack == 1)
            return;
        LookAtStack("the second power", small.PowerImage2, fighter.power2, most);
        LookAtStack("the third power", small.PowerImage3, fighter.power3, most);
        // Whole division over the pooled power: 100, 100 and 40 with a maximum of 100 make 2, so
        // "x2". Below one full bar the text must be empty.
        var full = (fighter.power + fighter.power2 + fighter.power3) / most;
        Same("the number of full bars", small.Text_PowerStack.Content, full > 0 ? $"x{full}" : "");
    }

    void LookAtStack(string what, Image drawn, int power, int most)
    {
        var (share, held) = (FighterBar.ShareOf(drawn), (float)power / most);
        // A bar drawn short of its value may stop at NearlyFull, but no lower. For 98 of 100, both
        // 0.98 and 0.95 pass, while 0.9 is reported against 0.95. A full bar must show 1.
        Near(what, share, held < 1 && share < held ? Math.Min(held, NearlyFull) : held);
    }

    static string Count(BattleItemSlot slot) => slot.sn == 0 ? "" : $"×{slot.amount}";

    static string Read(BuffImage icon) =>
        $"{icon.Image_BuffImage.Sprite?.Name} {(icon.Text_RoundText.SceneObject.ActiveSelf ? icon.Text_RoundText.Content : "")}";

    static string Tell(BattleBuff buff) => $"{buff.getIcon()} {(buff.IsStacked ? buff.AddNumber : "")}";

    /// <summary>
    /// Takes whichever of the two bars is switched on, and rounds to whole percents as Tell does,
    /// so smaller differences can vanish.
    /// </summary>
    static string Read(MinionObj minion)
    {
        var bar = minion.HeroHpImage.SceneObject.ActiveSelf ? minion.HeroHpImage : minion.EnemyHpImage;
        return $"{minion.BodyImage.Sprite?.Name} {FighterBar.ShareOf(bar):0%}";
    }

    static string Tell(BattleMinionData minion) => $"{minion.Config.icon} {(float)minion.hp / minion.getMaxHp():0%}";

    /// <summary>
    /// Hidden children are left out, and each visible one must carry the component, since the
    /// reader gets it unchecked.
    /// </summary>
    static string Row<T>(Transform row, Func<T, string> read)
        where T : Component =>
        Row(row.Children.Where(static child => child.SceneObject.ActiveSelf), child => read(child.GetComponent<T>()!));

    static string Row<T>(IEnumerable<T> row, Func<T, string> tell) => string.Join(", ", row.Select(tell));

    /// <summary>Above a column of the board, counted from 1.</summary>
    static float MiddleOf(float column) => (column - 4) * ColumnWidth;

    /// <summary>
    /// A difference equal to the leeway still passes. The default suits shares of a bar; places
    /// pass 1 instead.
    /// </summary>
    void Near(string what, float drawn, float held, float leeway = Leeway)
    {
        if (Math.Abs(drawn - held) > leeway)
            faults.Add($"{whose}: {what} shows {drawn:0.###} instead of {held:0.###}");
    }

    void Same<T>(string what, T drawn, T held)
    {
        if (!Equals(drawn, held))
            faults.Add($"{whose}: {what} shows \"{drawn}\" instead of \"{held}\"");
    }
}
