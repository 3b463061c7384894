using SkiaSharp;

namespace Orvex.Engine;

/// <summary>A way to put pictures on the screen, known by name.</summary>
public sealed class Shader(string name) : Asset
{
    static readonly Dictionary<string, Shader> known = ImageEffect.Shaders.ToDictionary(static n => n, static n => new Shader(n));

    public override string Name { get; set; } = name;

    /// <summary>One of the engine's shaders, or one that was made by its name before; else null.</summary>
    public static Shader? Find(string name) => known.GetValueOrDefault(name);

    /// <summary>The shader with that name, made if need be; the same object for every caller.</summary>
    public static Shader Named(string name) => known.TryGetValue(name, out var shader) ? shader : known[name] = new(name);
}

/// <summary>A shader with its values. Drawables that share one change together; give one its own to change it alone.</summary>
public sealed class Material(Shader shader) : Asset
{
    readonly Dictionary<string, float> numbers = [];
    readonly Dictionary<string, Color> colors = [];
    readonly HashSet<string> keywords = [];
    TintFilters? filters;

    public override string Name { get; set; } = shader.Name;

    public Shader Shader
    {
        get => shader;
        set
        {
            shader = value;
            Forget();
        }
    }

    public Texture? MainTexture { get; set; }

    /// <summary>A value that was never set has the shader's own.</summary>
    public float GetFloat(string name) => numbers.TryGetValue(name, out var value) ? value : ImageEffect.DefaultOf(name);

    public void SetFloat(string name, float value)
    {
        if (numbers.TryGetValue(name, out var old) && old == value)
            return;
        numbers[name] = value;
        Forget();
    }

    public Color GetColor(string name) => colors.GetValueOrDefault(name, Color.White);

    public void SetColor(string name, Color value)
    {
        if (colors.TryGetValue(name, out var old) && old == value)
            return;
        colors[name] = value;
        Forget();
    }

    public bool HasKeyword(string keyword) => keywords.Contains(keyword);

    public void SetKeyword(string keyword, bool on)
    {
        if (on)
            keywords.Add(keyword);
        else
            keywords.Remove(keyword);
        Forget();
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

    /// <summary>What the material does to the colours of a picture with this tint.</summary>
    internal SKColorFilter FilterFor(Color tint) => (filters ??= new(t => ImageEffect.MakeFilter(this, t))).For(tint);

    internal override void DestroySelf()
    {
        Forget();
        base.DestroySelf();
    }

    void Forget() => filters?.Clear();
}
