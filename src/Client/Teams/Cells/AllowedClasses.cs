/// <summary>The one or two classes of heroes that a level admits.</summary>
public class AllowedClasses : Component
{
    public Transform[] items = [];

    /// <returns>Whether any shows.</returns>
    public bool Show(int[] classes)
    {
        // Goes over the cells and not the classes, so a cell left over from an earlier call is
        // switched off again.
        foreach (var (index, item) in items.Index())
        {
            // More classes than cells hide the whole display: with two cells, three classes give
            // null for both and Show returns false.
            var row = classes.Length <= items.Length && index < classes.Length ? ConfClass.Get(classes[index]) : null;
            item.SceneObject.SetActive(row != null);
            if (row == null)
                continue;
            item.Bind<Text>("Text_Name").SetI18N(row.name);
            item.Bind<Text>("Text_Tip").SetI18N(row.description);
            item.Bind<Image>("Image").SetSprite(IconType.Talent, row.icon);
        }
        return items.Any(static item => item.SceneObject.ActiveSelf);
    }
}
