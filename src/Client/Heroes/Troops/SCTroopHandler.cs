using Orvex.Net;

/// <summary>Keeps the player's troops as the server has them.</summary>
public class SCTroopHandler : MessageHandler
{
    public override void Register()
    {
        Bind(MsgDef.SCTroopInit, OnSCTroopInit);
        Bind(MsgDef.SCTroopUpdate, OnSCTroopUpdate);
        Bind(MsgDef.SCTroopLock, OnSCTroopLock);
    }

    public void OnSCTroopInit(object message)
    {
        var troops = ((SCTroopInit)message).troops.ConvertAll(ToTroop);
        ChangeBadge(troops.Count(static troop => troop.IsNew), 1);
        TroopModel.Instance.Load([.. troops.Select(static troop => troop.ID)], [.. troops]);
    }

    public void OnSCTroopUpdate(object message)
    {
        var update = (SCTroopUpdate)message;
        var store = TroopModel.Instance;
        foreach (var troop in update.add.ConvertAll(ToTroop))
        {
            store.Add(troop.ID, troop);
            ChangeBadge(1, 1);
        }
        foreach (var id in update.del)
        {
            if (store.GetDataByKey(id) is { IsNew: true })
                ChangeBadge(1, -1);
            store.Remove(id);
        }
        foreach (var troop in update.mod.ConvertAll(ToTroop))
            store.UpdateData(troop.ID, troop);
    }

    /// <summary>The lock shows when the changed troop arrives.</summary>
    public void OnSCTroopLock(object message) { }

    static TroopData ToTroop(DTroop troop)
    {
        var data = new TroopData();
        data.InitDataByDTroop(troop);
        return data;
    }

    static void ChangeBadge(int number, int state) => RedDotManager.Instance.SetPoint(RedDotType.Bag, number, state);
}
