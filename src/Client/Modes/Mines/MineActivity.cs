/// <summary>The special time with which a week of the mine war ends, as its windows need it.</summary>
public static class MineActivity
{
    public static bool IsRunning => Record is { status: MineStage.Runs };

    public static bool IsTruce => Record is { status: MineStage.Runs, activeId: MineRules.Truce };

    /// <summary>The row of the one that is announced or runs.</summary>
    public static ConfMineActiveShow? Row => Record == null ? null : ConfMineActiveShow.Get(Record.activeId);

    /// <summary>The banner of an activity shows once on a machine.</summary>
    public static bool IsBannerDue => IsRunning && SettingsStore.GetInt(BannerSetting) == 0;

    static DMineActivity? Record => MineBattleModel.Instance.mineActivity;

    static string BannerSetting => $"Window_MineActiveOpen_{Record?.activeId}";

    /// <summary>Whether one runs that changes a battle of this kind.</summary>
    public static bool HoldsFor(MineBattleType kind) => IsRunning && (kind == MineBattleType.Mine || !IsTruce);

    public static void NoteBannerShown() => SettingsStore.SetInt(BannerSetting, 1);

    /// <summary>Whether mines can't be attacked now; if so, the player is told.</summary>
    public static bool ForbidsAttack()
    {
        if (IsTruce)
            Dialogs.Tell("minewar_special_active_open_title_002", TextOf("minewar_special_active_open_desc_002"));
        return IsTruce;
    }

    public static void ShowTip(Vector2 place)
    {
        if (Row is { } row)
            TipManager.ShowCommonTip(TextOf(row.tipsTitle), TextOf(row.desc), place);
    }
}
