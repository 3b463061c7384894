using System.Text;
using System.Text.RegularExpressions;
using System.Xml;

namespace Orvex.Engine;

/// <summary>
/// One element of a template file: an object, a component of the object around it, or a list entry of the component around it.
/// It remembers where it was written, also after styles have been put in.
/// </summary>
public sealed partial class TemplateElement(string tag, bool isObject, string file, int line)
{
    static readonly XmlReaderSettings reading = new()
    {
        DtdProcessing = DtdProcessing.Prohibit,
        IgnoreComments = true,
        IgnoreWhitespace = true,
    };
    static readonly XmlWriterSettings writing = new() { OmitXmlDeclaration = true, Encoding = new UTF8Encoding(false) };

    public string Tag { get; } = tag;
    public string File { get; } = file;
    public int Line { get; } = line;
    public Dictionary<string, string> Attributes { get; } = [];
    public List<TemplateElement> Children { get; } = [];

    /// <summary>Objects have tags that begin with a small letter, components such with a capital.</summary>
    public bool IsObject { get; } = isObject;

    /// <summary>Reads a file's text; `file` only names it in messages.</summary>
    public static TemplateElement Parse(string text, string file)
    {
        try
        {
            using var xml = XmlReader.Create(new StringReader(text), reading);
            xml.MoveToContent();
            return Read(xml, file, insideObject: true);
        }
        catch (XmlException e)
        {
            throw new TemplateException(file, Math.Max(e.LineNumber, 1), e.Message);
        }
    }

    public string? this[string attribute] => Attributes.GetValueOrDefault(attribute);

    public TemplateException Problem(string problem) => new(File, Line, problem);

    /// <summary>The element as a file's text again, without comments and places.</summary>
    public string ToText()
    {
        var text = new StringBuilder();
        using (var xml = XmlWriter.Create(text, writing))
            Write(xml);
        return text.ToString();
    }

    /// <summary>
    /// A copy in which each {name} stands for its value; a name that isn't among the values stays. With `place` all of it counts as
    /// written there.
    /// </summary>
    public TemplateElement Fill(Dictionary<string, string> values, TemplateElement? place = null)
    {
        var copy = WithoutChildren(place);
        foreach (var (name, text) in Attributes)
            if (text.Contains('{'))
                copy.Attributes[name] = Placeholder().Replace(text, m => values.GetValueOrDefault(m.Groups[1].Value, m.Value));
        foreach (var child in Children)
            copy.Children.Add(child.Fill(values, place));
        return copy;
    }

    internal TemplateElement WithoutChildren(TemplateElement? place = null)
    {
        place ??= this;
        var copy = new TemplateElement(Tag, IsObject, place.File, place.Line);
        foreach (var (name, value) in Attributes)
            copy.Attributes[name] = value;
        return copy;
    }

    static TemplateElement Read(XmlReader xml, string file, bool insideObject)
    {
        var line = ((IXmlLineInfo)xml).LineNumber;
        var element = new TemplateElement(xml.LocalName, insideObject && char.IsLower(xml.LocalName[0]), file, line);
        var isEmpty = xml.IsEmptyElement;
        while (xml.MoveToNextAttribute())
            element.Attributes[xml.Name] = xml.Value;
        if (isEmpty)
            return element;
        while (xml.Read() && xml.NodeType != XmlNodeType.EndElement)
        {
            if (xml.NodeType != XmlNodeType.Element)
                throw new TemplateException(file, ((IXmlLineInfo)xml).LineNumber, "only elements can stand here");
            element.Children.Add(Read(xml, file, element.IsObject));
        }
        return element;
    }

    void Write(XmlWriter xml)
    {
        xml.WriteStartElement(Tag);
        foreach (var (name, value) in Attributes)
            xml.WriteAttributeString(name, value);
        foreach (var child in Children)
            child.Write(xml);
        xml.WriteEndElement();
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Placeholder();
}
