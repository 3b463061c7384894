/// <summary>The builder that everybody has, and the one that comes for a while with a VIP card.</summary>
public class BuildQueueModel : Singleton<BuildQueueModel>, IPlayerData
{
    readonly BuildQueueData freeQueue = new(eBuildQueueType.Free);
    readonly BuildQueueData vipQueue = new(eBuildQueueType.Vip);

    /// <summary>A builder has time.</summary>
    public bool IsIdle => !freeQueue.IsBusy || vipQueue.IsActive && !vipQueue.IsBusy;

    public BuildQueueData GetQueue(eBuildQueueType type) => type == eBuildQueueType.Vip ? vipQueue : freeQueue;

    public void SetQueue(DBuildingWorker worker)
    {
        var slot = worker.lifeTime != 0 ? vipQueue : freeQueue;
        slot.SetQueue(worker);
        HomeModel.Instance.SetBuildingTime(slot);
    }

    /// <summary>The builder's job has ended.</summary>
    public void RemoveQueue(int id)
    {
        if (
            (
                freeQueue.queueId == id ? freeQueue
                : vipQueue.queueId == id ? vipQueue
                : null
            )
            is not { } slot
        )
            return;
        slot.RemoveQueue();
        HomeModel.Instance.SetBuildingTime(slot);
    }

    /// <summary>How long the building's next upgrade takes, in seconds.</summary>
    public int GetBuildQueueAllTime(HomeBuildingData building) => ConfBuilding.Get(building.config?.nextLevelSn ?? 0)?.upgradeTime ?? 0;

    /// <summary>Counts the builders at work; false when there is only the one that everybody has.</summary>
    public bool GetBusyQueueCount(out int count)
    {
        count = (freeQueue.IsBusy ? 1 : 0) + (vipQueue is { IsActive: true, IsBusy: true } ? 1 : 0);
        return vipQueue.IsActive;
    }

    /// <summary>Whether a builder can take a job. If not, the player may pay for the end of the cheapest running one and go on.</summary>
    public bool CheckBuildQueue(Action jumpCDCallback)
    {
        if (IsIdle)
            return true;
        var job = new[] { freeQueue, vipQueue }
            .Where(static slot => slot is { IsActive: true, IsBusy: true })
            .Select(static slot => HomeModel.Instance.GetBuildingByBId(slot.buildingId))
            .OfType<HomeBuildingData>()
            .MinBy(static building => building.JumpCDGem);
        if (job == null)
            return true;
        WindowManager.ShowWindow(
            WindowType.Window_TokTwiceNotarize,
            new Window_TokTwiceNotarizeScript.Param
            {
                TitleID = "all_builder_busy_title_001",
                InfoID = TextOf("all_builder_busy_desc_001", job.name),
                NotarizeID = "Btn_Name_Skip",
                CancelID = "UI_Window_TwiceNotarize_08",
                TokenIcon = "icon_resource_gem",
                TokenNum = job.JumpCDGem,
                NotarizeAc = () =>
                {
                    if (JumpCD(job.JumpCDGem, job.buildingId, job.timerEndTime))
                        jumpCDCallback();
                    WindowManager.HideWindow(WindowType.Window_TokTwiceNotarize);
                },
            }
        );
        return false;
    }

    /// <summary>Pays for the end of a job; true when it is over or will be at once.</summary>
    public bool JumpCD(int needGem, int buildingId, int endTime)
    {
        if (PlayerInfoModel.Instance.CurrentTimestamp >= endTime)
            return true;
        if (PlayerModel.Instance.Gem < needGem)
        {
            GemNotEnoughTip();
            return false;
        }
        HomeModel.Instance.CSCompleteBuildingWorker(buildingId);
        return true;
    }

    /// <summary>The same after a question with the price.</summary>
    public void JumpCDTwiceNotariz(int needGem, int buildingId, int endTime)
    {
        if (PlayerInfoModel.Instance.CurrentTimestamp >= endTime)
            return;
        if (PlayerModel.Instance.Gem < needGem)
            GemNotEnoughTip();
        else
            WindowManager.ShowWindow(
                WindowType.Window_TwiceTokenConfirm,
                new Window_TwiceTokenConfirmScript.Param
                {
                    NeedGemNum = needGem,
                    Action_Confirm = () => HomeModel.Instance.CSCompleteBuildingWorker(buildingId),
                }
            );
    }

    public void GemNotEnoughTip() => Prices.TellTooFewGems(static () => WindowManager.ShowWindow(WindowType.Window_Shop));

    public new void Clear()
    {
        freeQueue.Clear();
        vipQueue.Clear();
    }

    void IPlayerData.ClearData() => Clear();
}
