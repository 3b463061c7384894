/// <summary>The way from any window that prepares a battle onto the battle's screen.</summary>
public static class BattleEntrance
{
    const int FramesToSettle = 2;

    /// <summary>Loads the battle whose start the server has sent, and opens it.</summary>
    /// <param name="downloaded">Gets the files that have been fetched, and all that must be.</param>
    /// <param name="failed">Runs once if a file can't be had; the load has been stopped.</param>
    /// <param name="open">Opens the screen, for a caller who has more to do then.</param>
    public static void Enter(Action<int, int>? downloaded, Action failed, Action? open = null)
    {
        var start = BattleServerModel.Instance.Start!;
        BattleKinds.Of(start.Type)!.Load(start, Watch, downloaded, Finish);

        void Watch(float progress, int failures)
        {
            if (failures > 0)
                Finish(false);
        }

        void Finish(bool isLoaded)
        {
            if (isLoaded)
            {
                EngineUtil.SetFrameOut(FramesToSettle, open ?? (() => ScreenBattle.Open(start.LevelId)));
                return;
            }
            BattlePreLoadRes.StopLoad();
            failed();
        }
    }
}
