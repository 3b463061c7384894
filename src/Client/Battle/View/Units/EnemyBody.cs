/// <summary>An enemy's figure on his ring: it breathes, lunges, flinches and dies.</summary>
public class EnemyBody : Component
{
    const float ATTACK_LENGTH = 84;
    const float BACK_LENGTH = 10;
    const float DodgeLength = 84;
    const float RingPulse = 1.3f;
    const float GhostAlpha = 0.4f;
    /// <summary>
    /// The deaths are timed in sixtieths of a second: a ramp of 30 lasts half a second.
    /// </summary>
    const float Frame = 1 / 60f;

    static readonly Color red = Color.Parse("#F0281E");
    static readonly Color ink = Color.Parse("#191430");
    /// <summary>
    /// For elements 1 to 5, in that order.
    /// </summary>
    static readonly string[] glows = ["#FF88886E", "#A4FF886E", "#88DFFF6E", "#ED88FF6E", "#FFF8886E"];

    public Transform npcGroup = null!;
    public Canvas BodyCanvas = null!;
    public Transform circleGroup = null!;
    public CanvasGroup Ring = null!;
    public Image circleImage = null!;
    public Image CircleAnim = null!;

    Figure figure = null!;
    ColourFill fill = null!;
    /// <summary>
    /// Set from the first moment of dying until StandUp. Meanwhile Play, Flash, Flinch and Freeze
    /// can't disturb the death.
    /// </summary>
    bool isStartDead;
    /// <summary>
    /// True from Lunge to StepBack. A dodge or a blow in between doesn't move him, or it would pull
    /// him back from his attack.
    /// </summary>
    bool isLunging;

    /// <summary>As it is drawn.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Stands the figure up, no larger than its room.</summary>
    public void InitBody(string model, int element, float scale, Vector2 room)
    {
        circleImage.SetSprite(IconType.BattleUI, $"enemy_collision_marker_{element}");
        // Any other element keeps the colour that the ring has, as there is no glow for it.
        if (element is >= 1 and <= 5)
            CircleAnim.Color = Color.Parse(glows[element - 1]);
        var body = MatchEffectManager.SpawnFigure(npcGroup, model);
        if (body?.GetComponentBelow<Figure>() is not { } found)
        {
            LogHub.Error("EnemyItem InitBody ======spinObj == null" + model);
            // An empty figure takes the missing one's place, so that the methods below have
            // something to work on. It has no drawing and is measured as 120 by 190.
            found = new SceneObject(model, npcGroup).AddComponent<Figure>();
        }
        figure = found;
        figure.Completed += Rest;
        fill = new(figure);
        var drawn = figure.Data?.Description is { } drawing ? new Vector2(drawing.Width, drawing.Height) : new(120, 190);
        // Shrinks to fit but never enlarges beyond the scale asked for. A drawing of 300 by 400 in
        // a room of 240 by 300 gets 0.75, which makes Size 225 by 300.
        scale = Math.Min(scale, Math.Min(room.X / drawn.X, room.Y / drawn.Y));
        Size = drawn * scale;
        npcGroup.SetScale(scale);
        StandUp();
    }

    /// <summary>All figures are drawn looking to the right.</summary>
    public void Face(bool isLeft) => figure.Mirrored = isLeft;

    /// <summary>Whole and idle, whatever he was doing.</summary>
    public void StandUp()
    {
        // Deaths and the ring's fading run on this component, the moves on npcGroup, so both have
        // to be stopped.
        Tween.StopOf(this);
        Tween.StopOf(npcGroup);
        isStartDead = isLunging = false;
        fill.Stop();
        figure.Color = Color.White;
        figure.Frozen = false;
        // Begins at a random point, so that enemies side by side don't breathe in step.
        figure.Play("idle", from: MathUtil.Chance.NextSingle());
        npcGroup.AnchoredPosition = Vector2.Zero;
        npcGroup.SceneObject.SetActive(true);
        Ring.Alpha = 1;
    }

    public void Play(string move)
    {
        if (!isStartDead)
            figure.Play(move);
    }

    /// <summary>
    /// A dying figure can't be frozen, or its death would stand still.
    /// </summary>
    public void Freeze(bool isFrozen) => figure.Frozen = isFrozen && !isStartDead;

    public void ShowGhost(bool isGhost) => figure.Color = Color.White.WithAlpha(isGhost ? GhostAlpha : 1);

    public void Lunge()
    {
        Play("attack");
        isLunging = true;
        // He stays 84 below his ring until StepBack fetches him.
        Move().Append(npcGroup.MoveTo(new(0, -ATTACK_LENGTH), BattleEnemy.LungeSeconds).SetEase(Ease.InQuad));
    }

    public void StepBack()
    {
        isLunging = false;
        Move().Append(npcGroup.MoveTo(Vector2.Zero, BattleEnemy.LungeSeconds));
    }

