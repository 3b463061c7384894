using System.Globalization;

namespace Hot_Project;

/// <summary>A step about something on the screen: what its row of the targets' table finds, or else what a window has offered.</summary>
abstract class TargetStep(ConfGuideClient row) : Step(row)
{
    /// <summary>So long something that slides or grows may take; what still moves then does so for ever.</summary>
    const float LongestMotion = 0.8f;
    const int StillFrames = 3;

    /// <summary>The way of finding that needs no search: a window has offered it under the id that the row names.</summary>
    const int Offered = 2;

    Transform? found;
    bool isSearching;
    (Vector3 Place, Vector3 Scale) lastPose;
    int stillFrames;

    /// <summary>Null until it shows.</summary>
    public Transform? Target { get; private set; }

    protected ConfGuideTarget? TargetRow { get; } = ConfGuideTarget.Get(row.guideTargetId);

    protected bool IsShown => Target != null && Target.SceneObject.ActiveInScene;

    /// <summary>Waits until the target shows and has come to rest.</summary>
    protected IEnumerable<Until> Find()
    {
        WhileRunning.AtEnd(StopSearch);
        yield return new(Look, "its target shows", Patience + Row.transparentCoverTime);
        yield return new(() => !IsShown || IsStill() || HasWaited(LongestMotion), "its target rests");
    }

    protected void CutHole(bool letsThrough)
    {
        var scale = Window_GuideMask.HoleScale(TargetRow?.maskScaleX ?? 0, TargetRow?.maskScaleY ?? 0);
        Mask.SetMask(Target!, Row.blaskMask == 1, scale, letsThrough, chapterGuide: Row.isChapter);
    }

    static void StopSearch()
    {
        GuideOverlay.Finder.ResetRoutine();
        GuideOverlay.Finder.StopAllRoutines();
    }

    bool Look()
    {
        // A tap hurries the show of a summons.
        Mask.TransparentCoverGo.SetActive(WindowManager.CurrentWindow != WindowType.Window_SummonShow);
        if (!IsSettled)
            return false;
        if (TargetRow is null or { findType: Offered })
        {
            Target = Manager.objDic.GetValueOrDefault(
                TargetRow == null ? Row.sn : int.Parse(TargetRow.pathStr1, CultureInfo.InvariantCulture)
            );
            return IsShown;
        }
        Target = found;
        if (IsShown)
            return true;
        if (!isSearching)
        {
            isSearching = true;
            GuideOverlay.Finder.FindT(TargetRow.sn, answer => (found, isSearching) = (answer, false));
        }
        return false;
    }

    bool IsStill()
    {
        var pose = (Target!.Position, Target.WorldScale);
        stillFrames = pose == lastPose && pose.WorldScale.X != 0 ? stillFrames + 1 : 0;
        lastPose = pose;
        return stillFrames >= StillFrames;
    }
}
