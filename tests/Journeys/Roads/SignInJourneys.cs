/*
 * Follows the sign-in gifts through a whole week and checks their place among the windows that pop
 * up on arrival. Each day's gift is collected through the reward window, after which the day must
 * count as taken until the clock moves on. LetPass brings the next day, so the order of
 * collecting, passing time and reopening the window matters.
 */
namespace Kettlehelm.Journeys;

public sealed class SignInJourneys : Journey
{
    [Journey(EndedBy = Interruption.Midnight)]
    public void A_week_of_signing_in_gives_one_gift_a_day_and_then_ends()
    {
        Install(Gm.SkipTutorial, Gm.Level(5), Gm.Gems(0), Gm.Pass(10105));
        ArriveAt("Window_SignInPop");
        Assert.Contains("0", Read("txt_stock"));
        Tap("btn_confirm");
        for (var day = 1; day <= 7; day++)
        {
            Tap("Collect");
            See("Window_SummonBoxGetReward");
            Wait(3);
            Back();
            See("Collected");
            SeeNo("Collect");
            Assert.False(SignInModel.Instance.CanSign);
            // Tomorrow's gift counts the hours.
            SeeNo(TextOf("signIn7_13", 1));
            if (day is 1 or 7)
                Picture($"day {day} taken");
            // Time passes after the seventh gift too, so the missing button is checked on the
            // eighth day.
            LetPass(hours: 24);
            GoHome();
            if (day < 7)
                Tap("Button_SignIn");
        }
        SeeNo("Button_SignIn");
        Assert.Equal(300, Gems);
    }

    [Journey(EndedBy = Interruption.Midnight | Interruption.News)]
    public void The_day_s_gift_comes_before_what_could_be_bought()
    {
        Start(Gm.Level(5), Gm.Pass(10105));
        Leave();
        LetPass(days: 2);
        Arrive();
        WaitUntil(static () => WindowManager.CurrentWindow >= 0, "something pops up");
        See("Window_SignInPop");
        Tap("btn_confirm");
        // Whoever asks twice still sees what they ask about.
        Tap(Named("Award").Number(7));
        Tap(Named("Award").Number(7));
        See("Tail/Picture");
        CloseTip();
        Tap("Collect");
        See("Window_SummonBoxGetReward");
        Wait(3);
        Back();
        // The first Back closes the reward, this one the sign-in window; only then may the offer
        // come up.
        Back();
        See("Window_FirstPayGift");
    }
}
