/*
 * Sends analytics events and catches them where they would leave for the platform: the class is
 * itself the Activity and keeps the arguments of SDKSendGameEvent. The constructor puts one row
 * into each of three configuration tables, because a row supplies the event's key and type and,
 * for quests, the names of its values.
 */
using Orvex.Engine;

public sealed class AnalyticsTests : ClientTest, IActivity
{
    readonly List<object[]> events = [];

    public AnalyticsTests()
    {
        GameConfigManager.EditedProject = Folders.Data;
        Activity.Current = this;
        var sdk = new SceneObject("SDKManager").AddComponent<SDKManager>();
        sdk.GetOs();
        ConfLoadData.dic[5] = new ConfLoadData
        {
            sn = 5,
            key = "step",
            type = "load",
        };
        // value1 and value2 become the field names: the call with (1, 3, 12) gives level 12 and
        // wave 3, so the last argument goes to the first name.
        ConfQuestLevelData.dic[1] = new ConfQuestLevelData
        {
            sn = 1,
            key = "quest",
            type = "q",
            value1 = "level",
            value2 = "wave",
        };
        ConfSdkPayData.dic[330004] = new ConfSdkPayData
        {
            sn = 330004,
            key = "pay",
            type = "p",
        };
    }

    static DataCollectionManager Analytics => DataCollectionManager.Instance;

    string? IActivity.Call(string method, params object[] arguments)
    {
        if (method == "SDKSendGameEvent")
            events.Add(arguments);
        return null;
    }

    [Fact]
    public void An_event_carries_its_row_and_its_values()
    {
        Analytics.LoadDataCollection(5, "");
        Analytics.LoadDataCollection(5, "Größe \"1\"");
        Analytics.FirstQuestFirstKillWave(1, 3, 12);
        Analytics.LoadSdkPayData(330004, "g", "0", "t", "", "c", null);
        // Row 6 doesn't exist and sends nothing, so five calls make four events. An empty info
        // likewise gives an empty text, not an object with an empty field.
        Analytics.LoadDataCollection(6, "no such row");

        Assert.Equal(
            [
                ("step", "", "load"),
                ("step", """{"info":"Größe \"1\""}""", "load"),
                ("quest", """{"level":"12","wave":"3"}""", "q"),
                ("pay", """{"payId":"g","code":"0","platformTransid":"t","failCode":"","thirdTransid":"c","subErrorCode":null}""", "p"),
            ],
            events.Select(sent => ((string)sent[9], (string)sent[11], (string)sent[12]))
        );
    }

    [Fact]
    public void Event_texts_are_plain_ascii()
    {
        Assert.Equal("""{"a\u00E9":"\t\u4E2D\\","n":7}""", FlatJson.Write([("aé", "\t中\\"), ("n", new JsonNumber(7))]));
        // A repeated key keeps its first place but takes its last value, and plain numbers are
        // quoted. No fields at all give an empty text instead of {}.
        Assert.Equal("""{"a":"3","b":"2"}""", FlatJson.Write([("a", 1), ("b", 2), ("a", 3)]));
        Assert.Equal("", FlatJson.Write([]));
    }
}
