/// <summary>
/// Turns moments of the game into analytics events. Which events there are, and what they are called, stands in the
/// tables: without a row nothing is sent.
/// </summary>
public partial class DataCollectionManager : Singleton<DataCollectionManager>
{
    /// <summary>
    /// The number is both the table's key and the number sent with the event. It has to be fixed
    /// here, because the callers' sn names the sale and not the event.
    /// </summary>
    const int SaleShownEvent = 200000;
    const int SaleBoughtEvent = 210000;
    const int GiftBagBoughtEvent = 220000;
    /// <summary>
    /// Picks the row only; the number that goes out is the row's own sn.
    /// </summary>
    const int AllianceEvent = 90000;
    const int StrongholdEvent = 20001;

    /// <summary>A step of the start, with a word on how it went.</summary>
    public void LoadDataCollection(int sn, string? res)
    {
        // The row is looked up before anything is logged or built, so a step without one leaves no
        // trace here.
        if (ConfLoadData.Get(sn) is not { } row)
            return;
        LogHub.Info("LoadDataCollection==========" + row.key);
        // A null or empty res gives no members, and FlatJson.Write turns that into the empty text,
        // not "{}". With res "ok" the event carries {"info":"ok"}.
        Send(row.key, row.type, sn, string.IsNullOrEmpty(res) ? [] : [("info", res)]);
    }

    /// <summary>A step of a payment.</summary>
    public void LoadSdkPayData(int sn, string guid, string productSn, string status, string failCode, string thirdTransid, string? errorMsg)
    {
        // The row decides whether a step is sent, the switch below what it carries. A number with
        // a row but no arm still goes out, with the empty text, so a new step that has data needs
        // both. For 330004 two parameters change their meaning: productSn is sent as "code" and
        // status as "platformTransid".
        if (ConfSdkPayData.Get(sn) is not { } row)
            return;
        (string, object?)[] members = sn switch
        {
            330001 => [("payId", guid), ("productSn", productSn)],
            330002 => [("payId", guid), ("status", status)],
            330003 => [("payId", guid)],
            330004 =>
            [
                ("payId", guid),
                ("code", productSn),
                ("platformTransid", status),
                ("failCode", failCode),
                ("thirdTransid", thirdTransid),
                ("subErrorCode", errorMsg),
            ],
            _ => [],
        };
        // Send writes the same members again, so the log shows the very text that is handed on.
        LogHub.Info("LoadSdkPayData======" + FlatJson.Write(members));
        Send(row.key, row.type, sn, members);
    }

    /// <summary>A step of an invitation.</summary>
    public void LoadInviteCollection(int sn, string inviteCode, string playerLevel, string errorCode)
    {
        if (ConfInvitation.Get(sn) is { } row)
        {
            // The level and the code arrive as texts and stay quoted: 430010 with "A1", "7" and
            // "3" gives {"inviteCode":"A1","playerLevel":"7","errorCode":"3"}. For numbers without
            // an arm the arguments are dropped and the empty text is sent.
            Send(
                row.key,
                row.type,
                sn,
                sn switch
                {
                    430005 or 430007 or 430009 or 430011 => [("inviteCode", inviteCode), ("playerLevel", playerLevel)],
                    430010 => [("inviteCode", inviteCode), ("playerLevel", playerLevel), ("errorCode", errorCode)],
                    _ => [],
                }
            );
        }
    }

    /// <summary>The player changed the switch of the video offer. The text is not sent.</summary>
    public void LoadFbAdCollection(int sn, string res)
    {
        if (ConfVideoAd.Get(sn) is { } row)
            Send(row.key, row.type, sn);
    }

    public void LoadMopubCollection(int sn, string res, string error)
    {
        // The error is sent for 460008 alone; with any other number it is dropped and "adid"
        // stands by itself.
        if (ConfMopubVideoAD.Get(sn) is { } row)
            Send(row.key, row.type, sn, sn == 460008 ? [("adid", res), ("reason", error)] : [("adid", res)]);
    }

