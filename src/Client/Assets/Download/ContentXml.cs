using System.Xml;
using System.Xml.Linq;

/// <summary>Reads and writes the XML files of the content server and the records of what was downloaded.</summary>
static class ContentXml
{
    static readonly XmlReaderSettings settings = new()
    {
        DtdProcessing = DtdProcessing.Prohibit,
        XmlResolver = null,
        IgnoreComments = true,
        IgnoreWhitespace = true,
    };

    /// <summary>The root element; null when the text is empty or no XML.</summary>
    public static XElement? Parse(string text)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(text), settings);
            return XElement.Load(reader);
        }
        catch (XmlException)
        {
            return null;
        }
    }

    /// <summary>An attribute's text; empty when there is none.</summary>
    public static string Text(this XElement element, string attribute) => element.Attribute(attribute)?.Value ?? "";

    /// <summary>Replaces a record so that a crash leaves the old one or the new one.</summary>
    public static void Save(XElement root, string path)
    {
        try
        {
            SafeFile.WriteAllText(path, root.ToString());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            LogHub.Error($"'{path}' can't be written: {e.Message}");
        }
    }
}