    public void Dodge()
    {
        if (!isLunging)
            Move().Append(npcGroup.MoveTo(new(DodgeLength, 0), 0.2f)).Append(npcGroup.MoveTo(Vector2.Zero, 0.2f));
    }

    /// <param name="hold">Seconds for which he stays white.</param>
    public void Flinch(float hold)
    {
        if (isStartDead)
            return;
        Flash(hold);
        // The ring answers each blow, even in a lunge, when the figure itself keeps to its attack.
        circleGroup.Pop(RingPulse);
        if (isLunging)
            return;
        Play("hit");
        Move().Append(npcGroup.MoveTo(new(0, BACK_LENGTH), 0.03f)).Append(npcGroup.MoveTo(Vector2.Zero, 0.12f));
    }

    public void Flash(float hold)
    {
        // Without a rise the colour is there at once. The hold is in seconds here, unlike the
        // times given to the heroes' cards.
        if (!isStartDead)
            fill.Flash(Color.White, rise: 0, hold, fade: 0.24f, strength: 0.9f);
    }

    /// <summary>He goes limp, turns white, then red, and fades.</summary>
    public void EnemyDeadAnim()
    {
        BeginDeath();
        // Goes to the figure directly, because Play does nothing once BeginDeath has run.
        figure.Play("death");
        // 40 frames in all, about two thirds of a second, after which the figure is switched off.
        Ramps()
            .Append(Ramp(6, t => fill.Set(Color.White, t)))
            .Append(Ramp(12, t => fill.Set(Color.Lerp(Color.White, red, t), 1)))
            .Append(Ramp(22, t => Fade(Color.Lerp(red, ink, t), 1 - t)))
            .OnComplete(() => npcGroup.SceneObject.SetActive(false));
    }

    /// <summary>He shudders and glows red, bursts white, and burns down to a shadow.</summary>
    public void BossDeadAnim()
    {
        BeginDeath();
        figure.Play("hit");
        // 121 frames, about two seconds. The shudder grows during the first ramp and stays at full
        // strength through the second; the death move begins only with the white burst.
        Ramps()
            .Append(Ramp(21, Shudder))
            .Append(Ramp(30, t => fill.Set(red, t)).OnUpdate(() => Shudder(1)))
            .Append(Ramp(25, t => fill.Set(Color.Lerp(Color.White, red, t), 1)).OnStart(() => figure.Play("death")))
            .Append(Ramp(20, t => fill.Set(Color.Lerp(red, ink, t), 1)))
            .Append(Ramp(25, t => Fade(ink, 1 - t)))
            .OnComplete(() => npcGroup.SceneObject.SetActive(false));

        // Swings up to 7 to either side, about eleven times a second, following the clock and not
        // the ramp's own progress.
        void Shudder(float strength) => npcGroup.AnchoredPosition = new(MathF.Sin((float)Clock.Time * 70) * 7 * strength, 0);
    }

    /// <summary>The ring swells and goes out.</summary>
    public void FadeRing()
    {
        circleGroup.Pop(RingPulse, 0.8f);
        _ = new Tween(1, t => Ring.Alpha = 1 - t, this).SetEase(Ease.InQuad);
    }

    public void Vanish()
    {
        // Gone at once without a death scene; the flag keeps later blows from flashing or moving
        // him.
        isStartDead = true;
        Ring.Alpha = 0;
        npcGroup.SceneObject.SetActive(false);
    }

    /// <summary>The figure goes back to its pool, where nothing of this enemy may move it.</summary>
    public void Release()
    {
        Tween.StopOf(this);
        fill.Stop();
        // Otherwise the figure would still call this enemy when it plays for the next one.
        figure.Completed -= Rest;
    }

    static Tween Ramp(int frames, Action<float> step) => new Tween(frames * Frame, step).SetEase(Ease.Linear);

    TweenSequence Ramps() => Tween.Sequence(this);

    TweenSequence Move()
    {
        // Stops the old move where it is, without finishing it, so the new one starts from where
        // he stands and he doesn't jump.
        Tween.StopOf(npcGroup);
        return Tween.Sequence(npcGroup);
    }

    void BeginDeath()
    {
        // Ends a lunge and sends him home, so that he dies on his ring. The flash is stopped as
        // well, or it would paint over the colours of the death.
        StepBack();
        isStartDead = true;
        figure.Frozen = false;
        fill.Stop();
    }

    void Fade(Color colour, float alpha)
    {
        // The picture is wholly covered by the colour, and the transparency comes from the figure,
        // so he fades as a plain shape.
        fill.Set(colour, 1);
        figure.Color = Color.White.WithAlpha(alpha);
    }

    void Rest(string move)
    {
        // Back to breathing after any other move. For the dying Play does nothing, so they keep
        // their last pose.
        if (move != "idle")
            Play("idle");
    }
}
