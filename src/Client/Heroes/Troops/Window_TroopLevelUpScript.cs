public class Window_TroopLevelUpScript
{
    public readonly record struct Param(TroopData TroopData);

    public static List<TroopData> ReturnTroopDatas { get; } = [];

    public static bool IsMax { get; set; }

    public static void Open(TroopData troop) => WindowManager.ShowWindow(WindowType.Window_TroopLevelUp, new Param(troop));
}
