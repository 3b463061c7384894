using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Orvex.Engine;

/// <summary>A joint of a figure. Places are relative to the parent joint, y pointing up.</summary>
/// <param name="Parent">Name of the joint it hangs on; the first joint has none. Parents come before their children.</param>
public sealed record Joint(string Name, string? Parent, float X, float Y, float Angle = 0);

/// <summary>A picture that hangs on a joint. Parts are listed from the back to the front.</summary>
/// <param name="X">Place of the sprite's pivot, seen from the joint.</param>
/// <param name="Sprite">Name in the figure's atlas.</param>
public sealed record FigurePart(string Name, string Joint, string Sprite, float X = 0, float Y = 0, float Angle = 0, float Scale = 1);

public enum JointProperty
{
    Angle,
    X,
    Y,
    Scale,
}

/// <summary>A moving joint; its values are added to the pose, scales multiplied with it.</summary>
/// <param name="Keys">Time, value, time, value …; eased like a sine in between.</param>
public sealed record JointTrack(string Joint, JointProperty Property, float[] Keys);

/// <summary>A movement of the whole figure.</summary>
/// <param name="Events">Names by their second, such as the moment in which a blow lands.</param>
public sealed record FigureMove(string Name, float Length, bool Loop, JointTrack[] Tracks, Dictionary<string, float>? Events = null);

/// <summary>A jointed puppet with its movements. Its feet stand at 0, 0.</summary>
/// <param name="Atlas">Name of the atlas with its sprites.</param>
public sealed record FigureDescription(string Atlas, float Width, float Height, Joint[] Joints, FigurePart[] Parts, FigureMove[] Moves);

/// <summary>A figure ready to be shown: its description with the sprites found.</summary>
public sealed class FigureData : Asset
{
    static readonly JsonSerializerOptions json = new()
    {
        PropertyNameCaseInsensitive = true,
        Converters = { new JsonStringEnumConverter() },
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    readonly int[] parents;
    readonly int[] partJoints;
    readonly Sprite?[] sprites;
    readonly Dictionary<string, Move> moves = [];

    /// <param name="findSprite">Answers a sprite of the figure's atlas by name.</param>
    public FigureData(FigureDescription description, Func<string, Sprite?> findSprite, string name = "")
    {
        Description = description;
        Name = name;
        var joints = description.Joints.Select(static j => j.Name).ToList();
        parents = [.. description.Joints.Select(j => j.Parent is null ? -1 : joints.IndexOf(j.Parent))];
        partJoints = [.. description.Parts.Select(p => joints.IndexOf(p.Joint))];
        sprites = [.. description.Parts.Select(p => findSprite(p.Sprite))];
        foreach (var move in description.Moves)
            moves[move.Name] = new(
                move,
                [.. move.Tracks.Select(t => joints.IndexOf(t.Joint))],
                [.. move.Tracks.Select(static t => CurveOf(t.Keys))]
            );
    }

    public FigureDescription Description { get; }

    internal int[] PartJoints => partJoints;

    internal Sprite?[] Sprites => sprites;

    public static FigureDescription Read(ReadOnlySpan<byte> file) =>
        JsonSerializer.Deserialize<FigureDescription>(file, json) ?? throw new JsonException("The figure is empty.");

    public static byte[] Write(FigureDescription description) => JsonSerializer.SerializeToUtf8Bytes(description, json);

    public FigureMove? MoveNamed(string name) => moves.TryGetValue(name, out var move) ? move.Description : null;

    /// <summary>Writes the joints' placements at a moment of a movement.</summary>
    internal void Pose(string moveName, float time, Span<Matrix3x2> pose)
    {
        Span<JointPose> joints = stackalloc JointPose[parents.Length];
        for (var i = 0; i < joints.Length; i++)
            joints[i] = new(Description.Joints[i]);
        if (moves.TryGetValue(moveName, out var move))
            for (var i = 0; i < move.Curves.Length; i++)
                joints[move.Joints[i]].Add(move.Description.Tracks[i].Property, move.Curves[i].At(time));
        for (var i = 0; i < joints.Length; i++)
        {
            pose[i] = joints[i].Matrix;
            if (parents[i] >= 0)
                pose[i] *= pose[parents[i]];
        }
    }

    static Curve CurveOf(float[] keys)
    {
        var result = new CurveKey[keys.Length / 2];
        for (var i = 0; i < result.Length; i++)
            result[i] = new(keys[2 * i], keys[2 * i + 1]);
        return new(result);
    }

    sealed record Move(FigureMove Description, int[] Joints, Curve[] Curves);

    struct JointPose(Joint joint)
    {
        float x = joint.X;
        float y = joint.Y;
        float angle = joint.Angle;
        float scale = 1;

        public readonly Matrix3x2 Matrix =>
            Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(angle * MathF.PI / 180) * Matrix3x2.CreateTranslation(x, y);

        public void Add(JointProperty property, float value)
        {
            switch (property)
            {
                case JointProperty.Angle:
                    angle += value;
                    break;
                case JointProperty.X:
                    x += value;
                    break;
                case JointProperty.Y:
                    y += value;
                    break;
                default:
                    scale *= value;
                    break;
            }
        }
    }
}
