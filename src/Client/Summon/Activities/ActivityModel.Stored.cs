using System.Globalization;

// What the device keeps of the tarot: the choice that is not handed in yet, and the gems that the player has seen fly.
public partial class ActivityModel
{
    const int Day = 86_400;

    List<int>? selectRewardList;

    static int Now => PlayerInfoModel.Instance.CurrentTimestamp;

    static string ChoiceKey => $"TarotSelectReward_{PlayerModel.Instance.ID}";

    static string ChoiceTimeKey => $"TarotSelectRewardTime_{PlayerModel.Instance.ID}";

    static string ChoiceActivityKey => $"TarotSelectRewardActivitySn_{PlayerModel.Instance.ID}";

    static string GemsKey => $"TarotLastDiamond_{PlayerModel.Instance.ID}";

    static string GemsTimeKey => $"TarotSetLastDiamondTime_{PlayerModel.Instance.ID}";

    /// <summary>The rewards that the player has marked.</summary>
    public List<int> GetSelectRewardList() => selectRewardList ??= [.. StoredChoice().Distinct()];

    /// <param name="operate">1 marks the reward, 0 takes the mark off.</param>
    public void SetSelectRewardList(int operate, int rewardSn)
    {
        var choice = GetSelectRewardList();
        if (operate == 0)
            choice.Remove(rewardSn);
        else if (operate == 1 && !choice.Contains(rewardSn))
            choice.Add(rewardSn);
        SettingsStore.SetText(ChoiceKey, string.Join(',', choice));
        SettingsStore.SetInt(ChoiceTimeKey, Now);
        SettingsStore.SetInt(ChoiceActivityKey, tarotActivitySn);
    }

    public void ClearSelectRewardList()
    {
        selectRewardList?.Clear();
        SettingsStore.Delete(ChoiceKey);
    }

    /// <summary>Drops a choice that was made on another day or for another tarot.</summary>
    public void CheckSelectRewardTime()
    {
        if (SettingsStore.GetInt(ChoiceActivityKey) != tarotActivitySn || !IsToday(SettingsStore.GetInt(ChoiceTimeKey)))
            ClearSelectRewardList();
    }

    /// <summary>How many of today's gems have flown into the bar already.</summary>
    public int GetLastPlayAnimDiamond() => IsToday(SettingsStore.GetInt(GemsTimeKey)) ? SettingsStore.GetInt(GemsKey) : 0;

    public void SetLastPlayAnimDiamond(int count)
    {
        SettingsStore.SetInt(GemsKey, count);
        SettingsStore.SetInt(GemsTimeKey, Now);
    }

    /// <summary>Offers the player their last choice again, unless they have begun a new one.</summary>
    void SetTarotLastSelect(List<int> lastChoice)
    {
        // A new day takes nothing out of the player's hands.
        if (WindowManager.IsOpen(WindowType.Window_TarotSelect))
            return;
        CheckSelectRewardTime();
        if (GetSelectRewardList().Count == 0)
            lastChoice.ForEach(rewardSn => SetSelectRewardList(1, rewardSn));
    }

    bool IsToday(int time) => tarotDayEndTime / 1000 - time <= Day;

    static IEnumerable<int> StoredChoice()
    {
        foreach (var piece in SettingsStore.GetText(ChoiceKey).Split(','))
            if (int.TryParse(piece, CultureInfo.InvariantCulture, out var rewardSn))
                yield return rewardSn;
    }
}
