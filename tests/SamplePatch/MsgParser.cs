/*
 * Makes an SCSample of any message id and body, with the body's next byte in First, or -1 when the
 * stream is at its end.
 */
namespace HotMsg;

public static class MsgParser
{
    public static object Parse(int id, Stream body) => new SCSample { Id = id, First = body.ReadByte() };
}

public sealed class SCSample : msg_base
{
    public int Id;
    public int First;

    public override int _msgid() => Id;

    public override string ToString() => $"{Id} {First}";
}
