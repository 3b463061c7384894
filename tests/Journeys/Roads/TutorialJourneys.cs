namespace Kettlehelm.Journeys;

public sealed class TutorialJourneys : Journey
{
    static bool IsOver => PlayerModel.Instance.finishOfflineGuide && !GuideManager.Instance.IsForceGuide;

    [Journey]
    public void A_new_player_is_led_through_the_first_lesson_and_keeps_all_of_it()
    {
        Install();
        Arrive();
        FollowGuideUntil(() => IsOver);
    }
}
