// What skills throw, shine and leave on fighters. The templates of bullets point downwards.
public static partial class MatchEffectManager
{
    /// <summary>
    /// Compared with effectPos, as is FromCaster; TurnedBySide has the same value but is compared
    /// with totemPos.
    /// </summary>
    const int AtFeet = 1;
    const int FromCaster = 2;
    const int TurnedBySide = 1;
    const int TotemNameLength = 17;

    /// <summary>The length of a beam's template, in the units of the effect layer.</summary>
    const float BeamLength = 5.5f * 113.6f;

    /// <summary>An effect on a fighter; one of the turning kind points away from the caster.</summary>
    public static void showSKillEffect(SkillPoint target, ConfEffect effect, SkillPoint? caster)
    {
        // Toward gives 0 for straight down, while this kind of template points up, hence the 180
        // less. A target straight above its caster gives 180 - 180 = 0, one to the right 90 - 180
        // = -90.
        var turn = caster != null && effect.effectPos == FromCaster ? Toward(caster, target) - 180 : 0;
        PlaySound(effect.audioId, target.getSkillEndPoint());
        Spawn(
            effect.effectStart,
            effect.effectPos == AtFeet ? target.getSkillBottomPoint() : target.getSkillEndPoint(),
            angle: turn - effect.angle
        );
    }

    public static void showSKillEffectNew2(SkillPoint target, string effectName) => Spawn(effectName, target.getSkillEndPoint());

    /// <param name="delayTime">In milliseconds; only the kind made for figures is cut short by it.</param>
    public static void ShowTotemEffect(bool isEnemy, Vector3 pos, ConfEffect effect, int delayTime)
    {
        var name = effect.effectStart;
        PlaySound(effect.audioId, pos);
        // A type without a case here shows nothing, though its sound has already been started.
        switch (effect.effectType)
        {
            case BattleConstants.BattleEffectPar:
                Spawn(name, pos, size: 1, angle: effect.totemPos == TurnedBySide && isEnemy ? 180 : 0);
                break;
            case BattleConstants.BattleEffectSkeleton:
                // The name is cut to its first 17 characters; Math.Min keeps a shorter name whole,
                // where the range would otherwise throw. The effect stays for half the delay: 3000
                // ms give 1.5 seconds.
                Spawn(name[..Math.Min(name.Length, TotemNameLength)], pos, size: 1, seconds: delayTime / 2000f);
                break;
            case BattleConstants.BattleEffectUI:
                Spawn(name, pos, size: 1);
                break;
        }
    }

    /// <summary>A straight shot.</summary>
    public static void showSKillBullet1(SkillPoint start, SkillPoint end, ConfEffect effect, float seconds)
    {
        // The same seconds time the flight and the return to the pool, so the shot vanishes as it
        // arrives.
        if (Spawn(effect.effectStart, start.getSkillStartPoint(), angle: Toward(start, end), seconds: seconds) is { } shot)
            Fly(shot, shot.Transform, end.getSkillEndPoint(), seconds).SetEase(Ease.Linear);
    }

    /// <summary>A beam that reaches from the caster to the target.</summary>
    public static void showSKillBullet2(SkillPoint start, SkillPoint end, ConfEffect effect, float seconds)
    {
        if (Spawn(effect.effectStart, start.getSkillStartPoint(), size: 1, Toward(start, end)) is not { } beam)
            return;
        // Both points are in the layer's units, because the beam is a direct child of EffectGroup.
        // Size 1 keeps BeamLength valid as the unstretched length.
        var length = Vector3.Distance(beam.Transform.LocalPosition, EffectGroup!.ToLocal(end.getSkillEndPoint()));
        // Stretches the inner object along Y only: a distance of 1249.6 over 624.8 gives 2. The
        // value is set, not multiplied, so a reused copy does not keep its former stretch.
        Inside(beam).LocalScale = Inside(beam).LocalScale with { Y = length / BeamLength };
        Raise(start, seconds);
    }

    /// <summary>A wave over a whole side.</summary>
    public static void showSKillBullet3(Vector3 pos, ConfEffect effect, bool isEnemy) =>
        Spawn(effect.effectStart, pos, size: 1, angle: isEnemy ? 0 : 180);

