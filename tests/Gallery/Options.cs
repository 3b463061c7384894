using System.Globalization;

namespace Kettlehelm.Gallery;

/// <param name="Scene">Empty for the list of scenes.</param>
/// <param name="Arguments">What the gallery doesn't know itself; the scene may read it.</param>
/// <param name="Shot">File for a picture; null to open a window.</param>
/// <param name="After">Seconds of game time before the picture is taken.</param>
sealed record Options(string Scene, string[] Arguments, string? Shot, int Width, int Height, float After, bool List)
{
    /// <summary>Null after a message when the command makes no sense.</summary>
    public static Options? Parse(string[] args)
    {
        var options = new Options("", [], null, 1080, 1920, 0, false);
        var rest = new List<string>();
        try
        {
            for (var i = 0; i < args.Length; i++)
                switch (args[i])
                {
                    case "--list":
                        options = options with { List = true };
                        break;
                    case "--shot":
                        options = options with { Shot = args[++i] };
                        break;
                    case "--size":
                        var size = args[++i].Split('x').Select(static n => int.Parse(n, CultureInfo.InvariantCulture)).ToArray();
                        options = options with { Width = size[0], Height = size[1] };
                        break;
                    case "--after":
                        options = options with { After = int.Parse(args[++i], CultureInfo.InvariantCulture) / 1000f };
                        break;
                    default:
                        rest.Add(args[i]);
                        break;
                }
        }
        catch (Exception e) when (e is FormatException or IndexOutOfRangeException)
        {
            Console.Error.WriteLine(
                $"'{string.Join(' ', args)}' is not understood. The first lines of Program.cs tell how to use the gallery."
            );
            return null;
        }
        return options with { Scene = rest.FirstOrDefault(""), Arguments = [.. rest.Skip(1)] };
    }
}
