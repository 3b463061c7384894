/*
 * Turns the server's troop messages into TroopData records and keeps TroopModel and the bag's
 * badge in step with them. The first message loads the whole store; later updates add, remove and
 * change single troops. The answers to an upgrade or a lock store nothing themselves: they show
 * the outcome or a refusal, and the store changes with an update.
 */
using Orvex.Net;

/// <summary>Keeps the player's troops as the server has them.</summary>
public class SCTroopHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCTroopInit>(OnSCTroopInit);
        Bind<SCTroopUpdate>(OnSCTroopUpdate);
        Bind<SCTroopUpgrade>(OnSCTroopUpgrade);
        Bind<SCTroopLock>(OnSCTroopLock);
    }

    public void OnSCTroopInit(object message)
    {
        var troops = ((SCTroopInit)message).troops.ConvertAll(ToTroop);
        ChangeBadge(troops.Count(static troop => troop.IsNew), RedDotManager.Raise);
        TroopModel.Instance.Load([.. troops.Select(static troop => troop.ID)], [.. troops]);
    }

    public void OnSCTroopUpdate(object message)
    {
        var update = (SCTroopUpdate)message;
        var store = TroopModel.Instance;
        foreach (var troop in update.add.ConvertAll(ToTroop))
        {
            store.Add(troop.ID, troop);
            ChangeBadge(1, RedDotManager.Raise);
        }
        foreach (var id in update.del)
        {
            // Has to look before Remove takes the record away. Only a troop still marked as new
            // lowers the badge.
            if (store.GetDataByKey(id) is { IsNew: true })
                ChangeBadge(1, RedDotManager.Lower);
            store.Remove(id);
        }
        foreach (var troop in update.mod.ConvertAll(ToTroop))
            store.UpdateData(troop.ID, troop);
    }

    /// <summary>Comes before its update: the store still has the troop as it was.</summary>
    public void OnSCTroopUpgrade(object message)
    {
        // A failed result and a missing record both end here, so the code below can rely on having
        // a troop.
        if (message is not SCTroopUpgrade { result: true, upgradeTroop: { } record })
        {
            Dialogs.Refused();
            return;
        }
        var troop = ToTroop(record);
        // If the store doesn't know the troop, the new record stands in for the old one, and the
        // result window compares it with itself.
        var before = TroopModel.Instance[troop.ID] ?? troop;
        WindowManager.HideWindow(WindowType.Window_TroopLevelUp);
        Window_TroopAnimationScript.Open(
            new(troop, Window_TroopLevelUpScript.ReturnTroopDatas, null, OpenHeroAnimationType.HeroLevelUp, () =>
                Window_TroopLevelUpResultScript.Open(new(before, troop))
            )
        );
    }

    /// <summary>The lock shows when the changed troop arrives.</summary>
    public void OnSCTroopLock(object message)
    {
        if (!((SCTroopLock)message).result)
            Dialogs.Refused();
    }

    static TroopData ToTroop(DTroop troop)
    {
        // Throws when the table has no such troop. As ConvertAll runs to its end before its loop
        // starts, one bad record in a list keeps that whole list out of the store.
        var data = new TroopData();
        data.InitDataByDTroop(troop);
        return data;
    }

    static void ChangeBadge(int number, int state) => RedDotManager.Instance.SetPoint(RedDotType.Bag, number, state);
}
