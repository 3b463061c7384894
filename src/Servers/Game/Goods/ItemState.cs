/*
 * Holds the bag's stacks, keyed by item number, together with the marks for what is new in them.
 * Add and Take keep the stacks in order: an empty stack is removed, and newAmount is held down to
 * count. News packs the differences into one SCItemChange.
 */
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The player's items, one stack of each kind.</summary>
[ProtoContract]
[SavedAs("ItemBag")]
sealed class ItemState : RecordBag<DItemInfo>
{
    [ProtoMember(1)]
    public override List<DItemInfo> Records { get; } = [];

    public int CountOf(int item) => Find(item)?.count ?? 0;

    public void Add(int item, int count)
    {
        if (count <= 0)
            return;
        var stack = Find(item);
        if (stack == null)
            Records.Add(stack = new DItemInfo { sn = item, isNew = true });
        // The sum is made in long and stops at int.MaxValue, so a large gift cannot wrap to a
        // negative count.
        stack.count = (int)Math.Min(int.MaxValue, (long)stack.count + count);
        stack.newAmount = Math.Min(stack.count, stack.newAmount + count);
    }

    /// <summary>Takes the items away if there are so many; answers whether there were.</summary>
    public bool Take(int item, int count)
    {
        if (count < 0 || CountOf(item) < count)
            return false;
        if (count > 0 && Find(item) is { } stack)
        {
            stack.count -= count;
            // Of 5 with 4 new, taking 3 leaves 2, so newAmount drops to 2 as well.
            stack.newAmount = Math.Min(stack.count, stack.newAmount);
            // Once the empty stack is gone, a later Add starts another one that is marked new
            // again.
            if (stack.count == 0)
                Records.Remove(stack);
        }
        return true;
    }

    protected override int KeyOf(DItemInfo stack) => stack.sn;

    protected override msg_base News(List<DItemInfo> added, List<DItemInfo> changed, List<int> removed) =>
        new SCItemChange
        {
            add = added,
            mod = changed,
            del = removed,
        };
}
