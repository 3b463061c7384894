/*
 * Tests the survey panel: the address it opens and the hidden way to the Window_Gm window. The
 * constructor shows the panel once and keeps its object, which is hidden and shown again rather
 * than made anew. Addresses go to opened instead of a browser.
 */
using Orvex.Engine;
using Orvex.UI;

/// <summary>The survey that follows the tutorial, with its own template.</summary>
public sealed class QuestionnaireTests : ShippedContentTest
{
    readonly List<string> opened = [];
    readonly SceneObject panel;

    public QuestionnaireTests()
    {
        Device.Opener = address =>
        {
            opened.Add(address.AbsoluteUri);
            return true;
        };
        WindowManager.RegistWindow<UIWindow>(
            WindowType.Window_Gm,
            "Window_Dialog/Window_Dialog",
            "Window_Dialog/Window_Dialog",
            false,
            false,
            AlignType.Center,
            true,
            2,
            false,
            ""
        );
        GuideManager.Instance.ShowQuestionDialog();
        panel = LayerManager.GetLayerContainer(LayerType.GuideLayer)!.Children[0].SceneObject;
    }

    [Fact]
    public void The_survey_learns_who_answers()
    {
        // The & would start a new parameter in the query, so it has to arrive as %26.
        PlayerModel.Instance.SetUid("a&b");
        Tap("bg/Button");
        Assert.Equal(["https://kettlehelm.example/survey?player=a%26b"], opened);
    }

    [Fact]
    public void Five_taps_in_a_row_open_the_masters_window()
    {
        // A tap elsewhere ends the row, and so does closing the panel. Each four taps therefore
        // start from zero, and after the third four it takes one more to reach five.
        TapGuest(4);
        Tap("bg");
        TapGuest(4);
        Tap("bg/GameButton_Close");
        Assert.False(panel.ActiveSelf);
        GuideManager.Instance.ShowQuestionDialog();
        Assert.True(panel.ActiveSelf);
        TapGuest(4);
        Assert.False(WindowManager.IsOpen(WindowType.Window_Gm));
        TapGuest(1);
        Run();
        Assert.True(WindowManager.IsOpen(WindowType.Window_Gm));
        Assert.False(panel.ActiveSelf);
    }

    void TapGuest(int times)
    {
        for (var i = 0; i < times; i++)
            Tap("bg/Button_GM");
    }

    void Tap(string path) => panel.Transform.Find(path)!.GetComponent<GameButton>()!.ExecuteClickEvent();
}
