/*
 * Turns a row of ConfGuideTarget, or a path given directly, into the element that a tutorial step
 * points at. FindT picks a routine by the row's findType; except for buildings, these go through
 * FindTrans, which looks for a path once a frame and hands its find to a callback that narrows it
 * down. The flag _isFinding and the handle _routine let one tracked search run at a time:
 * BeginTracked takes the flag, FindTrans or ResetRoutine gives it back. Once the element is known,
 * MakeArrowAndHandleNext masks the screen around it and waits for the click.
 */
using System.Collections;

/// <summary>Finds what a step points at, frame by frame until it is there. A search that fails answers null.</summary>
public class GuideGetTarget : SingletonComponent<GuideGetTarget>
{
    /// <summary>
    /// These are the values of findType in ConfGuideTarget that FindT knows. A row with another
    /// value, such as 2, is answered with null.
    /// </summary>
    public const int ByPath = 1;
    public const int ByFilter = 3;
    public const int Building = 4;
    public const int ItemOfBattle = 5;
    public const int HurtHero = 6;

    /// <summary>
    /// One attempt is made per frame, so at 60 frames a second the filter gives up after about 1.7
    /// seconds.
    /// </summary>
    const int FilterAttempts = 100;
    const float SecondsAtBuilding = 1;
    const string TraceColor = "98FB98";

    readonly Wait _waitForEndOfFrame = Wait.EndOfFrame;

    /// <summary>A tracked search is looking for its path; no second one starts meanwhile.</summary>
    bool _isFinding;
    Routine? _routine;

    /// <summary>What lies at a path below the root of all layers, whether it shows or not.</summary>
    public static Transform? At(string pathUnderLayer) =>
        LayerManager.UIRootObject == null ? null : LayerManager.UIRootObject.Transform.Find(pathUnderLayer);

    /// <summary>A building is not answered: the camera goes to it, and the guide goes on by itself.</summary>
    public void FindT(int guideTargetId, Action<Transform?>? onComplete)
    {
        // An unknown id gives no row and so no search, and the callback gets null at once. Only
        // the ByFilter case asks BeginTracked for leave; the others start even while a tracked
        // search runs.
        var row = ConfGuideTarget.Get(guideTargetId);
        var search = row?.findType switch
        {
            ByPath => FindTrans(row.pathStr1, onComplete, row.limitFrame),
            ByFilter => FindSceneObjectsBySubtype(row, onComplete),
            Building => FindBuilding(row),
            ItemOfBattle => FindBattleItem(row, onComplete),
            HurtHero => FindBattleHeroHpNotFull(row, onComplete),
            _ => null,
        };
        if (search == null)
            onComplete?.Invoke(null);
        else
            StartRoutine(search);
    }

    /// <summary>
    /// While another tracked search runs, the callback gets null before this method returns.
    /// Otherwise it is called in a later frame, as FindTrans waits before its first look.
    /// </summary>
    public void FindTransformAsync(string pathUnderLayer, Action<Transform?>? onComplete, int waitFrameLimit)
    {
        if (BeginTracked())
            _routine = StartRoutine(FindTrans(pathUnderLayer, onComplete, waitFrameLimit));
        else
            onComplete?.Invoke(null);
    }

    /// <summary>
    /// The callback gets null when the path isn't found, but an empty list when it is found and no
    /// name fits. With runFind false the path is still awaited, and the list is then empty.
    /// </summary>
    public void FindSceneObjectsBySubName(
        string pathUnderLayer,
        string targetName,
        Action<List<SceneObject>?>? onGetListComplete,
        int waitFrameLimit,
        bool runFind,
        bool findInactive
    ) => FindAllBelow(pathUnderLayer, obj => runFind && obj.Name == targetName, onGetListComplete, waitFrameLimit, findInactive);

    public void FindSceneObjectsBySubtypeStr(
        string pathUnderLayer,
        string targetTypeName,
        Action<List<SceneObject>?>? onGetListComplete,
        int waitFrameLimit,
        bool runFind,
        bool findInactive
    ) =>
        FindAllBelow(
            pathUnderLayer,
            obj => runFind && obj.Components.Any(component => IsA(component, targetTypeName)),
            onGetListComplete,
            waitFrameLimit,
            findInactive
        );

