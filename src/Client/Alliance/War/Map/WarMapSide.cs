/// <summary>The slots of one side of the war's map. Its members keep theirs for the whole war, unless somebody comes or goes.</summary>
public sealed class WarMapSide
{
    /// <summary>Slot 1 first.</summary>
    readonly List<AllianceWarMemberItemScript> figures = [];
    readonly Action<AllianceWarMemberItemScript> select;
    readonly Action<AllianceWarMemberItemScript>? attack;

    /// <param name="slots">Its children are the slots.</param>
    /// <param name="group">Of the figures in it at most one is chosen.</param>
    public WarMapSide(
        Transform slots,
        ToggleGroup group,
        Action<AllianceWarMemberItemScript> select,
        Action<AllianceWarMemberItemScript>? attack
    )
    {
        this.select = select;
        this.attack = attack;
        foreach (var slot in slots.Children)
        {
            var figure = AllianceWarMemberItemScript.GetAllianceWarWarMemberItem(slot);
            figure.SetToggleGroup(group);
            figures.Add(figure);
        }
        Clear();
    }

    /// <summary>The figures in use, by the ids of their members.</summary>
    public Dictionary<long, AllianceWarMemberItemScript> Standing { get; } = [];

    /// <summary>Each member's slot, from 1 on: the stored one while the side is the same, or else by rank.</summary>
    public static Dictionary<long, int> Arrange(AllianceWarInfo war, WarButtleInfo side, int slotCount)
    {
        var members = side.GetWarMemberInfos();
        var isOwn = side.CampType == CampType.Own;
        var stored = war.GetAllianceWarPos(war.BattleUID, isOwn);
        if (stored.Count == members.Count && PosDicMatchTeam(stored, members))
            return stored;
        var packed = members.Take(slotCount).Index().ToDictionary(static entry => entry.Item.Id, static entry => entry.Index + 1);
        war.SetAllianceWarPos(war.BattleUID, packed, isOwn);
        return packed;
    }

    public void LayOut(AllianceWarInfo war, WarButtleInfo side)
    {
        Standing.Clear();
        foreach (var (id, slot) in Arrange(war, side, figures.Count))
        {
            if (figures.ElementAtOrDefault(slot - 1) is not { } figure)
                continue;
            figure.SetData(slot, war, side, side.GetWarMemberInfo(id)!, _ => select(figure), attack == null ? null : () => attack(figure));
            Standing[id] = figure;
        }
        ShowStanding();
    }

    public void Clear()
    {
        Standing.Clear();
        ShowStanding();
    }

    static bool PosDicMatchTeam(Dictionary<long, int> slots, List<WarMemberInfo> members) =>
        members.TrueForAll(member => slots.ContainsKey(member.Id));

    /// <summary>A slot that stays in use isn't switched off in between: that would end its explosion.</summary>
    void ShowStanding() => figures.ForEach(figure => figure.Transform.Parent!.SceneObject.SetActive(Standing.ContainsValue(figure)));
}
