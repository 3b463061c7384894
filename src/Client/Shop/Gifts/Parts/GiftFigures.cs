/// <summary>The hero whom a row of the table of sales puts into its window.</summary>
public static class GiftFigures
{
    /// <param name="model">Its child is the <see cref="FigureStand"/>.</param>
    public static void SetModel(this Transform model, ConfSell row)
    {
        var stand = model.Bind<FigureStand>("Stand");
        var hero = ConfHero.Get(row.bgHumanId);
        stand.SceneObject.SetActive(hero != null);
        if (hero == null)
            return;
        Place(stand.Transform, row);
        stand.Show(hero.model);
    }

    public static void Place(Transform figure, ConfSell row)
    {
        figure.LocalScale = new(row.bgHumanScaleX, row.bgHumanScaleY, 1);
        figure.AnchoredPosition = new(row.bgHumanPosX, row.bgHumanPosY);
    }
}
