namespace Kettlehelm.Content.Tables;

/// <summary>Adds texts that formulas put together from others, in every language.</summary>
public sealed class MadeTexts(Table texts)
{
    /// <summary>Adds the text and returns its key.</summary>
    /// <param name="write">Writes it in one language; its argument looks other texts up in that language.</param>
    /// <param name="source">The row that is blamed for a text that is missing.</param>
    public string Add(string key, Func<Func<string, string>, string> write, Row source)
    {
        var made = texts.Add(key, source);
        foreach (var language in texts.Header.Columns.Skip(1).Select(column => column.Name))
            made[language] = write(other => texts.Find(other)?.Text(language) ?? throw source.Wrong($"there is no text \"{other}\""));
        return key;
    }
}
