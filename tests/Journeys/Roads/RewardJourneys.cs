/*
 * Checks that the cells of a reward list open the window of the hero, troop or artifact they show,
 * that closing a tip presses nothing behind the window, and that an offer shows its hero at the
 * highest title. The journeys drive the client by taps; the servers' own assembly is reached
 * through an alias to put a letter into the player's mail. Gifts builds one bonus each of hero,
 * troop and artifact, and LookAtEachGift expects them in cells 1 to 3 in that order, so the two
 * must change together.
 */
extern alias servers;
using MailState = servers::Kettlehelm.Servers.Game.MailState;

namespace Kettlehelm.Journeys;

/// <summary>Whatever shows a hero, a troop or an artifact tells more about it when tapped.</summary>
public sealed class RewardJourneys : Journey
{
    static ConfHero Hero => ConfHero.array.First(row => row is { star: 4, IsExpCard: false });

    static ConfTroops Troop => ConfTroops.array[^1];

    static ConfArtifacts Artifact => ConfArtifacts.array[^1];

    [Journey]
    public void The_gifts_of_a_letter_and_a_reward_open_their_windows()
    {
        Start(Gm.Level(12));
        OnServers("a letter with gifts", player => MailState.Deliver(player, "letter_gm_title", "letter_gm_text", Gifts()));
        Tap("Mail");
        Tap("From the game master");
        LookAtEachGift();
        GoHome();

        // The window gets the same drop as the letter did, so one check serves both ways of
        // showing gifts.
        Window_SummonBoxGetReward.Open(new() { FromType = FromType.FROM_GIFT, DDropInfo = Gifts() });
        // The chest opens by itself if nobody taps.
        WhileItRuns(() => Tap("GameButton_EffectBg"));
        LookAtEachGift();
        Tap("OK");
        Assert.True(IsHome);
    }

    [Journey]
    public void The_tap_that_closes_a_tip_reaches_nothing_behind_the_window()
    {
        Start(Gm.Level(12));
        // Taken while the home screen is still uncovered: the later tap goes to this point and not
        // to a control, so it lands where the mail button lies behind the window.
        var mail = PlaceOf("Mail");
        var item = new DBonus
        {
            type = BonusType.Item,
            amountType = 601,
            amount = 1,
        };
        Window_SummonBoxGetReward.Open(
            new()
            {
                FromType = FromType.FROM_GIFT,
                DDropInfo = new() { bonus = [item] },
            }
        );
        Tap("GameButton_Bg");
        See(ConfItem.Get(601)!.des);
        TapAt(mail);
        SeeNo(ConfItem.Get(601)!.des);
        See("Window_SummonBoxGetReward");
        Back();
        Assert.True(IsHome);
    }

    [Journey(EndedBy = Interruption.Midnight)]
    public void An_offer_shows_its_hero_as_he_can_become()
    {
        Start(Gm.Level(12));
        OpenGift(ConfSell.array.First(static offer => offer.type == (int)GiftType.FirstPay));
        Tap("Image3/Hero");
        See("Window_HeroInfoScript");
        var hero = ((Window_HeroInfoScript.Param)((UIWindow)WindowManager.GetWindow(WindowType.WINDOW_HEROINFO)!).Data!).HeroData;
        // The rank is held against the top title of this same hero, so a hero shown as newly won
        // would fail.
        Assert.Equal(hero.ConfHero.maxTitle, hero.Dhero.rank);
        Back();
        See("Window_FirstPayGift");
    }

    static DDropInfo Gifts() =>
        new()
        {
            bonus =
            [
                new()
                {
                    type = BonusType.Hero,
                    amountType = Hero.sn,
                    amount = 1,
                },
                new()
                {
                    type = BonusType.Troop,
                    amountType = Troop.sn,
                    amount = 1,
                },
                new()
                {
                    type = BonusType.Artifact,
                    amountType = Artifact.sn,
                    amount = 1,
                },
            ],
        };

    void LookAtEachGift()
    {
        LookAt(1, Hero.name, "Window_HeroInfoScript");
        LookAt(2, Troop.name, "Window_TroopInfoScript");
        LookAt(3, Artifact.name, "Window_ArtifactInfoScript");

        void LookAt(int cell, string name, string window)
        {
            Tap(Named("GameButton_Bg").Number(cell));
            See(window);
            See(name);
            Back();
            // The window must be gone before the next cell is tapped.
            SeeNo(window);
        }
    }
}
