/// <summary>The people of the home: the higher the stronghold, the more of them.</summary>
public class HomePersonMgr(Transform stage) : IHomePart
{
    /// <summary>
    /// Keyed by the path's sn. People stay in it while the screen is closed and walk on afterwards.
    /// </summary>
    readonly Dictionary<int, HomePerson> homePersonDict = [];
    readonly ActorClock clock = new();

    public void OnOpen(Subscriptions whileOpen)
    {
        // Runs at each opening, so a changed stronghold level shows then. A path with strongholdLv
        // 5 has its person from level 5 on and loses him below it.
        foreach (var path in ConfPersonPath.array)
            if (HomeModel.Instance.StrongholdLevel < path.strongholdLv)
            {
                if (homePersonDict.Remove(path.sn, out var gone))
                    gone.Dispose();
            }
            else if (!homePersonDict.ContainsKey(path.sn))
                homePersonDict[path.sn] = new(stage, path);
        whileOpen.EachFrame(OnUpdate);
    }

    public void OnClose()
    {
        foreach (var person in homePersonDict.Values)
            person.StopWave();
        clock.Close();
    }

    void OnUpdate()
    {
        // Taken once for all of them: after a closing only the first call gives the time away.
        var delta = clock.Take();
        foreach (var person in homePersonDict.Values)
            person.OnUpdate(delta);
    }
}
