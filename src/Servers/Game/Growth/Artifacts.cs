/*
 * Handles the requests to level, evolve and lock artifacts. LevelUp and Evolve follow one path:
 * find the target, check the artifacts to be used up, pay the ore, change the target, remove the
 * used ones, and answer whether or not it worked. Both can also be called directly with gems set,
 * which is handed on to the payment. Lock matters to them, as a locked artifact can't be used up.
 */
namespace Kettlehelm.Servers.Game;

/// <summary>How artifacts grow.</summary>
sealed class Artifacts : Domain
{
    public Artifacts()
    {
        On<CSEquipmentLevelUp>((player, request) => LevelUp(player, request.targetId, request.useIds, gems: false));
        On<CSEquipmentUpgrade>((player, request) => Evolve(player, request.targetId, request.useIds, gems: false));
        On<CSEquipmentLock>(Lock);
    }

    public override void Enter(Player player) => player.Send(new SCEquipmentInit { equipments = player.Get<ArtifactState>().Records });

    public static bool LevelUp(Player player, int id, List<int> materials, bool gems)
    {
        var bag = player.Get<ArtifactState>();
        var (artifact, kind) = Find(bag, id);
        var eaten = Consumable(player, bag, id, materials);
        // Payment stands last in the chain, so nothing is charged when an earlier check fails. The
        // price grows with the number used: a cardIron of 20 and three artifacts cost 60 ore. A
        // kind that was found implies an artifact, which is why the later steps rely on it.
        var done =
            eaten != null
            && kind != null
            && artifact!.level < kind.maxLevel
            && ArtifactRules.LevelRow(kind, artifact.level) is { } row
            && new Bill().Add(GameResourceID.ORE, (long)row.cardIron * eaten.Count).Pay(player, gems);
        if (done)
        {
            // Kept to count the levels gained, which may be 0 when the experience falls short of
            // the next level.
            var before = artifact!.level;
            var experience = artifact.exp + eaten!.Sum(other => ArtifactRules.Worth(kind!, ConfArtifacts.Get(other.confId)!, other.level));
            (artifact.level, artifact.exp) = Experience.Add(artifact.level, experience, kind!.maxLevel, level =>
                ArtifactRules.Needed(kind, level)
            );
            Progress.Count(player, Deed.ArtifactLevelled, amount: artifact.level - before);
            // Removed after their worth has been summed. RecordBag finds the missing ids and
            // reports them to the client.
            bag.Records.RemoveAll(eaten!.Contains);
        }
        // A refusal is answered too, without an artifact.
        player.Send(new SCEquipmentLevelUp { result = done, upgradeEquip = done ? artifact : null });
        TeamState.Tidy(player);
        return done;
    }

    public static bool Evolve(Player player, int id, List<int> materials, bool gems)
    {
        var bag = player.Get<ArtifactState>();
        var (artifact, kind) = Find(bag, id);
        var eaten = Consumable(player, bag, id, materials);
        // Evolving asks for exactly artifactsCost artifacts of the target's own confId, and one
        // call raises the rank by one. With a cost of 2, two copies and twice needAetherOres are
        // spent. As in LevelUp, payment comes last, so a refusal costs nothing.
        var done =
            eaten != null
            && kind != null
            && artifact!.rank < kind.maxEvolve
            && ArtifactRules.EvolutionRow(kind, artifact.rank) is { } row
            && eaten.Count == row.artifactsCost
            && eaten.TrueForAll(other => other.confId == artifact.confId)
            && new Bill().Add(GameResourceID.ORE, (long)row.needAetherOres * eaten.Count).Pay(player, gems);
        if (done)
        {
            artifact!.rank++;
            bag.Records.RemoveAll(eaten!.Contains);
        }
        player.Send(new SCEquipmentUpgrade { result = done, upgradeEquip = done ? artifact : null });
        TeamState.Tidy(player);
        return done;
    }

    static (DEquipment? Artifact, ConfArtifacts? Kind) Find(ArtifactState bag, int id) =>
        bag.Find(id) is { } artifact ? (artifact, ConfArtifacts.Get(artifact.confId)) : (null, null);

    /// <summary>
    /// Null means refused, for too many ids, a Stronghold below the needed level, or a list that
    /// Spare turns down: empty, with repeated or unknown ids, or with an artifact that must stay.
    /// The count is checked first, so an overlong list isn't looked up.
    /// </summary>
    static List<DEquipment>? Consumable(Player player, ArtifactState bag, int target, List<int> ids) =>
        ids.Count <= LevelWalk.MostCards
        && player.Get<HomeState>().LevelOf(eBuildingType.Stronghold) >= ConfConstants.Int("ARTIFACT_NEED_CASTLE_LEVEL")
            ? Experience.Spare(player, bag, target, ids, static place => place.equipmentId)
            : null;

    static void Lock(Player player, CSEquipmentLock request)
    {
        var artifact = player.Get<ArtifactState>().Find(request.targetId);
        // The new state is set and not toggled, so repeating a request changes nothing. An unknown
        // id is answered with a result of false.
        if (artifact != null)
            artifact.locked = request.locked;
        player.Send(
            new SCEquipmentLock
            {
                result = artifact != null,
                targetId = request.targetId,
                locked = request.locked,
            }
        );
    }
}
