namespace Kettlehelm.Content.Tables;

/// <summary>The text table's languages.</summary>
public static class Texts
{
    /// <summary>An empty cell would show as nothing, so a text that isn't translated yet stays English.</summary>
    public static void FillLanguages(Table texts)
    {
        foreach (Row row in texts.Rows)
        {
            string english = row.Text("English");
            foreach (string language in texts.Header.Columns.Skip(1).Select(column => column.Name))
            {
                if (row.Text(language).Length == 0)
                    row[language] = english;
            }
        }
    }
}
