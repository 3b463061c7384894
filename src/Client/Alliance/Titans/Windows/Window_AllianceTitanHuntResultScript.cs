/// <summary>What the player's attack has done to the titan.</summary>
public class Window_AllianceTitanHuntResultScript : BoundWindow
{
    protected override bool IsFullScreen => true;

    static AllianceTitanData Hunt => AllianceModel.Instance.Hunt;

    /// <summary>
    /// Back leads to the titan's window, as the close button does.
    /// </summary>
    public override void OnBack() => ToTitan();

    protected override void bindingData()
    {
        BindButton("Rect_Top/gameButton_Close", ToTitan);
        BindButton("Panel/Buttons/GameButton_AttackAgain", ToTitan);
        BindButton("Panel/Buttons/GameButton_ToMap", ToMap);
    }

    protected override void initUI()
    {
        var result = Hunt.AllianceTitanBattleResult;
        // HP alone isn't enough: the hunt must still run, and the model must still know this very
        // titan by its id.
        var isAlive = result.CurTitanHp > 0 && Hunt.IsHunting && Hunt.GetAllianceTitanInfo(result.TitanId) != null;
        // When isAlive is false, the HP decides: 500 left means Escaped, 0 means Defeated.
        var state =
            isAlive ? TitanState.Hunted
            : result.CurTitanHp > 0 ? TitanState.Escaped
            : TitanState.Defeated;
        var left = result.Titan.SecondsLeft;
        // The state worked out here is passed along, so the portrait agrees with the texts and
        // buttons below.
        Bind<TitanPortrait>("Titan").Show(result.Titan, state);
        Bind<Text>("Panel/Damage").Content = TextOf("titan_battle_result_desc_002") + result.Damge;
        Bind<Text>("Panel/TopPlayer").ShowName(TextOf("titan_battle_result_desc_003") + result.TopName);
        // Less than a second left, including a negative rest, reads as 0m 0s and doesn't reach the
        // formatter. The text is filled in either case; the next line hides it when the titan
        // can't be hunted any more.
        Bind<Text>("Panel/TimeLeft").Content = TextOf("titan_escaped_time_desc_001") + (left < 1 ? "0m 0s" : TimeHelper.ToTimeText4(left));
        Bind<SceneObject>("Panel/TimeLeft").SetActive(isAlive);
        Bind<SceneObject>("Panel/Buttons/GameButton_AttackAgain").SetActive(isAlive);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        WhileOpen.Music(Tune.Result);
    }

    void ToTitan()
    {
        // This window closes first, so that it doesn't stay open beside the titan's.
        closeUI();
        WindowManager.ShowWindow(WindowType.Window_AllianceTitanHunt);
    }

    void ToMap()
    {
        // The way back to the camp ends here.
        WindowMemoryManager.Forget(WindowType.Window_AllianceTitanHunt);
        closeUI();
        JumpManager.Instance.EnterMapScreen(false, 0, false);
    }
}