    /// <summary>Something happened to the offer of a sale; one of the flags is 1.</summary>
    public void SpecialSellShowCollection(int sn, int push, int clickIcon, int clickClose, int clickBuy, int sellComplete)
    {
        // Here sn is the sale, used for both its row and its shop product. The three look-ups run
        // in order and stop at the first that finds nothing, and then no event is sent.
        if (
            ConfSpecialSellShow.Get(SaleShownEvent) is { } row
            && ConfSell.Get(sn) is { } sale
            && ShopModel.Instance.GetShopGemsItem(sn) is { } product
        )
        {
            // Plain ints become quoted texts, while a JsonNumber stays bare: a layout of 3 and a
            // push of 1 give "layout":3 and "push":"1". Dropping the wrapper would change the type
            // the receiver sees.
            Send(
                row.key,
                row.type,
                SaleShownEvent,
                ("giftType", sale.dataSellType),
                ("giftName", sale.dataSellName),
                ("iap", product.productId),
                ("layout", new JsonNumber(sale.layout)),
                ("push", push),
                ("iconName", sale.mainIcon),
                ("clickIcon", clickIcon),
                ("clickClose", clickClose),
                ("clickBuy", clickBuy),
                ("sellComplete", sellComplete)
            );
        }
    }

    public void SpecialSellBuyCollection(int sn)
    {
        if (
            ConfSpecialSellBuy.Get(SaleBoughtEvent) is { } row
            && ConfSell.Get(sn) is { } sale
            && ShopModel.Instance.GetShopGemsItem(sn) is { } product
        )
        {
            // Progress() reads the models at this moment, so "primitiveDiamond" holds the gems as
            // they stand when the method is called. Moving the call to before or after the balance
            // is updated changes what is reported.
            Send(
                row.key,
                row.type,
                SaleBoughtEvent,
                [("giftType", sale.dataSellType), ("giftName", sale.dataSellName), ("iap", product.productId), .. Progress(), LandTime()]
            );
        }
    }

    /// <summary>A gift bag was bought for gems.</summary>
    public void GiftBagBuyCollection(int sn)
    {
        if (ConfGiftBagBuy.Get(GiftBagBoughtEvent) is { } row && ConfGiftBag.Get(sn) is { } bag)
        {
            // The bag's sn travels as "giftId", since the event's own number takes the place of sn
            // in Send.
            Send(
                row.key,
                row.type,
                GiftBagBoughtEvent,
                [("giftType", bag.dataGiftType), ("giftName", bag.dataGiftName), ("giftId", sn), .. Progress(), LandTime()]
            );
        }
    }

    public void RechargeCollection(int sn, int rechargeDiamond)
    {
        // Unlike in the sale methods, sn is the event itself: it picks the row and is sent along.
        // RechargeVipCollection reads the same table, so the two differ only in their last member.
        if (ConfRechargeData.Get(sn) is { } row)
            Send(row.key, row.type, sn, [.. Progress(), ("rechargeDiamond", rechargeDiamond)]);
    }

    public void RechargeVipCollection(int sn, int vipSn)
    {
        if (ConfRechargeData.Get(sn) is { } row)
            Send(row.key, row.type, sn, [.. Progress(), ("vipSn", vipSn)]);
    }

    /// <summary>The player came to a place where things are sold, or chose one of them.</summary>
    public void EnterPayDataCollection(int sn, string id, string iapName)
    {
        // The number chooses the name under which id is sent: 50201 with "12" gives
        // {"clickShopId":"12"}. The iapName is used for 50501 alone.
        if (ConfEnterPayData.Get(sn) is not { } row)
            return;
        (string, object?)[] members = sn switch
        {
            50101 => [("clickRechargeId", id)],
            50201 => [("clickShopId", id)],
            50301 => [("clickItemId", id)],
            50401 => [("giftBagId", id)],
            50501 => [("vipSn", id), ("IAP", iapName)],
            _ => [],
        };
        LogHub.Info($"付费入口统计上报sn:{sn} {FlatJson.Write(members)}");
        Send(row.key, row.type, sn, members);
    }

