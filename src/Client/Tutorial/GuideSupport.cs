/*
 * Points an idle player at one button by means of the tutorial's mask. Arm gets the hint's row,
 * FindButton waits until the button exists, and OnSupport draws the hint once the row's startDelay
 * is over. A tap on the mask, or a window that opens while a hint is due or showing, clears it and
 * starts the wait again. Disarm has to come before each new Arm, so that no older search or
 * delayed call goes on beside the new one.
 */
using System.Collections;

public enum GuideSupportType
{
    None = 0,
    Slot = 1,
    Quests = 2,
}

/// <summary>A light hint for a player who idles: it points at one button, goes at a tap, and comes again later.</summary>
public class GuideSupport : SingletonComponent<GuideSupport>
{
    /// <summary>
    /// One look-up per frame: at 60 frames a second the search gives up after about 17 seconds.
    /// </summary>
    const int MostLookUps = 1000;

    readonly Wait _waitForEndOfFrame = Wait.EndOfFrame;

    /// <summary>
    /// Set only once FindButton has found the button, not when the search begins; RestartSupport
    /// uses this value.
    /// </summary>
    GuideSupportType _lastGuideSupportType;
    ConfGuideSupport? _curConfGuideSupport;
    Routine? _findBtnRoutine;
    Transform? _btnRectTf;
    /// <summary>
    /// Stays true after the hint has appeared, until the call is cancelled, so an opening window
    /// also takes away a hint that shows.
    /// </summary>
    bool _hasInvoke;

    public void StartSupport(GuideSupportType supportType)
    {
        Clear();
        Arm(supportType);
    }

    /// <summary>The wait begins anew; a hint that shows stays.</summary>
    public void ResetSupport(GuideSupportType supportType)
    {
        Disarm();
        Arm(supportType);
    }

    public void RestartSupport() => StartSupport(_lastGuideSupportType);

    public void Clear()
    {
        Disarm();
        // The mask is shared with the tutorial, so it is left alone while a guide runs.
        if (!GuideManager.Instance.IsGuide)
            GuideManager.Instance.GuideMask?.Clear();
    }

    /// <summary>The patch says when there are hints.</summary>
    public bool CanStartSupportGuide(GuideSupportType supportType) => false;

    /// <summary>
    /// The list pattern demands a navigator with no active window; a null navigator fails it as
    /// well.
    /// </summary>
    public bool CanRealShowSupportGuide(GuideSupportType supportType) =>
        supportType == GuideSupportType.Slot && !GuideManager.Instance.IsGuide && WindowManager.Navigator is { ActiveWindows: [] };

    public void OnWindowOpen(object? param)
    {
        if (_hasInvoke)
            RestartSupport();
    }

    public void OnSupport()
    {
        // The delay is over but the moment is wrong, for instance with a window open, so the wait
        // begins anew.
        if (!CanRealShowSupportGuide(_lastGuideSupportType))
        {
            ResetSupport(_lastGuideSupportType);
            return;
        }
        if (_btnRectTf == null || GuideManager.Instance.GuideMask is not { } mask)
            return;
        var row = _curConfGuideSupport!;
        _btnRectTf.SceneObject.SetActive(true);
        mask.SetMask(
            _btnRectTf,
            row.isBlack == 1,
            Window_GuideMask.HoleScale(row.maskScaleX, row.maskScaleY),
            isRayPenetration: false,
            chapterGuide: true,
            maskBgClickAction: RestartSupport
        );
        mask.SetArrow(_btnRectTf, row.arrowRotate);
        // A msgPosY of 0 in the row stands for the usual height.
        if (row.msg != "")
            mask.SetText1(row.msg, row.msgPosY != 0 ? row.msgPosY : Window_GuideMask.UsualText1Y);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        NotificationManager.Instance.Add(ApplicationCMD.OnWindowOpen, OnWindowOpen);
    }

    protected override void OnDestroy() => NotificationManager.Instance.Remove(ApplicationCMD.OnWindowOpen, OnWindowOpen);

    void Arm(GuideSupportType supportType)
    {
        if (!CanStartSupportGuide(supportType))
            return;
        // The button of this type is still there, so the search is skipped and only the delay
        // starts.
        if (supportType == _lastGuideSupportType && _btnRectTf != null)
            InvokeMethod();
        else if ((_curConfGuideSupport = ConfGuideSupport.Get((int)supportType)) is { } row)
            _findBtnRoutine = StartRoutine(FindButton(row));
    }

    void Disarm()
    {
        _findBtnRoutine?.Stop();
        CancelInvokeMethod();
    }

    void InvokeMethod()
    {
        CallLater(OnSupport, _curConfGuideSupport!.startDelay);
        _hasInvoke = true;
    }

    void CancelInvokeMethod()
    {
        CancelCalls();
        _hasInvoke = false;
    }

    IEnumerator FindButton(ConfGuideSupport row)
    {
        // Looks once before the first wait, so a button that already exists costs no frame.
        _btnRectTf = GuideGetTarget.At(row.kickUiBtn);
        for (var lookUps = 0; _btnRectTf == null && lookUps < MostLookUps; lookUps++)
        {
            yield return _waitForEndOfFrame;
            _btnRectTf = GuideGetTarget.At(row.kickUiBtn);
        }
        if (_btnRectTf == null)
        {
            LogHub.Error($"rect transform is null guide support type：{row.sn}kickUiBtn:{row.kickUiBtn}");
            yield break;
        }
        // Must be set before the call is scheduled, because OnSupport checks this type when the
        // delay ends.
        _lastGuideSupportType = (GuideSupportType)row.sn;
        InvokeMethod();
    }
}
