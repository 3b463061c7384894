/*
 * Reads a text, or a group of elements, as a value of the type that a field has. Read is the way
 * in for attributes; ReadEntries is the one for child elements and hands each to Entry, which
 * comes back to these two for the parts of a record. For a single value One chooses the way of
 * reading by type, and Reference looks up engine objects. Paths between objects are followed at
 * once, so the objects must stand before values are read.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Orvex.Engine;

/// <summary>Turns the texts of a template into the values that fields take.</summary>
sealed class TemplateValues(IAssetSource assets)
{
    const string AssetRoot = "assets/";

    /// <summary>A field by its name; capitals matter only where two fields differ by nothing else.</summary>
    public static FieldInfo? FieldOf(FieldInfo[] fields, string name) =>
        Array.Find(fields, f => f.Name == name) ?? Array.Find(fields, f => f.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <param name="owner">The object whose component gets the value; paths begin there.</param>
    public object? Read(string text, Type type, TemplateElement element, SceneObject owner)
    {
        try
        {
            // Commas part the entries, blanks the numbers within one: "1 2, 3" as a list of
            // Vector2 gives (1, 2) and (3, 3). The list is filled inside the `try`, so a bad entry
            // is caught here and the problem quotes the whole text.
            return ItemType(type) is { } item
                ? List(type, item, [.. Entries(text, item).Select(t => One(t, item, element, owner))])
                : One(text, type, element, owner);
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            throw element.Problem($"'{text}' is no {NameOf(type)}");
        }
    }

    /// <summary>A list whose entries are written as elements; each is a record, or one value in the attribute "value".</summary>
    public object ReadEntries(TemplateElement[] entries, Type type, SceneObject owner)
    {
        if (ItemType(type) is { } item)
            return List(type, item, [.. entries.Select(e => Entry(e, item, owner))]);
        // A field that is no list takes exactly one element; with more, the second is blamed.
        return entries.Length == 1 ? Entry(entries[0], type, owner)! : throw entries[1].Problem($"'{entries[1].Tag}' takes one value");
    }

    object? Entry(TemplateElement element, Type type, SceneObject owner)
    {
        // Beside other attributes, `value` counts as a member of the record. A string written this
        // way keeps its commas, while a list of strings in one attribute is split at them.
        if (element["value"] is { } text && element.Attributes.Count == 1)
            return Read(text, type, element, owner);
        // The reading waits in functions, because the type is known only once a parameter, field
        // or property of that name is found.
        var parts = element.Attributes.ToDictionary(
            static a => a.Key,
            a => (Func<Type, object?>)(t => Read(a.Value, t, element, owner)),
            StringComparer.OrdinalIgnoreCase
        );
        // An element replaces an attribute of the same name.
        foreach (var group in element.Children.GroupBy(static c => c.Tag))
            parts[group.Key] = t => ReadEntries([.. group], t, owner);
        // `record` stays an object, so that for a struct the SetValue calls below change the one
        // box that is returned.
        var record = Make(type, parts, element);
        // Only what Make has left over is seen here. A field is tried before a property, and the
        // property needs a setter.
        foreach (var (name, value) in parts)
            if (FieldOf(type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic), name) is { } field)
                field.SetValue(record, value(field.FieldType));
            else if (
                type.GetProperty(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase) is { CanWrite: true } property
            )
                property.SetValue(record, value(property.PropertyType));
            else
                throw element.Problem($"{type.Name} has no field '{name}'");
        return record;
    }

    /// <summary>Takes out of the parts what the record needs at its birth.</summary>
    static object Make(Type type, Dictionary<string, Func<Type, object?>> parts, TemplateElement element)
    {
        // These are made empty and get their parts in Entry. A struct that declares no constructor
        // is asked for separately, as reflection lists none for it.
        if (
            type.IsValueType && type.GetConstructors().Length == 0
            || type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) is not null
        )
            return Activator.CreateInstance(type, nonPublic: true)!;
        // The public constructor with the most parameters is taken, which suits positional
        // records.
        var constructor = type.GetConstructors().MaxBy(static c => c.GetParameters().Length)
            ?? throw element.Problem($"a {type.Name} can't be written in a template");
        // Parts used here are removed, so that Entry doesn't set them again. With parameters
        // (string name, bool big, int count = 1), name="a" alone gives "a", false and 1; without
        // `name` it is a problem.
        return constructor.Invoke([
            .. constructor
                .GetParameters()
                .Select(p =>
                    parts.Remove(p.Name!, out var value) ? value(p.ParameterType)
                    : p.HasDefaultValue ? p.DefaultValue
                    : p.ParameterType.IsArray ? Array.CreateInstance(p.ParameterType.GetElementType()!, 0)
                    : p.ParameterType == typeof(bool) ? false
                    : throw element.Problem($"{element.Tag} needs '{p.Name}'")
                ),
        ]);
    }

    object? One(string text, Type type, TemplateElement element, SceneObject owner)
    {
        // Empty text means null for a nullable value and for an engine object, but a string field
        // gets it as it is.
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return text.Length == 0 ? null : One(text, inner, element, owner);
        if (type == typeof(string))
            return text;
        if (typeof(EngineObject).IsAssignableFrom(type))
            return text.Length == 0 ? null : Reference(text, type, element, owner);
        if (type.IsEnum)
            return Enum.Parse(type, text, ignoreCase: true);
        if (type == typeof(Vector2))
            return Vector(text);
        // "4 5" gives (4, 5, 0). Numbers has already checked the count, so the null is never
        // reached.
        if (type == typeof(Vector3))
            return Numbers(text, 2, 3) is [var x, var y, .. var z] ? new Vector3(x, y, z.Length > 0 ? z[0] : 0) : null;
        if (type == typeof(Vector4))
            return new Vector4(Numbers(text, 4, 4));
        // Three angles are written, not the four parts of a quaternion.
        if (type == typeof(Quaternion))
            return Angles.ToRotation(new Vector3(Numbers(text, 3, 3)));
        if (type == typeof(Rect))
            return Numbers(text, 4, 4) is [var left, var bottom, var width, var height] ? new Rect(left, bottom, width, height) : null;
        // Must come after strings and enums, which are IConvertible too: ChangeType can't make an
        // enum from a text.
        if (typeof(IConvertible).IsAssignableFrom(type))
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        // Any other type can be written if it has a public static Parse that takes one string.
        var parse = type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)])
            ?? throw element.Problem($"a {NameOf(type)} can't be written in a template");
        try
        {
            return parse.Invoke(null, [text]);
        }
        catch (TargetInvocationException e)
        {
            // Invoke wraps what Parse throws. As a FormatException it is caught by Read, which
            // adds the element.
            throw new FormatException(e.InnerException!.Message);
        }
    }

    /// <summary>Two numbers, or one that counts for both.</summary>
    public static Vector2 Vector(string text) =>
        Numbers(text, 1, 2) is [var x, .. var rest] ? new(x, rest.Length > 0 ? rest[0] : x) : default;

    /// <summary>Numbers parted by blanks.</summary>
    public static float[] Numbers(string text, int fewest, int most)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A wrong count throws just as a malformed number does, so Read reports both alike.
        if (parts.Length < fewest || parts.Length > most)
            throw new FormatException();
        return Array.ConvertAll(parts, static p => float.Parse(p, CultureInfo.InvariantCulture));
    }

    EngineObject Reference(string text, Type type, TemplateElement element, SceneObject owner)
    {
        // An asset path is tried first, whatever the type; after that the type decides, and a path
        // between objects comes last. Without the asset root, a field of type EngineObject is thus
        // read as a sprite's name, not as such a path.
        if (text.StartsWith(AssetRoot, StringComparison.OrdinalIgnoreCase))
            return assets.Find(text.ToLowerInvariant(), type) ?? throw element.Problem($"there is no asset '{text}'");
        if (type == typeof(Sprite) || type == typeof(EngineObject))
            return SpriteNamed(text) ?? throw element.Problem($"there is no sprite '{text}'");
        // A new material each time, so two fields with the same text don't share one.
        if (type == typeof(Material))
            return new Material(Shader.Named(text));
        if (type == typeof(Shader))
            return Shader.Named(text);
        if (typeof(Asset).IsAssignableFrom(type))
            throw element.Problem($"'{text}' is no path of an asset: it begins with \"Assets/\" and ends with the extension");
        var found = Follow(text, owner.Transform) ?? throw element.Problem($"'{owner.Name}' finds no object '{text}'");
        if (type == typeof(SceneObject))
            return found.SceneObject;
        return found.SceneObject.GetComponent(type) ?? throw element.Problem($"'{text}' has no {type.Name}");
    }

    Sprite? SpriteNamed(string text)
    {
        // "Common/Big/Round" asks the atlas "common" for "Big/Round": the first slash parts them,
        // and only the atlas name is put in small letters.
        var slash = text.IndexOf('/');
        return slash < 0 ? null : assets.FindAtlas(text[..slash].ToLowerInvariant())?.Find(text[(slash + 1)..]);
    }

    static Transform? Follow(string path, Transform from)
    {
        // "../icon" goes to the parent and looks for `icon` there, while "/icon" looks from the
        // root. A step that finds nothing leaves null, which the later steps keep, and Reference
        // reports it.
        if (path.StartsWith('/'))
        {
            path = path[1..];
            from = from.Root;
        }
        var at = from;
        foreach (var part in path.Split('/'))
            at = part switch
            {
                "" or "." => at,
                ".." => at?.Parent,
                _ => at?.Find(part),
            };
        return at;
    }

    /// <summary>"common/*" stands for all sprites of the set.</summary>
    IEnumerable<string> Entries(string text, Type item)
    {
        foreach (var entry in text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (
                item.IsAssignableFrom(typeof(Sprite))
                && entry.EndsWith("/*")
                && assets.FindAtlas(entry[..^2].ToLowerInvariant()) is { } atlas
            )
                foreach (var sprite in atlas.Sprites)
                    yield return entry[..^1] + sprite.Name;
            else
                yield return entry;
    }

    /// <summary>
    /// Only arrays and List itself count as lists; another collection type is read as a single
    /// value.
    /// </summary>
    static Type? ItemType(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    static IList List(Type type, Type item, object?[] values)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstance(item, values.Length);
            // Array.Copy unboxes the values on the way; an int[] field wouldn't accept the
            // object[] itself.
            Array.Copy(values, array, values.Length);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var value in values)
            list.Add(value);
        return list;
    }

    /// <summary>
    /// In messages int? appears as "Int32" and int[] as "list of Int32".
    /// </summary>
    static string NameOf(Type type) =>
        ItemType(type) is { } item ? $"list of {item.Name}" : Nullable.GetUnderlyingType(type)?.Name ?? type.Name;
}
