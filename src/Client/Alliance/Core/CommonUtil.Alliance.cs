using System.Text.Json;
using System.Text.Json.Nodes;

public static partial class CommonUtil
{
    /// <summary>The text of an alliance's system message; empty when it makes no sense.</summary>
    /// <param name="br">Put each attacker on a line of its own.</param>
    public static string CreateAllianceChatSysMsg(string? jsonstr, bool br)
    {
        if (ReadObject(jsonstr) is not { } message || message["type"] is not { } typeNode)
            return "";
        var type = Written(typeNode);
        var entries = message["params"] as JsonArray ?? [];
        if (ConfAllianceNotice.Get(type) is not { } row)
            return "";
        if (type is "TitanAttacker" or "WarAttacker")
            return TextOf(row.notice) + string.Concat(entries.Select((entry, i) => AttackerLine(entry, i + 1, br)));
        return entries.Count > 3 ? "" : TextOf(row.notice, entries.Select(object? (entry) => PlayerText.Plain(Written(entry))).ToArray());
    }

    /// <summary>What an alliance's system message is about; empty when it makes no sense.</summary>
    public static string GetAllianceChatSysType(string? jsonstr) => Written(ReadObject(jsonstr)?["type"]);

    static string AttackerLine(JsonNode? entry, int place, bool br) =>
        entry is JsonObject attacker && attacker["name"] is { } name && attacker["damage"] is { } damage
            ? (br ? LineBreak : " ") + TextOf("alliance_notice_damage_007", place, PlayerText.Plain(Written(name)), Written(damage))
            : "";

    static JsonObject? ReadObject(string? json)
    {
        try
        {
            return string.IsNullOrEmpty(json) ? null : JsonNode.Parse(json) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static string Written(JsonNode? node) => node?.ToString() ?? "";

    public static Sprite? AllianceCloth(int id) => LoadIcon(IconType.Alliance, ConfAllianceFlag.Get(id)?.image);

    /// <summary>Null for a banner without one.</summary>
    public static Sprite? AllianceSymbol(int id) => LoadIcon(IconType.Alliance, SymbolName(id)) ?? LoadIcon(IconType.Item, SymbolName(id));

    public static Sprite? OnlineLamp(bool isOnline) =>
        LoadIcon(IconType.Alliance, isOnline ? "Ui_alliance war_frame_023" : "Ui_alliance war_frame_022");

    /// <summary>Shows an alliance's symbol; hides the image without one. Answers the icon set it came from.</summary>
    public static IconType SetAllianceIcon(Image image, int id)
    {
        foreach (var set in new[] { IconType.Alliance, IconType.Item })
            if (ShowOrHide(image, LoadIcon(set, SymbolName(id))) != null)
                return set;
        return IconType.None;
    }

    /// <summary>Shows an alliance's banner; without one the image stays as it is.</summary>
    public static void SetAllianceIconBg(Image image, int id)
    {
        if (AllianceCloth(id) is { } cloth)
            image.Sprite = cloth;
    }

    static string SymbolName(int id) => ConfAllianceFlag.Get(id) is { value: 0 } row ? row.image : "";

    /// <summary>Shows an alliance's notice with one button. Without an action the button closes it.</summary>
    /// <param name="OKId">The key of the button's label.</param>
    public static void ShowAllianceTwiceNotarizeOneOK(string title, string desc, string OKId, Action? OK) =>
        WindowManager.ShowWindow(
            WindowType.Window_AllianceTwiceNotarize,
            new Window_AllianceTwiceNotarizeScript.Param
            {
                TitleID = title,
                InfoID = desc,
                OKID = OKId,
                OK = OK,
                OpenType = OpenAllianceTwiceNotarizeType.OneOK,
            }
        );
}
