/*
 * Holds the state of the story chapter's tasks as the server last told it, and sends the player's
 * claims. A claim only sends a message and changes nothing here; the state moves when news is
 * assigned to ChapterInfo, whose setter runs Take. Take merges or replaces the state, then updates
 * the red dot, shows a reward that came along and notifies listeners. The counts are worked out
 * from that one field at each read, so they need no upkeep.
 */
using Orvex.Net;

/// <summary>
/// These numbers are compared with objectiveType in the task table, so they must agree with it.
/// </summary>
public enum ChapterMissionType
{
    UseSupplyItem = 9,
    ViewHeroTalent = Deed.TalentsViewed,
}

/// <summary>The tasks of the chapter of the story that the player is in, and its own reward.</summary>
public class ChapterMissionModel : Singleton<ChapterMissionModel>, IPlayerData
{
    SCSyncChapterInfo? _chapterInfo;

    /// <summary>Null until the server has told. What it tells of the same chapter is merged, task by task.</summary>
    public SCSyncChapterInfo? ChapterInfo
    {
        get => _chapterInfo;
        // Null would throw in Take; ClearData is the way to empty the state.
        set => Take(value!);
    }

    /// <summary>The tasks that are done, claimed or not.</summary>
    public int CompleteMissionNum => Tasks.Count(static task => task.canAward || task.isAward);

    public int CompleteMissionClaimedNum => Tasks.Count(static task => task.isAward);

    public bool IsHasViewTalentTask =>
        Tasks.Exists(static task =>
            task is { canAward: false, isAward: false }
            && ConfChapterTask.Get(task.sn)?.objectiveType == (int)ChapterMissionType.ViewHeroTalent
        );

    List<DChapterTaskInfo> Tasks => _chapterInfo?.chapterTaskInfos ?? [];

    /// <summary>
    /// While tasks remain unclaimed it counts those done but not claimed: 3 done and 1 claimed give
    /// 2. Once all are claimed that difference is 0, so an unclaimed chapter reward counts as 1
    /// instead.
    /// </summary>
    public int GetRedDotCount(out bool canGetChapterAward)
    {
        canGetChapterAward = _chapterInfo is { isAward: false } && CompleteMissionClaimedNum == Tasks.Count;
        return canGetChapterAward ? 1 : CompleteMissionNum - CompleteMissionClaimedNum;
    }

    public void CSChapterTaskAward(int taskSn) => Net.Send(new CSChapterTaskAward { taskSn = taskSn }, true);

    public void CSChapterAward()
    {
        if (_chapterInfo != null)
            Net.Send(new CSChapterAward { chapterSn = _chapterInfo.chapterId }, true);
    }

    /// <summary>
    /// Sends only while an unfinished task asks for it, so looking at talents at other times costs
    /// no message.
    /// </summary>
    public void CSViewHeroTalent()
    {
        if (IsHasViewTalentTask)
            Net.Send(new CSSelectHeroTalent(), true);
    }

    public void ClearData() => _chapterInfo = null;

    /// <summary>A reward's experience may have brought a new level.</summary>
    public static void ShowPendingLevelUp() => Window_PlayerLevelUpScript.GoOnAfter(null);

    void Take(SCSyncChapterInfo news)
    {
        // The first news after a start or ClearData has nothing to be compared with, so it doesn't
        // count as a new chapter and opens no window for one.
        var isNewChapter = _chapterInfo != null && _chapterInfo.chapterId != news.chapterId;
        // The tasks held so far fix the set and the order: with 1, 2, 3 held and only 2 told, the
        // result is 1, the new 2, 3. If a task is told twice the last one wins. It must run before
        // the field is replaced, because Tasks reads the old state.
        if (_chapterInfo != null && !isNewChapter)
            news.chapterTaskInfos = Tasks.ConvertAll(task => news.chapterTaskInfos.FindLast(told => told.sn == task.sn) ?? task);
        // Set before the notifications and the red dot, which depend on the new state.
        _chapterInfo = news;
        if (isNewChapter)
            NotificationManager.Instance.Notify(ApplicationCMD.OnNewChapterOpen);
        RedDotManager.Instance.SetPoint(RedDotType.ChapterMission, GetRedDotCount(out _));
        if (news.reward is { } reward)
            ShowBonusUI(reward, isNewChapter);
        NotificationManager.Instance.Notify(ApplicationCMD.OnChapterMissionSync);
    }

    /// <summary>
    /// A claimed chapter or a new one closes the mission window and shows the reward even if its
    /// bonus list is empty. For a single task an empty list gives only a toast, and GoOn runs at
    /// once instead of after Ok.
    /// </summary>
    void ShowBonusUI(DDropInfo reward, bool isNewChapter)
    {
        if (_chapterInfo!.isAward || isNewChapter)
            WindowManager.HideWindow(WindowType.Window_ChapterMission);
        else if (reward.bonus.Count == 0)
        {
            // The row has shown what little it is, and the next may wait.
            Dialogs.Toast("mail_main_panel_desc_004");
            GoOn();
            return;
        }
        WindowManager.ShowWindow(
            WindowType.Window_SummonBoxGetReward,
            new Window_ChapterBoxGetRewardScript.Param
            {
                FromType = FromType.FROM_CHAPTER_MISSION,
                DDropInfo = reward,
                Ok = GoOn,
            }
        );

        // Shared by both ways out, so that listeners hear OnChapterMission only after the reward
        // has been dealt with. A new chapter is announced in place of a pending level-up.
        void GoOn()
        {
            if (isNewChapter)
                WindowManager.ShowWindow(WindowType.Window_NewChapterOpen);
            else
                ShowPendingLevelUp();
            NotificationManager.Instance.Notify(ApplicationCMD.OnChapterMission);
        }
    }
}
