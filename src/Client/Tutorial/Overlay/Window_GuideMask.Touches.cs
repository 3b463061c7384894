// Touches on the darkness. Most guides swallow them; a chapter's guide and the idle hint give way.
public partial class Window_GuideMask
{
    /// <summary>What lies under a touch, down to the first element that lets nothing through.</summary>
    public static List<SceneObject> Reached(PointerEvent touch) =>
        [.. HitTest.All(touch.Position).TakeWhile(static hit => hit.Name is not ("ModalBlocker" or "GameButton_BlackBg"))];

    static bool GivesWay => GuideManager.Instance is { IsChapterGuide: true } or { IsGuide: false };

    static GameButton? ButtonOf(SceneObject hit) =>
        hit.GetComponent<GameButton>()
        ?? (
            hit.Transform.Parent?.GetComponent<GameButton>() is { TargetGraphic: var picture } button
            && picture != null
            && picture.SceneObject == hit
                ? button
                : null
        );

    static GameButton? ButtonUnder(PointerEvent touch) =>
        GivesWay ? Reached(touch).Select(ButtonOf).OfType<GameButton>().FirstOrDefault() : null;

    /// <summary>A drag gets an answer too.</summary>
    void MaskBgDownEvent(SceneObject layer, PointerEvent touch)
    {
        if (!GivesWay)
            RefuseTouch();
        else if (_maskBgClickAction is { } goAway)
        {
            goAway();
            PointerInput.PassOn(touch);
        }
        else
            ButtonUnder(touch)?.OnPointerDown(touch);
    }

    static void MaskBgUpEvent(SceneObject layer, PointerEvent touch)
    {
        // The click follows by itself; the button must not make a second one out of the release.
        var mayClick = touch.MayClick;
        touch.MayClick = false;
        ButtonUnder(touch)?.OnPointerUp(touch);
        touch.MayClick = mayClick;
    }

    void OnClickMaskBg(SceneObject layer, PointerEvent touch)
    {
        if (!GivesWay)
            return;
        var guide = GuideManager.Instance;
        foreach (var hit in Reached(touch))
        {
            if (ButtonOf(hit) is { } button)
            {
                if (button.TriggerGuideID != guide.Id)
                    guide.RemoveGuide(false);
                button.ExecuteClickEvent();
                return;
            }
            else if (hit.GetComponent<Toggle>() is { } toggle)
            {
                toggle.IsOn = true;
                break;
            }
        }
        guide.RemoveGuide(false);
    }
}