    /// <summary>Cuts the hole, points at it, and tells of the button's next click.</summary>
    public void MakeArrowAndHandleNext(Transform? targetTrans, GameButton? gameButton, Action? onNext, float arrowRotate, bool isBlack)
    {
        // Without a mask or a target nothing is registered, so onNext never runs from this call.
        if (GuideManager.Instance.GuideMask is not { } mask || targetTrans == null)
            return;
        mask.SetMask(targetTrans, isBlack, new(targetTrans.LocalScale.X, targetTrans.LocalScale.Y));
        mask.SetArrow(targetTrans, arrowRotate);
        if (gameButton == null)
            return;
        GuideModuleManager.LocalLog($"gameButton[{gameButton.Name}].onGuideClick.AddListener", TraceColor);
        gameButton.onGuideClick.Add(() =>
        {
            GuideModuleManager.LocalLog($"gameButton[{gameButton.Name}].onNext", TraceColor);
            // The handlers are cleared before onNext runs, because onNext may set up the next step
            // on the same button and its new handler would be wiped otherwise. Clearing also makes
            // onNext run once per call.
            gameButton.onGuideClick.Clear();
            onNext?.Invoke();
        });
    }

    /// <summary>Ends the tracked search, without an answer.</summary>
    public void ResetRoutine()
    {
        _routine?.Stop();
        _routine = null;
        _isFinding = false;
    }

    /// <summary>
    /// The name is looked up in this class's own assembly and must include the namespace if there
    /// is one. An unknown name matches nothing; derived types match too.
    /// </summary>
    static bool IsA(Component component, string className) =>
        typeof(GuideGetTarget).Assembly.GetType(className)?.IsInstanceOfType(component) == true;

    /// <summary>
    /// A cell counts as in view when its position, taken into the root's space, lies inside the
    /// root's rectangle. A cell that is partly cut off still counts while that point is inside.
    /// </summary>
    static bool IsInView(Component cell) =>
        cell.SceneObject.ActiveInScene
        && cell.Transform.Root.ToLocal(cell.Transform.Position) is var place
        && cell.Transform.Root.Rect.Contains(new System.Numerics.Vector2(place.X, place.Y));

    /// <summary>
    /// Here pathStr2 names the component type of the cells and pathStr3 the wanted child. Cells in
    /// view are sorted to the front and the sort is stable: if a spare cell out of view and a
    /// visible one both stand for 7, the visible one wins, whatever their order in the hierarchy.
    /// The cells are gathered anew in each attempt, since a list may fill up late.
    /// </summary>
    static IEnumerator FindGuideTargetFilter(Transform trans, ConfGuideTarget confGuideTarget, Action<Transform?>? onGetListComplete)
    {
        Transform? found = null;
        for (var attempt = 0; attempt < FilterAttempts && trans != null; attempt++)
        {
            // Lists keep spare cells that still hold what they showed last.
            var cells = trans
                .SceneObject.GetComponentsBelow<Component>(includeInactive: true)
                .Where(component => IsA(component, confGuideTarget.pathStr2))
                .OrderByDescending(IsInView);
            found = GuideTargetFilter.Filter(confGuideTarget.checkFunType, confGuideTarget.pathStr3, cells, confGuideTarget.checkItemValue);
            if (found != null)
                break;
            yield return null;
        }
        onGetListComplete?.Invoke(found);
    }

    static IEnumerator FindBuilding(ConfGuideTarget confGuideTarget)
    {
        // Waiting a frame keeps Skip from running inside the call to FindT.
        yield return null;
        if (!int.TryParse(confGuideTarget.pathStr1, out var type) || !int.TryParse(confGuideTarget.pathStr2, out var level))
        {
            LogHub.Error($"Guide target {confGuideTarget.sn} names no building type and level.");
            yield break;
        }
        var home = HomeModel.Instance;
        var guide = GuideManager.Instance;
        // Only "1" asks for an idle building. Any other text asks for one that is busy or at work
        // in TrainModel.
        var wantsIdle = confGuideTarget.pathStr3 == "1";
        // The level is a minimum: with 3 wanted, a building of level 5 fits. When none fits, the
        // step is skipped.
        if (
            home.GetBuildings(home.GetBuildingType(type)).Find(each => each.level >= level && IsIdle(each) == wantsIdle) is not { } building
        )
        {
            guide.Skip();
            yield break;
        }
        var step = guide.Id;
        NotificationManager.Instance.Notify(ApplicationCMD.MOVE_TO_BUILDING, building.buildingId);
        yield return Wait.Seconds(SecondsAtBuilding);
        // The player or other code may have moved the guide on during the wait. Calling Next then
        // would jump over a step that was never shown.
        if (guide.Id == step)
            guide.Next();

        static bool IsIdle(HomeBuildingData building) => !building.IsBusy && !TrainModel.Instance.IsWorking(building.buildingId);
    }

