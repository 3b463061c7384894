using Kettlehelm.Content.Build;
using Kettlehelm.Content.Checks;
using Orvex.Engine;

/// <summary>The game and its patch as they are, with templates that have lost something.</summary>
public sealed class ClientCheckTests
{
    [Fact]
    public void A_child_that_code_looks_up_must_be_in_a_template()
    {
        var notice = new SceneObject("Window_Notice");
        foreach (string name in new[] { "Text_Title", "time", "GameButton_Notarize" })
            _ = new SceneObject(name, notice.Transform);
        var templates = new TemplateBook();
        templates.Add("gameuiprefab/window_notice/window_notice", notice);
        var build = new ContentBuild("content", "output");
        build.Share(templates);

        new ClientCheck().Run(build);

        string[] problems = [.. build.Problems.Lines()];
        Assert.Contains(problems, line =>
            line.Contains("WindowNoticeScript.cs(") && line.EndsWith("window_notice has no \"clock\"", StringComparison.Ordinal)
        );
        Assert.DoesNotContain(problems, line => line.EndsWith("has no \"time\"", StringComparison.Ordinal));
        Assert.Contains(problems, line =>
            line.Contains("PlayerPlate.cs(") && line.EndsWith("no template has \"Rect_Top/Text_PlayerName\"", StringComparison.Ordinal)
        );
    }
}
