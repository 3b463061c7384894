/*
 * Checks the bytes that MessageCodec writes and reads against the protobuf wire format, in which a
 * tag is the field number times 8 plus the wire type. Encodings holds messages with their expected
 * bytes, and the other tests cover what a plain round trip does not show: absent fields, unknown
 * fields, packed lists and broken bodies. Read, Encode and Hex turn bytes into messages and back,
 * so that the tests can be written in hex.
 */
using System.Buffers;
using msg;

namespace Kettlehelm.Servers.Tests.Protocol;

public class MessageTests
{
    /// <summary>
    /// Two rows traced: in 0A 03 38 AC 02, 0A is field 1 with a length, 03 the length, 38 field 7
    /// as a varint, and AC 02 is 300, low seven bits first (0x2C + 2 * 128). In 15 00 00 C0 3F, 15
    /// is field 2 with four bytes, the float 1.5 in little-endian order.
    /// </summary>
    public static TheoryData<msg_base, string> Encodings =>
        new()
        {
            // required fields are written at zero, absent optional ones never, present zeros always
            { new SCPing(), "08 00" },
            { new SCLoginResult(), "" },
            {
                new SCLoginResult { resultCode = 0 },
                "08 00"
            },
            {
                new SCLoginResult { resultCodeSpecified = true, token = "" },
                "08 00 1A 00"
            },
            { new CSLogin(), "" },
            // an int32 below zero takes ten bytes
            {
                new CSCompleteBuildingWorker { buildingId = 5, workerId = -1 },
                "08 05 10 FF FF FF FF FF FF FF FF FF 01"
            },
            {
                new CSExchangeFunc { funcType = 9, @params = { 1, 2, 3 } },
                "08 09 10 01 10 02 10 03"
            },
            {
                new CSResolveHero { heroId = { 7, 8 } },
                "08 07 08 08"
            },
            // records nest, lists keep their order
            {
                new SCHumanUpdate { human = new DHuman { food = 300 } },
                "0A 03 38 AC 02"
            },
            {
                new SCHeroUpdate { del = { 4 } },
                "18 04"
            },
            {
                new DVector2 { y = 1.5f },
                "15 00 00 C0 3F"
            },
            {
                new DMineCarInfo { speed = 2 },
                "09 00 00 00 00 00 00 00 40 10 00 18 00 20 00"
            },
            // skipped tags
            {
                new SCGainOperatorMailMessage { mailMessage = { new DMailMessageInfo() } },
                "12 0C 10 00 18 00 20 00 28 00 38 00 40 00"
            },
            {
                new SCBabelBattleStart { teamId = 3 },
                "08 00 40 03"
            },
            {
                new SCBeginnerQuestBattle { teamId = 3 },
                "08 00 20 03"
            },
            {
                new SCChangeDispatchLevel { currLevel = 2, currExp = 1 },
                "20 02 28 01"
            },
            {
                new DHero { id = 1, isNew = true },
                "08 01 10 00 18 00 20 00 28 00 30 00 48 00 50 01"
            },
            { new CSPing(), "" },
        };

    [Theory]
    [MemberData(nameof(Encodings))]
    public void Writes_and_reads_back(msg_base message, string hex)
    {
        var body = Encode(message);
        Assert.Equal(hex, Hex(body));
        // Nested records have id 0, and Decode finds the class by its id, so for them only the
        // writing is checked.
        if (message._msgid() != 0)
            Assert.Equal(hex, Hex(Encode(MessageCodec.Decode(message._msgid(), body)!)));
    }

