/// <summary>
/// Checks the two ways ConfigUtil reads members by name: filling placeholders in a text, and
/// fetching a field whose name is put together at run time.
/// </summary>
public class ConfigUtilTests : ClientTest
{
    sealed class Report
    {
        public int hp = 1250;
        public double rate = 0.125;
        public List<ConfItem> items = [new() { sn = 601, name = "Hubcap" }];
        public string? missing = null;

        public string Title => "Rusty Mile";
    }

    /// <summary>
    /// A format behind the colon applies to numbers, so p1 turns 0.125 into 12.5%, while the x is
    /// ignored. An index out of range, an unknown name and a null all leave the placeholder as it
    /// stands.
    /// </summary>
    [Theory]
    [InlineData("{$hp} of {$hp}", "1250 of 1250")]
    [InlineData("{$rate:p1}", "12.5%")]
    [InlineData("{$hp:f1} {$rate:x}", "1250.0 0.125")]
    [InlineData("{$items[0].name} on the {$Title}", "Hubcap on the Rusty Mile")]
    [InlineData("{$items[1].name} {$colour} {$missing}", "{$items[1].name} {$colour} {$missing}")]
    public void Fills_placeholders_from_a_record(string content, string expected) =>
        Assert.Equal(expected, ConfigUtil.Format(new Report(), content));

    [Fact]
    public void Reads_columns_whose_names_are_computed()
    {
        var level = new ConfLevelData { enemyList2 = [2101, 2102], endArray = 3 };

        // A list that doesn't exist reads as null, so callers can probe numbered names. A value
        // type has no such answer, and the last call throws.
        Assert.Equal([2101, 2102], ConfigUtil.GetFieldValue<int[]>(level, "enemyList" + 2));
        Assert.Null(ConfigUtil.GetFieldValue<int[]>(level, "enemyList9"));
        Assert.Equal(3, ConfigUtil.GetFieldValue<int>(level, "endArray"));
        Assert.Throws<ArgumentException>(() => ConfigUtil.GetFieldValue<int>(level, "firstArray"));
    }
}
