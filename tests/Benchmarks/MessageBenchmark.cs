/*
 * Measures Frame.Encode and MessageCodec.Decode on two sizes of message, a ping with a single date
 * and a login result with a player's record. Setup encodes both once, and the reading benchmarks
 * decode those stored frames, so their figures contain no writing.
 */
using BenchmarkDotNet.Attributes;
using msg;
using Orvex.Net;

/// <summary>Messages between client and servers.</summary>
[MemoryDiagnoser]
public class MessageBenchmark
{
    readonly SCPing ping = new() { date = 1_700_000_000_000 };
    readonly SCCharacterLoginResult player = new()
    {
        resultCode = 1,
        human = new DHuman
        {
            id = 100_001,
            name = "Warden",
            imageId = 201,
            level = 30,
            diamond = 2500,
            food = 180_000,
            iron = 90_000,
            recruit = 120,
            medal = 640,
            pveEnergy = 44,
            raidEnergy = 6,
            exp = 1200,
            lastLoginDate = 1_700_000_000_000,
            settings = new DSettingInfo
            {
                lang = "en",
                music = true,
                sound = true,
                push = true,
            },
            shrotId = "ABCDEF",
            avatarInfo = 101L << 32,
        },
    };

    /// <summary>
    /// Both stay empty until Setup has run.
    /// </summary>
    byte[] pingFrame = [];
    byte[] playerFrame = [];

    [GlobalSetup]
    public void Setup()
    {
        pingFrame = Frame.Encode(ping, 1);
        playerFrame = Frame.Encode(player, 1);
    }

    /// <summary>
    /// The benchmarks return their results, which BenchmarkDotNet consumes, so the work can't be
    /// optimised away.
    /// </summary>
    [Benchmark]
    public byte[] WriteSmallMessage() => Frame.Encode(ping, 1);

    /// <summary>
    /// Decode gets the message's number separately and only the body as bytes, so the header is cut
    /// off first; a span does that without copying.
    /// </summary>
    [Benchmark]
    public object? ReadSmallMessage() => MessageCodec.Decode(MsgDef.SCPing, pingFrame.AsSpan(Frame.HeaderSize));

    [Benchmark]
    public byte[] WritePlayerRecord() => Frame.Encode(player, 1);

    [Benchmark]
    public object? ReadPlayerRecord() => MessageCodec.Decode(MsgDef.SCCharacterLoginResult, playerFrame.AsSpan(Frame.HeaderSize));
}
