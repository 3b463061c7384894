public class Window_TroopInfoScript
{
    public readonly record struct Param(TroopData TroopData, OpenTroopInfoType OpenTroopInfoType);

    public static void Open(TroopData troop, OpenTroopInfoType type) =>
        WindowManager.ShowWindow(WindowType.Window_TroopInfo, new Param(troop, type));
}
