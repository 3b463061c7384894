// What the battle tells the screen to show.
public partial class ScreenBattle
{
    /// <summary>
    /// The cards in the air. ShowTroop adds one, LandTroop takes it out, and OnClose forgets the
    /// rest.
    /// </summary>
    readonly Dictionary<TroopFlight, CommonAttackItem> troops = [];

    public void PlaySound(int soundId) => SoundManager.Instance.PlaySound(soundId);

    public void ShowHeroes(IReadOnlyList<BattleHeroData?> slots)
    {
        // Pairs by order and stops at the shorter list, so the slots must come in the order in
        // which BindStage made the views. An empty place has to be sent as null to be cleared.
        foreach (var (hero, view) in slots.Zip(heroList))
        {
            if (hero == null)
                view.setEmpty();
            else
                view.init(hero);
        }
    }

    public void ShowItems(IReadOnlyList<BattleItemSlot> slots)
    {
        foreach (var (slot, button) in slots.Zip(battleItemList))
            button.setItem(slot);
    }

    public void ShowItemUsed(BattleItemSlot slot) => ButtonOf(slot).refreshAmount();

    public void ShowWave(int wave, int waves, bool isBoss)
    {
        Text_WaveAmount.Content = $"{wave}/{waves}";
        // The first wave just notes whether a boss is here, since EnterBoard starts the music a
        // moment later and reads that flag. From the second wave on, EnterWave changes the music
        // at once.
        if (wave > 1)
            EnterWave(isBoss);
        else
            isBossHere = isBoss;
        if (!Kind.IsDuel)
            battleRound.UpdateRound(TextOf("battle_wave_num_txt", wave, waves), isBoss);
    }

    public void ShowEnemies(IReadOnlyList<BattleEnemy> enemies, ConfArray formation) => enemyStage.Show(enemies, formation);

    public void RefreshEnemyPos(BattleEnemy enemy) => enemyStage.Move(enemy);

    public void ShowTroop(TroopFlight flight)
    {
        var card = BattlePreLoadRes.getFreeAttackItem(flight.Card);
        // The tile's place is turned into the coordinates of commonAttItemGroup, which becomes the
        // card's parent; the hit height is asked for in the same group. Another parent would need
        // both changed.
        var tile = commonAttItemGroup.ToLocal(new(flight.Tile.pos, 0));
        troops[flight] = card;
        card.Transform.SetParent(commonAttItemGroup, keepWorld: false);
        card.ShowAnim(flight.Tile.type, new(tile.X, tile.Y));
        card.PlayMove(flight, enemyStage.HitHeightOf(flight.Target, commonAttItemGroup));
        if (flight.TrailRows is { } rows)
            MatchEffectManager.showNewTuowei(card, flight.Tile.type, rows);
    }

    public void LandTroop(TroopFlight flight)
    {
        // Taking the card out first makes a second landing, or one after the screen has cleared
        // its troops, do nothing. It also keeps a card from going back to the pool twice.
        if (!troops.Remove(flight, out var card))
            return;
        // Read while the card is still ours; the effects below start from here, and the card goes
        // back to its pool last.
        var place = card.Transform.Position;
        // A flight without a target hit nobody, and gets the effect for empty ground.
        if (flight.Target == null)
            MatchEffectManager.showBingzhongzhuangji_kong(place);
        if (flight.Tile.SpecialSoundId > 0)
            PlaySound(flight.Tile.SpecialSoundId);
        foreach (var hero in flight.PowerHeroes)
            MatchEffectManager.showPowerPoint(place, PointOf(hero).getSkillBottomPoint(), flight.Tile.type, BattleTimes.PowerPoint);
        BattlePreLoadRes.unSpawnAttackItem(card);
    }

    /// <summary>
    /// A fighter whose view is not an EnemyItem, or who has none, shows no charge.
    /// </summary>
    public void ShowCharge(BattleEnemy enemy, ConfSkill skill) => (enemy.GetUI() as EnemyItem)?.ShowCharge(skill);

