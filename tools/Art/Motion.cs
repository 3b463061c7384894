using System.Globalization;

namespace Kettlehelm.Art;

/// <summary>What a track of a motion changes.</summary>
public enum Change
{
    Angle,
    X,
    Y,
    Scale,
}

/// <param name="Keys">Time, value, time, value …; degrees turn against the clock, y points up.</param>
public sealed record MotionTrack(string Bone, Change Change, float[] Keys);

/// <summary>A movement that fits every figure with its bones.</summary>
/// <param name="Moments">Named seconds, such as the one in which a blow lands.</param>
public sealed record Motion(
    string Name,
    float Length,
    bool Loop,
    IReadOnlyList<MotionTrack> Tracks,
    IReadOnlyDictionary<string, float> Moments
)
{
    /// <summary>Reads the sets of a file: a name at the start of a line opens a set, "move" a movement, anything else is a track.</summary>
    public static Dictionary<string, List<Motion>> Load(string file)
    {
        var sets = new Dictionary<string, List<Motion>>();
        List<Motion> set = [];
        var lines = File.ReadAllLines(file);
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;
            try
            {
                if (!char.IsWhiteSpace(lines[i][0]))
                    sets.Add(words[0], set = []);
                else if (words[0] == "move")
                    set.Add(Head(words));
                else if (words[0] == "like")
                    set.Add(set.Single(motion => motion.Name == words[2]) with { Name = words[1] });
                else
                {
                    var track = new MotionTrack(
                        words[0],
                        Enum.Parse<Change>(words[1], ignoreCase: true),
                        Array.ConvertAll(words[2..], Number)
                    );
                    if (track.Keys.Length % 2 != 0)
                        throw new FormatException("A time lacks its value");
                    set[^1] = set[^1] with { Tracks = [.. set[^1].Tracks, track] };
                }
            }
            catch (Exception fault)
                when (fault is FormatException or ArgumentException or IndexOutOfRangeException or InvalidOperationException)
            {
                throw new ArtException(file, i + 1, fault.Message);
            }
        }
        return sets;
    }

    /// <summary>"move NAME SECONDS [loop] [MOMENT SECOND …]"</summary>
    static Motion Head(string[] words)
    {
        var loop = words.ElementAtOrDefault(3) == "loop";
        var moments = words.Skip(loop ? 4 : 3).Chunk(2).ToDictionary(pair => pair[0], pair => Number(pair[1]));
        return new Motion(words[1], Number(words[2]), loop, [], moments);
    }

    static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
}
