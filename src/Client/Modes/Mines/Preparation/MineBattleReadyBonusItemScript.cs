/// <summary>One thing that a win may bring.</summary>
public class MineBattleReadyBonusItemScript : MineSpoilCell
{
    /// <param name="entry">"kind,key,least,most". Anything else hides the cell.</param>
    public void SetData(string? entry)
    {
        if (entry?.Split(',').Select(Number).ToArray() is [{ } kind, { } key, { } least, { } most, ..])
            Show(kind, key, least == most ? $"{least}" : $"{least}-{most}");
        else
            SceneObject.SetActive(false);
    }

    static int? Number(string field) => int.TryParse(field, out var number) ? number : null;
}
