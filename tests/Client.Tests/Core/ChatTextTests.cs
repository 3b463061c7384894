/*
 * Checks the text helpers of `CommonUtil` that chat depends on: masking words, preparing messages,
 * cutting tags, building alliance notices and shortening. The tests put rows straight into the
 * static `Conf` tables instead of loading files, then compare the returned text. The last test
 * covers the remembered chat channel, which depends on `AllianceModel`.
 */
using System.Text.RegularExpressions;

public class ChatTextTests : ClientTest
{
    /// <summary>
    /// In "xabcdx" the word "abc" is masked first, which leaves no "bcd" to find; the reverse order
    /// would give "xa***x". The empty word in the first case must mask nothing, and upper case does
    /// not match.
    /// </summary>
    [Theory]
    [InlineData("abcab", "**c**")]
    [InlineData("ABC", "ABC")]
    [InlineData("xabcdx", "x***dx")]
    [InlineData(null, "")]
    public void Forbidden_words_are_masked_in_the_order_of_the_table(string? text, string masked)
    {
        string[] words = text == "abcab" ? ["ab", ""] : ["abc", "bcd"];
        ConfFilterWord.array.AddRange(words.Select(word => new ConfFilterWord { word = word }));

        Assert.Equal(masked, CommonUtil.SentiWordsCheck(text));
    }

    /// <summary>
    /// A run of line breaks becomes one `&lt;br&gt;` and other runs of white space one blank.
    /// Breaks alone vanish, yet a break between blanks survives as `&lt;br&gt;`.
    /// </summary>
    [Theory]
    [InlineData("one\r\n\r\ntwo\t three", "one<br>two three")]
    [InlineData(" \t ", "")]
    [InlineData("\r\n\r\n", "")]
    [InlineData(" \n ", "<br>")]
    [InlineData("hi :) :)", "hi <sprite=1> <sprite=1>")]
    public void Messages_are_made_ready_for_showing(string text, string ready)
    {
        ConfEmoji.array.Add(new ConfEmoji { imageTxt = ":)", spriteCode = "<sprite=1>" });
        Assert.Equal(ready, CommonUtil.RegexContent(text));
    }

    /// <summary>
    /// The rule was once written as two patterns that take forever on hostile texts; on short ones they tell what is right.
    /// </summary>
    [Fact]
    public void Tags_are_cut_as_the_patterns_cut_them()
    {
        // The fixed seed repeats the same 4000 texts on each run, and a failure prints the text.
        // The greedy `(.+)` also takes a closing tag, so "<size=30>a</size>" becomes "a</size>".
        string[] pieces = ["<size=", "<style=", ">", ">", "30", "a", "x", "\n", "</size>", "</style>", " ", "<"];
        var random = new Random(7);
        for (var i = 0; i < 4000; i++)
        {
            var text = string.Concat(Enumerable.Range(0, random.Next(1, 9)).Select(_ => pieces[random.Next(pieces.Length)]));
            var expected = Regex.Replace(text, "<size=(.?)+\\d+(.?)+>(.+)(</size>)?", "$3");
            expected = Regex.Replace(expected, "<style=([\\e\\W\\w]?)+>(.+)(</style>)?", "$2").Trim();
            Assert.True(expected == CommonUtil.FilterFontSizeTag(text, false), text);
        }
    }

    [Fact]
    public void Hostile_tags_come_to_an_end()
    {
        // Nothing follows the last ">", so no tag is cut and the text must come back whole. A
        // backtracking search would try a huge number of ways to split the digits.
        var text = "<size=" + new string('1', 200000) + ">";
        Assert.Equal(text, CommonUtil.FilterFontSizeTag(text, true));
    }

    [Fact]
    public void Alliance_messages_name_the_attackers_in_order()
    {
        ConfKey.dic["war"] = new ConfKey { English = "War!" };
        ConfKey.dic["join"] = new ConfKey { English = "{0} joins {1}" };
        ConfKey.dic["alliance_notice_damage_007"] = new ConfKey { English = "{0}. {1}: {2}" };
        ConfAllianceNotice.dic["WarAttacker"] = new ConfAllianceNotice { notice = "war" };
        ConfAllianceNotice.dic["Join"] = new ConfAllianceNotice { notice = "join" };

        // The empty second entry gets no line but still uses up its number, so Bo is 3 and not 2.
        const string war = """{"type":"WarAttacker","params":[{"name":"Ann","damage":7},{},{"name":"Bo","damage":5}]}""";
        Assert.Equal("War!<br>1. Ann: 7<br>3. Bo: 5", CommonUtil.CreateAllianceChatSysMsg(war, true));
        Assert.Equal("Ann joins 3", CommonUtil.CreateAllianceChatSysMsg("""{"type":"Join","params":["Ann",3]}""", false));
        // Broken JSON, a wrong root, a missing or unknown type and four parameters all give an
        // empty text instead of an exception.
        foreach (var bad in new[] { "", "[]", "{", "{}", """{"type":"None"}""", """{"type":"Join","params":[1,2,3,4]}""" })
            Assert.Equal("", CommonUtil.CreateAllianceChatSysMsg(bad, true));
    }

    [Fact]
    public void Long_texts_are_cut()
    {
        Assert.Equal("ab…", CommonUtil.StringTruncat("abcd", 2, "…"));
        Assert.Equal("abcd", CommonUtil.StringTruncat("abcd", 4, "…"));
        // The emoji takes two chars. A cut after two would split it, so only "a" is kept.
        Assert.Equal("a…", CommonUtil.StringTruncat("a😀cd", 2, "…"));
        // A limit of 0 is accepted for an empty text but throws for a longer one.
        Assert.Equal("", CommonUtil.StringTruncat("", 0, "…"));
        Assert.Equal("string length must > [0] ", Assert.Throws<Exception>(() => CommonUtil.StringTruncat("abcd", 0, "")).Message);
    }

    [Fact]
    public void The_alliance_channel_needs_an_alliance()
    {
        // The choice of 2 is stored even without an alliance; reading gives 1 until `HasLeague` is
        // set, then 2 without a second call.
        CommonUtil.SetPreChatType(2);
        Assert.Equal(1, CommonUtil.GetPreChatType());
        AllianceModel.Instance.HasLeague = true;
        Assert.Equal(2, CommonUtil.GetPreChatType());
    }
}
