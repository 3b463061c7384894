using System.Globalization;

// What the device keeps of the tarot: the choice that is not handed in yet, the gems that the player has seen fly, and which cards have
// changed places.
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

    static string SeatsKey => $"TarotSeats_{PlayerModel.Instance.ID}";

    int DayEnd => (int)(tarotDayEndTime / 1000);

    /// <summary>The rewards that the player has marked.</summary>
    public List<int> GetSelectRewardList() => selectRewardList ??= [.. Stored(ChoiceKey).Distinct()];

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

    /// <summary>By position, where each of today's cards lies: on its own place until it has changed with another.</summary>
    public List<int> GetTarotSeats()
    {
        List<int> own = [.. Enumerable.Range(1, selectSns.Count)];
        return Stored(SeatsKey) is [var day, .. var seats] && day == DayEnd && seats.Order().SequenceEqual(own) ? seats : own;
    }

    public void ChangeTarotSeats(int pos, int other)
    {
        var seats = GetTarotSeats();
        (seats[pos - 1], seats[other - 1]) = (seats[other - 1], seats[pos - 1]);
        SettingsStore.SetText(SeatsKey, string.Join(',', [DayEnd, .. seats]));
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

    bool IsToday(int time) => DayEnd - time <= Day;

    static List<int> Stored(string key)
    {
        var numbers = new List<int>();
        foreach (var piece in SettingsStore.GetText(key).Split(','))
            if (int.TryParse(piece, CultureInfo.InvariantCulture, out var number))
                numbers.Add(number);
        return numbers;
    }
}
