/// <summary>The tables without which nothing can be played. A table whose file is missing loads as empty, without a word.</summary>
public static class RequiredTables
{
    public static List<string> Empty()
    {
        (string Name, int Rows)[] tables =
        [
            ("Key", ConfKey.array.Count),
            ("Constants", ConfConstants.array.Count),
            ("SpecialBlock", ConfSpecialBlock.array.Count),
            ("InitialBlock", ConfInitialBlock.array.Count),
            ("Combos", ConfCombos.array.Count),
            ("Human", ConfHuman.array.Count),
            ("Hero", ConfHero.array.Count),
            ("Monster", ConfMonster.array.Count),
            ("Skill", ConfSkill.array.Count),
            ("Impact", ConfImpact.array.Count),
            ("Item", ConfItem.array.Count),
            ("Building", ConfBuilding.array.Count),
            ("LevelInfo", ConfLevelInfo.array.Count),
            ("LevelData", ConfLevelData.array.Count),
        ];
        return [.. tables.Where(static table => table.Rows == 0).Select(static table => table.Name)];
    }

    /// <summary>Goes on when all of them have rows. Otherwise the player is told, and all tables are fetched again first.</summary>
    public static void Ensure(Action goOn)
    {
        if (Empty() is not [_, ..] empty)
        {
            goOn();
            return;
        }
        LogHub.Error($"These tables have no rows: {string.Join(", ", empty)}");
        Dialogs.Tell("tables_missing_title", TextOf("tables_missing_desc"), Fetch, Fetch);

        void Fetch()
        {
            // Without the record of what was downloaded, every table counts as new.
            CFileSytem.DeleteFile(CPathManager.Instance.updateConfigFileList);
            ExcelDataUpdateManager.Instance.StartUpdate(() =>
            {
                ConfFact.ReloadConfig();
                Ensure(goOn);
            });
        }
    }
}
