// The stories that an event begins and ends with. Each is told to a player once.
public partial class QuestInfo
{
    public int StoryStart => ListLook?.storyStart ?? ContestLook?.storyStart ?? 0;

    public int StoryEnd => ListLook?.storyEnd ?? ContestLook?.storyEnd ?? 0;

    /// <summary>The callback runs after the story, or at once.</summary>
    public bool PlayStartPlot(Action? accwizeCallback) => PlayPlot("QuestPlayPlotStart", StoryStart, isDue: true, accwizeCallback);

    /// <summary>Is due when a difficulty has been completed. The callback runs after the story, or at once.</summary>
    public bool PlayEndPlot(int difficulty, Action? accwizeCallback) =>
        PlayPlot("QuestPlayPlotEnd", StoryEnd, IsCompleted(difficulty), accwizeCallback);

    bool PlayPlot(string marker, int story, bool isDue, Action? accwizeCallback)
    {
        var key = $"{marker}_{PlayerModel.Instance.ID}_{Id}";
        if (SettingsStore.GetInt(key) == story || !isDue)
        {
            accwizeCallback?.Invoke();
            return false;
        }
        return GuideManager.Instance.SetAccwiz(story, () =>
        {
            // Whoever leaves in the middle hears it again.
            if (GuideManager.Instance.IsCompleteAccwiz(story))
                SettingsStore.SetInt(key, story);
            accwizeCallback?.Invoke();
        });
    }

    void DownloadStories()
    {
        GuideManager.Instance.StoryResourceDownload(StoryStart);
        GuideManager.Instance.StoryResourceDownload(StoryEnd);
    }
}
