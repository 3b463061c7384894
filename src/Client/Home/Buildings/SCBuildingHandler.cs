/*
 * Takes the server's messages about the buildings of the home base and passes them on to the
 * models that keep them. Register ties each message type to a handler through Bind, so it has to
 * run before the handlers can be reached that way. Most handlers cast the untyped message and hand
 * it, or a field of it, to a singleton such as HomeModel or BuildQueueModel, and keep nothing
 * themselves. The answers to buying and upgrading also reach the player: a sound and closed
 * windows on success, a toast on refusal.
 */
using Orvex.Net;

/// <summary>Hands the server's building messages to the models of the home base.</summary>
public partial class SCBuildingHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCBuildingInfoStart>(OnSCBuildingInfoStart);
        Bind<SCBuildingInfoEnd>(OnSCBuildingInfoEnd);
        Bind<SCBuyBuildingResult>(OnSCBuyBuildingResult);
        Bind<SCUpgradeBuildingResult>(OnSCUpgradeBuildingResult);
        Bind<SCRemoveBuildingWorker>(OnSCRemoveBuildingWorker);
        Bind<SCBuildingCurrencyChanged>(OnSCBuildingCurrencyChanged);
        Bind<SCCommonBuilding>(OnSCCommonBuilding);
        Bind<SCBuildingQueue>(OnSCBuildingQueue);
        Bind<SCBuildingWorker>(OnSCBuildingWorker);
        Bind<SCBuildingRelocate>(OnSCBuildingRelocate);
        Bind<SCBuildingResource>(OnSCBuildingResource);
        Bind<SCBuildingWatchTower>(OnSCBuildingWatchTower);
        Bind<SCCompleteBuildingWorker>(OnSCCompleteBuildingWorker);
        Bind<SCBackupBuildingInit>(OnSCBackupBuildingInit);
        Bind<SCBackupBuildingUpdate>(OnSCBackupBuildingUpdate);
        Bind<SCConvertBuildingResult>(OnSCConvertBuildingResult);
        Bind<SCUnlockBlockInfo>(OnSCUnlockBlockInfo);
        RegisterWorkshops();
        RegisterForPatch();
    }

    /// <summary>A building is going up.</summary>
    public static void OnSCBuyBuildingSuccess(int buildingId) => StartConstruction();

    /// <summary>A building grows.</summary>
    public static void SCUpgradeBuildingResultSucceed(int buildingId) => StartConstruction();

    /// <summary>
    /// Start marks the list of all buildings as under way; OnSCBuildingInfoEnd then moves the same
    /// field on to End.
    /// </summary>
    public void OnSCBuildingInfoStart(object message) => HomeModel.Instance.serverPushState = eServerPushState.Start;

    public void OnSCBuildingInfoEnd(object message) => HomeModel.Instance.serverPushState = eServerPushState.End;

    public void OnSCBuyBuildingResult(object message)
    {
        // The pattern tests type and success at once, so a null or a message of another type ends
        // in the toast as a refusal does, without an exception.
        if (message is SCBuyBuildingResult { success: true } result)
            OnSCBuyBuildingSuccess(result.buildingId);
        else
            Dialogs.Toast("building_refused");
        // Runs after a refusal as well as after a success.
        MainUIModel.Instance.SetCheckMapEffect();
    }

    public void OnSCUpgradeBuildingResult(object message)
    {
        if (message is SCUpgradeBuildingResult { success: true } result)
            SCUpgradeBuildingResultSucceed(result.buildingId);
        else
            Dialogs.Toast("building_refused");
        MainUIModel.Instance.SetCheckMapEffect();
    }

    /// <summary>
    /// The cast throws on a message of another type, so the Bind line must name this same type. An
    /// empty list of ids removes nothing.
    /// </summary>
    public void OnSCRemoveBuildingWorker(object message) =>
        ((SCRemoveBuildingWorker)message).ids.ForEach(BuildQueueModel.Instance.RemoveQueue);

    public void OnSCBuildingCurrencyChanged(object message) =>
        HomeModel.Instance.SCBuildingCurrencyChanged((SCBuildingCurrencyChanged)message);

    public void OnSCCommonBuilding(object message) => HomeModel.Instance.SetBuilding(((SCCommonBuilding)message).building);

    public void OnSCBuildingQueue(object message) => ((SCBuildingQueue)message).workers.ForEach(BuildQueueModel.Instance.SetQueue);

    public void OnSCBuildingWorker(object message) => BuildQueueModel.Instance.SetQueue(((SCBuildingWorker)message).workers);

    public void OnSCBuildingRelocate(object message)
    {
        HomeModel.Instance.SCBuildingRelocate((SCBuildingRelocate)message);
        MainUIModel.Instance.SetCheckMapEffect();
    }

    public void OnSCBuildingResource(object message)
    {
        var resource = (SCBuildingResource)message;
        HomeModel.Instance.SetBuilding(resource.building);
        // Gets only the id and the collect data, so the building itself is handed to HomeModel
        // first, from the same message.
        HomeModel.Instance.SetResourceBuilding(resource.building.buildingId, resource.collect);
    }

    public void OnSCBuildingWatchTower(object message)
    {
        var tower = (SCBuildingWatchTower)message;
        // WatchtowerModel keeps just the building's id and reads its config and state back through
        // HomeModel, so HomeModel is given the new building before the tower's own numbers are
        // stored.
        HomeModel.Instance.SetBuilding(tower.building);
        WatchtowerModel.Instance.SCBuildingWatchTower(tower);
    }

    /// <summary>The builder's own message tells what changes.</summary>
    public void OnSCCompleteBuildingWorker(object message) { }

    public void OnSCBackupBuildingInit(object message) => HomeModel.Instance.SCBackupBuildingInit((SCBackupBuildingInit)message);

    public void OnSCBackupBuildingUpdate(object message) => HomeModel.Instance.SCBackupBuildingUpdate((SCBackupBuildingUpdate)message);

    public void OnSCConvertBuildingResult(object message) => HomeModel.Instance.SCConvertBuildingResult((SCConvertBuildingResult)message);

    public void OnSCUnlockBlockInfo(object message) => HomeGridMonsterModel.Instance.ParseUnLockBlock((SCUnlockBlockInfo)message);

    /// <summary>
    /// Shared by buying and upgrading, and not told which of them it was, so it hides the windows
    /// of both. The building's id is not needed here.
    /// </summary>
    static void StartConstruction()
    {
        SoundManager.Instance.PlaySound(SoundType.MUSIC_Construction_Loop);
        WindowManager.HideWindow(WindowType.Window_ConstrustList);
        WindowManager.HideWindow(WindowType.Window_BuildingUpGrade);
    }
}
