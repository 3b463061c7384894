/// <summary>
/// Checks how a step's id decides its kind, and which pictures a chain of story steps needs. The id
/// sits in the shared GuideManager, and the story's tables are filled by hand.
/// </summary>
public sealed class GuideManagerTests : ClientTest
{
    /// <summary>
    /// The ids test the edges of the ranges: 1,000,000, 20,000,000 and 40,000,000 are plain guides,
    /// while 10,000,000 already belongs to the chapters.
    /// </summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(999_999, "guide forced local")]
    [InlineData(1_000_000, "guide")]
    [InlineData(1_000_001, "guide feature")]
    [InlineData(10_000_000, "guide chapter")]
    [InlineData(20_000_000, "guide")]
    [InlineData(39_999_999, "guide opening")]
    [InlineData(40_000_000, "guide")]
    public void The_range_of_a_step_tells_its_kind(int id, string kinds)
    {
        var guide = GuideManager.Instance;
        guide.Id = id;
        Dictionary<string, bool> answers = new()
        {
            ["guide"] = guide.IsGuide,
            ["forced"] = guide.IsForceGuide,
            ["local"] = GuideDataManager.IsUseLocalData,
            ["feature"] = guide.IsAccwiz,
            ["chapter"] = guide.IsChapterGuide,
            ["opening"] = guide.IsFunctionOpenGuide,
        };
        Assert.Equal(kinds, string.Join(' ', answers.Keys.Where(kind => answers[kind])));
    }

    [Fact]
    public void A_story_needs_each_picture_once_and_none_when_a_step_has_no_dialog()
    {
        ConfGuideDialog.dic[1] = new()
        {
            dialogBg = "inn",
            leftRoleRes = "pim",
            rightRoleRes = "pim",
        };
        // The name inn is a background in one dialog and a role here, so it gives two paths. The
        // empty background gives none, and pim is listed once.
        ConfGuideDialog.dic[2] = new()
        {
            dialogBg = "",
            leftRoleRes = "inn",
            rightRoleRes = "pim",
        };
        ConfGuideClient.dic[10] = new()
        {
            sn = 10,
            dialogId = 1,
            nextId = 11,
        };
        // Step 11 leads back to step 10, so the walk has to stop at a step it has seen or it would
        // never end.
        ConfGuideClient.dic[11] = new()
        {
            sn = 11,
            dialogId = 2,
            nextId = 10,
        };
        Assert.Equal(
            ["IconObjectDictionary/inn", "Skeleton/pim", "Skeleton/inn"],
            GuideManager.StoryResources(10).Select(path => path["Assets/GameAssets/".Length..])
        );

        // One missing dialog empties the whole list, although step 10 still has its own.
        ConfGuideDialog.dic.Remove(2);
        Assert.Empty(GuideManager.StoryResources(10));
    }
}
