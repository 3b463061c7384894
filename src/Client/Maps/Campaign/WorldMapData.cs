/// <summary>One of the campaign's maps.</summary>
public class WorldMapData(int id)
{
    public int Id { get; } = id;

    /// <summary>In the order of the table.</summary>
    public List<int> ChapterIds { get; } = [];

    public void SetChapterInfo(ChapterInfo chapter)
    {
        if (!ChapterIds.Contains(chapter.Id))
            ChapterIds.Add(chapter.Id);
    }

    /// <summary>0 on a map without chapters.</summary>
    public int GetLastChapterId() => ChapterIds.LastOrDefault();
}
