/// <summary>A line of a battle's tip. Its template lies outside the list, and each line is a copy.</summary>
public static class TipLine
{
    public static T CopyTo<T>(this T template, Transform list)
        where T : Component
    {
        var line = template.SceneObject.Copy(list);
        line.SetActive(true);
        return line.GetComponent<T>()!;
    }
}
