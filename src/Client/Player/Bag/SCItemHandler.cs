/*
 * Takes the server's item messages, turns each DItemInfo into an ItemData and writes it to
 * ItemModel, while the bag's red dot is moved along with it. The first message loads the whole bag
 * and sets the badge to a full count; later changes move the badge by one per item. Because the
 * badge is counted in steps, an item's old state must be read before its entry is replaced or
 * removed. Windows learn of a change through NotificationManager, once the bag is up to date.
 */
using Orvex.Net;

/// <summary>Keeps the bag and its badge in step with the server.</summary>
public class SCItemHandler : MessageHandler
{
    public override void Register()
    {
        Bind<SCItemInit>(OnSCItemInit);
        Bind<SCItemChange>(OnSCItemChange);
        Bind<SCItemUse>(OnSCItemUse);
        Bind<SCTeamItemInit>(OnSCTeamItemInit);
        Bind<SCTeamItemEdit>(OnSCTeamItemEdit);
        Bind<SCUseItemResChange>(OnSCUseItemResChange);
    }

    /// <summary>
    /// Sets the badge outright to the count of new items, which gives the steps in OnSCItemChange
    /// their starting point.
    /// </summary>
    public void OnSCItemInit(object message)
    {
        var items = ((SCItemInit)message).items.ConvertAll(ToItem);
        RedDotManager.Instance.SetPoint(RedDotType.Bag, items.Count(static item => item.CountsAsNew));
        // Keys and items are two parallel arrays built from the same list, so the same index means
        // the same item.
        ItemModel.Instance.Load([.. items.Select(static item => item.ID)], [.. items]);
    }

    public void OnSCItemChange(object message)
    {
        var change = (SCItemChange)message;
        var bag = ItemModel.Instance;
        foreach (var added in change.add)
        {
            bag.Add(added.sn, ToItem(added));
            ChangeBadge(RedDotManager.Raise);
        }
        // ForgetNew looks the item up in the bag, so it has to run before Remove.
        foreach (var sn in change.del)
        {
            ForgetNew(bag, sn);
            bag.Remove(sn);
        }
        foreach (var info in change.mod)
        {
            // The old entry's share of the badge is taken back before the new one is counted. An
            // item that was new and still has a NewAmount goes down one and up one, and the badge
            // stays as it was.
            ForgetNew(bag, info.sn);
            var item = ToItem(info);
            bag.UpdateData(info.sn, item);
            if (item.NewAmount != 0)
                ChangeBadge(RedDotManager.Raise);
        }
        // Sent once after all three loops, so listeners such as the bag window read the finished
        // state.
        NotificationManager.Instance.Notify(ApplicationCMD.SCItemChange);
    }

    public void OnSCUseItemResChange(object message) => NotificationManager.Instance.Notify(ApplicationCMD.SCUseItemResChange, message);

    /// <summary>The window that asked has closed by now.</summary>
    public void OnSCItemUse(object message)
    {
        if (!((SCItemUse)message).result)
            Dialogs.Toast("item_use_refused");
    }

    /// <summary>A patch may follow it.</summary>
    public void OnSCTeamItemInit(object message) { }

    /// <summary>A patch may follow it.</summary>
    public void OnSCTeamItemEdit(object message) { }

    static ItemData ToItem(DItemInfo info)
    {
        var item = new ItemData();
        item.InitData(info);
        return item;
    }

    /// <summary>
    /// Lowers the badge by one if the entry now in the bag counts as new; a key that the bag lacks
    /// changes nothing.
    /// </summary>
    static void ForgetNew(ItemModel bag, int sn)
    {
        if (bag.GetDataByKey(sn) is { CountsAsNew: true })
            ChangeBadge(RedDotManager.Lower);
    }

    static void ChangeBadge(int state) => RedDotManager.Instance.SetPoint(RedDotType.Bag, 1, state);
}
