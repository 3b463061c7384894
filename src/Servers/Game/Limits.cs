namespace Kettlehelm.Servers.Game;

/// <summary>
/// How much a client can make the servers keep. Everything that is kept travels whole at some time, and a frame has a size:
/// without a limit, one player could shut themselves or a whole alliance out for good.
/// </summary>
static class Limits
{
    public const int ClientSettings = 20_000;
    public const int ChatLine = 1000;
    public const int TeamName = 30;

    public const int GuideSteps = 2000;
    public const int BlockedPlayers = 200;
    public const int LettersToAnAlliance = 50;
    public const int Mails = 100;

    // Far above the room that the game offers, which only the training camp minds; what drops beyond these is lost.
    public const int Heroes = 1500;
    public const int Troops = 5000;
    public const int Artifacts = 5000;

    public static bool IsPlayerName(string name) =>
        ConfConstants.Ints("PLAYER_NAME_CHARACTER_NUMBER") is var range && name.Length >= range[0] && Fits(name, range[1]);

    public static bool IsAllianceName(string name) =>
        ConfConstants.Ints("ALLIANCE_NAME_CHARACTER_NUMBER") is var range && TextRules.LengthOf(name) >= range[0] && Fits(name, range[1]);

    /// <summary>What an alliance says of itself, or a player in a letter to one.</summary>
    public static bool IsDescription(string text) => Fits(text, ConfConstants.Ints("ALLIANCE_DESCRIPTION_CHARACTER_NUMBER")[1]);

    public static bool IsNotice(string text) => Fits(text, ConfConstants.Int("ALLIANCE_NOTICE_CHARACTER_NUMBER"));

    public static bool AreLabels(List<int> labels) =>
        labels.Count <= ConfConstants.Int("ALLIANCE_LABELS_SELECTED_MAX_NUMBER")
        && labels.Distinct().Count() == labels.Count
        && labels.TrueForAll(label => ConfAllianceLabel.Get(label) != null);

    /// <summary>A record that is kept as it came would keep the fields too that nobody here knows, however long they are.</summary>
    public static bool HasKnownFields(msg_base record) => record.GetExtensionObject(createIfMissing: false) == null;

    /// <summary>A text field that has room for one more takes a wide character too.</summary>
    static bool Fits(string text, int length) => TextRules.LengthOf(text) <= length + 1;
}
