namespace Kettlehelm.Journeys;

// The first lesson and the later guides. They come when they please, and the player drops whatever they were doing.
public sealed partial class MonthPlayer
{
    sealed class Distraction : Exception;

    bool isOnErrand;

    static bool IsLed => GuideManager.Instance.IsGuide;

    private protected override void WhileWaiting()
    {
        if (isOnErrand && IsLed)
            throw new Distraction();
    }

    /// <summary>After a guide the player goes home, and begins anew.</summary>
    void DoBetweenGuides(Action errand)
    {
        for (var isAstray = false; ; isAstray = true)
        {
            try
            {
                isOnErrand = true;
                if (isAstray)
                    FindHome();
                errand();
                return;
            }
            catch (Distraction)
            {
                isOnErrand = false;
                Step($"follow guide {GuideStep}", () => FollowGuideUntil(static () => !IsLed));
                Did(Feature.Tutorial);
            }
            finally
            {
                isOnErrand = false;
            }
        }
    }

    void FindHome()
    {
        Wait(1);
        if (ScreenManager.IsOpen(ScreenType.BATTLE_SCREEN) && WindowManager.CurrentWindow == -1)
            PlayBattle();
        // An editor asks whether to keep the team, and the back key only closes the question.
        if (Sees("GameButton_Fight"))
            Back();
        if (Sees("UI_Window_TwiceNotarize_08"))
            Tap("UI_Window_TwiceNotarize_08");
        GoHome();
    }
}
