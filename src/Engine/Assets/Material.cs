namespace Orvex.Engine;

/// <summary>A way to put pictures on the screen, known by name.</summary>
public sealed class Shader(string name) : Asset
{
    static readonly Dictionary<string, Shader> known = [];

    public override string Name { get; set; } = name;

    /// <summary>The shader with that name; the same object for every caller.</summary>
    public static Shader Named(string name) => known.TryGetValue(name, out var shader) ? shader : known[name] = new(name);
}

/// <summary>A shader with its values. Drawables that share one change together; give one its own to change it alone.</summary>
public sealed class Material(Shader shader) : Asset
{
    readonly Dictionary<string, float> numbers = [];
    readonly Dictionary<string, Color> colors = [];
    readonly HashSet<string> keywords = [];

    public override string Name { get; set; } = shader.Name;

    public Shader Shader { get; } = shader;

    public Texture? MainTexture { get; set; }

    public float GetFloat(string name) => numbers.GetValueOrDefault(name);

    public void SetFloat(string name, float value) => numbers[name] = value;

    public Color GetColor(string name) => colors.GetValueOrDefault(name, Color.White);

    public void SetColor(string name, Color value) => colors[name] = value;

    public bool HasKeyword(string keyword) => keywords.Contains(keyword);

    public void SetKeyword(string keyword, bool on)
    {
        if (on)
            keywords.Add(keyword);
        else
            keywords.Remove(keyword);
    }

    public Material Copy()
    {
        var copy = new Material(Shader) { Name = Name, MainTexture = MainTexture };
        foreach (var (name, value) in numbers)
            copy.numbers[name] = value;
        foreach (var (name, value) in colors)
            copy.colors[name] = value;
        copy.keywords.UnionWith(keywords);
        return copy;
    }
}
