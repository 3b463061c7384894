namespace Orvex;

/// <summary>A stream whose references to engine objects are numbers into a list beside the bytes.</summary>
public sealed class ComponentStream : WRStream
{
    public ComponentStream(int size, List<EngineObject?> objs)
        : base(size) => this.objs = objs;

    public ComponentStream(byte[] buffer, List<EngineObject?> objs)
        : base(buffer) => this.objs = objs;

    /// <summary>Every referenced object once.</summary>
    public List<EngineObject?> objs { get; }

    /// <summary>The object's place in the list, which gets it if it is new.</summary>
    public int Add(EngineObject value)
    {
        var place = objs.FindIndex(known => known == value);
        if (place >= 0)
            return place;
        objs.Add(value);
        return objs.Count - 1;
    }

    /// <summary>0 stands for none, also for a destroyed object.</summary>
    public override void WriteEngineObject(EngineObject? value) => WriteVarInt32(value == null ? 0 : Add(value) + 1);

    public override EngineObject? ReadEngineObject()
    {
        var number = ReadVarInt32();
        return number == 0 ? null : objs[number - 1];
    }
}
