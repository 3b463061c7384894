/*
 * Follows letters from their arrival in the mailbox to their end, and tries the links beside them.
 * Each journey fills the mailbox through Start or a later command, then reads it through the Mail
 * button.
 */
namespace Kettlehelm.Journeys;

public sealed class MailJourneys : Journey
{
    [Journey]
    public void A_letter_arrives_gives_its_gift_once_and_is_gone_after_a_month()
    {
        Start(Gm.Gems(0));
        Command(Gm.Mail(gems: 25));
        Tap("Mail");
        Tap("Welcome to Kettlehelm");
        Back();
        Tap("From the game master");
        // The letter has been opened but its gift is still inside, so the red dot must stay.
        GoHome();
        See("Button_Mail/RedDot");
        Tap("Mail");
        Tap("From the game master");
        Tap("Collect");
        See("Collected. It's all yours!");
        GoHome();
        Assert.Equal(25, Gems);

        Restart();
        Tap("Mail");
        Tap("From the game master");
        // After a restart the letter is still listed, but can't pay a second time.
        SeeNo("Collect");
        GoHome();

        Leave();
        LetPass(days: 31);
        ComeBack();
        Tap("Mail");
        SeeNo("From the game master");
    }

    [Journey]
    public void A_warden_writes_when_alliances_open_and_the_link_leads_to_the_help()
    {
        Start(Gm.Level(8));
        Tap("Mail");
        Tap("letter_company_title");
        Tap("mail_main_panel_btn_001");
        // Single also fails if the tap opened two pages.
        Assert.Equal("#company", Machine.OpenedPages.Single().Fragment);
    }

    [Journey]
    public void Update_notices_show_their_links_and_every_kind_of_gift()
    {
        Start(Gm.SampleLetters);
        Tap("Mail");
        for (var letter = 1; letter <= 4; letter++)
        {
            Tap(Named("row").Number(letter));
            Picture($"notice {letter}");
            Back();
        }
    }

    [Journey]
    public void The_end_of_a_long_mailbox_and_the_other_pages_can_be_reached()
    {
        // With thirty letters in the box, the welcome letter has to be scrolled to.
        Start([.. Enumerable.Repeat(Gm.Mail(), 30)]);
        Tap("Mail");
        ScrollTo("Welcome to Kettlehelm");
        Tap("Welcome to Kettlehelm");
        Back();
        Tap("Links");
        Picture("links");
        // Plays a device on which opening a link fails, so the game has to say so.
        Device.Opener = static _ => false;
        Tap("Support");
        See("No browser could be opened.");
        Tap("Friends");
        Picture("friends");
    }
}
