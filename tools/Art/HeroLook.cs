/*
 * Reads the looks of heroes from text files and turns them into colours and part names for
 * painting. Load goes through each file line by line: a line that starts at the margin adds a look
 * with the usual values, and each indented line after it replaces that look with a changed copy
 * from With. Colours later joins the usual colours, the element's tones and the look's own
 * colours. Names have to be unique over the whole folder, since all files fill one dictionary.
 */
using System.Globalization;
using SkiaSharp;

namespace Kettlehelm.Art;

/// <summary>How a hero's arms are held, in degrees from hanging down.</summary>
public readonly record struct ArmPose(float NearArm, float NearElbow, float Weapon, float FarArm, float FarElbow)
{
    /// <summary>
    /// An elbow's bend adds to the turn of its arm, while Weapon counts by itself: here the near
    /// forearm ends up at -28 - 18 = -46 degrees and the weapon at 14.
    /// </summary>
    public static readonly ArmPose Usual = new(-28, -18, 14, 24, -40);
}

/// <summary>What makes a hero this hero: the parts of its figure and their colours.</summary>
public sealed record HeroLook
{
    static readonly SKColor plainCloth = SKColor.Parse("#5A4E6E");

    public int Element { get; init; } = 1;
    public float Width { get; init; } = 1;
    public float Height { get; init; } = 1;
    public string Hair { get; init; } = "short";
    public string Face { get; init; } = "round";
    public string Eyes { get; init; } = "calm";
    public string Mouth { get; init; } = "smile";
    public bool PointedEars { get; init; }
    public string Beard { get; init; } = "";
    public string Head { get; init; } = "";
    public string Body { get; init; } = "tunic";
    public string Shoulder { get; init; } = "";
    public bool Gloves { get; init; }
    public IReadOnlyList<string> Marks { get; init; } = [];
    public string Weapon { get; init; } = "";
    public string OffHand { get; init; } = "";
    public bool Cloak { get; init; }
    public ArmPose Arms { get; init; } = ArmPose.Usual;

    /// <summary>Colours that differ from the usual ones.</summary>
    IReadOnlyDictionary<string, SKColor> OwnColours { get; init; } = new Dictionary<string, SKColor>();

    /// <summary>Reads all looks of a folder: a name at the start of a line, then its properties, indented.</summary>
    public static Dictionary<string, HeroLook> Load(string folder)
    {
        var looks = new Dictionary<string, HeroLook>();
        foreach (var file in Directory.GetFiles(folder, "*.txt"))
            Read(file, looks);
        return looks;
    }

    static void Read(string file, Dictionary<string, HeroLook> looks)
    {
        var lines = File.ReadAllLines(file);
        // Starts empty for each file, so properties that come before the first name find no look
        // and are reported as an error.
        var name = "";
        for (var i = 0; i < lines.Length; i++)
        {
            // Splits at spaces only: a tab used for indenting would stay part of the first word
            // and make it unknown.
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;
            try
            {
                if (!char.IsWhiteSpace(lines[i][0]))
                    looks.Add(name = words[0], new HeroLook());
                else
                    looks[name] = looks[name].With(words);
            }
            catch (Exception fault) when (fault is FormatException or ArgumentException or IndexOutOfRangeException or KeyNotFoundException)
            {
                throw new ArtException(file, i + 1, fault.Message);
            }
        }
    }

    HeroLook With(string[] words)
    {
        // Word gives "" for a missing word, whereas a direct index fails and lets Read report the
        // line. Only the off hand may be left out this way; "holds nothing shield" gives an empty
        // Weapon and the OffHand "shield".
        string Word(int index) => words.ElementAtOrDefault(index) ?? "";
        float Number(int index) => float.Parse(words[index], NumberStyles.Float, CultureInfo.InvariantCulture);
        // A later line overrides an earlier one of the same kind, except that marks add up.
        return words[0] switch
        {
            "element" => this with { Element = (int)Number(1) },
            "build" => this with { Width = Number(1), Height = Number(2) },
            "hair" => (this with { Hair = words[1] }).Coloured("hair", words[2]),
            "face" => this with { Face = words[1], Eyes = words[2], Mouth = words[3] },
            "ears" => this with { PointedEars = words[1] == "pointed" },
            "beard" => this with { Beard = words[1] },
            "head" => this with { Head = words[1] },
            "body" => this with { Body = words[1] },
            "shoulder" => this with { Shoulder = words[1] },
            "gloves" => this with { Gloves = true },
            "mark" => this with { Marks = [.. Marks, words[1]] },
            "holds" => this with { Weapon = words[1] == "nothing" ? "" : words[1], OffHand = Word(2) },
            "pose" => this with { Arms = new ArmPose(Number(1), Number(2), Number(3), Number(4), Number(5)) },
            "cloak" => (this with { Cloak = true }).Coloured("cloak", words[1]),
            "skin" or "main" or "under" or "metal" or "trim" or "eye" => Coloured(words[0], words[1]),
            _ => throw new FormatException($"Unknown word {words[0]}"),
        };
    }

    /// <summary>
    /// The dictionary is copied first, because a record's copy shares it and the look before would
    /// change as well.
    /// </summary>
    HeroLook Coloured(string part, string colour) =>
        this with
        {
            OwnColours = new Dictionary<string, SKColor>(OwnColours) { [part] = SKColor.Parse(colour) },
        };

    /// <summary>The colour of every part.</summary>
    public IReadOnlyDictionary<string, SKColor> Colours()
    {
        var tones = Palette.Elements[Element];
        var colours = new Dictionary<string, SKColor>
        {
            ["skin"] = SKColor.Parse("#F2C29A"),
            ["hair"] = SKColor.Parse("#5A3326"),
            ["main"] = tones.Base,
            ["under"] = plainCloth,
            ["metal"] = SKColor.Parse("#B9C3D6"),
            ["trim"] = SKColor.Parse("#F3D9A0"),
            ["cloak"] = SKColor.Parse("#4A3F74"),
            ["eye"] = tones.Base,
        };
        foreach (var (part, colour) in OwnColours)
            colours[part] = colour;
        // Blush comes last, as it depends on the skin the hero ends up with. Pale compares the sum
        // of the three channels with their maximum, 3 * 255: the usual skin gives (242 + 194 +
        // 154) / 765 = .77 and so takes .32 of the red.
        var skin = colours["skin"];
        var pale = (skin.Red + skin.Green + skin.Blue) / 765f > .62f;
        colours["blush"] = Palette.Mix(skin, SKColor.Parse("#E8503E"), pale ? .32f : .20f);
        return colours;
    }
}
