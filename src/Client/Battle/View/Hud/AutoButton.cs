/// <summary>Lets the board play by itself; it is green and a wheel turns in it while it does.</summary>
public class AutoButton : Component
{
    public SceneObject AutoTxt = null!;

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
