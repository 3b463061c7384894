// What an event is called, and the story that it ends with.
public partial class QuestInfo
{
    public string Name => TextOf(HasLevelList ? ConfActiveList.Get(SubType)?.name : ConfMonthShow.Get(MonthShowSn)?.name);

    public int StoryEnd => (HasLevelList ? ConfActiveList.Get(SubType)?.storyEnd : ConfMonthShow.Get(MonthShowSn)?.storyEnd) ?? 0;

    /// <summary>Tells the story once, when a difficulty has been completed. The callback runs after it, or at once.</summary>
    public bool PlayEndPlot(int difficulty, Action? accwizeCallback)
    {
        var key = $"QuestPlayPlotEnd_{PlayerModel.Instance.ID}_{Id}";
        if (SettingsStore.GetInt(key) == StoryEnd || !IsCompleted(difficulty))
        {
            accwizeCallback?.Invoke();
            return false;
        }

        SettingsStore.SetInt(key, StoryEnd);
        return GuideManager.Instance.SetAccwiz(StoryEnd, accwizeCallback);
    }
}
