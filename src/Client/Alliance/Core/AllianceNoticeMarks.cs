/// <summary>What the player has done with their alliance's present notice; kept on the device.</summary>
public static class AllianceNoticeMarks
{
    /// <summary>Its banner has been folded away.</summary>
    public static bool IsFolded
    {
        get => SettingsStore.GetInt(FoldedKey) == 1;
        set => SettingsStore.SetInt(FoldedKey, value ? 1 : 0);
    }

    /// <summary>The chat has opened it by itself.</summary>
    public static bool WasShown
    {
        get => SettingsStore.GetInt(ShownKey) == 1;
        set => SettingsStore.SetInt(ShownKey, value ? 1 : 0);
    }

    /// <summary>The alliance and the notice that the marks belong to.</summary>
    static string NoticeKey => $"AllianceNotice_{PlayerModel.Instance.ID}";

    static string FoldedKey => $"AllianceMeeage_{PlayerModel.Instance.ID}";

    static string ShownKey => $"AllianceMeeageChat_{PlayerModel.Instance.ID}";

    /// <summary>Begins anew with another alliance, or with a notice that came while the player was away.</summary>
    public static void Follow(AllianceInfo alliance)
    {
        var notice = alliance.IsNewNotice ? $"{alliance.Id} {alliance.LeagueNotice}" : "";
        if (SettingsStore.GetText(NoticeKey) == notice)
            return;
        SettingsStore.SetText(NoticeKey, notice);
        Changed(isNew: notice != "");
    }

    /// <summary>A notice was pinned up or taken down. It counts as unseen, unless the player looks at the new one right now.</summary>
    public static void Changed(bool isNew)
    {
        if (!isNew || WindowManager.CurrentWindow != WindowType.Window_AllianceNotice)
            IsFolded = WasShown = false;
        RedDotManager.Instance.SetPoint(RedDotType.AllianceMeeageChat, isNew ? 1 : 0);
        AllianceModel.Instance.MyAllianceData.SetMemberRequestRedDot();
    }
}
