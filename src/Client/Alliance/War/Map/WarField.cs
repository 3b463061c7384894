/// <summary>The fighters of both sides on their slots, and the flights between them.</summary>
public class WarField : Component
{
    public Transform fighters = null!;
    public Transform flights = null!;

    /// <summary>
    /// Slots count from 0. Figures are made when first needed and then kept; an unused one is only
    /// switched off, so an entry here doesn't mean that somebody stands there.
    /// </summary>
    readonly Dictionary<(CampType Camp, int Slot), AllianceWarMemberItemScript> figures = [];
    /// <summary>
    /// A token whose object is switched off is free for the next flight; the list grows only when
    /// none is.
    /// </summary>
    readonly List<AllianceWarMemberAttackItemScript> tokens = [];

    public Action<AllianceWarMemberItemScript>? Tapped { get; set; }

    public Action<WarMemberInfo>? Attack { get; set; }

    public IEnumerable<AllianceWarMemberItemScript> Standing => figures.Values.Where(static figure => figure.SceneObject.ActiveSelf);

    static AllianceWarData War => AllianceModel.Instance.War;

    /// <summary>
    /// Searches both camps and gives null for a member who isn't shown, such as an enemy before the
    /// battle.
    /// </summary>
    public AllianceWarMemberItemScript? FigureOf(long memberId) => Standing.FirstOrDefault(figure => figure.Member!.Id == memberId);

    /// <summary>The enemy shows himself only when the battle begins.</summary>
    public void LayOut()
    {
        var isBegun = War.WarStage is AllianceWarStage.BattleBegan or AllianceWarStage.BattleEnd;
        LayOut(CampType.Own, WarSlots.Arrange(War.MyWarButtleInfo, War.BattleUID));
        LayOut(CampType.Enemy, isBegun ? WarSlots.Arrange(War.EnemyWarButtleInfo, War.BattleUID) : []);
    }

    public void Fly(AllianceWarMemberItemScript from, AllianceWarMemberItemScript to, WarCamera? camera = null, Action? arrived = null)
    {
        var token = tokens.Find(static token => !token.SceneObject.ActiveSelf);
        if (token == null)
            tokens.Add(token = UITemplate.Add<AllianceWarMemberAttackItemScript>("Window_Alliance/AllianceWarMemberAttackItem", flights));
        // From own slot 0 at (0, -250) to enemy slot 7 at (212, 460) it goes by (318, -110) and
        // (318, 110), and takes 1.2 + 0.3 * (1 + 2) = 2.1 seconds. The camera gets the same path
        // and time, which keeps it on the token.
        var path = WarSlots.PathBetween(from.Transform.LocalPosition, to.Transform.LocalPosition);
        var seconds = WarSlots.SecondsBetween(path[0], path[^1]);
        camera?.Follow(path, seconds);
        token.Fly(from.Member!, path, seconds, arrived);
    }

    public void EndFlights() => tokens.ForEach(static token => token.Land());

    void LayOut(CampType camp, List<WarMemberInfo> members)
    {
        // Runs over all slots, not just the members: with 12 members, slots 12 to 29 are switched
        // off if they have a figure. Looking those up without FigureAt avoids making figures for
        // empty slots.
        for (var slot = 0; slot < WarSlots.Count; slot++)
        {
            if (slot < members.Count)
                FigureAt(camp, slot).SetData(members[slot]);
            figures.GetValueOrDefault((camp, slot))?.SceneObject.SetActive(slot < members.Count);
        }
    }

    AllianceWarMemberItemScript FigureAt(CampType camp, int slot)
    {
        if (figures.TryGetValue((camp, slot), out var known))
            return known;
        var figure = UITemplate.Add<AllianceWarMemberItemScript>("Window_Alliance/AllianceWarMemberItem", fighters);
        figure.Transform.LocalPosition = WarSlots.PlaceOf(camp, slot);
        figure.SetClickEvent(_ => Tapped?.Invoke(figure));
        // The member is read at the click, since a new layout may have given this slot to somebody
        // else.
        figure.Attack = () => Attack?.Invoke(figure.Member!);
        return figures[(camp, slot)] = figure;
    }
}
