using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>The player's buildings, what they have stored, and the two builders.</summary>
[ProtoContract]
[SavedAs("HomeState")]
sealed class HomeState
{
    [ProtoMember(1)]
    public List<DCommonBuilding> Buildings { get; } = [];

    /// <summary>Buildings that a conversion has put away.</summary>
    [ProtoMember(2)]
    public List<DCommonBuilding> Backups { get; } = [];

    [ProtoMember(3)]
    public List<BuildingStore> Stores { get; } = [];

    [ProtoMember(4)]
    public List<BuilderJob> Jobs { get; } = [];

    [ProtoMember(5)]
    public int LastId { get; set; }

    public DCommonBuilding? Find(int id) => Buildings.Find(building => building.buildingId == id);

    public DCommonBuilding? BackupOf(eBuildingType kind) => Backups.Find(building => building.typeId == (int)kind);

    /// <summary>A new building, which stands in no list yet.</summary>
    public DCommonBuilding Make(int plot, ConfBuilding row) =>
        new()
        {
            id = plot,
            buildingId = ++LastId,
            confId = row.sn,
            typeId = row.buildingClass,
        };

    /// <summary>The tables' rows of all buildings that stand.</summary>
    public IEnumerable<ConfBuilding> Rows => Buildings.Select(building => ConfBuilding.Get(building.confId)).OfType<ConfBuilding>();

    public IEnumerable<ConfBuilding> RowsOf(eBuildingType kind) => Rows.Where(row => row.buildingClass == (int)kind);

    /// <summary>The highest level among the buildings of a kind, 1 when there is none.</summary>
    public int LevelOf(eBuildingType kind) => RowsOf(kind).Select(row => row.level).DefaultIfEmpty(1).Max();

    /// <summary>How much of a resource the player can keep.</summary>
    public long Capacity(int resource) => HomeRules.Capacity(resource, Rows);
}

/// <summary>What a building has gathered up to a moment.</summary>
[ProtoContract]
sealed class BuildingStore
{
    [ProtoMember(1)]
    public int Building { get; set; }

    /// <summary>With what is begun of the next unit, so that looking often loses nothing.</summary>
    [ProtoMember(6)]
    public double First { get; set; }

    /// <summary>The watchtower gathers two things.</summary>
    [ProtoMember(7)]
    public double Second { get; set; }

    [ProtoMember(4)]
    public long Since { get; set; }

    [ProtoMember(5)]
    public long LastCollected { get; set; }
}

[ProtoContract]
sealed class BuilderJob
{
    [ProtoMember(1)]
    public int Id { get; set; }

    [ProtoMember(2)]
    public int Building { get; set; }

    [ProtoMember(3)]
    public eBuildingState Work { get; set; }

    [ProtoMember(4)]
    public long Start { get; set; }

    [ProtoMember(5)]
    public long End { get; set; }

    /// <summary>The table row that the building has when the job is done.</summary>
    [ProtoMember(6)]
    public int Result { get; set; }

    /// <summary>The put-away building that a conversion brings back, or 0.</summary>
    [ProtoMember(7)]
    public int Backup { get; set; }

    /// <summary>Gems that end the whole job at once.</summary>
    [ProtoMember(8)]
    public int SkipCost { get; set; }
}