    /// <summary>
    /// Undoes OnStopped: the battle's music returns, and automatic play is set as it was when the
    /// battle stopped.
    /// </summary>
    public void GoOn()
    {
        Soundtrack.Enter(Music);
        autoBtn.Set(playedByItself);
    }

    public void UpdateAllianceBattleSlidder(int power, int maxPower) => allianceSkillSlider.UpdatePower(power, maxPower);

    public void ClearAllianceBattleSlider() => allianceSkillSlider.ClearPower();

    public void UpdateS2Slider(int turnsLeft, int turns) => s2SkillSlider.UpdatePower(turnsLeft, turns);

    public void ResetS2Slider() => s2SkillSlider.ResetPower();

    public void showSKillEffect(BattleHuman target, ConfEffect effect, BattleHuman? caster) =>
        MatchEffectManager.showSKillEffect(PointOf(target), effect, caster == null ? null : PointOf(caster));

    public void showSKillEffectNew(BattleHuman target, ConfEffect effect) => showSKillEffect(target, effect, null);

    public void showSKillEffectNew2(BattleHuman target, string effectName) =>
        MatchEffectManager.showSKillEffectNew2(PointOf(target), effectName);

    public void showBingzhongzhuangji_hero(BattleHuman target) => MatchEffectManager.showBingzhongzhuangji_hero(MiddleOf(target));

    public void ShowAddPowerEffect(BattleHuman fighter) => MatchEffectManager.ShowAddPowerEffect(MiddleOf(fighter));

    public void ShowReviveHeroEffect(BattleHuman fighter) => MatchEffectManager.ShowReviveHeroEffect(MiddleOf(fighter));

    public void ShowTotemEffect(SkillTotem totem)
    {
        // Place 2 is the enemies' side whoever casts; place 3 is the side opposite the caster, so
        // an enemy's totem lands at the heroes' row. Place 4 without a target, like an unknown
        // number, falls to the position of the view's root.
        var place = totem.Place switch
        {
            1 => MiddleOf(totem.Caster),
            2 => SideOf(enemies: true),
            3 => SideOf(enemies: !totem.Caster.IsEnemy),
            4 when totem.Target != null => MiddleOf(totem.Target),
            _ => ViewRoot!.Transform.Position,
        };
        MatchEffectManager.ShowTotemEffect(totem.Caster.IsEnemy, place, totem.Effect, totem.Duration);
    }

    public void ShowBullet(BulletFlight flight)
    {
        // The caster goes before the item when a flight has both. With neither, the bullet comes
        // from the enemies' side.
        var start = flight switch
        {
            { Caster: { } caster } => PointOf(caster),
            { Item: { } item } => ButtonOf(item),
            _ => enemySide,
        };
        MatchEffectManager.ShowBullet(flight, start, PointOf(flight.Target), SideOf(flight.Target.IsEnemy));
    }

    /// <summary>Draws the heroes' bars above the effects, or in their cards again.</summary>
    public void ChangeHeroHpLayer(bool isChange)
    {
        foreach (var view in heroList)
            view.ChangeHpLayer(isChange);
    }

    /// <summary>
    /// Positions count from 1 and the list from 0: position 1 is battleItemList[0]. A position of 0
    /// or beyond the buttons throws.
    /// </summary>
    BattleItem ButtonOf(BattleItemSlot slot) => battleItemList[slot.position - 1];

    /// <summary>
    /// The enemies' side is a fixed point in the view, the heroes' side the place of their row.
    /// </summary>
    Vector3 SideOf(bool enemies) => enemies ? enemySide.getSkillStartPoint() : heroHeadList.Position;

    Vector3 MiddleOf(BattleHuman fighter) => PointOf(fighter).getSkillEndPoint();

    /// <summary>A minion without an icon stands where his owner does; an enemy of the last wave, in the middle of the stage.</summary>
    SkillPoint PointOf(BattleHuman fighter) =>
        fighter switch
        {
            BattleMinionData { UI: MinionObj { IsDestroyed: false } icon } => icon,
            BattleMinionData minion => PointOf(minion.Godfather),
            _ => fighter.GetUI() is BattleUnitView { IsDestroyed: false } view ? view : enemySide,
        };
}
