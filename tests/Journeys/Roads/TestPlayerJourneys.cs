/*
 * Checks the test player itself, by spoiling a window or a button and expecting the matching
 * complaint. The faults hang under the open settings window, so a journey has to tap
 * Button_Setting before it uses `Window`. `Child`, `Label`, `Plate` and `CoverHalf` build the
 * spoilt parts. The last journey checks that a restart renews the client's singletons and static
 * values but keeps the account.
 */
using Orvex.Net;

namespace Kettlehelm.Journeys;

/// <summary>The test player's own tests: faults are put into a window on purpose, and each must fail it.</summary>
public sealed class TestPlayerJourneys : Journey
{
    static Transform Window => WindowManager.GetWindow(WindowType.Window_GameSetting)!.ViewRoot!.Transform;

    [Journey(EndedBy = Interruption.Any)]
    public void It_sees_what_is_wrong_with_a_window()
    {
        (string Fault, Action<Transform> Spoil)[] cases =
        [
            ("text key", static at => Label(at, TextOf(string.Concat("no_such", "_key")))),
            ("placeholder", static at => Label(at, "{0} left")),
            ("switched off", static at => Label(at, TextOf("function_delay_open"))),
            ("shrunk", static at => Label(at, "Small").FontSize = 20),
            ("shrunk", static at => Label(at, "Scaled").Transform.LocalScale = new(0.5f)),
            ("middle of a word", static at => Label(at, new string('m', 40))),
            ("runs", static at => Label(Plate(at), string.Join(' ', Enumerable.Repeat("many words", 12)))),
            ("runs", static at => Label(Plate(at), "Much longer than the plate below it").Transform.Size = new(600, 80)),
            ("lies under", static at => CoverHalf(Label(at, "Half a word"))),
            ("cut by", static at => Label(Child<RectMask>(at).Transform, string.Join(' ', Enumerable.Repeat("many words", 12)))),
            ("white box", static at => Child<Image>(at).Sprite = AssetManager.Instance.LoadSpriteItem(IconType.Token, "none")),
            ("picture is missing", static at => Plate(at).GetComponent<Image>().SetSprite(IconType.Token, "none")),
            ("outside the screen", static at => Plate(at).SceneObject.AddComponent<GameButton>().Transform.AnchoredPosition = new(900, 0)),
            ("The game says", static _ => LogHub.Error("on purpose")),
            ("servers give none", static _ => Net.Send(new CSBackToMainCity(), true)),
            ("The servers say", static _ => Net.Send(new CSGmCmd { operateType = 9999 }, false)),
        ];
        Start();
        Tap("Button_Setting");
        // Each pair holds a piece of the expected complaint and the action that provokes it. Two
        // cases may expect the same words, as with "runs", when different layouts lead to one
        // fault.
        foreach (var (fault, spoil) in cases)
        {
            // A fresh parent for each case lets a single destroy remove whatever the case has
            // built, so no fault leaks into the next.
            var spoilt = new SceneObject("Spoilt", Window);
            var thrown = Record.Exception(() => Step("spoil the window", () => spoil(spoilt.Transform)));
            // A fault may stop the step or merely be noted, so both texts are joined before the
            // search. When nothing is thrown, the message counts as empty.
            Assert.Contains(fault, thrown?.Message + TakeFlaws());
            EngineObject.DestroyNow(spoilt);
            WaitManager.Instance.Remove();
            Wait(0.1f);
        }
    }

    [Journey(EndedBy = Interruption.Any)]
    public void It_taps_no_button_that_is_covered_scrolled_away_or_deaf()
    {
        Start();
        Tap("Button_Setting");
        var cover = Child<Image>(Window);
        // The cover can't be seen, yet it lies over the button, so the tap has to be refused for
        // what is hit and not for what is visible.
        cover.Color = Color.Clear;
        cover.Transform.Size = Screen.Size * 2;
        Refused("GameButton_Music", "is covered by");
        EngineObject.DestroyNow(cover.SceneObject);

        var deaf = Plate(Window).SceneObject.AddComponent<GameButton>();
        Refused(deaf, "is deaf");
        // The button is still deaf, but now the complaint must name its place.
        deaf.Transform.AnchoredPosition = new(0, 4000);
        Refused(deaf, "off the screen");

        void Refused(Target button, string why) => Assert.Contains(why, Assert.Throws<JourneyFault>(() => Tap(button)).Message);
    }

    [Journey(EndedBy = Interruption.Any)]
    public void A_restart_forgets_what_a_new_process_would_not_know()
    {
        Start();
        var (player, events) = (PlayerModel.Instance, NotificationManager.Instance);
        // Any value other than the starting 1 would do; it shows that the restart resets static
        // fields too.
        GlobalConstants.inviteType = 9;
        Restart();
        Assert.NotSame(player, PlayerModel.Instance);
        Assert.NotSame(events, NotificationManager.Instance);
        // The old player object still gives its ID, which must match the new one: the memory is
        // gone, but the account is the same.
        Assert.Equal((1, player.ID), (GlobalConstants.inviteType, PlayerModel.Instance.ID));
    }

    static T Child<T>(Transform parent)
        where T : Component, new()
    {
        var child = new SceneObject(typeof(T).Name, parent);
        // A fixed size that the cases rely on: long texts overflow it, and `CoverHalf` takes its
        // offset from half the width.
        child.Transform.Size = new(300, 80);
        return child.AddComponent<T>();
    }

    static Text Label(Transform parent, string words)
    {
        var label = Child<Text>(parent);
        label.Content = words;
        return label;
    }

    /// <summary>
    /// The plate is 300 wide like the label, so a shift of 150 covers one half and leaves the other
    /// readable.
    /// </summary>
    static void CoverHalf(Text label) => Plate(label.Transform.Parent!).AnchoredPosition = new(150, 0);

    static Transform Plate(Transform parent)
    {
        var plate = Child<Image>(parent);
        plate.Kind = ImageKind.Sliced;
        plate.Color = Color.Black;
        return plate.Transform;
    }
}
