using System.Diagnostics.CodeAnalysis;
using System.Xml;
using System.Xml.Serialization;

/// <summary>Objects as XML. What goes wrong is logged.</summary>
public static class XmlUtil
{
    public static object? Deserialize(string xml, Type type)
    {
        using var reader = new StringReader(xml);
        return Read(XmlReader.Create(reader, Settings), type);
    }

    public static object? Deserialize(Stream stream, Type type) => Read(XmlReader.Create(stream, Settings), type);

    public static bool Deserialize<T>(string xml, [NotNullWhen(true)] out T? obj)
        where T : class => (obj = Deserialize(xml, typeof(T)) as T) != null;

    public static bool Deserialize<T>(Stream stream, [NotNullWhen(true)] out T? obj)
        where T : class => (obj = Deserialize(stream, typeof(T)) as T) != null;

    public static string? Serializer(object obj, Type type)
    {
        try
        {
            using var text = new StringWriter(System.Globalization.CultureInfo.InvariantCulture);
            new XmlSerializer(type).Serialize(text, obj);
            return text.ToString();
        }
        catch (Exception e)
        {
            LogHub.Error(e.Message);
            return null;
        }
    }

    public static string? Serializer<T>(T obj)
        where T : class => Serializer(obj, typeof(T));

    // A document type could name files of this machine or grow without end.
    static XmlReaderSettings Settings => new() { DtdProcessing = DtdProcessing.Prohibit };

    static object? Read(XmlReader reader, Type type)
    {
        try
        {
            using (reader)
                return new XmlSerializer(type).Deserialize(reader);
        }
        catch (Exception e)
        {
            LogHub.Error(e.Message);
            return null;
        }
    }
}
