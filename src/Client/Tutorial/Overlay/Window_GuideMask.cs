using System.Numerics;

/// <summary>
/// Leads the player's hand: darkness with a hole over what they are to touch, an arrow, a hand, three text boxes, and a cover that takes
/// every touch. Each part stays until <see cref="Clear"/>.
/// </summary>
public partial class Window_GuideMask
{
    public const float UsualText1Y = -160;

    const float bgAlpha = 0.6f;
    const float ClearAlpha = 0.02f;
    const float DragAlpha = 0.353f;
    const float Cell = 150;
    const float SwellSeconds = 0.3f;
    const float Swell = 0.12f;
    const float InsistSeconds = 1.5f;
    const float ToastDistance = 600;
    const string ZoomedHome = "ScreenLayer/HomeScreen(Clone)/Content/Main";

    /// <summary>Told whenever the hole's frame comes or goes.</summary>
    public Action<bool>? OnBlackMSetActiveAction;

    readonly SceneObject mSceneObject;
    readonly Transform MaskTarget;
    readonly Transform MaskBlackM;
    readonly Transform MaskBlackM_BorderEffect;
    readonly SceneObject TransparentCoverGo;
    readonly GameButton TransparentCoverBtn;
    readonly ClipPlayer GuideHand;
    readonly ClipPlayer GuideArrow;
    readonly Transform GuideArrowRect;
    readonly Transform ArrowTf;
    readonly HollowOutMask MaskBg;
    readonly UTweenAlpha maskBgTween;
    readonly SceneObject GuideText1;
    readonly SceneObject GuideText2;
    readonly SceneObject GuideText3;
    readonly Text Text1;
    readonly Text Text2;
    readonly Text Text3;
    readonly Transform fingerDragPositionRt;

    bool _isRaycast;
    Transform? targetRect;
    Vector3 targetPosition;
    bool isBlack = true;
    Vector2 targetScale;
    bool isRayPenetration;
    eGuideFingerOperate handType;
    float arrowRotate;
    Action? _maskBgClickAction;

    public Window_GuideMask(SceneObject root)
    {
        mSceneObject = root;
        var view = root.Transform;
        MaskTarget = view.Bind<Transform>("MaskTarget");
        MaskBlackM = view.Bind<Transform>("MaskTarget/BlackM");
        MaskBlackM_BorderEffect = view.Bind<Transform>("effect_btnFrame_1");
        TransparentCoverGo = view.Bind<SceneObject>("TransparentCover");
        TransparentCoverBtn = view.BindButton("TransparentCover", Next);
        GuideHand = view.Bind<ClipPlayer>("GuideHand");
        GuideArrowRect = view.Bind<Transform>("GuideArrow");
        GuideArrow = view.Bind<ClipPlayer>("GuideArrow/Arrow");
        ArrowTf = GuideArrow.Transform;
        MaskBg = view.Bind<HollowOutMask>("MaskBg");
        maskBgTween = view.Bind<UTweenAlpha>("MaskBg");
        Gate = view.Bind<GuideGate>("Gate");
        GuideText1 = view.Bind<SceneObject>("GuideText1");
        GuideText2 = view.Bind<SceneObject>("GuideText2");
        GuideText3 = view.Bind<SceneObject>("GuideText3");
        Text1 = view.Bind<Text>("GuideText1/Image/Text1");
        Text2 = view.Bind<Text>("GuideText2/Image/Text2");
        Text3 = view.Bind<Text>("GuideText3/Image/Text3");
        view.BindButton("GuideText2/NextBtn", Next);
        view.BindButton("GuideText3/NextBtn", Next);
        fingerDragPositionRt = view.Bind<Transform>("fingerDragPosition");

        var touches = UIEventListener.Get(MaskBg.SceneObject);
        touches.onClickEvent = OnClickMaskBg;
        touches.onDownEvent = MaskBgDownEvent;
        touches.onUpEvent = MaskBgUpEvent;
        foreach (var layer in new[] { Gate.SceneObject, TransparentCoverGo })
            UIEventListener.Get(layer).onDownEvent = (_, _) => RefuseTouch();
        Clear();
    }

