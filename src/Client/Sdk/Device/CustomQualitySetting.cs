public enum QualityLv
{
    low,
    medium,
    high,
}

/// <summary>Rates the machine once and fits the game to it: the quality level and the number of loads at a time.</summary>
public class CustomQualitySetting : Singleton<CustomQualitySetting>
{
    static readonly int[] loadingTaskCnt = [10, 20, 30];

    readonly DeviceInfo deviceInfo = new();

    public QualityLv QualityLevel { get; private set; } = QualityLv.medium;

    public void AutoSet()
    {
        deviceInfo.Init();
        QualityLevel = deviceInfo.Quality;
        SetQualityLv(QualityLevel);
    }

    /// <summary>Applies a level if the machine may have it.</summary>
    public void SetQualityLv(QualityLv lv)
    {
        if (!CanChangeTo(lv))
            return;
        QualityLevel = lv;
        ResourcesManager.instance.SetLoadingTaskCnt(loadingTaskCnt[(int)lv]);
    }

    /// <summary>A machine may go above its rating, but a weak one never to the top.</summary>
    public bool CanChangeTo(QualityLv lv) => lv <= deviceInfo.Quality || !(deviceInfo.isLow && lv == QualityLv.high);

    public void SetBatteryMode(bool isOn) => Clock.TargetFrameRate = isOn ? 30 : 60;

    /// <summary>What the machine is made of, as levels.</summary>
    public class DeviceInfo
    {
        public QualityLv Quality { get; private set; } = QualityLv.medium;

        public bool isLow => Quality == QualityLv.low;
        public bool isMedium => Quality == QualityLv.medium;
        public bool isHigh => Quality == QualityLv.high;

        /// <summary>Desktop machines are taken as strong; the telephones' levels go by frequency and memory.</summary>
        public void Init() =>
            Quality = RunPlatformHelper.IsAndroid()
                ? Combine(Level(Device.ProcessorMegahertz, 1490, 1521), Level(Device.MemoryMegabytes, 1125, 1601))
                : QualityLv.high;

        static QualityLv Level(int value, int medium, int high) =>
            value < medium ? QualityLv.low
            : value < high ? QualityLv.medium
            : QualityLv.high;

        static QualityLv Combine(QualityLv processor, QualityLv memory) =>
            processor == QualityLv.low || memory == QualityLv.low ? QualityLv.low
            : processor == QualityLv.medium ? QualityLv.medium
            : memory;
    }
}
