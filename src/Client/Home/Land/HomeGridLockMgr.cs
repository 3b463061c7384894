/// <summary>The clouds over the areas that the stronghold hasn't reached, and the sign that tells what opens the next one.</summary>
public class HomeGridLockMgr : IHomePart
{
    /// <summary>
    /// Area 1 has no clouds, so the dictionary starts at 2.
    /// </summary>
    const int FirstLocked = 2;
    const int LastArea = 8;
    const float LiftSeconds = 1.2f;

    readonly Dictionary<int, CanvasGroup> lockGoDict = [];
    readonly SceneObject lockSign;
    readonly Text lockText;

    public HomeGridLockMgr(Transform nearGroup)
    {
        var locks = nearGroup.Bind<Transform>("GridLockPos");
        lockSign = locks.Bind<SceneObject>("LockText");
        lockText = locks.Bind<Text>("LockText/Text");
        for (var area = FirstLocked; area <= LastArea; area++)
            lockGoDict[area] = locks.Bind<CanvasGroup>($"GridLock{area}");
    }

    public void OnOpen(Subscriptions whileOpen)
    {
        // HomeGridLockModel sends this after it has set UnlockArea, so the new value can be read
        // at once.
        whileOpen.Add(ApplicationCMD.SET_GRID_LOCK, () => SetGridLockShow(lifts: true));
        whileOpen.Add(ApplicationCMD.SETTING_LANGUAGE_CHANGE, ShowHint);
        SetGridLockShow(lifts: false);
    }

    public void OnClose() { }

    /// <param name="lifts">The clouds of an area that has just opened go slowly.</param>
    public void SetGridLockShow(bool lifts)
    {
        foreach (var (area, clouds) in lockGoDict)
        {
            var isLocked = HomeGridLockModel.Instance.UnlockArea < area;
            // Comes before either branch: the end of an old lift would hide clouds that may be
            // locked again.
            Tween.StopOf(clouds);
            // Clouds that are already hidden have nothing to lift.
            if (!isLocked && lifts && clouds.SceneObject.ActiveInScene)
                Lift(clouds);
            else
            {
                // Restores density and size after a stopped lift, also for clouds that are hidden
                // now, so they are whole when next shown.
                Show(clouds, 1);
                clouds.SceneObject.SetActive(isLocked);
            }
        }
        ShowHint();
    }

    static void Lift(CanvasGroup clouds)
    {
        // A lift interrupted at 0.4 goes on from there instead of jumping back to 1.
        var from = clouds.Alpha;
        new Tween(LiftSeconds, t => Show(clouds, from * (1 - t)), clouds).OnComplete(() => clouds.SceneObject.SetActive(false));
    }

    static void Show(CanvasGroup clouds, float density)
    {
        clouds.Alpha = density;
        // Clouds grow as they thin out: size 1 at full density, about 1.17 at half and 1.33 at
        // none.
        clouds.Transform.LocalScale = new(1 + (1 - density) / 3);
    }

    void ShowHint()
    {
        var next = HomeGridLockModel.Instance.UnlockArea + 1;
        // With area 8 open the next would be 9, which has no clouds, so the sign is hidden.
        lockSign.SetActive(lockGoDict.TryGetValue(next, out var clouds));
        if (clouds == null)
            return;
        lockText.SetI18N("build_ground_unlock_001", HomeGridLockModel.Instance.GetNextAreaStrongholdLevel(next));
        // Sign and clouds lie under the same parent, so the local position can be taken over as it
        // is.
        lockSign.Transform.LocalPosition = clouds.Transform.LocalPosition;
    }
}
