/*
 * Holds a player's chapter, its tasks and whether its reward is taken, and reports changes as one
 * whole message. TakeNews compares the encoded state with the bytes of the last report, which
 * Remember can also set when the state has been sent another way.
 */
using System.Buffers;
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The tasks of the chapter that a player is in.</summary>
[ProtoContract]
[SavedAs("ChapterBook")]
sealed class ChapterTaskState : IMirrored
{
    byte[] known = [];

    [ProtoMember(1)]
    public int Chapter { get; set; }

    [ProtoMember(2)]
    public List<DChapterTaskInfo> Tasks { get; set; } = [];

    [ProtoMember(3)]
    public bool IsAwarded { get; set; }

    /// <summary>
    /// Built anew on each read, so a caller can add a reward to it without touching what is saved;
    /// the task list is shared.
    /// </summary>
    public SCSyncChapterInfo State =>
        new()
        {
            chapterId = Chapter,
            isAward = IsAwarded,
            chapterTaskInfos = Tasks,
        };

    public void Remember() => known = Encode();

    public msg_base? TakeNews()
    {
        var now = Encode();
        if (now.AsSpan().SequenceEqual(known))
            return null;
        known = now;
        return State;
    }

    byte[] Encode()
    {
        var output = new ArrayBufferWriter<byte>();
        MessageCodec.Encode(State, output);
        return output.WrittenSpan.ToArray();
    }
}
