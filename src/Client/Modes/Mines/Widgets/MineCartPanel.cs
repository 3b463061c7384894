/*
 * Draws the load of the mine cart and asks the server to empty it. While the panel is shown, a
 * countdown runs SetMineCarInfo, which builds a new MineCartLoad from the cart in MineBattleModel
 * and the player's clock and sets the widgets from it. A tap only sends the request; the result
 * comes back as MineCarCollectSuccess, and CollectSuccess then redraws the panel and lets the
 * amount fly.
 */
using Orvex.Net;

/// <summary>The cart that fills by itself: how full it is, when it may be emptied, and the button that does it.</summary>
public class MineCartPanel : Follower
{
    const int FlyingIcons = 5;

    public Transform Image_Icon = null!;
    public Slider mCapSlider = null!;
    public Text mCapText = null!;
    public Text mPerText = null!;
    public Text mCDText = null!;
    public SceneObject mCarEffectObj = null!;
    public GameButton GameButton_Collect = null!;

    /// <summary>What it holds for a player without a furnace.</summary>
    public int spareCapacity;

    protected override void OnCreate()
    {
        GameButton_Collect.onEnableClick.Add(onHandleClickCollect);
        GameButton_Collect.onUnEnableClick.Add(static () => Dialogs.Toast("collect error"));
    }

    protected override void Follow(Subscriptions whileShown)
    {
        // The notice has to carry a boxed int: the cast throws on null or on another type.
        whileShown.Add(ApplicationCMD.MineCarCollectSuccess, amount => CollectSuccess((int)amount!));
        whileShown.CountDown(SetMineCarInfo);
    }

    static void onHandleClickCollect() => Net.Send(new CSObtainCarReward(), true);

    void SetMineCarInfo()
    {
        if (MineBattleModel.Instance.mMineCarInfo is not { } cart)
            return;
        var capacity = MineBattleModel.Furnace?.config?.maxStoredResource1 ?? spareCapacity;
        var load = MineCartLoad.Of(cart, capacity, PlayerInfoModel.Instance.CurrentTimestampMiSecond);
        // The cast drops the fraction, so 0.9 ore reads as 0, in step with CanCollect, which needs
        // a whole one.
        mCapText.SetI18N("raids_rank_panel_desc_002", NumHelper.ToNumberString((int)load.Stored), NumHelper.ToNumberString(capacity));
        // The divisor is at least 1, so a capacity of 0 can't divide by zero; 30 of 120 fills
        // 0.25.
        mCapSlider.Value = (float)(load.Stored / Math.Max(capacity, 1));
        mPerText.Content = MineTexts.PerHour(cart.speed);
        mCDText.SceneObject.SetActive(load.Wait > 0);
        mCDText.SetI18N("raid_land_report_desc_011", TimeHelper.ToTimeText4((int)(Math.Max(load.Wait, 0) / 1000)));
        mCarEffectObj.SetActive(load.CanCollect);
        GameButton_Collect.SetButtonEnable(load.CanCollect);
    }

    void CollectSuccess(int amount)
    {
        SetMineCarInfo();
        NotificationManager.Instance.NotifyImmediate(ApplicationCMD.RemoveRefreshTokenNotify);
        ResourceHarvestManager.Instance.Play(eHarvestTarget.MineToken, amount, Image_Icon, Vector3.Zero, FlyingIcons, null);
    }
}