    [Fact]
    public void Absent_and_zero_differ_after_reading()
    {
        var absent = Read<SCActivityTarotInit>("");
        var zero = Read<SCActivityTarotInit>("20 00");
        Assert.Equal((false, 0L), (absent.adCdTimeSpecified, absent.adCdTime));
        Assert.Equal((true, 0L), (zero.adCdTimeSpecified, zero.adCdTime));

        // Reset clears the flag and the setter raises it. Raising the flag by hand afterwards must
        // leave the value 4 as it is.
        zero.ResetadCdTime();
        Assert.False(zero.ShouldSerializeadCdTime());
        zero.setAdCdTime(4);
        Assert.Equal((true, 4L), (zero.adCdTimeSpecified, zero.getAdCdTime()));
        zero.adCdTimeSpecified = true;
        Assert.Equal(4, zero.adCdTime);

        // Setting null makes an optional text absent, and reading it then gives an empty string
        // and not null.
        var text = new SCLoginResult { token = null };
        Assert.Equal((false, ""), (text.tokenSpecified, text.token));
    }

    [Fact]
    public void Missing_required_fields_are_tolerated()
    {
        // 18 07 is field 3 with the value 7. The required token is missing, which does not throw
        // but leaves it null, and a list without entries is empty.
        var message = Read<CSAccountReconnect>("18 07");
        Assert.Null(message.token);
        Assert.Equal(7, message.num);
        Assert.Empty(Read<SCTroopUpdate>("").add);
    }

    [Fact]
    public void Unknown_fields_are_kept_and_written_last()
    {
        // tag 3 does not exist in this class, tag 9 neither
        var message = Read<SCBuildingResource>("1A 02 41 42 10 05 4A 01 43 20 06");
        Assert.Equal((5, 6L), (message.collect, message.lastCollectTime));
        message.collect = 1;
        // The known fields come first in the order of their tags with the new value of collect,
        // then the two unknown ones byte for byte as they were read.
        Assert.Equal("10 01 20 06 1A 02 41 42 4A 01 43", Hex(Encode(message)));
    }

    /// <summary>
    /// 0A 03 01 02 03 is field 1 as one block of three bytes. The writer repeats the tag for each
    /// number instead, as 08 07 08 08 above shows.
    /// </summary>
    [Fact]
    public void Packed_lists_are_read_too() => Assert.Equal([1, 2, 3], Read<CSResolveHero>("0A 03 01 02 03").heroId);

    [Fact]
    public void Every_message_has_its_own_id_and_reads_an_empty_body()
    {
        // Goes over the assembly by reflection, so a new message class is covered without a change
        // here. It needs a constructor without parameters.
        var types = typeof(msg_base).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(msg_base))).ToList();
        Assert.NotEmpty(types);
        foreach (var type in types)
        {
            var message = (msg_base)Activator.CreateInstance(type)!;
            var constant = typeof(MsgDef).GetField(type.Name);
            Assert.Equal(constant?.GetRawConstantValue() ?? 0, message._msgid());
            // The first letter decides: a name with D is a nested record, has no constant in
            // MsgDef and reports id 0, and all others must have one.
            Assert.Equal(type.Name[0] == 'D', constant == null);
            if (constant == null)
                continue;
            Assert.IsType(type, MessageCodec.Decode(message._msgid(), default));
            Assert.Equal(type.Name, MessageCodec.NameOf(message._msgid()));
            Assert.IsType(type, MessageCodec.Decode(message._msgid(), Encode(message)));
        }
        Assert.Null(MessageCodec.Decode(4, "8,0"u8));
    }

    /// <summary>
    /// The length says 127 bytes, but only one follows. ThrowsAny accepts whatever type of
    /// exception the reader raises.
    /// </summary>
    [Fact]
    public void A_body_that_is_no_message_is_refused() => Assert.ThrowsAny<Exception>(() => Read<SCHumanUpdate>("0A 7F 38"));

    /// <summary>
    /// Makes an empty T only to learn its id, so it works for messages that have one and not for
    /// nested records.
    /// </summary>
    static T Read<T>(string hex)
        where T : msg_base, new() => (T)MessageCodec.Decode(new T()._msgid(), Convert.FromHexString(hex.Replace(" ", "")))!;

    static byte[] Encode(msg_base message)
    {
        var output = new ArrayBufferWriter<byte>();
        MessageCodec.Encode(message, output);
        return output.WrittenSpan.ToArray();
    }

    static string Hex(byte[] bytes) => BitConverter.ToString(bytes).Replace('-', ' ');
}
