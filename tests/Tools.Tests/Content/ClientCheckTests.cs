/*
 * Tests the checks that hold client code against templates: children that code looks up by name,
 * text keys that it asks for, and component fields that a template must set. The templates are put
 * together here from SceneObjects, while the code is the game's own, so names of files and
 * children in these tests must follow that code.
 */
using Kettlehelm.Content.Build;
using Kettlehelm.Content.Checks;
using Orvex.Engine;

/// <summary>The game and its patch as they are, with templates that have lost something.</summary>
public sealed class ClientCheckTests
{
    [Fact]
    public void A_child_that_code_looks_up_must_be_in_a_template()
    {
        // This template has "time" but no "clock", so one lookup of the same script must pass and
        // the other must fail.
        var notice = new SceneObject("Window_Notice");
        foreach (var name in new[] { "Text_Title", "time", "GameButton_Notarize" })
            _ = new SceneObject(name, notice.Transform);
        var templates = new TemplateBook();
        templates.Add("gameuiprefab/window_notice/window_notice", notice);
        var build = new ContentBuild("content", "output");
        // Must come before Run, because the check gets the templates through the build.
        build.Share(templates);

        new ClientCheck().Run(build);

        string[] problems = [.. build.Problems.Lines()];
        // Only the file and the end of the message are compared, so the script's lines may move.
        Assert.Contains(problems, line =>
            line.Contains("WindowNoticeScript.cs(") && line.EndsWith("window_notice has no \"clock\"", StringComparison.Ordinal)
        );
        Assert.DoesNotContain(problems, line => line.EndsWith("has no \"time\"", StringComparison.Ordinal));
        Assert.Contains(problems, line =>
            line.Contains("PlayerPlate.cs(") && line.EndsWith("no template has \"Rect_Top/Text_PlayerName\"", StringComparison.Ordinal)
        );
    }

    [Theory]
    [InlineData("ui_tips_title_Gems", "ResourcesItem.cs")]
    [InlineData("UI_Window_TwiceNotarize_12", "Prices.cs")]
    [InlineData("insufficient_gems_panel_btn_001", "Prices.cs")]
    [InlineData("unblock_player_panel_title_001", "BlockQuestion.cs")]
    [InlineData("Btn_Name_Skip", "BuildQueueModel.cs")]
    public void A_key_is_asked_for_wherever_it_is_handed_over(string key, string file)
    {
        using var code = new ClientRequests();

        // Compares the file's name without its folder, so a source may move to another one.
        Assert.Contains(code.Texts, text => text.Key == key && Path.GetFileName(text.File) == file);
    }

    [Fact]
    public void A_template_must_set_the_fields_that_may_not_be_null()
    {
        var counter = new SceneObject("Gems");
        // A hidden object must be checked like a visible one.
        counter.SetActive(false);
        counter.AddComponent<Counter>();
        var templates = new TemplateBook();
        templates.Add("bar", counter);

        Assert.Equal([("bar", "the Counter of \"Gems\" needs its Value")], templates.UnsetFields());
    }

    /// <summary>
    /// Value is null at run time in spite of null!, and its type doesn't allow that, so it must be
    /// reported; Icon may be null and must not be.
    /// </summary>
    public sealed class Counter : Image
    {
        public Text Value = null!;
        public Image? Icon;
    }
}
