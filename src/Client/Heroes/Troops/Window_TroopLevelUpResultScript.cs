/// <summary>What a level-up has brought a troop.</summary>
public class Window_TroopLevelUpResultScript : GrowthResultWindow
{
    public readonly record struct Param(TroopData OldTroopData, TroopData NewTroopData);

    Image Image_TroopIcon = null!;
    LevelPreview level = null!;
    TroopGainList Rect_TroopProperty = null!;
    /// <summary>
    /// Set by initUI to the troop after the level-up; GoOn needs it to choose the next window.
    /// </summary>
    TroopData troop = null!;

    public static void Open(Param param) => WindowManager.ShowWindow(WindowType.Window_TroopLevelUpResult, param);

    protected override void bindingData()
    {
        base.bindingData();
        Image_TroopIcon = Bind<Image>("Stage/Portrait/Picture");
        level = Bind<LevelPreview>("Card/Level");
        Rect_TroopProperty = Bind<TroopGainList>("Card/Well/Rect_TroopProperty");
    }

    protected override void initUI()
    {
        (var before, troop) = DataAs<Param>();
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Troop_Level_Up_Fanfares);
        ElementPart.Paint(ViewRoot!, troop.ConfTroops.relation);
        Image_TroopIcon.SetSprite(IconType.TroopsIcon, troop.ConfTroops.card);
        // Without a row for a further level the experience needed is passed as 0.
        level.Begin(troop.Level, troop.Exp, troop.ConfTroopsUpLevel?.upgradeExp ?? 0);
        // The experience is added up again from the chosen cards. They are still there because the
        // level-up window empties the list when it opens, not when it closes.
        level.ShowGained(troop.Level - before.Level, new TroopTraining(before, Window_TroopLevelUpScript.ReturnTroopDatas).Exp);
        Rect_TroopProperty.Show(before.ConfBuffUp, troop.ConfBuffUp, showsNoGain: true);
    }

    protected override void GoOn()
    {
        // With a cap of 20, a troop at 18 goes back to training and one at 20 to the list. Without
        // barracks the cap is the troop's own level, which leads to the list.
        if (troop.Level < TroopTraining.CapOf(troop))
            Window_TroopLevelUpScript.Open(troop);
        else
            Window_TroopListScript.Open();
    }
}
