/// <summary>The floor that is next. It also shows who waits there.</summary>
public class BabylonTowerLevelItemScript2 : BabylonTowerLevelItemScript
{
    public SceneObject EnemyItem = null!;
    public SceneObject EnemyBossItem = null!;
    public SceneObject Rect_EnemyContent = null!;

    public override void SetData(QuestInfo questInfo, QuestLevelInfo questLevelInfo, Action? callback)
    {
        base.SetData(questInfo, questLevelInfo, callback);
        EngineUtil.ClearChildrenImmediate(Rect_EnemyContent.Transform);
        SetEnemyItems(Floor.enemyList, isBoss: false);
        SetEnemyItems(Floor.bossList, isBoss: true);
    }

    public override void SetGudieObj() => GuideManager.Instance.Add(GuideId.Guide_1160001, GameButton_Item.Transform);

    void SetEnemyItems(int[] monsters, bool isBoss)
    {
        foreach (var monster in monsters.Select(ConfMonster.Get).OfType<ConfMonster>())
            CanvasHelper.AddChild<LevelEnemyItemScript>(Rect_EnemyContent, isBoss ? EnemyBossItem : EnemyItem)!.SetData(monster, isBoss);
    }
}
