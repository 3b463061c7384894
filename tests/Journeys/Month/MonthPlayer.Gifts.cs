/*
 * Collects what is ready to be taken: the daily sign-in, mail, missions, chapter tasks, the pass
 * and chapter boxes. Most methods ask the model what is due, tap once, and ask again until nothing
 * is left. Where several claims share a window, it is opened only from home, and BackTo returns to
 * it after each reward.
 */
namespace Kettlehelm.Journeys;

// What only needs to be taken.
public sealed partial class MonthPlayer
{
    void SignIn()
    {
        if (!SignInModel.Instance.CanSign)
            return;
        Tap("Button_SignIn");
        Tap("Collect");
        Did(Feature.SignIn);
    }

    void ReadMail()
    {
        // The letters only set the number of rounds. Which row to tap is looked up each time.
        foreach (var _ in EmailModel.Instance.NewestFirst().FindAll(static letter => letter is { Reward.Count: > 0, IsGetReward: false }))
        {
            if (IsHome)
                Tap("Button_Mail");
            var inbox = WindowManager.CurrentWindow;
            // A row still has something to give while its award picture is active and fully
            // opaque.
            TapOnMap(Target.Of<EmailItemScript>(static row => row.Image_Award is { SceneObject.ActiveSelf: true, Color.A: 1 }));
            Tap("GameButton_Claim");
            BackTo(inbox);
        }
    }

    void ClaimMissions()
    {
        var missions = MissionModel.Instance;
        // Asked anew after each claim, since one reward can make the next due.
        while (NextButton() is { } button)
        {
            if (IsHome)
                Tap("Button_Mission");
            var list = WindowManager.CurrentWindow;
            TapOnMap(button);
            // Not each claim brings up this window.
            if (Sees("Window_MissionGetRewardScript"))
                Tap("GameButton_OK");
            BackTo(list);
            Did(Feature.Missions);
        }

        // Side missions come before the boxes, and main missions are not counted. Null ends the
        // loop.
        Target? NextButton()
        {
            if (missions.GetAllValues().Any(static mission => mission is { IsMain: false, IsCanGet: true }))
                return "GameButton_GetAward";
            var boxes = missions.boxMissonDic.Values.OrderBy(static box => box.type).ToList();
            // The boxes are numbered from 1 in the order of their type, so a full one at index 0
            // is "Box1/Card".
            var full = boxes.FindIndex(MissionModel.IsFull);
            return full < 0 ? null : Named($"Box{full + 1}/Card");
        }
    }

    void ClaimChapterTasks()
    {
        var tasks = ChapterMissionModel.Instance;
        // The call sets isChapterDone before it is tested, so a finished chapter keeps the loop
        // going even when the count is 0.
        while (tasks.GetRedDotCount(out var isChapterDone) > 0 || isChapterDone)
        {
            // Must be read before the claim, after which the model may already be in the next
            // chapter.
            var isLastChapter = tasks.ChapterInfo!.chapterId == ConfChapterTask.array.Max(static task => task.chapter);
            Tap("Button_ChapterTask");
            TapOnMap(isChapterDone ? "ClaimBtn" : "GameButton_GetAward");
            if (isChapterDone)
                Tap("Window_SummonBoxGetReward/GameButton_Ok");
            if (isChapterDone && isLastChapter)
                Did(Feature.LastChapterOfTasks);
            GoHome();
        }
    }

    void ClaimPass()
    {
        if (BattlePassModel.Instance.BattlePassData is not { IsRunning: true } pass || !Sees("Button_BattlePass"))
            return;
        // Tasks go first, because what they pay can make more rewards due.
        Claim("Tasks", pass.GetQuestRedPoint);
        Claim("Rewards", pass.GetLevelRewardRedPoint);

        // The count comes as a function, so that it can be read again after each payment.
        void Claim(string page, Func<int> due)
        {
            while (due() > 0)
            {
                // The next step of a task may be done already.
                var before = (due(), pass.Level, pass.Exp);
                if (IsHome)
                    OpenPass();
                var window = WindowManager.CurrentWindow;
                Tap(page);
                TapOnMap("Collect");
                // The count alone is not enough. It can stay at 2 when a follow-up step is already
                // done, but then the points move, say from 40 to 60, and that ends the wait.
                WaitUntil(() => (due(), pass.Level, pass.Exp) != before, "the pass has paid");
                BackTo(window);
                Did(Feature.Pass);
            }
        }
    }

    void OpenPass()
    {
        Tap("Button_BattlePass");
        // This question does not come up each time, and it would cover the pass.
        if (Sees("Points left over"))
            Tap("GameButton_Notarize");
    }

    void OpenChapterBoxes()
    {
        foreach (var chapter in Chapters.Where(static chapter => chapter.ChapterBoxState == ChapterBoxState.Unlock))
        {
            GoTo(chapter);
            Tap("GameButton_BoxUnlock");
            Tap("GameButton_Get");
            GoHome();
        }
    }
}