    /// <summary>
    /// Refuses while a tracked search runs. Otherwise it drops the finished routine's handle and
    /// takes the flag, which the caller must follow up with a FindTrans that gives it back.
    /// </summary>
    bool BeginTracked()
    {
        if (_isFinding)
            return false;
        ResetRoutine();
        return _isFinding = true;
    }

    void FindAllBelow(
        string path,
        Predicate<SceneObject> isWanted,
        Action<List<SceneObject>?>? onComplete,
        int frames,
        bool findInactive
    ) =>
        FindTransformAsync(
            path,
            found => onComplete?.Invoke(found == null ? null : AllBelow(found, findInactive).FindAll(isWanted)),
            frames
        );

    static List<SceneObject> AllBelow(Transform top, bool includeInactive) =>
        top.SceneObject.GetComponentsBelow<Transform>(includeInactive).ConvertAll(static each => each.SceneObject);

    /// <summary>
    /// Looks once more than the limit says: with 2 it looks in three frames, with 0 in one. A miss
    /// is logged and still answered, with null.
    /// </summary>
    IEnumerator FindTrans(string pathUnderLayer, Action<Transform?>? onComplete, int waitFrameLimit)
    {
        Transform? found;
        do
        {
            yield return null;
            found = At(pathUnderLayer);
        } while (found == null && waitFrameLimit-- > 0);

        if (found == null)
            LogHub.Error($"transform is null, path=[{pathUnderLayer}]");
        // The flag is given back before the callback, so that the callback can start the next
        // tracked search.
        _isFinding = false;
        onComplete?.Invoke(found);
    }

    IEnumerator FindSceneObjectsBySubtype(ConfGuideTarget confGuideTarget, Action<Transform?>? onGetListComplete)
    {
        if (!BeginTracked())
        {
            onGetListComplete?.Invoke(null);
            yield break;
        }
        yield return _waitForEndOfFrame;
        // The handle is kept so that ResetRoutine can stop the path search. The filtering that
        // follows is a routine of its own, started after the flag is free again.
        yield return _routine = StartRoutine(FindTrans(confGuideTarget.pathStr1, Filter, confGuideTarget.limitFrame));

        void Filter(Transform? list)
        {
            if (list == null)
                onGetListComplete?.Invoke(null);
            else
                StartRoutine(FindGuideTargetFilter(list, confGuideTarget, onGetListComplete));
        }
    }

    /// <summary>
    /// The path must lead to an object with a BattleItem, and the answer is that item's background.
    /// Without the component the answer is null.
    /// </summary>
    IEnumerator FindBattleItem(ConfGuideTarget confGuideTarget, Action<Transform?>? onComplete) =>
        FindTrans(
            confGuideTarget.pathStr1,
            found => onComplete?.Invoke(found == null ? null : found.GetComponent<BattleItem>()?.Bg.Transform),
            confGuideTarget.limitFrame
        );

    /// <summary>
    /// Only the path is waited for, not an injury: if each hero is at full health when the row is
    /// found, the answer is null. Cards without a hero are passed over before their health is
    /// asked.
    /// </summary>
    IEnumerator FindBattleHeroHpNotFull(ConfGuideTarget confGuideTarget, Action<Transform?>? onComplete)
    {
        return FindTrans(
            confGuideTarget.pathStr1,
            found => onComplete?.Invoke(found == null ? null : Hurt(found)),
            confGuideTarget.limitFrame
        );

        static Transform? Hurt(Transform row) =>
            row.SceneObject.GetComponentsBelow<BattleHero>().Find(static card => card.hero != null && !card.IsFullHp())?.Transform;
    }
}
