/// <summary>Lets the board play by itself; it is green and a wheel turns in it while it does.</summary>
public class AutoButton : Component
{
    public SceneObject AutoTxt = null!;

    /// <summary>While the board plays by itself it takes no move, no cast and no item. Tells the player so.</summary>
    public static bool Refuses()
    {
        if (!Match3Manager.isAutoBattle)
            return false;
        MatchEffectManager.screenBattle!.Panel<AutoButton>().Transform.Pop(1.3f);
        Dialogs.Toast("battle_auto_plays");
        return true;
    }

    /// <summary>An item that waits for its target waits no longer.</summary>
    public void Set(bool isAuto)
    {
        Match3Manager.isAutoBattle = isAuto;
        if (isAuto)
            BattleManager.Instance.battleInfo?.clearTap();
        UpdateAutoButton();
    }

    public void UpdateAutoButton()
    {
        AutoTxt.SetActive(Match3Manager.isAutoBattle);
        if (Match3Manager.isAutoBattle)
            NotificationManager.Instance.Notify(ApplicationCMD.AUTO_BATTLE);
    }

    protected override void OnCreate() => GetComponent<GameButton>()!.onEnableClick.Add(OnClickAutoBtn);

    void OnClickAutoBtn() => Set(!Match3Manager.isAutoBattle);
}