    public GuideGate Gate { get; }

    /// <summary>Where the hole is, seen from the middle of the screen.</summary>
    public Rect Hole => new(MaskTarget.AnchoredPosition - MaskTarget.Size / 2, MaskTarget.Size);

    /// <summary>The guides of features that have just opened get a glowing border.</summary>
    static bool HasBorder => GuideManager.Instance.Id is >= GuideId.FunctionOpenGuideStartId and <= GuideId.FunctionOpenGuideEndId;

    /// <summary>Tables write 0 for a hole of the target's own size.</summary>
    public static Vector2 HoleScale(float x, float y) => new(x == 0 ? 1 : x, y == 0 ? 1 : y);

    /// <param name="targetScale">Of the hole; a height of -1 means the target's size as if nothing above it were scaled.</param>
    /// <param name="isRayPenetration">Touches in the hole reach what lies below.</param>
    /// <param name="handType">A swipe or a tap makes a hole of two cells of the board, or of one.</param>
    /// <param name="isRaycast">The darkness takes touches.</param>
    public void SetMask(
        Transform target,
        bool isBlack,
        Vector2 targetScale,
        bool isRayPenetration = true,
        eGuideFingerOperate handType = eGuideFingerOperate.None,
        bool isRaycast = true,
        bool chapterGuide = false,
        Action? maskBgClickAction = null
    )
    {
        MaskBg.RaycastTarget = _isRaycast = isRaycast;
        _maskBgClickAction = maskBgClickAction;
        this.isBlack = isBlack;
        this.targetScale = targetScale;
        this.handType = handType;
        this.isRayPenetration = isRayPenetration;
        Follow(target);
        Darken(isBlack ? bgAlpha : ClearAlpha);
        ShowHideBlackM(isBlack);
        MaskBg.SetRayPenetration(isRayPenetration);

        var size = HoleOver(target);
        var toMiddle = size * new Vector2(FromEdge(target.Pivot.X), FromEdge(target.Pivot.Y));
        (MaskTarget.Size, var shift) = handType switch
        {
            eGuideFingerOperate.L_R => (new(2 * Cell, Cell), new(Cell / 2, 0)),
            eGuideFingerOperate.R_L => (new(2 * Cell, Cell), new(-Cell / 2, 0)),
            eGuideFingerOperate.T_B => (new(Cell, 2 * Cell), new(0, -Cell / 2)),
            eGuideFingerOperate.B_T => (new(Cell, 2 * Cell), new(0, Cell / 2)),
            eGuideFingerOperate.Click => (new(Cell), Vector2.Zero),
            _ => (size, Vector2.Zero),
        };
        MaskTarget.Position = targetPosition;
        MaskTarget.AnchoredPosition += toMiddle + shift;
        MaskBg.SetTarget(MaskTarget);
        ResizeBlackMBorderEffect();

        static float FromEdge(float pivot) => 0.5f - pivot;
    }

    /// <param name="arrowRotate">0 points down from above, 90 from the left.</param>
    public void SetArrow(Transform target, float arrowRotate)
    {
        Follow(target);
        this.arrowRotate = arrowRotate;
        GuideArrowRect.SceneObject.SetActive(true);
        GuideArrowRect.LocalAngles = new(0, 0, arrowRotate);
        GuideArrowRect.Position = targetPosition;
        if (!GuideArrow.IsPlaying)
            GuideArrow.Play(GuideArrow.Clips[0].Name);

        // Round the hole, where there is one: it knows how large the target shows.
        var size = Vector2.Zero;
        if (MaskBg.SceneObject.ActiveSelf)
        {
            size = MaskTarget.Size;
            GuideArrowRect.Position = MaskTarget.Position;
        }
        var isBeside = arrowRotate is > 45 and < 135 or > 225 and < 315;
        ArrowTf.LocalPosition = new(0, (isBeside ? size.X : size.Y) / 2, 0);
    }

