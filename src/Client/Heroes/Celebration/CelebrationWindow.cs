/// <summary>
/// The show before the result of a growth: what was spent flies into who has grown, piece by piece, and a burst ends it. A tap or the
/// back key skips it. It stays until the window that its callback opens takes its place.
/// </summary>
public abstract class CelebrationWindow : BoundWindow
{
    const float Pause = 0.2f;
    const float HitAfter = 0.17f;
    const float FlightSeconds = 0.28f;
    const float EndEffectTime = 0.73f;
    const float LightScale = 180;
    const float BurstLightScale = 230;

    static readonly Vector2[] vector3s = [new(-800, 115), new(-800, -456), new(-800, 497), new(800, 115), new(800, -456), new(800, 497)];

    /// <summary>The flying piece turns white as it arrives: seconds, and how white.</summary>
    static readonly Curve fadeToken = Curve.Parse("0 0 Jump, 0.2 0.75 Jump, 0.25 1");

    readonly Queue<Sprite?> tokens = [];
    Transform Rect_Light = null!;
    Transform Image_Token = null!;
    Image tokenPicture = null!;
    Image Image_Black = null!;
    Transform Rect_OnceEffectPos = null!;
    Transform Rect_LastEffectPos = null!;
    ColorFillControl colorControl = null!;
    bool isRunning;

    public override bool IsAutoClose => false;

    protected override bool IsFullScreen => true;

    /// <summary>The pictures of what was spent.</summary>
    protected abstract IEnumerable<Sprite?> Tokens { get; }

    protected abstract int Relation { get; }

    protected abstract Action? CallBack { get; }

    public override void OnBack() => CloseUi();

    /// <summary>Ends the show and hands over, once.</summary>
    public void CloseUi()
    {
        var next = isRunning ? CallBack : null;
        Stop();
        RunOrClose(next);
    }

    /// <summary>Puts who has grown on the stage; false when his picture can't be had.</summary>
    protected abstract bool ShowGrown();

    /// <param name="ending">Of the clip's name.</param>
    protected abstract void PlayClip(string ending, Action then);

    protected static IEnumerable<Sprite?> IconsOf(List<ReqBaseData>? costs) =>
        (costs ?? []).Select(static cost => AssetManager.Instance.LoadSpriteItem(cost.IconType, cost.IconName));

    /// <summary>For those whose end the tutorial and other windows wait for.</summary>
    protected static void ReportFinish()
    {
        if (GuideManager.Instance.IsGuide)
            GuideManager.Instance.Next();
        NotificationManager.Instance.Notify(ApplicationCMD.PLAT_HEROANIMATION_FINISH);
    }

    protected override void bindingData()
    {
        Rect_Light = Bind<Transform>("Rect_Light");
        colorControl = Bind<ColorFillControl>("RectPos/PosObj");
        Image_Token = Bind<Transform>("Image_Token");
        tokenPicture = Bind<Image>("Image_Token/Picture");
        Image_Black = Bind<Image>("Image_Token/Image_Black");
        Rect_OnceEffectPos = Bind<Transform>("Rect_OnceEffectPos");
        Rect_LastEffectPos = Bind<Transform>("Rect_LastEffectPos");
        BindButton("GameButton_Close", CloseUi);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Music(Soundtrack.Silence);
    }

    protected override void initUI()
    {
        Stop();
        isRunning = true;
        ElementPart.Paint(ViewRoot!, Relation);
        Rect_Light.LocalScale = new(LightScale);
        foreach (var token in Tokens)
            tokens.Enqueue(token);
        if (ShowGrown())
            PlayClip("_start", () => After(Pause, FlyNext));
        else
            After(0, CloseUi);
    }

    void FlyNext()
    {
        if (!tokens.TryDequeue(out var picture))
        {
            After(EndEffectTime, PlayLastEff);
            PlayClip("2", CloseUi);
            return;
        }
        var from = vector3s[MathUtil.Chance.Next(vector3s.Length)];
        tokenPicture.Sprite = picture;
        Image_Token.SceneObject.SetActive(true);
        Fly(0);
        new Tween(FlightSeconds, Fly, this).SetEase(Ease.Linear).OnComplete(() => Image_Token.SceneObject.SetActive(false));
        After(HitAfter, PlayOneEff);

        void Fly(float share)
        {
            Image_Token.AnchoredPosition = from * (1 - share) * (1 - share);
            Image_Black.Color = Color.White.WithAlpha(fadeToken.At(share * FlightSeconds));
        }
    }

    void PlayOneEff()
    {
        Spawn("Hero_leveup_boom", Rect_OnceEffectPos, SoundType.MUSIC_Hero_Level_Up_Hit);
        PlayClip("1", () => After(Pause, FlyNext));
    }

    void PlayLastEff()
    {
        Spawn("Hero_leveup_baofa", Rect_LastEffectPos, SoundType.MUSIC_Hero_Level_Up_Fanfares);
        Rect_Light.LocalScale = new(BurstLightScale);
    }

    static void Spawn(string effect, Transform place, int sound)
    {
        EngineUtil.ClearChildrenImmediate(place);
        EngineUtil.CreateObject(AssetManager.Instance.LoadOneAssetItem<SceneObject>(effect, AssetType.ParticleForBattle), place);
        SoundManager.Instance.PlaySound(sound);
    }

    void After(float seconds, Action step) => Tween.After(seconds, step, this);

    void Stop()
    {
        isRunning = false;
        tokens.Clear();
        Tween.StopOf(this);
        colorControl.Clear();
        colorControl.anim!.Stop();
        Image_Token.SceneObject.SetActive(false);
    }

    protected override void OnClose()
    {
        base.OnClose();
        if (!IsLoaded)
            return;
        Stop();
        EngineUtil.ClearChildrenImmediate(Rect_OnceEffectPos);
        EngineUtil.ClearChildrenImmediate(Rect_LastEffectPos);
    }

    protected override void OnDispose() => Tween.StopOf(this);
}
