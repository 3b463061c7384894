/// <summary>The titan's page in the alliance's camp.</summary>
public class AllianceTitansScript : Follower
{
    public SceneObject notOpen = null!;
    public SceneObject hunted = null!;
    public TitanPortrait portrait = null!;
    public AllianceHarpoonHit harpoons = null!;
    public TopAttackers topAttackers = null!;
    public GameButton attack = null!;
    public Text attackLabel = null!;

    protected override void OnCreate()
    {
        topAttackers.more.onEnableClick.Add(static () => Window_AllianceTitanDamageListScript.Open());
        // The handler is the same whether the titan is still hunted or not; only the label
        // changes. It names the alliance window, set to its titans' page, along with the hunt's
        // window.
        attack.onEnableClick.Add(static () =>
            WindowMemoryManager.ShowWindow(
                WindowType.Window_Alliance,
                new Window_AllianceScript.Param(Window_AllianceScript.MenuType.Titans),
                WindowType.Window_AllianceTitanHunt,
                null
            )
        );
    }

    protected override void Follow(Subscriptions whileShown)
    {
        // Only changes that come while the page is shown arrive here, so Refresh also runs once
        // directly to catch up with earlier ones.
        whileShown.Add(ApplicationCMD.ALLIANCE_REFRESH, Refresh);
        Refresh();
    }

    void Refresh()
    {
        var hunt = AllianceModel.Instance.Hunt;
        // Exactly one of the two is active. Both are set before the early return, so the page also
        // switches over when the hunt closes.
        notOpen.SetActive(hunt.CurAllianceTitanInfo == null);
        hunted.SetActive(hunt.CurAllianceTitanInfo != null);
        if (hunt.CurAllianceTitanInfo is not { } titan)
            return;
        portrait.Show(titan);
        harpoons.Show(titan);
        // The list is built anew on each refresh, with one entry for each attacker: strikes of 300
        // and 200 by one member count as 500.
        topAttackers.Show(hunt.GetTopAllianceTitanDamageList());
        // A titan that is no longer hunted stays on the page as the last one, and the button then
        // gets its other label.
        attackLabel.SetI18N(hunt.IsHunting ? "ui_tips_title_Attack" : "player_info_panel_btn_001");
    }
}
