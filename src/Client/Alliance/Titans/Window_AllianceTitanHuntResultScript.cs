/// <summary>What the player's attack has done to the titan.</summary>
public class Window_AllianceTitanHuntResultScript : BoundWindow
{
    protected override bool IsFullScreen => true;

    static AllianceTitanData Hunt => AllianceModel.Instance.Hunt;

    /// <summary>
    /// Back does the same as the close button: it leads to the titan's window, not just out of this
    /// one.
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
        // The result of the attack must be in the model before this window opens.
        var result = Hunt.BattleResult!;
        var isAlive = result.bossHp > 0 && Hunt.IsHunting;
        // With 500 HP left and the hunt running the titan is Hunted; with 500 HP left after the
        // hunt it has Escaped; with 0 HP it is Defeated, whether the hunt runs or not.
        var state =
            isAlive ? TitanState.Hunted
            : result.bossHp > 0 ? TitanState.Escaped
            : TitanState.Defeated;
        // finishTime is in milliseconds and the player's clock in seconds. A finishTime of 90500
        // at second 60 leaves 90 - 60 = 30; a time that has passed gives 0 instead of a negative
        // number.
        var left = Math.Max(0, (int)(result.finishTime / 1000) - PlayerInfoModel.Instance.CurrentTimestamp);
        Bind<TitanPortrait>("Titan").Show(new(result.bossId, result.bossHp, state));
        Bind<Text>("Panel/Damage").Content = TextOf("titan_battle_result_desc_002") + result.damge;
        Bind<Text>("Panel/TopPlayer").Content = TextOf("titan_battle_result_desc_003") + PlayerText.Plain(result.topName);
        Bind<Text>("Panel/TimeLeft").Content = isAlive ? TextOf("titan_escaped_time_desc_001") + TimeHelper.ToTimeText4(left) : "";
        // Another attack makes sense just while the titan can still be hunted.
        Bind<SceneObject>("Panel/Buttons/GameButton_AttackAgain").SetActive(isAlive);
    }

    void ToTitan()
    {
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
