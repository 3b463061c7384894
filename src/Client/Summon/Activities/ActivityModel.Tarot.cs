// The tarot: the player chooses rewards, they are shuffled, and keys turn the cards.
public partial class ActivityModel
{
    public enum TarotState
    {
        None,

        /// <summary>The rewards are chosen, but not shuffled yet.</summary>
        Select,
        Start,
    }

    public int tarotActivitySn { get; private set; }

    /// <summary>0 once the server has closed it.</summary>
    public long tarotEndTime { get; private set; }

    public long tarotDayEndTime { get; private set; }

    /// <summary>When the next advert may be watched.</summary>
    public long tarotAdEndTime { get; private set; }

    /// <summary>The flips of a day.</summary>
    public int sumFlopCount { get; private set; }

    public int currentFlopCount { get; private set; }

    /// <summary>The adverts of a day.</summary>
    public int sumPlayAdvertCount { get; private set; }

    public int currentPlayAdvertCount { get; private set; }

    /// <summary>Only adverts give keys.</summary>
    public bool isOnlyAd { get; private set; }

    /// <summary>The rewards to choose from by group, in the server's order.</summary>
    public OrderedDictionary<int, DActivityTarotRewardPoolConf> rewardPoolConfDict { get; } = [];

    /// <summary>The amounts of gems gained in a day that give a key, lowest first.</summary>
    public List<int> diamondTaskList { get; private set; } = [];

    public long dayGainDiamond { get; private set; }

    public int gainKeyNum { get; private set; }

    public TarotState tarotState { get; private set; }

    /// <summary>The chosen rewards, highest id first.</summary>
    public List<int> selectSns { get; private set; } = [];

    /// <summary>The reward under each card; 0 or less while it lies face down.</summary>
    public List<int> openSns { get; private set; } = [];

    /// <summary>The card that was turned last, from 1.</summary>
    public int openPos { get; set; }

    public bool TarotSwitch => ApplicationModel.Instance.GetSwitch(SwitchConstants.ACTIVITY_TAROT_FUNCTION_CLOSE) == "0";

    public bool IsTarotOn => TarotSwitch && tarotEndTime / 1000 > Now;

    public bool TarotCanFlop() => tarotState != TarotState.Start || gainKeyNum > 0;

    public bool TarotCanAd() => currentPlayAdvertCount < sumPlayAdvertCount && tarotAdEndTime / 1000 - Now < 1;

    public void OpenTarot() =>
        WindowManager.ShowWindow(tarotState == TarotState.None ? WindowType.Window_TarotSelect : WindowType.Window_TarotDrawCard);

    public OrderedDictionary<int, DActivityTarotRewardPoolConf> GetRewardGroupDict() => rewardPoolConfDict;

    public DActivityTarotRewardPoolItemConf? GetRewardConfig(int rewardSn) =>
        rewardPoolConfDict.Values.SelectMany(static pool => pool.items).FirstOrDefault(item => item.sn == rewardSn);

    public ConfTarotGroupCount? GetGroupCountConfig(int groupSn) => ConfTarotGroupCount.Get(groupSn);

    public void SCActivityTarotInit(SCActivityTarotInit data)
    {
        SetTarotConf(data.tarotConf);
        SetTarotInfo(data.tarot);
        SetTarotLastSelect(data.selectSns);
        if (data.adCdTimeSpecified)
            tarotAdEndTime = data.adCdTime;
        NotificationManager.Instance.Notify(ApplicationCMD.MAIN_UI_GIFT_UPDATE);
    }

    public void SCActivityTarotUpdate(SCActivityTarotUpdate data)
    {
        SetTarotInfo(data.tarot);
        if (data.adCdTimeSpecified)
            tarotAdEndTime = data.adCdTime;
    }

    void SetTarotConf(DActivityTarotConf? conf)
    {
        if (conf == null)
            return;
        tarotActivitySn = conf.sn;
        tarotEndTime = conf.endTime;
        sumFlopCount = conf.flopCount;
        isOnlyAd = conf.flopConf is [{ flopType: TarotKeys.ForAdverts }];
        if (conf.flopConf.FindLast(static way => way.flopType == TarotKeys.ForAdverts) is { } adverts)
            sumPlayAdvertCount = adverts.flopCount;
        rewardPoolConfDict.Clear();
        foreach (var pool in conf.poolConfs)
            rewardPoolConfDict[pool.group] = pool;
        diamondTaskList = [.. conf.diamondTaskConf.Select(static task => task.count).Order()];
    }

    void SetTarotInfo(DActivityTarot? tarot)
    {
        if (tarot == null)
            return;
        selectSns = [.. tarot.selectSns.OrderDescending()];
        openSns = tarot.openSns;
        currentPlayAdvertCount = tarot.broadCount;
        currentFlopCount = tarot.useFlopCount;
        dayGainDiamond = tarot.dayGainDiamond;
        gainKeyNum = tarot.gainKeys;
        tarotDayEndTime = tarot.dayEndTime;
        tarotState =
            selectSns.Count == 0 ? TarotState.None
            : tarot.isStart == 0 ? TarotState.Select
            : TarotState.Start;
    }
}
