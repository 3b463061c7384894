/// <summary>How strong the devices are that are known by their model's name.</summary>
public static class IOSDefine
{
    /// <summary>
    /// Names are parted by spaces or line breaks; the comma belongs to the name, as in iPhone5,1.
    /// </summary>
    const string Low = """
        iPhone1,1 iPhone1,2 iPhone3,1 iPhone3,3 iPhone4,1 iPhone5,1 iPhone5,2 iPhone5,3 iPhone5,4 iPad1,1 iPad2,1
        iPad2,2 iPad2,3 iPad2,4 iPad2,5 iPad2,6 iPad2,7 iPad3,1 iPad3,2 iPad3,3 iPad3,4 iPad3,5 iPad3,6
        """;

    const string Medium = """
        iPhone6,1 iPhone6,2 iPad4,1 iPad4,2 iPad4,3 iPad4,4 iPad4,5 iPad4,6 iPad4,7 iPad4,8 iPad4,9
        """;

    /// <summary>
    /// GetDeviceLevel answers high for unlisted names as well, so a model missing here keeps its
    /// level, while one missing from Low or Medium would rise to high.
    /// </summary>
    const string High = """
        iPhone7,1 iPhone7,2 iPhone8,1 iPhone8,2 iPhone8,4 iPhone9,1 iPhone9,2 iPhone9,3 iPhone9,4 iPhone10,1
        iPhone10,2 iPhone10,3 iPhone10,4 iPhone10,5 iPhone10,6 iPad5,1 iPad5,2 iPad5,3 iPad5,4 iPad6,3 iPad6,4 iPad6,7
        iPad6,8 iPad6,11 iPad6,12 iPad7,1 iPad7,2 iPad7,3 iPad7,4 iPad7,5 iPad7,6
        """;

    /// <summary>
    /// The constructor throws on a repeated key, so a model may stand only once in all three lists
    /// together. Lookup is by exact name, case included.
    /// </summary>
    public static readonly Dictionary<string, QualityLv> IosDeviceToQualityLv = new([
        .. Rated(Low, QualityLv.low),
        .. Rated(Medium, QualityLv.medium),
        .. Rated(High, QualityLv.high),
    ]);

    /// <summary>What isn't listed is newer than the list.</summary>
    public static QualityLv GetDeviceLevel(string model) => IosDeviceToQualityLv.GetValueOrDefault(model, QualityLv.high);

    static IEnumerable<KeyValuePair<string, QualityLv>> Rated(string models, QualityLv level) =>
        models.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(model => KeyValuePair.Create(model, level));
}
