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

        /// <summary>Telephones go by what is in them or by their model; every other machine is taken as strong.</summary>
        public void Init() =>
            Quality = RunPlatformHelper.IsAndroid()
                ? ComputeHardwarePerformance(Device.ProcessorMegahertz, Device.VideoMegabytes, Device.MemoryMegabytes)
                : IOSDefine.GetDeviceLevel(Device.Model);

        public static QualityLv ComputeHardwarePerformance(int megahertz, int videoMegabytes, int memoryMegabytes) =>
            (GetAndoridCpuQuality(megahertz), GetAndoridGpuQuality(videoMegabytes), GetAndoridMemoryQuality(memoryMegabytes)) switch
            {
                (QualityLv.low, _, _) or (_, _, QualityLv.low) or (QualityLv.medium, QualityLv.low, _) => QualityLv.low,
                (QualityLv.high, _, QualityLv.high) or (QualityLv.high, QualityLv.high, _) => QualityLv.high,
                _ => QualityLv.medium,
            };

        static QualityLv GetAndoridCpuQuality(int megahertz) => Level(megahertz, 1490, 1521);

        static QualityLv GetAndoridGpuQuality(int megabytes) => Level(megabytes, 512, 1024);

        static QualityLv GetAndoridMemoryQuality(int megabytes) => Level(megabytes, 1125, 1601);

        static QualityLv Level(int value, int medium, int high) =>
            value < medium ? QualityLv.low
            : value < high ? QualityLv.medium
            : QualityLv.high;
    }
}
