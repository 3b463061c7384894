/// <summary>
/// Points at a charged hero whom the player lets wait turn after turn. It does so once in a battle, and never again once they have cast by
/// themselves.
/// </summary>
public class CastReminder(List<BattleHero> heroes)
{
    const int PatientTurns = 3;

    int turns;
    BattleHero? shown;

    static bool IsLed => Match3Manager.isAutoBattle || GuideManager.Instance.IsGuide;

    static string KnownSetting => $"HasCast_{PlayerModel.Instance.ID}";

    public static void NoteCast()
    {
        if (!IsLed)
            SettingsStore.SetInt(KnownSetting, 1);
    }

    public void OnTurn()
    {
        var charged = IsLed ? null : heroes.Find(static view => view.IsCharged);
        turns = charged == null ? 0 : turns + 1;
        if (turns <= PatientTurns || shown != null || SettingsStore.GetInt(KnownSetting) == 1)
            return;
        shown = charged!;
        shown.Hand.SetActive(true);
        Dialogs.Toast("battle_hero_waits");
    }

    public void OnMove()
    {
        if (shown != null)
            shown.Hand.SetActive(false);
    }
}
