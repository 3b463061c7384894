/*
 * Keeps a player's troops and gives each new one its id. Nothing here sends a message: RecordBag
 * notices the added record by its bytes, using KeyOf to tell troops apart and News to word the
 * update.
 */
using ProtoBuf;

namespace Kettlehelm.Servers.Game;

[ProtoContract]
[SavedAs("TroopBag")]
sealed class TroopState : RecordBag<DTroop>
{
    [ProtoMember(1)]
    public override List<DTroop> Records { get; } = [];

    /// <summary>
    /// Saved with the bag, so the id of a troop that is gone isn't given to a new one.
    /// </summary>
    [ProtoMember(2)]
    public int LastId { get; set; }

    /// <summary>A new troop of the kind; null when there is no such kind or no room.</summary>
    public DTroop? Add(int kind)
    {
        if (ConfTroops.Get(kind) is not { } row || Records.Count >= Limits.Troops)
            return null;
        // Ids up to LastBasic are kept free, so the first troop of a new bag gets LastBasic + 1.
        LastId = Math.Max(LastId, TroopRules.LastBasic);
        var troop = new DTroop
        {
            id = ++LastId,
            confId = kind,
            level = Math.Max(1, row.level),
            isNew = true,
        };
        Records.Add(troop);
        return troop;
    }

    protected override int KeyOf(DTroop troop) => troop.id;

    protected override msg_base News(List<DTroop> added, List<DTroop> changed, List<int> removed) =>
        new SCTroopUpdate
        {
            add = added,
            mod = changed,
            del = removed,
        };
}