    public void SetHand(Transform target, eGuideFingerOperate handType)
    {
        this.handType = handType;
        Follow(target);
        GuideHand.SceneObject.SetActive(true);
        GuideHand.Transform.Position = targetPosition;
        GuideHand.Play($"GuideHand_Anim{(int)handType}");
    }

    /// <summary>Shows a long drag over the middle of the screen. Nobody is called back.</summary>
    public void SetFingerDrag(eGuideFingerOperate handType, Action? up = null, Action? down = null, Action? end = null)
    {
        Darken(DragAlpha);
        SetHand(
            fingerDragPositionRt,
            handType switch
            {
                eGuideFingerOperate.T_B => eGuideFingerOperate.DragT_B,
                eGuideFingerOperate.B_T => eGuideFingerOperate.DragB_T,
                _ => handType,
            }
        );
    }

    public void ShowHideBlackM(bool isActive)
    {
        MaskBlackM.SceneObject.SetActive(isActive);
        if (HasBorder && isActive && !GuideArrowRect.SceneObject.ActiveInScene)
        {
            EngineUtil.SetFrameOut(3, WhileFramed(() => MaskBlackM_BorderEffect.AnchoredPosition = MaskTarget.AnchoredPosition));
            EngineUtil.SetFrameOut(
                6,
                WhileFramed(() => MaskBlackM_BorderEffect.SceneObject.SetActive(!GuideArrowRect.SceneObject.ActiveInScene))
            );
        }
        else
            MaskBlackM_BorderEffect.SceneObject.SetActive(false);
        OnBlackMSetActiveAction?.Invoke(isActive);

        Action WhileFramed(Action step) =>
            () =>
            {
                if (MaskBlackM != null && MaskBlackM.SceneObject.ActiveSelf)
                    step();
            };
    }

    /// <summary>The answer to whoever wants something else, in the half of the screen that has no hole with words.</summary>
    public void Refuse(string why)
    {
        Insist();
        TipManager.ShowGuideTip(why, Hole.Center.Y > 0 ? -ToastDistance : ToastDistance);
    }

    /// <summary>All else grows dark for a moment, and what is asked for swells.</summary>
    public void Insist()
    {
        if (!MaskBg.SceneObject.ActiveSelf)
            return;
        if (maskBgTween.to != bgAlpha)
        {
            Shade(true);
            Tween.After(InsistSeconds, () => Shade(false), MaskBg);
        }
        foreach (var part in new[] { MaskBlackM, GuideText1.Transform, GuideText2.Transform, GuideText3.Transform })
        {
            Tween.StopOf(part);
            _ = new Tween(SwellSeconds, share => part.LocalScale = new(1 + Swell * MathF.Sin(share * MathF.PI)), part);
        }
    }

    /// <summary>Follows a target that has moved.</summary>
    public void UpdatePos()
    {
        if (handType != eGuideFingerOperate.None || targetRect == null || targetRect.Position == targetPosition)
            return;
        if (MaskBg.SceneObject.ActiveSelf)
            SetMask(targetRect, isBlack, targetScale, isRayPenetration, handType, _isRaycast, maskBgClickAction: _maskBgClickAction);
        if (GuideArrowRect.SceneObject.ActiveSelf)
            SetArrow(targetRect, arrowRotate);
        if (GuideHand.SceneObject.ActiveSelf)
            SetHand(targetRect, handType);
    }

    public void TransparentCover() => TransparentCoverGo.SetActive(true);

    public void HideTransparentCover() => TransparentCoverGo.SetActive(false);

    /// <summary>Whether a tap on the cover ends the step.</summary>
    public void TransparentCoverGameButton(bool buttonEnable) => TransparentCoverBtn.Enabled = buttonEnable;

