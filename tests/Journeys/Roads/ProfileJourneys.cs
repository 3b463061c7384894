/*
 * Walks through what players can change about themselves: their look, their name and the settings
 * on the profile. Changes are made by taps and then checked against AvatarChoice.Own, the screen
 * or the servers' figures from Booked. Part finds a piece of the look by its number, and Rename
 * makes the taps up to the point where a price may be asked.
 */
extern alias servers;
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Journeys;

public sealed class ProfileJourneys : Journey
{
    /// <summary>
    /// A cell without a row counts as 0, so Part(0) is the empty choice that takes a pin off.
    /// </summary>
    static Target Part(int sn) => Target.Of<AvatarCell>(cell => (cell.Row?.sn ?? 0) == sn);

    [Journey]
    public void A_new_look_is_tried_on_and_kept()
    {
        Start(Gm.Level(12), Gm.Gems(5000), Gm.Pass(10405));
        Tap("Button_Player");
        ScrollTo("Rect_Record18");
        See("0/120");
        Tap("Change");
        Tap(Part(205));
        Tap("Frames");
        Tap(Part(102));
        Tap("Pins");
        Tap(Part(301));
        Picture("pins");
        // Three parts are tried on, but until Done the player keeps the old look.
        Assert.Equal(new(201, 101, 0), AvatarChoice.Own);
        Tap("Done");
        SeeNo("Window_SetHeadScript");
        Assert.Equal(new(205, 102, 301), AvatarChoice.Own);

        Tap("Change");
        Tap("Get more");
        See("Window_BuyHeadScript");
        Back();
        Back();
        Tap("Pins");
        Tap(Part(0));
        // This time there is no Done: going back must keep the choice too, even over a restart.
        Back();
        SeeNo("Window_SetHeadScript");
        Restart();
        Assert.Equal(new(205, 102, 0), AvatarChoice.Own);
    }

    [Journey]
    public void A_name_is_refused_then_free_then_paid_then_too_dear()
    {
        Start(Gm.Level(12), Gm.Gems(250));
        Tap("Button_Player");
        // In capitals, so the filter has to find the word whatever its case.
        Rename(ConfFilterWord.array[0].word.ToUpperInvariant());
        See("That name won't do");
        Tap("OK");
        See("GameButton_No");
        // After the refusal the window is still open, so the name is typed straight in, without
        // Rename.
        Type("InputField_Name", "<b>Ada");
        PressKey(Key.Enter);
        SeeNo("Window_ChangeNameScript");
        See(PlayerText.Plain("<b>Ada"));

        Rename("Berta");
        Tap("GameButton_Confirm");
        See("Berta");
        Rename("Clara");
        Tap("Take me there");
        Back();
        Picture("for gems");
        Tap("Cancel");
        GoHome();
        See("Berta");
        // The first change was free and Berta cost 200 of the 250 gems. Clara is then too dear, so
        // the name stays.
        Assert.Equal(50, Gems);
    }

    [Journey]
    public void The_profile_holds_the_settings_too()
    {
        Start();
        Tap("Button_Player");
        Tap("Toggle_Settings");
        Picture("settings");
        Switch("GameButton_Audio");
        Assert.False(Booked(static player => player.Human.settings!.sound));
        Tap("Keep your account safe");
        Assert.Single(OpenedPages);
        Tap("Toggle_Support");
        Tap("GameButton_RecentActivity");
        Back();
        Tap("Toggle_About");
        Picture("about");
    }

    [Journey]
    public void The_first_name_leaves_the_free_change()
    {
        Start();
        OnServers("forget the tutorial", static player =>
            player.Get<servers::Kettlehelm.Servers.Game.HistoryState>().Record.finishOfflineGuide = false
        );
        // The journey shows the window itself, and posts that to the engine's loop.
        EngineLoop.Post(static () =>
            WindowManager.ShowWindow(
                WindowType.Window_SetName,
                new Window_SetNameScript.Param { IconName = nameof(IconType.UI_guide_scene_step_002) }
            )
        );
        Tap(Part(204));
        // Without its spaces the name is one letter long, which is too short.
        Type("InputField_Name", " A ");
        Tap("That's me");
        See("A little longer, please.");
        Tap("OK");
        Type("InputField_Name", "Ada Kettlehelms");
        Picture("named");
        Tap("That's me");
        // The name typed has 15 characters and 14 are kept, so the last s is gone. The free change
        // must still be there.
        Assert.Equal(
            ("Ada Kettlehelm", 204, 1),
            Booked(static player => (player.Human.name, player.Human.imageId, player.Human.freeCnTimes))
        );
    }

    /// <summary>
    /// Stops after the first confirmation; a refusal or a question about gems is for the caller to
    /// answer.
    /// </summary>
    void Rename(string name)
    {
        Tap("GameButton_EditName");
        Type("InputField_Name", name);
        Tap("Rename");
    }
}
