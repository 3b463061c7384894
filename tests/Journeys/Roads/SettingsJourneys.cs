/*
 * Checks that choices made in the settings outlast a restart or a lost line, that open screens
 * change language at once, and that a gift code or a connected account pays only once. Each
 * journey makes its choice through the windows and then compares the text on screen, PlayerModel
 * or the servers' record read by Booked. Journeys that count gems begin with none, so the total at
 * the end is exactly what was given.
 */
namespace Kettlehelm.Journeys;

public sealed class SettingsJourneys : Journey
{
    [Journey]
    public void Music_and_language_stay_as_chosen()
    {
        Start();
        Tap("Button_Setting");
        // The journey relies on music being on at the start, since it ends by asserting that the
        // setting is false.
        Switch("GameButton_Music");
        Tap("Language");
        Tap("Français");
        See("Musique");
        GoHome();
        Tap("Button_Mail");
        See(ConfKey.Get("letter_welcome_title")!.French);

        Restart();
        Tap("Button_Setting");
        See("Musique");
        Assert.False(PlayerModel.Instance.MusicSetting);
    }

    [Journey]
    public void A_map_speaks_the_new_language_at_once()
    {
        const string chapter = "chapter_name_1";
        BeginOnEventDay(1);
        Start(Gm.Level(12));
        EnterChapter(1);
        Speak("Français");
        See(ConfKey.Get(chapter)!.French);
        Picture("a chapter in French");
        Tap("Map");
        Speak("Español");
        See(ConfKey.Get(chapter)!.Spanish);
        Picture("the map in Spanish");
        GoHome();

        OpenEvents();
        Speak("Deutsch");
        Picture("the events in German");
        var marks = Target.Of<QuestMapActiveLevelItemScript>().Find().ConvertAll(static at => at.GetComponent<QuestMapItemScript>()!);
        // Assert.All passes on an empty list, so without this line a map with no marks would go
        // unnoticed.
        Assert.NotEmpty(marks);
        // The quest gives its name in the present language, so a label left over from Spanish
        // fails here.
        Assert.All(marks, static mark => Assert.Equal(mark.m_QuestInfo!.Name, mark.Text_Name.Content));
    }

    [Journey]
    public void Every_page_opens_and_a_gift_code_gives_once()
    {
        Start(Gm.Gems(0));
        Tap("Button_Setting");
        foreach (var entry in new[] { "Colour-blind mode", "Blocked players", "Connect" })
        {
            Tap(entry);
            Back();
        }
        Tap("About");
        Picture("about");
        Tap("Help");
        Picture("help");
        Tap("Questions and answers");
        // Exactly one page may have been opened by now, so neither About nor Help may add one.
        Assert.Single(OpenedPages);
        GoHome();

        Redeem("KETTLE");
        GoHome();
        // The size of the gift is read and not fixed here: whatever the first try gave must still
        // be the total after the second.
        var gift = Gems;
        Assert.True(gift > 0);
        Redeem("KETTLE");
        Tap("OK");
        Assert.NotNull(KeyInput.TextField);
        GoHome();
        Assert.Equal(gift, Gems);
    }

    [Journey]
    public void What_is_chosen_without_a_line_is_still_so_after_the_next_start()
    {
        Start();
        Tap("Button_Setting");
        // The starting value is remembered so that the journey works from either one; both checks
        // at the end expect its opposite.
        var music = PlayerModel.Instance.MusicSetting;
        LoseLine();
        Tap("GameButton_Music");
        GoHome();
        // The player leaves before the line is back, so the servers can learn of the choice only
        // after the return.
        Leave();
        RegainLine();
        ComeBack();
        Assert.Equal(!music, PlayerModel.Instance.MusicSetting);
        Assert.Equal(!music, Booked(static player => player.Human.settings!.music));
    }

    [Journey]
    public void A_connected_account_brings_its_gems_once()
    {
        Start(Gm.Gems(0));
        Tap("Button_Setting");
        Tap("Connect");
        Tap("GameButton_FaceBook");
        Type("Name", new string('W', 24));
        Tap("AccountName/Connect");
        See("Your account is connected. Here are your gems.");
        Picture("connected");
        // The game dies before the gems are collected, so the reward must still be waiting at the
        // next start.
        Kill();

        ComeBack();
        Tap("Button_Setting");
        Picture("gems to collect");
        Tap("Collect");
        See("Your account is connected. Here are your gems.");
        Tap("Window_TwiceNotarizeForFaceBookScript/GameButton_FaceBook");
        SeeNo("Your account is connected. Here are your gems.");
        See("Disconnect");
        Tap("Switch account");
        Tap("GameButton_FB");
        Picture("the accounts");
        Tap("AccountList/Close");
        GoHome();
        // With none at the start, a reward paid twice would show as double the constant.
        Assert.Equal(ConfConstants.Int("SIGN_FACEBOOK_REWARD_NUMBER"), Gems);
    }

    /// <summary>
    /// Begins at the home screen, so callers go home before they redeem again.
    /// </summary>
    void Redeem(string code)
    {
        Tap("Button_Setting");
        Tap("Help");
        Tap("Gift code");
        Type("Input_Field_CDKey", code);
        Tap("Redeem");
    }
}
