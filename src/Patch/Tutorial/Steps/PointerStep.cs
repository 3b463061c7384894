namespace Hot_Project;

/// <summary>Only one thing can be tapped, and an arrow points at it. The click ends the step, or the game does when it has acted.</summary>
sealed class PointerStep(ConfGuideClient row) : TargetStep(row)
{
    bool isClicked;

    protected override IEnumerable<Until> Script()
    {
        while (!isClicked)
        {
            // A target that goes again is looked for anew: a list has made its cells anew, or a window has come over it.
            GuideOverlay.Cover();
            foreach (var wait in Find())
                yield return wait;
            if (!IsShown)
                continue;
            using var whilePointing = Point();
            WhileRunning.AtEnd(whilePointing.Dispose);
            yield return new(() => isClicked || !IsShown, "the player taps", Ever);
        }
        if (Row.isClickToNext)
            yield break;
        GuideOverlay.Cover();
        yield return new(static () => false, "the game answers the tap", Patience + Row.transparentCoverTime);
    }

    Subscriptions Point()
    {
        Mask.HideTransparentCover();
        Mask.Gate.Target = Row.isChapter ? null : Target;
        CutHole(letsThrough: true);
        // A feature that has just opened glows instead.
        if (!Manager.IsFunctionOpenGuide && GuideId.IsShowArrow(Row.sn))
            Mask.SetArrow(Target!, Row.arrowRotate);
        if (Words != "")
            Mask.SetText1(Words, WordsPlace ?? GuideOverlay.TextPlace());
        Listens = !Row.isClickToNext;

        var whilePointing = new Subscriptions();
        whilePointing.EachFrame(Mask.UpdatePos);
        HearClick(Target!, whilePointing);
        return whilePointing;
    }

    void HearClick(Transform target, Subscriptions whilePointing)
    {
        if (target.SceneObject.GetComponentBelow<GameButton>() is { } button)
        {
            button.TriggerGuideID = Row.sn;
            button.IsBanFunction = TargetRow?.isBanFunction == 1;
            button.onGuideClick.Add(Clicked);
            whilePointing.AtEnd(() =>
            {
                button.onGuideClick.Clear();
                button.IsBanFunction = false;
                button.TriggerGuideID = 0;
            });
        }
        else if (!Row.isClickToNext)
            return;
        else if (target.Parent!.GetComponent<HomeGrid>() is { } plot)
        {
            plot.AddClickCallBack(Clicked);
            whilePointing.AtEnd(plot.RemoveClickCallBack);
        }
        else if (target.Parent!.GetComponent<HomeScreenElement>() is { } building)
        {
            // Not every press that the engine calls a click is one for the map.
            building.OnClick += ClickedOn;
            whilePointing.AtEnd(() => building.OnClick -= ClickedOn);
        }
        else
        {
            var listener = target.SceneObject.GetComponentBelow<UIEventListener>() ?? UIEventListener.Get(target.SceneObject);
            listener.onGuideClick = ClickedOn;
            whilePointing.AtEnd(() => listener.onGuideClick = null);
        }
    }

    void ClickedOn(SceneObject _) => Clicked();

    /// <summary>A second tap must not get through before the next frame.</summary>
    void Clicked()
    {
        isClicked = true;
        if (Guide.Current == this)
            GuideOverlay.Cover();
    }
}
