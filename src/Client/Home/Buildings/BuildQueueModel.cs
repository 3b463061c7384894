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
        if (Array.Find([freeQueue, vipQueue], builder => builder.queueId == id) is not { } slot)
            return;
        slot.RemoveQueue();
        HomeModel.Instance.SetBuildingTime(slot);
        // A building that has been turned into another one is no longer there to be let go of.
        slot.buildingId = 0;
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
        var job = HomeModel.Instance.GetBuildingByBId(freeQueue.buildingId);
        if (vipQueue.IsActive && HomeModel.Instance.GetBuildingByBId(vipQueue.buildingId) is { } other && other.JumpCDGem < job?.JumpCDGem)
            job = other;
        var price = job?.JumpCDGem ?? 0;
        var buildingId = job?.buildingId ?? 0;
        var endTime = job?.timerEndTime ?? 0;
        Action skip = () => CheckQueueJumpCD(price, buildingId, endTime, jumpCDCallback);
        if (vipQueue.IsActive)
            AskToSkip(job?.name, price, skip);
        else
            Window_BuildQueueNotEnoughScript.Open(
                new()
                {
                    NeedTokNum = price,
                    BuildingId = buildingId,
                    EndTime = endTime,
                    NotarizeAc = skip,
                }
            );
        return false;
    }

    public void CheckQueueJumpCD(int needGem, int buildingId, int endTime, Action goOn)
    {
        if (JumpCD(needGem, buildingId, endTime))
            EventHelper.Instance.Do(goOn);
        WindowManager.HideWindow(WindowType.Window_TokTwiceNotarize);
    }

    /// <summary>Pays for the end of a job; true when it is over or will be at once.</summary>
    public bool JumpCD(int needGem, int buildingId, int endTime)
    {
        if (PlayerInfoModel.Instance.CurrentTimestamp >= endTime)
            return true;
        if (!Prices.CanPay(needGem))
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
        if (PlayerInfoModel.Instance.CurrentTimestamp < endTime)
            Prices.AskGems(needGem, () => JumpCD(needGem, buildingId, endTime));
    }

    public void GemNotEnoughTip() => Prices.TellTooFewGems();

    /// <summary>The sound of the work, if the player looks at their home and a builder is busy.</summary>
    public void SetBuildQueueSound()
    {
        if (ScreenManager.IsOpen(ScreenType.HOME_SCREEN) && WindowManager.CurrentWindow < 0 && (freeQueue.IsBusy || vipQueue.IsBusy))
            SoundManager.Instance.PlaySound(SoundType.MUSIC_Construction_Loop);
    }

    public new void Clear()
    {
        freeQueue.Clear();
        vipQueue.Clear();
    }

    void IPlayerData.ClearData() => Clear();

    static void AskToSkip(string? building, int price, Action skip) =>
        WindowManager.ShowWindow(
            WindowType.Window_TokTwiceNotarize,
            new Window_TokTwiceNotarizeScript.Param
            {
                TitleID = "all_builder_busy_title_001",
                InfoID = TextOf("all_builder_busy_desc_001", building),
                NotarizeID = "Btn_Name_Skip",
                CancelID = "builder_already_progress_btn_001",
                TokenIcon = "icon_resource_gem",
                TokenNum = price,
                NotarizeAc = skip,
            }
        );
}
