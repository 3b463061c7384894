using Orvex.Engine;

namespace Kettlehelm.Gallery;

/// <summary>The tip of a climber who holds every blessing of the tower, the first of them three times.</summary>
sealed class Blessings : GalleryScene
{
    public override void Build(Transform canvas)
    {
        if (!GameStage.Open(canvas))
            return;
        foreach (var table in new[] { "ActiveInfo", "Skill", "Impact" })
            TableClasses.Init(table);
        var all = ConfActiveInfo.array.SelectMany(static floor => floor.choseBuff).Distinct().ToList();
        BabylonTowerModel.Instance.curBuffList = [.. all, all[0], all[0]];
        TipManager.ShowBTBlessTip(LanguageManager.Instance.GetLanguageText("choose_blessing_tips_titel")!, new(0, 0));
    }
}
