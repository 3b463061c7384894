using Orvex.Engine;
using Orvex.UI;

namespace Kettlehelm.Gallery;

/// <summary>
/// The game's questions, one by its name: "Dialogs notarize", "Dialogs ban" …; without a name all of them can be opened by clicks.
/// </summary>
sealed class Dialogs : GalleryScene
{
    static readonly Dictionary<string, Action> all = new()
    {
        ["notarize"] = static () => Ask(OpenTwiceNotarizeType.TwoButtonNormal),
        ["swapped"] = static () => Ask(OpenTwiceNotarizeType.TwoButton_Ok_Cancel),
        ["ok"] = static () => Ask(OpenTwiceNotarizeType.OneOK),
        ["shortfall"] = static () =>
            Show<Window_TwiceTokenConfirmForConstrustScript>(
                WindowType.Window_TwiceTokenConfirmForConstrust,
                "Window_TwiceTokenConfirmForConstrust/Window_TwiceTokenConfirmForConstrust",
                new Window_TwiceTokenConfirmForConstrustScript.Param { ConfGameResourceSn = GameResourceID.FOOD, NeedGemNum = 35 }
            ),
        ["notarize2"] = static () =>
            Show<Window_TwiceNotarize2Script>(
                WindowType.Window_TwiceNotarize2,
                "Window_TwiceNotarize2/Window_TwiceNotarize2",
                new Window_TwiceNotarize2Script.Param
                {
                    TitleID = "UI_Window_TwiceNotarize_12",
                    InfoID = "UI_Window_TwiceNotarize_13",
                    NotarizeID = "UI_Window_TwiceNotarize_05",
                    CancelID = "UI_Window_TwiceNotarize_08",
                    IsCancelEnable = true,
                },
                hasModal: true
            ),
        ["red"] = static () =>
            Show<Window_RedTwiceNotarizeScript>(
                WindowType.Window_RedTwiceNotarize,
                "Window_TwiceNotarize/Window_RedTwiceNotarize",
                new Window_RedTwiceNotarizeScript.Param
                {
                    TitleID = "Leave the alliance?",
                    InfoID = "You lose your place on the wall and the chest you have been filling. Your wardens will miss you.",
                    YesID = "Leave",
                    NoID = "Stay",
                }
            ),
        ["alliance"] = static () =>
            Show<Window_AllianceTwiceNotarizeScript>(
                WindowType.Window_AllianceTwiceNotarize,
                "Window_Alliance/Window_AllianceTwiceNotarize",
                new Window_AllianceTwiceNotarizeScript.Param
                {
                    TitleID = "Make her a leader?",
                    InfoID = "Marta may then ask others to join, and send them away.",
                    CancelID = "UI_Window_TwiceNotarize_04",
                    NotarizeID = "UI_Window_TwiceNotarize_05",
                },
                hasModal: true
            ),
        ["ban"] = static () =>
            Show<Window_TwiceNotarizeBanScript>(
                WindowType.Window_TwiceNotarizeBan,
                "Window_TwiceNotarize/Window_TwiceNotarizeBan",
                new Window_TwiceNotarizeBanScript.Param
                {
                    reason = "Insults in the alliance chat.",
                    lefttime = TimeHelper.GetCurrentUTC() + 187_200_000,
                },
                hasModal: true
            ),
        ["gems"] = static () =>
            Show<Window_TwiceTokenConfirmScript>(
                WindowType.Window_TwiceTokenConfirm,
                "Window_TwiceTokenConfirm/Window_TwiceTokenConfirm",
                new Window_TwiceTokenConfirmScript.Param { NeedGemNum = 35 }
            ),
        ["gems1"] = static () =>
            Show<Window_TwiceTokenConfirm1Script>(
                WindowType.Window_TwiceTokenConfirm1,
                "Window_TwiceTokenConfirm/Window_TwiceTokenConfirm1",
                new Window_TwiceTokenConfirm1Script.Param
                {
                    TitleText = "Finish now?",
                    DescText = "The forge is still at work. Finish it at once?",
                    NeedGemNum = 2400,
                },
                hasModal: true
            ),
        ["price"] = static () =>
            Show<Window_TokTwiceNotarizeScript>(
                WindowType.Window_TokTwiceNotarize,
                "Window_TokTwiceNotarize/Window_TokTwiceNotarize",
                new Window_TokTwiceNotarizeScript.Param
                {
                    TitleID = "Another worker?",
                    InfoID = "Two hands build one house. Four build two.",
                    NotarizeID = "Hire",
                    CancelID = "Not now",
                    TokenIcon = "icon_resource_gem",
                    TokenNum = 350,
                },
                hasModal: true
            ),
    };

    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        PlayerModel.Instance.Gem = 1265;
        if (Arguments is [var name, ..] && all.TryGetValue(name, out var open))
        {
            open();
            return;
        }
        var y = 90f;
        foreach (var (title, show) in all)
        {
            var label = Add<Text>(LayerManager.GetLayerContainer(LayerType.ScreenLayer)!, 540, y, 600, 90);
            label.Content = title;
            label.SceneObject.AddComponent<Button>().OnClick.Add(show);
            y += 100;
        }
    }

    static void Ask(OpenTwiceNotarizeType type) =>
        Show<Window_TwiceNotarizeScript>(
            WindowType.Window_TwiceNotarize,
            "Window_TwiceNotarize/Window_TwiceNotarize",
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

    static void Show<T>(int id, string template, object data, bool hasModal = false)
        where T : IWindow
    {
        WindowManager.RegistWindow<T>(
            id,
            template,
            template,
            hasModal,
            modalAutoHide: true,
            AlignType.Center,
            manualCloseOnly: false,
            windowLevel: 2,
            isHot: false,
            ""
        );
        WindowManager.ShowWindow(id, data);
    }
}
