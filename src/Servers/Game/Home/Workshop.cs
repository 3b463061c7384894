using ProtoBuf;

namespace Kettlehelm.Servers.Game;

/// <summary>What a forge, a training camp or an artifact furnace is doing.</summary>
[ProtoContract]
sealed class Workshop
{
    [ProtoMember(1)]
    public int Building { get; set; }

    /// <summary>The formula under research, or 0.</summary>
    [ProtoMember(2)]
    public int Research { get; set; }

    /// <summary>0 once the player has been told that it is over.</summary>
    [ProtoMember(3)]
    public long ResearchEnd { get; set; }

    /// <summary>The formula in production, until its last unit is taken; else 0.</summary>
    [ProtoMember(4)]
    public int Formula { get; set; }

    /// <summary>Units still to be made, the running one included.</summary>
    [ProtoMember(5)]
    public int Units { get; set; }

    [ProtoMember(6)]
    public long UnitEnd { get; set; }

    /// <summary>Made and not yet taken: the key of an item, a hero or an artifact for each unit.</summary>
    [ProtoMember(9)]
    public List<int> Finished { get; } = [];
}

[ProtoContract]
[SavedAs("WorkshopState")]
sealed class WorkshopState
{
    [ProtoMember(1)]
    public List<Workshop> All { get; } = [];

    /// <summary>Formulas that are researched. Each counts in every workshop of its kind.</summary>
    [ProtoMember(2)]
    public List<KnownFormula> Known { get; } = [];

    public List<int> KnownTo(eBuildingType kind) => Known.FindAll(formula => formula.Kind == kind).ConvertAll(formula => formula.Key);
}

[ProtoContract]
sealed class KnownFormula
{
    [ProtoMember(1)]
    public eBuildingType Kind { get; set; }

    [ProtoMember(2)]
    public int Key { get; set; }
}
