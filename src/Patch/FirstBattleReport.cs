namespace Hot_Project;

/// <summary>Gives the first battle for a level an analytics event.</summary>
[ReplaceType(typeof(DataCollectionManager))]
static class FirstBattleReport
{
    [ReplaceFunction]
    static void FirstEnterBattleCollection(DataCollectionManager self, int sn)
    {
        if (ConfS3LevelData.Get(sn) is { } row)
            DataCollectionManager.Send(row.key, row.type, sn);
    }
}
