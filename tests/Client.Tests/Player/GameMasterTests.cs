/// <summary>What a game master types.</summary>
public sealed class GameMasterTests
{
    /// <summary>
    /// Semicolons part the commands, commas part their values, and an empty or wordy piece is
    /// dropped, so "x,1;;4" leaves 4(). A piece beginning with 26 keeps all after its third
    /// character as one value: "260,c,d" gives 26(,c,d). "99,1;2" gives nothing, not even the 2.
    /// </summary>
    [Theory]
    [InlineData("3", "3()")]
    [InlineData(" 1,1001, 5 ; 2;", "1(1001| 5) 2()")]
    [InlineData("26,a,b;26 a,b;260,c,d;26", "26(a,b) 26(a,b) 26(,c,d) 26()")]
    [InlineData("x,1;;4", "4()")]
    [InlineData("99,1;2", "")]
    [InlineData("", "")]
    public void A_line_becomes_requests(string line, string requests) =>
        Assert.Equal(
            requests,
            string.Join(' ', GmCommandLine.Read(line).Select(command => $"{command.operateType}({string.Join('|', command.@params)})"))
        );

    /// <summary>
    /// A bare address gets https in front and DyncDll.dll behind its port and folder, while a full
    /// one only loses outer spaces.
    /// </summary>
    [Theory]
    [InlineData(" 10.0.0.7 ", "https://10.0.0.7/DyncDll.dll")]
    [InlineData("10.0.0.7:8443/new", "https://10.0.0.7:8443/new/DyncDll.dll")]
    [InlineData("https://10.0.0.7/other.dll", "https://10.0.0.7/other.dll")]
    [InlineData("https://kettlehelm.example/a.dll ", "https://kettlehelm.example/a.dll")]
    public void A_machine_stands_for_its_patch(string address, string url) => Assert.Equal(url, HotDownloadScript.UrlOf(address));
}
