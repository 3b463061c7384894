/*
 * Opens the game's question windows with sample texts and amounts. The dictionary ties a name to
 * an action that shows one window with its own kind of parameter, and Build either runs the action
 * named by the first argument or lists all names as clickable labels. The game stage has to be
 * open first, because the windows and the labels' layer belong to it. Ask serves the entries that
 * differ in nothing but their set of buttons.
 */
using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// The game's questions, one by its name: "Dialogs notarize", "Dialogs ban" …; without a name all of them can be opened by clicks.
/// </summary>
sealed class Dialogs : GalleryScene
{
    /// <summary>
    /// The keys are both the words accepted as argument and the labels in the list, so a new entry
    /// appears in both places by itself. Each action builds its parameter when it runs, not when
    /// the class is loaded: the end of the ban is counted from the moment of opening, 187,200,000
    /// ms or 52 hours ahead. Some of the ID fields get text keys, others plain sentences.
    /// </summary>
    static readonly Dictionary<string, Action> all = new()
    {
        ["notarize"] = static () => Ask(OpenTwiceNotarizeType.TwoButtonNormal),
        ["swapped"] = static () => Ask(OpenTwiceNotarizeType.TwoButton_Ok_Cancel),
        ["ok"] = static () => Ask(OpenTwiceNotarizeType.OneOK),
        ["shortfall"] = static () =>
            WindowManager.ShowWindow(
                WindowType.Window_TwiceTokenConfirmForConstrust,
                new Window_TwiceTokenConfirmForConstrustScript.Param { ConfGameResourceSn = GameResourceID.FOOD, NeedGemNum = 35 }
            ),
        ["notarize2"] = static () =>
            WindowManager.ShowWindow(
                WindowType.Window_TwiceNotarize2,
                new Window_TwiceNotarize2Script.Param
                {
                    TitleID = "UI_Window_TwiceNotarize_12",
                    InfoID = "UI_Window_TwiceNotarize_13",
                    NotarizeID = "UI_Window_TwiceNotarize_05",
                    CancelID = "UI_Window_TwiceNotarize_08",
                    IsCancelEnable = true,
                }
            ),
        ["red"] = static () =>
            WindowManager.ShowWindow(
                WindowType.Window_RedTwiceNotarize,
                new Window_RedTwiceNotarizeScript.Param
                {
                    TitleID = "Leave the alliance?",
                    InfoID = "You lose your place on the wall and the chest you have been filling. Your wardens will miss you.",
                    YesID = "Leave",
                    NoID = "Stay",
                }
            ),
        ["alliance"] = static () =>
            WindowManager.ShowWindow(
                WindowType.Window_AllianceTwiceNotarize,
                new Window_AllianceTwiceNotarizeScript.Param
                {
                    TitleID = "Make her a leader?",
                    InfoID = "Marta may then ask others to join, and send them away.",
                    CancelID = "UI_Window_TwiceNotarize_04",
                    NotarizeID = "UI_Window_TwiceNotarize_05",
                }
            ),
        ["ban"] = static () =>
            WindowManager.ShowWindow(
                WindowType.Window_TwiceNotarizeBan,
                new Window_TwiceNotarizeBanScript.Param
                {
                    reason = "Insults in the alliance chat.",
                    lefttime = TimeHelper.GetCurrentUTC() + 187_200_000,
                }
            ),
        ["gems"] = static () =>
            WindowManager.ShowWindow(WindowType.Window_TwiceTokenConfirm, new Window_TwiceTokenConfirmScript.Param { NeedGemNum = 35 }),
        ["gems1"] = static () =>
            WindowManager.ShowWindow(
                WindowType.Window_TwiceTokenConfirm1,
                new Window_TwiceTokenConfirm1Script.Param
                {
                    TitleText = "Finish now?",
                    DescText = "The forge is still at work. Finish it at once?",
                    NeedGemNum = 2400,
                }
            ),
        ["price"] = static () =>
            WindowManager.ShowWindow(
                WindowType.Window_TokTwiceNotarize,
                new Window_TokTwiceNotarizeScript.Param
                {
                    TitleID = "Another worker?",
                    InfoID = "Two hands build one house. Four build two.",
                    NotarizeID = "Hire",
                    CancelID = "Not now",
                    TokenIcon = "icon_resource_gem",
                    TokenNum = 350,
                }
            ),
    };

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        // Gives the gem questions something to compare with: 35 and 350 are below 1265, while
        // "gems1" asks for 2400 and so shows a price the player cannot pay.
        PlayerModel.Instance.Gem = 1265;
        // Words after the first are ignored. A name that is not in the dictionary, matched with
        // its case, falls through to the list instead of failing.
        if (Arguments is [var name, ..] && all.TryGetValue(name, out var open))
        {
            open();
            return;
        }
        var y = 90f;
        // The first label is at 90 and each next one 100 lower. With eleven entries the last is at
        // 90 + 10 * 100 = 1090.
        foreach (var (title, show) in all)
        {
            // The labels hang in the game's screen layer, not directly on the canvas, and so need
            // the stage opened above.
            var label = Add<Text>(LayerManager.GetLayerContainer(LayerType.ScreenLayer)!, 540, y, 600, 90);
            label.Content = title;
            // Text and button share one object, so the label's area of 600 by 90 is what takes the
            // click. The dictionary's action is the handler itself and can run any number of
            // times.
            label.SceneObject.AddComponent<Button>().OnClick.Add(show);
            y += 100;
        }
    }

    /// <summary>
    /// Passes the texts for confirm, cancel and OK each time, whatever the type, so that OpenType
    /// is all that differs between "notarize", "swapped" and "ok".
    /// </summary>
    static void Ask(OpenTwiceNotarizeType type) =>
        WindowManager.ShowWindow(
            WindowType.Window_TwiceNotarize,
            new Window_TwiceNotarizeScript.Param
            {
                TitleID = "Empty team",
                InfoID = "Put at least one hero in the team before you fight.",
                NotarizeID = "UI_Window_TwiceNotarize_05",
                CancelID = "UI_Window_TwiceNotarize_04",
                OKID = "UI_Window_HeroLevelUpResult_04",
                OpenType = type,
            }
        );
}