    /// <summary>A line without a button, beside something to be done.</summary>
    public void SetText1([TextKey] string key, float posY = UsualText1Y) => ShowText(GuideText1, Text1, key, posY);

    /// <summary>A box with a button, over the darkness.</summary>
    public void SetText2([TextKey] string key, float posY = 100, bool isBlack = true)
    {
        Darken(isBlack ? bgAlpha : ClearAlpha);
        ShowText(GuideText2, Text2, key, posY);
    }

    public void SetText2Pos_Y(float posY = 0) => MoveBox(GuideText2, posY);

    /// <summary>A box with a button that leaves the darkness as it is.</summary>
    public void SetText3([TextKey] string key, float posY = 100, bool isBlack = true) => ShowText(GuideText3, Text3, key, posY);

    public void Clear()
    {
        Tween.StopOf(MaskBg);
        targetRect = null;
        Gate.Target = null;
        _maskBgClickAction = null;
        ShowHideBlackM(false);
        // A clip leaves the hand where it has led it.
        if (GuideHand.Current != null)
            GuideHand.Sample(0);
        GuideHand.Stop();
        GuideArrow.Stop();
        SceneObject[] parts =
        [
            MaskBg.SceneObject,
            TransparentCoverGo,
            GuideArrowRect.SceneObject,
            GuideHand.SceneObject,
            GuideText1,
            GuideText2,
            GuideText3,
        ];
        foreach (var part in parts)
            part.SetActive(false);
        MaskTarget.LocalPosition = new(1000, 0, 0);
        MaskBg.SetTarget(null);
        maskBgTween.to = bgAlpha;
    }

    public void Dispose() => EngineObject.Destroy(mSceneObject);

    static void Next() => GuideManager.Instance.Next();

    /// <summary>Between two steps nothing is asked for yet, and a tap that comes twice needs no answer.</summary>
    void RefuseTouch()
    {
        if (MaskBg.SceneObject.ActiveSelf)
            Refuse(TextOf("guide_first_this"));
    }

    static void ShowText(SceneObject box, Text label, string key, float posY)
    {
        box.SetActive(true);
        label.SetI18N(key);
        MoveBox(box, posY);
    }

    static void MoveBox(SceneObject box, float posY) => box.Transform.AnchoredPosition = box.Transform.AnchoredPosition with { Y = posY };

    static Vector2 Flat(Vector3 scale) => new(scale.X, scale.Y);

    void Shade(bool isDark)
    {
        isBlack = isDark;
        Darken(isDark ? bgAlpha : ClearAlpha);
        ShowHideBlackM(isDark && targetRect != null);
    }

    void Follow(Transform target)
    {
        targetRect = target;
        targetPosition = target.Position;
    }

    void Darken(float alpha)
    {
        var hasFaded = MaskBg.SceneObject.ActiveSelf && maskBgTween.to != alpha;
        maskBgTween.to = alpha;
        MaskBg.SceneObject.SetActive(true);
        if (hasFaded)
            maskBgTween.ResetToEnd();
    }

    Vector2 HoleOver(Transform target)
    {
        var size = target.Size;
        if (GuideGetTarget.At(ZoomedHome) is { } zoomed && target.IsBelow(zoomed))
            size *= Flat(zoomed.LocalScale) * Flat(target.LocalScale);
        if (GameUtility.IsFloatNear(targetScale.Y, -1))
        {
            targetScale = Vector2.One;
            return size;
        }
        var ratio = Flat(target.WorldScale) / Flat(mSceneObject.Transform.WorldScale);
        return size * targetScale * (ratio.X < 0.5f ? Vector2.One : ratio);
    }

    void ResizeBlackMBorderEffect()
    {
        if (HasBorder)
            MaskBlackM_BorderEffect.Size = MaskTarget.Size;
    }
}