    /// <summary>The player has founded or joined an alliance.</summary>
    public void AllianceDataCollection()
    {
        if (ConfAllianceData.Get(AllianceEvent) is { } row)
        {
            // Progress() can't stand in here: the gems are called "diamondBalance", and
            // "normalMissionProcess" is a count of passed levels, where Progress() gives the
            // current chapter's id.
            Send(
                row.key,
                row.type,
                row.sn,
                ("castleLevel", HomeModel.Instance.StrongholdLevel),
                ("pveRemainingEnergy", PlayerModel.Instance.PveEnergy),
                ("pvpRemainingEnergy", PlayerModel.Instance.RaidEnergy),
                ("normalMissionProcess", WorldMapModel.Instance.PassNomalLevelIds.Count),
                ("diamondBalance", PlayerModel.Instance.Gem)
            );
        }
    }

    public void SummonDataCollection(
        int sn,
        int summonSn,
        int summonGroupId,
        int summonTroopGroupId,
        int summonDiamondOrToken,
        int summonGuide,
        int summonSpecialWeigh
    )
    {
        if (ConfSummonData.Get(sn) is { } row)
        {
            // The summon's details come from the caller, but the gems are read now, so the balance
            // depends on whether the cost was already taken from the model.
            Send(
                row.key,
                row.type,
                sn,
                ("summonSn", summonSn),
                ("summonGroupId", summonGroupId),
                ("summonTroopGroupId", summonTroopGroupId),
                ("summonDiamondOrToken", summonDiamondOrToken),
                ("summonGuide", summonGuide),
                ("summonSpecialWeigh", summonSpecialWeigh),
                ("diamondBalance", PlayerModel.Instance.Gem)
            );
        }
    }

    public void TaskDataCollection(int sn, string taskId)
    {
        if (ConfTaskData.Get(sn) is { } row)
        {
            // The same taskId goes out under a name that tells box from mission and completed from
            // collected: 60201 with "8" gives {"collectMissionId":"8"}.
            Send(
                row.key,
                row.type,
                sn,
                sn switch
                {
                    60100 => [("completeBoxTaskId", taskId)],
                    60101 => [("collectBoxTaskId", taskId)],
                    60200 => [("completeMissionId", taskId)],
                    60201 => [("collectMissionId", taskId)],
                    _ => [],
                }
            );
        }
    }

    /// <summary>The stronghold has grown.</summary>
    public void BuildingUpgradeDataCollection(int castlePrimitiveLevel, int castleChangedLevel)
    {
        // Both levels are sent as given, without comparing them, so the caller decides what counts
        // as growth.
        if (ConfBuildingUpgradeData.Get(StrongholdEvent) is { } row)
            Send(
                row.key,
                row.type,
                StrongholdEvent,
                ("castlePrimitiveLevel", castlePrimitiveLevel),
                ("castleChangedLevel", castleChangedLevel)
            );
    }

    /// <summary>
    /// Callers spread these among their own members. A name used twice would not fail: FlatJson
    /// keeps the earlier place but the later value, so new members need names that differ from
    /// these.
    /// </summary>
    static (string, object?)[] Progress() =>
        [
            ("playerLevel", PlayerModel.Instance.Level),
            ("castleLevel", HomeModel.Instance.StrongholdLevel),
            ("pveRemainingEnergy", PlayerModel.Instance.PveEnergy),
            ("pvpRemainingEnergy", PlayerModel.Instance.RaidEnergy),
            ("normalMissionId", WorldMapModel.Instance.CurChapterId),
            ("primitiveDiamond", PlayerModel.Instance.Gem),
        ];

    /// <summary>
    /// Wrapped so that the time is written as a bare number, unlike the counts in Progress().
    /// </summary>
    static (string, object?) LandTime() => ("landTime", new JsonNumber(PlayerInfoModel.Instance.GetOnLineTime()));

    /// <summary>
    /// Each event leaves through here. Without an SDKManager the call is skipped, members
    /// unwritten, and the event is lost, as nothing is kept for later. SendEvent takes the number
    /// before the type, the reverse of this method's order.
    /// </summary>
    static void Send(string key, string type, int sn, params (string Name, object? Value)[] members) =>
        SDKManager.Instance?.SendEvent(key, sn, type, FlatJson.Write(members));
}