    /// <summary>Something that the caster does where he stands, facing the target.</summary>
    public static void showSKillBullet5(SkillPoint start, SkillPoint end, ConfEffect effect)
    {
        if (effect.effectType == BattleConstants.BattleEffectPar)
            Spawn(effect.effectStart, start.getSkillEndPoint(), angle: Toward(start, end));
        else if (effect.effectType == BattleConstants.BattleEffectSkeleton && EffectGroup != null)
        {
            // A figure does not come through Spawn, so the layer is checked above and Place is
            // called here to position it and time its release.
            if (SpawnFigure(EffectGroup, effect.effectStart) is not { } figure)
                return;
            // Lasts as long as the move that SpawnFigure has started; without such a move the time
            // is 0.
            var seconds = figure.GetComponentBelow<Figure>()?.Data?.MoveNamed("animation")?.Length ?? 0;
            Place(figure, start.getSkillEndPoint(), FighterSize, Toward(start, end), seconds);
        }
    }

    /// <summary>Something that appears at the target.</summary>
    public static void showSKillBullet6(SkillPoint start, SkillPoint end, ConfEffect effect) =>
        Spawn(effect.effectStart, end.getSkillStartPoint(), angle: Toward(start, end));

    /// <summary>A ray that jumps to the target, bursts there and lingers.</summary>
    public static void showSKillBullet7(SkillPoint start, SkillPoint end, ConfBullet conf)
    {
        // Flight and lingering together, from milliseconds: 300 and 700 give 1 second.
        var seconds = (conf.speed + conf.linkTime) / 1000f;
        if (Spawn("effect_tong_ray_purple_01", start.getSkillStartPoint(), seconds: seconds) is not { } ray)
            return;
        var head = Inside(ray).Find("Trail")!;
        var burst = Inside(ray).Find("baodian")!;
        // A pooled copy can return with its burst still showing from the last shot, so it is
        // hidden until the head arrives.
        burst.SceneObject.SetActive(false);
        burst.Position = end.getSkillStartPoint();
        // The head of a reused copy still lies where it last landed. It goes back first and the
        // trail is cleared after that, or a streak would be drawn across the jump.
        head.LocalPosition = Vector3.Zero;
        head.GetComponent<Trail>()!.Clear();
        Fly(ray, head, burst.Position, conf.speed / 1000f).OnComplete(() => burst.SceneObject.SetActive(true));
        Raise(start, seconds);
    }

    /// <param name="side">The middle of the target's side.</param>
    public static void ShowBullet(BulletFlight flight, SkillPoint start, SkillPoint end, Vector3 side)
    {
        // A bullet whose effect is unknown makes neither picture nor sound.
        if (ConfEffect.Get(flight.Bullet.effect) is not { } effect)
            return;
        PlaySound(effect.audioId);
        switch (flight.Bullet.type)
        {
            case 1:
                showSKillBullet1(start, end, effect, flight.Seconds);
                break;
            case 2:
                showSKillBullet2(start, end, effect, flight.Seconds);
                break;
            case 3 or 4:
                // Type 4 counts as aimed at the enemy side whatever its target; type 3 goes by the
                // target.
                showSKillBullet3(side, effect, isEnemy: flight.Bullet.type == 4 || flight.Target.IsEnemy);
                break;
            case 5:
                showSKillBullet5(start, end, effect);
                break;
            case 6:
                showSKillBullet6(start, end, effect);
                break;
            case 7:
                showSKillBullet7(start, end, flight.Bullet);
                break;
        }
    }

    static float Toward(SkillPoint start, SkillPoint end)
    {
        // Measured from the caster's start point to the target's end point, even where the effect
        // itself is placed elsewhere.
        var way = end.getSkillEndPoint() - start.getSkillStartPoint();
        // The 90 degrees turn a template that points down: a target straight below gives -90 + 90
        // = 0, one to the right 0 + 90 = 90.
        return float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 90;
    }

    /// <summary>
    /// The goal is converted once into the space of the part's parent, so it does not follow a
    /// target that moves. The tween belongs to the effect, so Release stops it too.
    /// </summary>
    static Tween Fly(SceneObject effect, Transform part, Vector3 goal, float seconds) =>
        Tween.To(() => part.LocalPosition, at => part.LocalPosition = at, part.Parent!.ToLocal(goal), seconds, effect);

    /// <summary>A beam comes from behind its caster, and hides no hero's health.</summary>
    static void Raise(SkillPoint caster, float seconds)
    {
        Lift(true);
        // Owned by the layer, not by the beam: releasing the beam stops its own tweens, and the
        // caster would then stay raised.
        Tween.After(seconds, () => Lift(false), EffectGroup);

        void Lift(bool isRaised)
        {
            screenBattle?.ChangeHeroHpLayer(isRaised);
            // The caster may be destroyed before the delayed call comes; its layer is then left
            // alone.
            if (caster is not Component { IsDestroyed: true })
                caster.ChangeLayer(isRaised);
        }
    }
}
