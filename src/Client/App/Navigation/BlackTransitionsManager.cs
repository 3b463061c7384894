/// <summary>
/// Covers the screen with a black image while something beneath it is exchanged. The state runs
/// from None through Showing, Open and Hiding back to None: ShowBlack drives it to Open, and there
/// it stays until HideBlack is called. Callers pass their work as callbacks and may read State to
/// wait for their turn, as JumpManager does. ShowBlackAutoHide chains both halves by hiding from
/// within the show callback.
/// </summary>
public enum TransitionsState
{
    None,
    Showing,
    Open,
    Hiding,
}

/// <summary>A black cover that fades in before a screen changes and out after it.</summary>
public class BlackTransitionsManager : Singleton<BlackTransitionsManager>
{
    readonly SceneObject? transitionsGo;
    readonly Canvas? canvas;
    readonly Image? maskImage;

    public BlackTransitionsManager()
    {
        var template = AssetManager.Instance.LoadOneAssetItemWithPathAndExt<SceneObject>(
            ResourcePath.GetUITemplatePath("Guide/BlackTransitions"),
            ".prefab"
        );
        // Without the prefab the three fields stay null. Showing and hiding then skip the fades
        // but still pass through their states and run the callbacks, so no screen change hangs on
        // a missing picture.
        if (template == null)
            return;
        transitionsGo = CanvasHelper.AddChild(LayerManager.GetLayerContainer(LayerType.GuideLayer)!.SceneObject, template);
        canvas = transitionsGo.GetComponent<Canvas>();
        maskImage = transitionsGo.Transform.Bind<Image>("Image");
        transitionsGo.SetActive(false);
    }

    public TransitionsState State { get; set; }

    /// <summary>Fades to black; the callback runs once everything is covered. Refused while a transition runs.</summary>
    public void ShowBlack(Action? showCallback, float duration, int sortingOrder)
    {
        if (State != TransitionsState.None)
        {
            LogHub.Warning($"重复显示黑屏,State ={State}");
            return;
        }
        State = TransitionsState.Showing;
        if (transitionsGo == null)
        {
            Shown();
            return;
        }
        transitionsGo.SetActive(true);
        canvas!.SortingOrder = sortingOrder;
        maskImage!.Color = maskImage.Color.WithAlpha(0);
        Fade(1, duration, Shown);

        void Shown()
        {
            // Open must be set before the callback, which may call HideBlack at once. Set
            // afterwards, it would overwrite Hiding, or the None of a hide that has already
            // finished, and ShowBlack would refuse from then on.
            State = TransitionsState.Open;
            showCallback?.Invoke();
        }
    }

    public void HideBlack(Action? hideCallback, float delay, float duration)
    {
        if (delay <= 0)
        {
            Hide();
            return;
        }
        TimerManager.Add(ClockType.MainUI_HideImageMengBan, delay, delay, 1, 1000).OnComplete += Hide;

        void Hide()
        {
            State = TransitionsState.Hiding;
            if (transitionsGo == null)
                Hidden();
            else
                Fade(0, duration, Hidden);
        }

        void Hidden()
        {
            // State and object are reset before the callback, so that this may start the next
            // ShowBlack. In the other order that call would be refused, or its cover switched off.
            State = TransitionsState.None;
            if (transitionsGo != null)
                transitionsGo.SetActive(false);
            hideCallback?.Invoke();
        }
    }

    public void ShowBlackAutoHide(Action? hideCallback, float showDuration, float hideDelay, float hideDuration, int sortingOrder) =>
        ShowBlack(() => HideBlack(hideCallback, hideDelay, hideDuration), showDuration, sortingOrder);

    public void ShowBlackAutoHide(
        Action showCallback,
        Action? hideCallback,
        float showDuration,
        float hideDelay,
        float hideDuration,
        int sortingOrder
    ) =>
        ShowBlack(
            () =>
            {
                showCallback();
                HideBlack(hideCallback, hideDelay, hideDuration);
            },
            showDuration,
            sortingOrder
        );

    void Fade(float alpha, float duration, Action onComplete)
    {
        Tween.StopOf(maskImage!);
        Tween
            .To(() => maskImage!.Color, c => maskImage!.Color = c, maskImage!.Color.WithAlpha(alpha), duration, maskImage)
            .SetEase(Ease.OutSine)
            .OnComplete(onComplete);
    }
}
