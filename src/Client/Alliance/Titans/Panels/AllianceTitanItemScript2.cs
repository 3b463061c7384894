/// <summary>The titan on its page in the camp, with the way to its hunt.</summary>
public class AllianceTitanItemScript2 : Component
{
    public TitanPortrait portrait = null!;
    public AllianceHarpoonHit allianceHarpoonHit = null!;
    public TopAttackers topAttackers = null!;
    public TitanClock Rect_TimeLeft = null!;
    public GameButton GameButton_Attack = null!;
    public Text Text_Attack = null!;

    public void SetData(AllianceTitanData hunt, AllianceTitanInfo titan)
    {
        // The state is handed over beside the titan, because AllianceTitanInfo doesn't hold how
        // the hunt has ended.
        portrait.Show(titan, hunt.State);
        topAttackers.Show(hunt.GetTopAllianceTitanDamageList());
        allianceHarpoonHit.SetData(titan.HarpoonNumConfig, titan.HarpoonAttackNum);
        // Once the hunt is over the titan's EndTime is 0, so its seconds left are 0 and the clock
        // hides its face.
        Rect_TimeLeft.Show(titan);
        // Only the label depends on the state; a click opens the hunt's window in either case.
        Text_Attack.SetI18N(hunt.State == TitanState.Hunted ? "ui_tips_title_Attack" : "player_info_panel_btn_001");
    }

    protected override void OnCreate() =>
        GameButton_Attack.onEnableClick.Add(static () =>
            WindowMemoryManager.ShowWindow(
                WindowType.Window_Alliance,
                new Window_AllianceScript.Param(Window_AllianceScript.MenuType.Titans),
                WindowType.Window_AllianceTitanHunt,
                null
            )
        );
}
